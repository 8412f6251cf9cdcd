/// <summary>
/// Keeps the books of one level. Coins are the player's as soon as they are won, and the level itself is booked with its last card. What the
/// screen still shows then is for the eye only: a game that ends early loses nothing, and nothing is paid twice.
/// </summary>
public sealed partial class LevelBooks(GameComponent gs)
{
    readonly GameFieldInfo field = gs.fieldinfo;

    /// <summary>After every step of the field.</summary>
    public void Run()
    {
        Count();
        PayCoins();
        if (gs.is_booked || matchMgr.IsEditor()) return;
        if (!field.IsWon && !field.IsLost) return;
        var purse = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
        if (field.IsWon) BookWin();
        else BookLoss();
        gs.coins_of_result = dataMgr.GetPlayerItemCount(PlayerItemType.coins) - purse;
    }

    void PayCoins()
    {
        var won = field.GetUserCoinsCount() * gs.Bet;
        if (won <= gs.coins_paid) return;
        if (!gs.starteditonly)
        {
            dataMgr.AddPlayerItem(PlayerItemType.coins, won - gs.coins_paid, uiRefresh: false);
            dataMgr.SaveOnDisk();
        }
        gs.coins_paid = won;
    }

    // Prizes come first: what the win unlocks and reports counts with them. All is saved at once.
    void BookWin()
    {
        gs.is_booked = true;
        if (!gs.starteditonly) // a level that is only tried out earns nothing
        {
            CountLevel();
            GivePrizes();
            Advance();
            ReportWin();
            LeavePlace();
            BookQuests();
        }
        dataMgr.SaveData();
        dataMgr.StartGetTop(); // the win may have moved the player up
    }

    void BookLoss()
    {
        gs.is_booked = true;
        if (!gs.starteditonly)
        {
            CountLevel();
            if (gs.showtype == GameType.tle) dataMgr.OnTLELoseLevel();
            else dataMgr.OnLoseLevel();
            dataMgr.AddPlayerItem(PlayerItemType.coins, matchMgr.GetCoinsOnLoseLevel());
            ReportLoss();
            BreakQuests();
        }
        dataMgr.SaveData();
    }

    void CountLevel()
    {
        if (!dataMgr.IsCoreGameplay() && !gs.level_info.is_tutorial_level) dataMgr.OnLevelCounter(gs.level_info);
    }

    /// <summary>A player who is led to the workshop next gets the stars for a piece there, however he has played.</summary>
    int LeastStars => dataMgr.GetDialogAfterLevelComplete(gs.play_level_num, out var dialog) && dialog is { ca: (int)DialogCloseAction.start_tarot }
        ? dataMgr.GetCurStagePeaceTarotStarCount() - dataMgr.GetPlayerStarTarotDelta() : 0;

    void GivePrizes()
    {
        // the player can hold only so many chips, and is shown only those that he got
        var held = dataMgr.GetPlayerTotalChipsCount();
        dataMgr.AddPlayerChipsCount(field.GetUserChipsCount());
        gs.level_complete_chips = dataMgr.GetPlayerTotalChipsCount() - held;
        gs.level_complete_star = Math.Max(dataMgr.GetSeanceBuffInfoInt() + field.GetUserStarCount() * gs.Bet, LeastStars);
        gs.level_complete_crescent = gs.level_info.crescent * gs.Bet;
        gs.player_complete_star = dataMgr.GetPlayerStarTarotDelta();

        dataMgr.ResetPlayerLevelStartCount();
        dataMgr.AddPlayerItem(PlayerItemType.star, gs.level_complete_star);
        dataMgr.AddPlayerItem(PlayerItemType.coins, matchMgr.GetLevelCoinsReward());
        gs.coins_level_win_earned += field.GetLevelCoinsRewardCount();
        dataMgr.AddPlayerItem(PlayerItemType.crescent, gs.level_complete_crescent);
        dataMgr.AddPlayerItem(PlayerItemType.cups, matchMgr.GetUserGameCups());
        dataMgr.AddPlayerItem(PlayerItemType.wands, matchMgr.GetUserGameWands());
        dataMgr.AddPlayerItem(PlayerItemType.sword, matchMgr.GetUserGameSword());
        dataMgr.AddPlayerItem(PlayerItemType.pentacles, matchMgr.GetUserGamePentacles());

        dataMgr.AddContestScore(gs.level_complete_star);
        dataMgr.SendContestScore();

        var wasFull = dataMgr.IsPlayerPiggiBankFull();
        dataMgr.AddPlayerPiggiBankCoins();
        gs.is_piggy_bank_filled = !wasFull && dataMgr.IsPlayerPiggiBankFull();
    }
}
