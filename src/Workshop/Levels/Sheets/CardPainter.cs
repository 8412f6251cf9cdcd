/*
 * Draws one card with plain shapes and font signs, so no baked art is needed. Paint lays down
 * shadow, body, rim and then a ring or a rank; Sign follows with the face's sign and, over it, the
 * modifier's plate. The caller must first move the origin to the card's middle and turn y
 * downwards, as LevelSheet.Draw does. Fill and Text make and dispose their own paint for each
 * call.
 */
using SkiaSharp;

namespace Mirelune.Workshop.Levels;

/// <summary>A plain card: enough to judge a layout. The middle is at the origin, y grows downwards.</summary>
internal static class CardPainter
{
    /// <summary>
    /// Indexed by the number of the CardType: 1 gives "2" and 13 gives "A".
    /// </summary>
    static readonly string[] ranks = ["", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K", "A"];
    static readonly SKTypeface bold = SKTypeface.FromFamilyName("DejaVu Sans", SKFontStyle.Bold);

    static readonly SKColor ivory = new(0xff, 0xfa, 0xf0);
    static readonly SKColor indigo = new(0x2c, 0x22, 0x70);
    static readonly SKColor gold = new(0xe0, 0xb2, 0x57);
    static readonly SKColor redInk = new(0xa3, 0x15, 0x2c);
    static readonly SKColor blueInk = new(0x1b, 0x2a, 0x63);

    /// <summary>
    /// The caller works out open from the cards lying above; a closed card still shows its face if
    /// CardRules counts that face as face up.
    /// </summary>
    public static void Paint(SKCanvas canvas, Card card, bool open)
    {
        var box = new SKRoundRect(new SKRect(-87.5f, -127.5f, 87.5f, 127.5f), 15);
        canvas.Save();
        // The shadow is the same box 7 units lower, painted first so that only its lower edge
        // shows. Restore keeps the shift away from the rest.
        canvas.Translate(0, 7);
        Fill(canvas, box, new SKColor(4, 2, 26, 90));
        canvas.Restore();

        var faceUp = open || CardRules.IsFaceUpCard(card.Face, CardChanger.none);
        Fill(canvas, box, card.Covered ? new SKColor(0x7a, 0x2f, 0x6b) : faceUp ? ivory : indigo);
        using var rim = new SKPaint { Color = gold, IsStroke = true, StrokeWidth = 6, IsAntialias = true };
        canvas.DrawRoundRect(box, rim);
        // Covered wins over face up: such a card gets the ring and no rank. Sign runs in either
        // case, so special faces and modifiers can be read on closed cards too.
        if (!faceUp || card.Covered) canvas.DrawCircle(0, 0, 34, rim);
        else if (CardRules.IsRank(card.Face) || card.Face == CardType.none)
        {
            // A card without a face gets a rank from its id, the same on each run: id 7 gives 35 %
            // 13 + 1 = 10, a "J". As 5 and 13 share no factor, 13 ids in a row show 13 different
            // ranks.
            var rank = card.Face == CardType.none ? card.Id * 5 % 13 + 1 : (int)card.Face;
            var red = card.Suit == SuitType.none ? card.Id % 2 == 0 : card.Suit is SuitType.heart or SuitType.diamonds;
            Text(canvas, ranks[rank], -78, -50, 84, red ? redInk : blueInk, SKTextAlign.Left);
        }

        Sign(canvas, card, faceUp);
    }

    static void Sign(SKCanvas canvas, Card card, bool faceUp)
    {
        // The order of the arms matters: plus cards are known only by a count above 0, and ranks
        // stay blank because Paint has drawn them. What is left shows its enum name.
        var (text, colour) = card.Face switch
        {
            CardType.wild => ("W", new SKColor(0x1a, 0x8a, 0x6a)),
            CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3 => ("$", new SKColor(0xc9, 0x62, 0x1f)),
            CardType.sun => ("☀", new SKColor(0xfb, 0xbe, 0x55)),
            CardType.moon => ("☾", new SKColor(0x9c, 0xc7, 0xf4)),
            CardType.suit => ("♣♥", new SKColor(0x3a, 0x9c, 0x99)),
            _ when CardRules.GetPlusCardCount(card.Face) is > 0 and var plus => ($"+{plus}", new SKColor(0x1a, 0x64, 0x70)),
            _ when card.Face == CardType.none || CardRules.IsRank(card.Face) => ("", default),
            _ => ($"{card.Face}", blueInk), // one that has no sign yet
        };
        if (text.Length > 0) Text(canvas, text, 0, 45, text.Length > 1 && card.Face == CardType.suit ? 70 : 110, colour);

        // A bsuit counts just the locks that aren't disabled: three locks with one disabled give
        // ×2. An unlisted modifier shows its name.
        var (sign, ground) = card.Modifier switch
        {
            CardModifier.ice => ("❄", new SKColor(0x9a, 0xe2, 0xff, 170)),
            CardModifier.color_ice_black => ("♠", new SKColor(0x30, 0x38, 0x60, 200)),
            CardModifier.color_ice_red => ("♥", new SKColor(0xe0, 0x50, 0x60, 200)),
            CardModifier.color_ice => ("♥♠", new SKColor(0xb0, 0x80, 0xd0, 200)),
            CardModifier.c_up => ("▲", new SKColor(0x3a, 0xb0, 0x70, 120)),
            CardModifier.c_down => ("▼", new SKColor(0xd0, 0x70, 0x30, 120)),
            CardModifier.bomb_9 or CardModifier.bomb_8 or CardModifier.bomb_7 => ($"●{CardRules.GetBombModCoint(card.Modifier)}", new SKColor(0xff, 0x90, 0x20, 130)),
            CardModifier.curtain => (card.CurtainOpen ? "| |" : "|||", new SKColor(0x8c, 0x1c, 0x3a, 210)),
            CardModifier.bsuit => ($"×{card.Locks.Count(l => l != SuitType.disabled)}", new SKColor(0x80, 0x80, 0x90, 200)),
            CardModifier.coins => ("●", new SKColor(0xfb, 0xd0, 0x40, 110)),
            CardModifier.chips => ("◉", new SKColor(0xd0, 0x40, 0x90, 110)),
            CardModifier.none => ("", default),
            _ => ($"{card.Modifier}", ivory),
        };
        // The plate fills the card's lower half and comes last; its ground is translucent for the
        // listed modifiers, so the face's sign shines through.
        if (sign.Length > 0)
        {
            Fill(canvas, new SKRoundRect(new SKRect(-84, -4, 84, 124), 12), ground);
            Text(canvas, sign, 0, 92, sign.Length > 2 ? 60 : 84, faceUp ? blueInk : ivory);
        }
    }

    static void Fill(SKCanvas canvas, SKRoundRect box, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawRoundRect(box, paint);
    }

    /// <summary>
    /// Here y is the baseline, not the top, and align says which point of the text x is.
    /// </summary>
    static void Text(SKCanvas canvas, string text, float x, float y, float size, SKColor colour, SKTextAlign align = SKTextAlign.Center)
    {
        using var font = new SKFont(bold, size);
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawText(text, x, y, align, font, paint);
    }
}
