/*
 * Turns a card's suit, value and modifiers into a picture name, and a name into a picture from the
 * current atlas. The static methods only choose names; GetSpriteCashe looks a name up once and
 * keeps the answer in sprite_dic. SetGameAtlas has to come before the first lookup, because stored
 * answers are not looked up again. PrepareCardSprite then fills the store ahead of play.
 */
namespace Korva.Utilites;

/// <summary>The pictures of the cards: one atlas, and the rules by which its pictures are named.</summary>
public sealed partial class MatchMgr
{
    /// <summary>
    /// A null value means that the name was looked up and not found, which differs from a name that
    /// has no entry yet.
    /// </summary>
    readonly Dictionary<string, Picture?> sprite_dic = [];

    public Atlas? game_atlas { get; private set; }

    public void SetGameAtlas(Atlas? atlas) => game_atlas = atlas;

    /// <summary>The picture of this name; what the atlas lacks is remembered as missing.</summary>
    public Picture? GetSpriteCashe(string spritename)
    {
        if (!sprite_dic.TryGetValue(spritename, out var picture)) sprite_dic[spritename] = picture = game_atlas?.Find(spritename);
        return picture;
    }

    /// <summary>Finds the faces once, so that the first deal doesn't.</summary>
    public void PrepareCardSprite()
    {
        GetSpriteCashe(GetCardUpSpriteName());
        // Both loops run by enum value with both ends included. Suits of one colour share their
        // number pictures, so the second suit of a colour finds those names already stored.
        for (var suit = SuitType.heart; suit <= SuitType.clubs; suit++)
        {
            GetSpriteCashe(GetSuitSpriteName(suit));
            for (var card = CardType.c_2; card <= CardType.c_a; card++) GetSpriteCashe(GetCardSpriteName(card, suit));
        }
    }

    // these are asked for with every card that turns, so they are written out instead of put together

    public static string GetSuitSpriteName(SuitType type) => type switch
    {
        SuitType.heart => "Suit1",
        SuitType.clubs => "Suit2",
        SuitType.diamonds => "Suit3",
        SuitType.spades => "Suit4",
        _ => "",
    };

    /// <summary>
    /// Uses the same numbers as GetSuitSpriteName: hearts 1, clubs 2, diamonds 3, spades 4.
    /// </summary>
    public static string GetSuitIceSpriteName(SuitType type) => type switch
    {
        SuitType.heart => "SuitBlockSuit1",
        SuitType.clubs => "SuitBlockSuit2",
        SuitType.diamonds => "SuitBlockSuit3",
        SuitType.spades => "SuitBlockSuit4",
        _ => "",
    };

    /// <summary>
    /// Each array holds 13 names, from 2 to 14, and is indexed by the distance from c_2: index 0 is
    /// CardNumberR_2 and index 12 is CardNumberR_14. The values from c_2 to c_a must stay within
    /// that range.
    /// </summary>
    static readonly string[] redNumbers = Series("CardNumberR_", 2, 14), blackNumbers = Series("CardNumberB_", 2, 14);
    static readonly string[] plusNumbers = Series("CardPlusNumbers_", 0, 9), bombNumbers = Series("BonusNumbers_", 0, 9);

    /// <summary>
    /// A suit card with a suit not listed gets the heart's picture, while a card type outside both
    /// cases gets an empty name.
    /// </summary>
    public static string GetCardSpriteName(CardType card_type, SuitType suit_type) => card_type switch
    {
        >= CardType.c_2 and <= CardType.c_a => (IsBlack(suit_type) ? blackNumbers : redNumbers)[card_type - CardType.c_2],
        CardType.suit => suit_type switch
        {
            SuitType.diamonds => "Suit3_Big",
            SuitType.spades => "Suit4_Big",
            SuitType.clubs => "Suit2_Big",
            _ => "Suit1_Big",
        },
        _ => "",
    };

    /// <summary>
    /// Only one digit has a picture; a number below 0 or above 9 gives an empty name.
    /// </summary>
    public static string GetPlusCardNumberSpriteName(int number) => number is >= 0 and <= 9 ? plusNumbers[number] : "";

    public static string GetBombCardSpriteName(int number) => number is >= 0 and <= 9 ? bombNumbers[number] : "";

    public static string GetCardUpSpriteName() => "CardOpen";

    public static string GetCardUpSpriteName(SuitType suit) => suit switch
    {
        SuitType.heart or SuitType.diamonds => "CardOpenSuitRed",
        SuitType.spades or SuitType.clubs => "CardOpenSuitBlack",
        _ => GetCardUpSpriteName(),
    };

    public static string GetCardDownSpriteName() => "CardClose";

    public static bool IsBlack(SuitType type) => CardRules.IsBlack(type);

    public static bool IsFaceUpCard(Cell card) => CardRules.IsFaceUpCard(card.card, card.changer);

    public static int GetPlusCardCount(CardType card_type) => CardRules.GetPlusCardCount(card_type);

    public static int GetBombModCoint(CardModifier mod) => CardRules.GetBombModCoint(mod); // sic: given name

    /// <summary>How large a jackpot's show is.</summary>
    public static float GetJackpotK(CardType card_type) => card_type switch
    {
        CardType.jackpot or CardType.jackpot_2 => 1f,
        CardType.jackpot_1 => 0.5f,
        CardType.jackpot_3 => 1.5f,
        _ => 0f,
    };

    /// <summary>
    /// Both ends are included, so 0 to 9 makes ten names.
    /// </summary>
    static string[] Series(string name, int first, int last) => [.. Enumerable.Range(first, last - first + 1).Select(n => name + n)];
}
