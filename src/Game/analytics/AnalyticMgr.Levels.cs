namespace Korva.Utilites;

/// <summary>How levels are played. Places are counted from 1; balances are those after the change.</summary>
public sealed partial class AnalyticMgr
{
    public void LevelStart(int location, int location2, int placement, int level, int xbt, int player_coins, int player_stars,
        int player_chips, int buff_active) =>
        Send(AnalyticEventType.levelstart, location, placement, level, xbt, player_coins, player_stars, player_chips, location2, buff_active);

    public void LevelWin(int location, int placement, int level, int xbt, int request_extra, int[] combo, int used_wild, int used_undo,
        int used_extra, int coins_reward, int player_coins, int stars_reward, int player_stars, int chips_reward, int player_chips,
        int cards, int cards_all, int cards_to_extra, int moons, int buff_active) =>
        Send(AnalyticEventType.levelend, location, placement, level, request_extra, GetUldaInt(combo), "win", used_wild, used_undo,
            used_extra, xbt, coins_reward, player_coins, stars_reward, player_stars, chips_reward, player_chips, cards, cards_all,
            cards_to_extra, moons, buff_active);

    public void LevelLose(int location, int placement, int level, int xbt, int request_extra, int[] combo, int used_wild, int used_undo,
        int used_extra, int coins_reward, int player_coins, int stars_reward, int player_stars, int chips_reward, int player_chips,
        int cards, int cards_all, int cards_to_extra, int buff_active) =>
        Send(AnalyticEventType.levelend, location, placement, level, request_extra, GetUldaInt(combo), "lose", used_wild, used_undo,
            used_extra, xbt, coins_reward, player_coins, stars_reward, player_stars, chips_reward, player_chips, cards, cards_all,
            cards_to_extra, 0, buff_active);

    public void TLELevelStart(int location, int placement, int level, int player_coins, int player_chips) =>
        Send(AnalyticEventType.tle_levelstart, location, placement, level, player_coins, player_chips);

    public void TLELevelWin(int location, int placement, int level, int request_extra, int used_wild, int used_undo, int used_extra,
        int coins_reward, int player_coins, int chips_reward, int player_chips) =>
        Send(AnalyticEventType.tle_levelend, location, placement, level, request_extra, "win", used_wild, used_undo, used_extra,
            coins_reward, player_coins, chips_reward, player_chips);

    public void TLELevelLose(int location, int placement, int level, int request_extra, int used_wild, int used_undo, int used_extra,
        int coins_reward, int player_coins, int chips_reward, int player_chips) =>
        Send(AnalyticEventType.tle_levelend, location, placement, level, request_extra, "lose", used_wild, used_undo, used_extra,
            coins_reward, player_coins, chips_reward, player_chips);

    public void D2DLevelUp(int level) => Send(AnalyticEventType.d2d_levelup, level);

    /// <param name="eventParams">What the service itself wants to know of the level; built by the caller.</param>
    public AnalyticMap D2DStartProgressionEvent(object? eventParams = null) =>
        Send(AnalyticEventType.d2d_start_progression_event, 0, eventParams);

    public AnalyticMap D2DEndProgressionEvent(int level_num, object? eventParams = null) =>
        Send(AnalyticEventType.d2d_end_progression_event, level_num, eventParams);

    public AnalyticMap ThirdLevelWon() => Send(AnalyticEventType.third_level_won);

    public AnalyticMap LevelProgress(int tutorialId, int wincount, int losecount, int exitcount) => SendNamed(AnalyticEventType.levelprogress,
        (AnalyticParam.item_id, tutorialId), (AnalyticParam.item1_value, wincount), (AnalyticParam.item2_value, losecount),
        (AnalyticParam.item3_value, exitcount));

    public AnalyticMap ProgressPay(int tutorialId, double count) =>
        SendNamed(AnalyticEventType.progresspay, (AnalyticParam.item_value, count), (AnalyticParam.item_id, tutorialId));

    public int GetLastPlayLevelNum() => 0;

    /// <summary>All numbers written one after another and read as one; 0 when that is no number.</summary>
    public static int GetUldaInt(int[]? arr) =>
        int.TryParse(string.Concat((arr ?? []).Select(static n => n.ToString(GameCulture.Numbers))),
            System.Globalization.NumberStyles.AllowLeadingSign, GameCulture.Numbers, out var joined) ? joined : 0;
}
