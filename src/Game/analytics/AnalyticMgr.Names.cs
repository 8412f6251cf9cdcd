/*
 * Translates item types, amounts and names of the salon into the fixed words and numbers that are
 * reported. The methods keep no state and never fail on an unknown input: each has a fallback. The
 * senders in the other parts of the class use GetBonusName, ChipsName and SlotRewardName for their
 * values.
 */
namespace Korva.Utilites;

/// <summary>The names and numbers under which the services know what the game has.</summary>
public sealed partial class AnalyticMgr
{
    public static string GetBonusName(PlayerItemType playerItem) => playerItem switch
    {
        PlayerItemType.wild => "WildCard",
        PlayerItemType.undo => "Undo",
        PlayerItemType.free => "Free_Ticket",
        PlayerItemType.extra => "Extra_5_Cards",
        _ => "other",
    };

    /// <summary>
    /// Compares by the order of the enum, so a member put between wild and extra would count as a
    /// booster, and GetItemName would report it as "other".
    /// </summary>
    public static bool IsAnalyticBonus(PlayerItemType playerItem) => playerItem is >= PlayerItemType.wild and <= PlayerItemType.extra;

    /// <summary>
    /// Items other than boosters and coins go out under their enum name, so renaming such a member
    /// changes what is reported.
    /// </summary>
    public static string GetItemName(PlayerItemType playerItem) =>
        IsAnalyticBonus(playerItem) ? GetBonusName(playerItem) : playerItem == PlayerItemType.coins ? "Coins" : playerItem.ToString();

    /// <summary>
    /// The first arm that fits wins, so the limits have to rise: 5 gives "0_5", 6 gives "6_10", 501
    /// the last. Negative values also land in "0_5".
    /// </summary>
    public static string GetSmallInterval(int val) => val switch
    {
        < 6 => "0_5",
        <= 10 => "6_10",
        <= 20 => "11_20",
        <= 50 => "21_50",
        <= 100 => "51_100",
        <= 200 => "101_200",
        <= 500 => "201_500",
        _ => "501_Infinity",
    };

    /// <summary>
    /// Upper limits belong to their own range: 1000 is "101_1000", 1001 is "1001_2000".
    /// </summary>
    public static string GetBigInterval(int val) => val switch
    {
        <= 100 => "0_100",
        <= 1000 => "101_1000",
        <= 2000 => "1001_2000",
        <= 5000 => "2001_5000",
        <= 20000 => "5001_20000",
        _ => "20001_Infinity",
    };

    /// <summary>The number of a guest of the salon.</summary>
    public static int GetPersId(string name) => name switch
    {
        "BEATRIX" => 0,
        "DANIEL" => 2,
        "SUNNY" => 3,
        "DAFNA" => 4,
        "REDSWAN" => 5,
        "BENKING" => 6,
        _ => 1, // "TANYA", who also stands for everybody unknown
    };

    /// <summary>
    /// Names have to match exactly, lower case included; 0 stands for anything not listed.
    /// </summary>
    public static int GetDecoreId(string name) => name switch
    {
        "salontable2" => 1,
        "salonchair2" => 2,
        "salonwall" => 3,
        "salonlamp" => 4,
        "salonmask" => 5,
        "salonlotos" => 6,
        "salongoodsmell" => 7,
        "salontablef" => 8,
        "salonaquarium" => 9,
        _ => 0,
    };

    public static string GetPerkName(PlayerItemType item) => item switch
    {
        PlayerItemType.cups => "Cups",
        PlayerItemType.wands => "Wands",
        PlayerItemType.sword => "Swords",
        PlayerItemType.pentacles => "Pentacles",
        _ => "None",
    };

    /// <summary>
    /// The fallback is "none" in lower case here, but "None" in GetPerkName.
    /// </summary>
    static string ChipsName(PlayerItemType item) =>
        item switch { PlayerItemType.chips => "Standard", PlayerItemType.chips_premium => "Premium", _ => "none" };

    // these differ from GetBonusName, and the services know both spellings
    static string SlotRewardName(PlayerItemType item) => item switch
    {
        PlayerItemType.wild => "Wild",
        PlayerItemType.undo => "Undo",
        PlayerItemType.free => "Free_ticket",
        PlayerItemType.extra => "Extra",
        PlayerItemType.coins => "Coins",
        _ => "Nothing",
    };
}
