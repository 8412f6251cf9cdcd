using System.Numerics;

namespace Mirelune.Workshop.Levels;

/// <summary>Turns a drawn level into the record that the game reads.</summary>
static class LevelRecord
{
    /// <summary>Where the balloon stands: below the cards of a lesson, on the side of the hand that the lesson leaves alone.</summary>
    static readonly Vector2 balloonPlace = new(700, 562), balloonBesideButtons = new(-700, 562);

    /// <summary>Taps rest this many seconds under a tip that any tap would end, so that it can be read.</summary>
    const float ReadingTime = .6f;

    public static GameWrapData Of(Level level) => new()
    {
        cw = (float)CardShape.Width,
        ch = (float)CardShape.Height,
        cs = CardRules.DefaultCamSize,
        carr = [.. level.Cards.Select(Of)],
        tarr = [.. level.Tips.Select(Of)],
    };

    static CellData Of(Card card)
    {
        var locks = card.Modifier == CardModifier.bsuit ? card.Locks : new SuitType[4];
        return new CellData
        {
            id = card.Id,
            s = card.Suit,
            c = card.Face,
            ch = card.Covered ? CardChanger.surprice : CardChanger.none,
            pl = card.Place,
            m = card.Modifier,
            ms = locks[0],
            ms1 = locks[1],
            ms2 = locks[2],
            ms3 = locks[3],
            mo = card.CurtainOpen ? 1 : 0,
            x = (float)card.X,
            y = (float)card.Y,
            a = (float)card.Angle,
            d = card.Depth,
        };
    }

    static GameTipsWrapData Of(PlacedTip placed, int index)
    {
        var (balloon, arrow) = (Place(placed.Tip), Arrow(placed.Tip.Button));
        return new()
        {
            num = index,
            lk = placed.Tip.Text,
            sf = 0, // the cat sits on the lower edge, however large the field is
            bpv = balloon,
            banv = WndElAnchor.bottom,
            bph = balloon,
            banh = WndElAnchor.bottom,
            a1ev = arrow is null ? 0 : 1,
            a1eh = arrow is null ? 0 : 1,
            a1pv = arrow?.At ?? default,
            a1ph = arrow?.At ?? default,
            a1anv = arrow?.From ?? WndElAnchor.none,
            a1anh = arrow?.From ?? WndElAnchor.none,
            a1av = arrow?.Angle ?? 0,
            a1ah = arrow?.Angle ?? 0,
            gcb = (TipsGCBtnType)placed.Tip.Button,
            st = index == 0 ? TipsShowType.immediately : TipsShowType.waitmoveend,
            rc = placed.CardIds.Count > 0 ? 1 : 0,
            nct = placed.Tip.AnyTap ? ReadingTime : 0,
            dc = placed.Tip.AnyTap ? 1 : 0,
            ase = 1,
            cls = [.. placed.CardIds.Select(id => new CellTipsData { id = id, ar = 1 })],
        };
    }

    // the undo and the wild card lie right of the hand
    static Vector2 Place(Tip tip) => tip.Button is BarButton.Undo or BarButton.ExtraCards or BarButton.Wild ? balloonBesideButtons : balloonPlace;

    /// <summary>Where the arrow to a button has its point, and how it is turned; 0 points down.</summary>
    static (Vector2 At, WndElAnchor From, float Angle)? Arrow(BarButton button) => button switch
    {
        BarButton.Undo => (new(570, 312), WndElAnchor.bottom, 0),
        BarButton.Wild => (new(330, 312), WndElAnchor.bottom, 0),
        BarButton.ExtraCards => (new(-930, 318), WndElAnchor.bottom, 0),
        BarButton.ComboRow => (new(-505, -152), WndElAnchor.right, 180),
        _ => null,
    };
}
