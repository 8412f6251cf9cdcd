/*
 * Brings a player's data to the state after a given number of wins by playing the wins through the
 * data manager, not by writing totals. GiveWhenLoaded registers for the load events and calls Give
 * once both kinds of data are there. Give wins level after level, then ends the tips that such a
 * player is past, opens the salon from 3 wins on, sets the tutorial states and saves. Visits to
 * the salon are added after that.
 */
using static LessonId;

namespace Mirelune.Drive;

/// <summary>Turns a new player into one who has won some levels, and has seen and learnt everything up to there.</summary>
public static class Experience
{
    const int VisitsBeforeQuiz = 3;

    /// <summary>Tips of the main screen and of the boosters, with the wins after which they are over.</summary>
    static readonly (int Won, int[] Tips)[] lessons =
    [
        (3, [WonStars, GoOn, Play, Tarot, TarotDeck, TarotPiece, TarotLeave, StarsWait, StarsWaitBefore]),
        (6, [Event]),
        (8, [Slot, FirstSpin]),
        (10, [Undo, ExtraCards, Wild]),
        (13, [Quests, QuestPage, QuestChest]),
        (14, [DayCard]),
        (15, [Seance, Reputation, Guests, Portrait, SalonLevel, Perks, Notes, Note, NextSeance, ToTheLevels, Quiz, LastSeance, ReputationGrows]),
        (15, [OwnSeance, DrawCard, DayCardHelps, Buff]),
        (15, [PiggyBank, PiggyOpens, PiggyPresents, PiggyReady, PiggyFull, PiggyLastChance]),
        (26, [Bet, BetPlay]),
    ];

    /// <summary>Waits for the save and the dialogues, so that the rest of the start-up already finds an experienced player.</summary>
    public static void GiveWhenLoaded(int won, int visits)
    {
        eventMgr.AddReceiver(null, EventMsgType.LoadingSettingsComplete, (_, _) => dataMgr.SetGdprConfirm(true));
        // Shared by both receivers below: the first event leaves 1 and returns, the second leaves
        // 0 and goes on.
        var missing = 2;
        foreach (var type in new[] { EventMsgType.LoadLocalData, EventMsgType.DialogDataReady })
            eventMgr.AddReceiver(null, type, (_, _) =>
            {
                if (--missing > 0) return;
                Give(dataMgr, won);
                // Comes after Give, which has opened the salon if there are 3 wins or more.
                for (var i = 0; i < visits; i++) dataMgr.FinishSalonSeance([]);
                if (visits >= VisitsBeforeQuiz && dataMgr.GetDialogOnFistBlitz(out var quiz)) dataMgr.SetDialogComplete(quiz);
            });
    }

    /// <summary>
    /// Only adds wins: a player who already has that many wins no further level, but the steps
    /// after the loop still run. The loop ends because each WinLevel raises the count of wins.
    /// </summary>
    public static void Give(DataMgr data, int won)
    {
        while (data.GetPlayerWin() < won) WinLevel(data);
        foreach (var tips in lessons.Where(lesson => won >= lesson.Won).SelectMany(lesson => lesson.Tips))
        {
            // A tip is made active first and completed right after, so it passes through both
            // states.
            data.SetCustomTipsActiveNoLastActive(tips);
            data.SetCustomTipsComplete(tips);
        }
        if (won >= 3)
        {
            data.SetFreeCoinsStarted();
            OpenSalon(data);
        }
        if (won >= 13) data.CompleteTutor();
        data.OpenChat();
        data.SetCardDayTutorState(won >= 15);
        // won + 1 is the level that comes next, so the bet counts as learnt from the moment its
        // level is the next one.
        data.SetXbetX2TutorState(won + 1 >= LevelEntrance.BetX2Level);
        data.SetXbetX4TutorState(won + 1 >= LevelEntrance.BetX4Level);
        data.SaveData();
        locMgr.SetPiggiBankShow(true); // it has been introduced
    }

    static void WinLevel(DataMgr data)
    {
        // Read before OnWinLevel moves the player on; the rewards and dialogues below belong to
        // this level.
        var level = data.GetPlayerLevelInfo();
        if (level.change_level_type_index) data.AddPlayerLevelTypeIndex(level.level_num);
        foreach (var mechanic in data.GetTipsLevel(level.level_num)) data.SetLevelTipsComplete(mechanic);
        data.AddPlayerExtraIndex();
        data.AddPlayerTotalStartCount();
        data.OnLevelCounter(level);
        data.OnWinLevel();
        data.AddPlayerItem(PlayerItemType.coins, level.reward_level);
        // At most 3 stars, or fewer if the level's limit is lower.
        data.AddPlayerItem(PlayerItemType.star, Math.Min(level.star_limit, 3));
        data.AddPlayerItem(PlayerItemType.crescent, level.crescent);
        if (level.change_level_index) data.AddPlayerLevelIndex();
        data.GrantSpins(data.GetPlayerWinLevel());
        // Done before the dialogues, so that HearDialogues already asks for the new location.
        if (data.IsEndPlacementSwitchToNext()) data.SetPlayerPlayLoc(data.GetPlayerLoc() + 1);
        HearDialogues(data, level.level_num);
    }

    static void OpenSalon(DataMgr data)
    {
        data.OpenSalon();
        data.SetSalonSeanceFirstTimeSession();
        if (data.GetDialogOnSeanceLocationStart(out var welcome)) data.SetDialogComplete(welcome);
        // Includes the present location: at location 2 the dialogues of 0, 1 and 2 are marked.
        for (var place = 0; place <= data.GetPlayerLoc(); place++)
            if (data.GetDialogOnLocationStartAfterSeance(place, out var back)) data.SetDialogComplete(back);
    }

    static void HearDialogues(DataMgr data, int level)
    {
        if (data.GetDialogBeforeLevelStart(level, out var before)) data.SetDialogComplete(before);
        if (data.GetDialogAfterLevelComplete(level, out var after)) data.SetDialogComplete(after);
        if (data.GetDialogOnLocationStart(data.GetPlayerLoc(), out var place)) data.SetDialogComplete(place);
        // Locations count from 0, so the count itself is one past the last and stands for the end
        // of the map.
        if (data.IsMapComplete() && data.GetDialogOnLocationStart(data.GetLocationCount(), out var end)) data.SetDialogComplete(end);
    }
}
