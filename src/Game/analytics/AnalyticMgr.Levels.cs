/*
 * Reports the start, end and progress of levels, with separate events for the tle kind. Winning
 * and losing share one end event and differ in the word "win" or "lose" among its values. The
 * values are passed by position, so both methods of a pair have to keep the same layout.
 * Everything is given by the caller, and GetUldaInt packs the combo counts into a single number.
 */
namespace Korva.Utilites;

/// <summary>How levels are played. Places are counted from 1; balances are those after the change.</summary>
public sealed partial class AnalyticMgr
{
    /// <summary>
    /// location2 is the second parameter but the eighth value sent, after the three balances.
    /// </summary>
    public void LevelStart(int location, int location2, int placement, int level, int xbt, int playerCoins, int playerStars,
        int playerChips, int buffActive) =>
        Send(AnalyticEventType.levelstart, location, placement, level, xbt, playerCoins, playerStars, playerChips, location2, buffActive);

    /// <summary>
    /// The combo counts are packed by GetUldaInt: 2, 0, 1 becomes 201. Leading zeros are lost, so
    /// 0, 3 becomes 3, and a row of digits too large for an int becomes 0. The xbt is sent tenth,
    /// after the boosters used.
    /// </summary>
    public void LevelWin(int location, int placement, int level, int xbt, int requestExtra, int[] combo, int usedWild, int usedUndo,
        int usedExtra, int coinsReward, int playerCoins, int starsReward, int playerStars, int chipsReward, int playerChips,
        int cards, int cardsAll, int cardsToExtra, int moons, int buffActive) =>
        Send(AnalyticEventType.levelend, location, placement, level, requestExtra, GetUldaInt(combo), "win", usedWild, usedUndo,
            usedExtra, xbt, coinsReward, playerCoins, starsReward, playerStars, chipsReward, playerChips, cards, cardsAll,
            cardsToExtra, moons, buffActive);

    /// <summary>
    /// A loss goes out as levelend too, not as levellose. It has no moons, so a 0 fills their place
    /// and keeps buffActive at the same position as in a win.
    /// </summary>
    public void LevelLose(int location, int placement, int level, int xbt, int requestExtra, int[] combo, int usedWild, int usedUndo,
        int usedExtra, int coinsReward, int playerCoins, int starsReward, int playerStars, int chipsReward, int playerChips,
        int cards, int cardsAll, int cardsToExtra, int buffActive) =>
        Send(AnalyticEventType.levelend, location, placement, level, requestExtra, GetUldaInt(combo), "lose", usedWild, usedUndo,
            usedExtra, xbt, coinsReward, playerCoins, starsReward, playerStars, chipsReward, playerChips, cards, cardsAll,
            cardsToExtra, 0, buffActive);

    public void TLELevelStart(int location, int placement, int level, int playerCoins, int playerChips) =>
        Send(AnalyticEventType.tle_levelstart, location, placement, level, playerCoins, playerChips);

    /// <summary>
    /// Shorter than the end of a normal level: no xbt, combos, stars or card counts. The values up
    /// to requestExtra match, but the result word follows at once.
    /// </summary>
    public void TLELevelWin(int location, int placement, int level, int requestExtra, int usedWild, int usedUndo, int usedExtra,
        int coinsReward, int playerCoins, int chipsReward, int playerChips) =>
        Send(AnalyticEventType.tle_levelend, location, placement, level, requestExtra, "win", usedWild, usedUndo, usedExtra,
            coinsReward, playerCoins, chipsReward, playerChips);

    public void TLELevelLose(int location, int placement, int level, int requestExtra, int usedWild, int usedUndo, int usedExtra,
        int coinsReward, int playerCoins, int chipsReward, int playerChips) =>
        Send(AnalyticEventType.tle_levelend, location, placement, level, requestExtra, "lose", usedWild, usedUndo, usedExtra,
            coinsReward, playerCoins, chipsReward, playerChips);

    public void D2DLevelUp(int level) => Send(AnalyticEventType.d2d_levelup, level);

    /// <param name="eventParams">What the service itself wants to know of the level; built by the caller.</param>
    public AnalyticMap D2DStartProgressionEvent(object? eventParams = null) =>
        Send(AnalyticEventType.d2d_start_progression_event, 0, eventParams);

    /// <summary>
    /// Takes the number of the level, where D2DStartProgressionEvent sends 0 in the same position.
    /// Without eventParams a null is passed on as the second value.
    /// </summary>
    public AnalyticMap D2DEndProgressionEvent(int levelNum, object? eventParams = null) =>
        Send(AnalyticEventType.d2d_end_progression_event, levelNum, eventParams);

    public AnalyticMap ThirdLevelWon() => Send(AnalyticEventType.third_level_won);

    /// <summary>
    /// The three counts go out under numbered keys, so their meaning rests on this order alone:
    /// wins are item1, losses item2, exits item3.
    /// </summary>
    public AnalyticMap LevelProgress(int tutorialId, int winCount, int loseCount, int exitCount) => SendNamed(AnalyticEventType.levelprogress,
        (AnalyticParam.item_id, tutorialId), (AnalyticParam.item1_value, winCount), (AnalyticParam.item2_value, loseCount),
        (AnalyticParam.item3_value, exitCount));

    /// <summary>
    /// The count is a double under item_value; the tutorial keeps the key item_id, as in
    /// LevelProgress.
    /// </summary>
    public AnalyticMap ProgressPay(int tutorialId, double count) =>
        SendNamed(AnalyticEventType.progresspay, (AnalyticParam.item_value, count), (AnalyticParam.item_id, tutorialId));

    public int GetLastPlayLevelNum() => 0;

    /// <summary>All numbers written one after another and read as one; 0 when that is no number.</summary>
    public static int GetUldaInt(int[]? arr) =>
        int.TryParse(string.Concat((arr ?? []).Select(static n => n.ToString(GameCulture.Numbers))),
            System.Globalization.NumberStyles.AllowLeadingSign, GameCulture.Numbers, out var joined) ? joined : 0;
}
