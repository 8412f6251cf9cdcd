/*
 * Makes everything due at once, wins a level and writes down which windows come up until the map
 * has been at rest for a while. The player is played by ClearWay, called now and then to get rid
 * of what is open. The list of windows is then compared with the expected one without regard to
 * order, so that a window that is missing or comes once too often fails the test.
 */
using Mirelune.Drive;

/// <summary>Two places decide what follows a won level: its end, and the map that is idle again.</summary>
public sealed class AfterWinTests
{
    /// <summary>
    /// So many frames in a row without a window count as the end; a shorter gap may only lie
    /// between two windows.
    /// </summary>
    const int CalmFrames = 300;

    [Fact]
    public void Whatever_is_due_after_a_win_comes_and_comes_once()
    {
        using var game = new LevelGame(won: 23); // the next place is due as well
        MakeAllDue(game.Data);
        game.Field.SetEditLevelComplete();
        var (seen, open, calm) = (new List<string>(), new HashSet<string>(), 0);
        Assert.NotNull(game.Session.Until(() =>
        {
            var now = game.Session.Game.Windows.Where(static window => window is { State: "show", Kind: "window" or "dialog" or "tips" }).Select(Name).ToHashSet();
            // Only names that were not open in the frame before are added. A window that stays
            // counts once, one that closes and returns counts again, as Reward and PiggiBank are
            // expected to.
            seen.AddRange(now.Where(name => !open.Contains(name)));
            open = now;
            // Starts again from 0 as soon as a window shows or the main panel does not take input.
            calm = now.Count == 0 && game.Windows.GetWindowObj<MainPanel>() is { Interactive: InteractiveState.start } ? calm + 1 : 0;
            if (game.Session.Frame % 30 == 0 && calm == 0) game.Session.ClearWay();
            return calm == CalmFrames;
        }, 240f));

        string[] expected =
        [
            nameof(LevelComplete), nameof(Offer1), nameof(Reward), nameof(Reward), nameof(PaymentDeferred), nameof(Gift), nameof(DailyBonus), nameof(RateUs), nameof(DailyQuestBriefing),
            nameof(PiggiBank), $"{LessonId.PiggyReady}", $"{LessonId.PiggyPresents}", nameof(PiggiBank), $"{LessonId.PiggyFull}",
            nameof(Baloon), $"{LessonId.Slot}", $"{LessonId.DayCard}", $"{LessonId.Tarot}",
        ];
        // Sorting gives up the order but keeps the numbers of each name. Windows whose names begin
        // with "Change" are left out.
        Assert.Equal(expected.Order(), seen.Where(static name => !name.StartsWith("Change")).Order());
        Assert.Equal((1, 0), (game.Data.GetPlayerLoc(), game.Errors));

        // The lessons share one window, so they are told apart by the id of the lesson shown.
        string Name(WindowView window) => window.Name == nameof(CustomTips) ? $"{game.Windows.GetWindowObj<CustomTips>()?.GetTipsId()}" : window.Name;
    }

    static void MakeAllDue(DataMgr data)
    {
        var player = data.GetPlayerGeneralInfo();
        data.SetNoAdsOfferFirstTimeSession(true);
        data.StartOffer();
        wndMgr.CreateSlotRewardTask(RewardWndType.slot)[PlayerItemType.coins] = 50;
        wndMgr.CreateDailyQuestRewardTask(RewardWndType.daily_quest)[PlayerItemType.coins] = 60;
        data.AddYMError(StoreSettings.ProductId("pack1"), "late", data.GetCurrentUnixTime(), cancelConsume: false);
        data.gift_count = 500;
        // Moves the start back by three days, counted in seconds.
        player.appstarttime -= 3 * 86400;
        // Sets each of the three quests to exactly the count it asks for.
        for (var quest = 1; quest <= 3; quest++) data.SetDailyQuestCurrentCount(quest, data.GetDailyQuestCount(quest));
        data.InitPlayerPiggiBank();
        data.SetPlayerPiggiBankShowedFirstMsg(true);
        data.PlayerPiggiBankInfo().coins = data.GetPlayerPiggiBankMaxCoins();
        data.SetPlayerItemCount(PlayerItemType.chips, 5);
        data.SetPlayerItemCount(PlayerItemType.star, 40);
        foreach (var lesson in (int[])[LessonId.Slot, LessonId.DayCard, LessonId.Tarot]) data.SetCustomTipsNotComplete(lesson);
    }
}
