/*
 * Opens the piggy bank to the rest of the game: most calls go to PiggyBankBook, which holds the
 * rules, or to flags in the player's bank record. InitPlayerPiggiBank starts a bank when one is
 * due and saves; the other setters change the record without calling SaveData themselves.
 * StartLoadPiggyBankConfig fills the table of settings, and until that has happened
 * InitPlayerPiggiBank starts nothing and a bank can neither fill nor be bought.
 */
using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    const int WinsBeforePiggyNotes = 25;

    bool isPiggyConfigAsked;

    /// <summary>
    /// Reading can write: when there is no record yet, Bank creates one for the current place and
    /// draws its set of boosters.
    /// </summary>
    public PlayerPiggiBank PlayerPiggiBankInfo() => piggyBank.Bank;
    /// <summary>
    /// locIndex counts from 0 and the entries from 1: 0 finds location_id 1, while 9 is held to 7
    /// and finds 8.
    /// </summary>
    public PiggiBankJsonData GetPiggiBankConfig(int locIndex) => piggyBank.GetConfig(locIndex);
    public PiggiBankJsonData GetCurrentPiggiBankConfig() => piggyBank.Config;

    public void InitPlayerPiggiBank()
    {
        if (piggyBank.TryStart(GetPlayerWin())) SaveData();
    }

    public void AddPlayerPiggiBankCoins() => piggyBank.AddWin();
    public void SetPlayerPiggiBankBuy() => piggyBank.End();

    public int GetPlayerPiggiBankCoins() => PlayerPiggiBankInfo().coins;
    /// <summary>
    /// Is 0 until the settings are loaded, so don't divide by it unchecked.
    /// </summary>
    public int GetPlayerPiggiBankMaxCoins() => piggyBank.Config.max_coins;
    public bool IsPlayerPiggiBankFull() => piggyBank.IsFull;
    public bool IsPlayerPiggiBankEnabledToBuy() => piggyBank.CanBeBought;
    public int GetPlayerPiggiBankEndDeltaTime() => piggyBank.TimeLeft;
    public int GetPlayerPiggiBankToNextTime() => piggyBank.TimeToNext;

    public PiggiRewardData? GetPiggyBankPresents() => piggyBank.Presents;
    /// <summary>
    /// A 0 here and below means either no drawn set or a set without this booster.
    /// </summary>
    public int GetPlayerPiggiBankFree() => piggyBank.Presents?.free ?? 0;
    public int GetPlayerPiggiBankExtra() => piggyBank.Presents?.plus ?? 0;
    public int GetPlayerPiggiBankUndo() => piggyBank.Presents?.undo ?? 0;
    public int GetPlayerPiggiBankWild() => piggyBank.Presents?.wild ?? 0;
    public int GetPlayerPiggiBankChips() => piggyBank.Presents?.chips ?? 0;

    public bool IsPlayerPiggiBankBuy() => PlayerPiggiBankInfo().is_buy;
    public bool IsPlayerPiggiBankShowedToBuy() => PlayerPiggiBankInfo().is_show_can_buy;
    /// <summary>
    /// PiggyBankBook.Start clears this flag and the other message marks of the bank record, so a
    /// new bank may show its messages again.
    /// </summary>
    public void SetPlayerPiggiBankShowedToBuy(bool shown) => PlayerPiggiBankInfo().is_show_can_buy = shown;
    public bool IsPlayerPiggiBankShowedFullMsg() => PlayerPiggiBankInfo().is_show_full_msg;
    public void SetPlayerPiggiBankShowedFullMsg(bool shown) => PlayerPiggiBankInfo().is_show_full_msg = shown;
    public bool IsPlayerPiggiBankShowedFirstMsg() => PlayerPiggiBankInfo().is_show_first_msg;
    public void SetPlayerPiggiBankShowedFirstMsg(bool shown) => PlayerPiggiBankInfo().is_show_first_msg = shown;

    /// <summary>Its time is over, and the player was offered it one last time.</summary>
    public bool IsPlayerPiggiBankLastChanceShow() => PlayerPiggiBankInfo().is_show_last_chance;
    public void SetPlayerPiggiBankShowedLastChance(bool shown) => PlayerPiggiBankInfo().is_show_last_chance = shown;

    /// <summary>The player was reminded of it on its last day.</summary>
    public bool IsPlayerPiggiBankEndShow() => PlayerPiggiBankInfo().is_end_showed;
    public void SetPlayerPiggiBankEndShow() => PlayerPiggiBankInfo().is_end_showed = true;

    /// <summary>Set once the first bank has started.</summary>
    public bool IsPlayerPiggiBankTutorial() => GetPlayerGeneralInfo().is_biggi_bank_tutorial;
    public void SetPlayerPiggiBankTutorial() => GetPlayerGeneralInfo().is_biggi_bank_tutorial = true;
    /// <summary>
    /// Wins alone aren't enough: the tutorial mark is needed too, and TryStart sets it with the
    /// first bank.
    /// </summary>
    public bool IsPiggiBankNotification() => GetPlayerWin() >= WinsBeforePiggyNotes && IsPlayerPiggiBankTutorial();

    public void ClearPlayerPiggyBank() => AddDataTable<PlayerPiggiBank>();

    /// <summary>The piggy bank follows the player, not a calendar.</summary>
    public DateTime[] GetNextPiggiBankShedules() => [];

    public bool GetPiggiBankShedule(out int id, out int end, out int duration)
    {
        id = end = duration = 0;
        return false;
    }

    public void StartLoadPiggyBankConfig()
    {
        const string path = "PiggiBankJsonConfig";
        // PiggyBankBook may ask on every frame while its table is empty, and one request is
        // enough.
        if (isPiggyConfigAsked) return;

        isPiggyConfigAsked = true;
        StartLoadJson(path, new ThreadJob.ParseJsonServerJobItem<PiggiBankJsonConfig>
        {
            callback = config =>
            {
                if (config is null) return; // asking again wouldn't help

                // The rows go in before the flag drops, so a call in between can't start a second
                // load. After a failure the flag stays up and later calls return at once.
                AddDataTable(config.data.ToArray());
                isPiggyConfigAsked = false;
            },
        });
    }

    /// <summary>For the developer's panel: a bank that ends in a minute.</summary>
    public void InitPiggyBankAIMGUI(PiggiBankJsonData? config)
    {
        if (config is null) return;

        // Goes past the checks of TryStart, so neither wins nor the cooldown hold it back.
        piggyBank.Start(config.location_id, Now + Minute);
        // Start leaves the drawn set alone. This plain draw may repeat the last one, which
        // DrawOther avoids.
        PlayerPiggiBankInfo().last_rewards_index = Draw(0, config.rewards_data.Count);
    }
}
