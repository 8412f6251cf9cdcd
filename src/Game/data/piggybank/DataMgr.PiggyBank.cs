namespace Korva.Utilites;

// The piggy bank fills with every won level, can be bought from a minimum on, and ends after some days.
partial class DataMgr
{
    const int PiggyLocations = 8;
    const int WinsBeforePiggyNotes = 25;

    bool is_piggy_config_asked;

    public PlayerPiggiBank PlayerPiggiBankInfo()
    {
        if (GetDataTable<PlayerPiggiBank>() is [var bank, ..]) return bank;

        var created = CreateDataTableItem<PlayerPiggiBank>();
        created.start_location = GetPlayerLoc();
        created.last_rewards_index = Draw(0, GetPiggiBankConfig(GetPlayerLoc()).rewards_data.Count);
        return created;
    }

    /// <summary>The bank of a place. While the file isn't loaded, an empty one that can neither fill nor be bought.</summary>
    public PiggiBankJsonData GetPiggiBankConfig(int loc_index)
    {
        var id = Math.Clamp(loc_index, 0, PiggyLocations - 1) + 1;
        var all = GetDataTable<PiggiBankJsonData>();
        if (Array.Find(all, row => row.location_id == id) is { } config) return config;

        if (all.Length == 0) StartLoadPiggyBankConfig();
        return new PiggiBankJsonData { location_id = 1 };
    }

    public void StartLoadPiggyBankConfig()
    {
        const string path = "PiggiBankJsonConfig";
        if (is_piggy_config_asked) return;

        is_piggy_config_asked = true;
        StartLoadJson(path, new ThreadJob.ParseJsonServerJobItem<PiggiBankJsonConfig>
        {
            callback = config =>
            {
                if (config == null) return; // it would be no better the next time

                AddDataTable(config.data.ToArray());
                is_piggy_config_asked = false;
            },
        });
    }

    public PiggiBankJsonData GetCurrentPiggiBankConfig() => GetPiggiBankConfig(PlayerPiggiBankInfo().start_location);

    /// <summary>Starts a new bank when the player has won enough and the last one has cooled down.</summary>
    public void InitPlayerPiggiBank()
    {
        if (GetPlayerWin() < ServerValue(PVServerPropertyType.piggybank_activation_lvl_) || GetPlayerPiggiBankToNextTime() > 0) return;

        var bank = PlayerPiggiBankInfo();
        var config = GetPiggiBankConfig(GetPlayerLoc());
        if (config.max_coins <= 0) return; // not loaded yet: a later call starts it

        bank.last_rewards_index = DrawOtherReward(bank.last_rewards_index, config.rewards_data.Count);
        StartPiggyBank(bank, GetPlayerLoc(), Now + ServerValue(PVServerPropertyType.piggybank_duration_) * Minute);
        bank.user_category = GetPlayerPurchaseUserCategory();
        SetPlayerPiggiBankTutorial();
        SaveData();
    }

    public void AddPlayerPiggiBankCoins()
    {
        if (GetPlayerPiggiBankEndDeltaTime() == 0) return;

        var config = GetCurrentPiggiBankConfig();
        if (config.max_coins <= 0) return; // not loaded: the limit would empty the bank

        PlayerPiggiBankInfo().coins = Math.Min(PlayerPiggiBankInfo().coins + config.level_reward, config.max_coins);
        CDebug.LogFormat("piggi bank problem: add coins={0}, total={1} max={2}", config.level_reward, PlayerPiggiBankInfo().coins, config.max_coins);
    }

    public int GetPlayerPiggiBankCoins() => PlayerPiggiBankInfo().coins;
    public int GetPlayerPiggiBankMaxCoins() => GetCurrentPiggiBankConfig().max_coins;

    public bool IsPlayerPiggiBankFull() =>
        GetCurrentPiggiBankConfig() is { max_coins: > 0 } config && GetPlayerPiggiBankCoins() >= config.max_coins;

    public bool IsPlayerPiggiBankEnabledToBuy() =>
        GetCurrentPiggiBankConfig() is { max_coins: > 0 } config && GetPlayerPiggiBankCoins() >= config.min_enabled_to_buy;

    public int GetPlayerPiggiBankFree() => PiggyReward?.free ?? 0;
    public int GetPlayerPiggiBankExtra() => PiggyReward?.plus ?? 0;
    public int GetPlayerPiggiBankUndo() => PiggyReward?.undo ?? 0;
    public int GetPlayerPiggiBankWild() => PiggyReward?.wild ?? 0;
    public int GetPlayerPiggiBankChips() => PiggyReward?.chips ?? 0;

    public int GetPlayerPiggiBankEndDeltaTime() => Left(PlayerPiggiBankInfo().time_end);

    public int GetPlayerPiggiBankToNextTime() =>
        PlayerPiggiBankInfo().time_end is > 0 and var end ? Left(end + ServerValue(PVServerPropertyType.piggybank_cooldown_) * Minute) : 0;

    /// <summary>A bought bank ends at once, and its pause counts from now.</summary>
    public void SetPlayerPiggiBankBuy()
    {
        PlayerPiggiBankInfo().time_end = Now;
        PlayerPiggiBankInfo().is_buy = true;
    }

    public bool IsPlayerPiggiBankBuy() => PlayerPiggiBankInfo().is_buy;
    public bool IsPlayerPiggiBankShowedToBuy() => PlayerPiggiBankInfo().is_show_can_buy;
    public void SetPlayerPiggiBankShowedToBuy(bool shown) => PlayerPiggiBankInfo().is_show_can_buy = shown;
    public bool IsPlayerPiggiBankShowedFullMsg() => PlayerPiggiBankInfo().is_show_full_msg;
    public void SetPlayerPiggiBankShowedFullMsg(bool shown) => PlayerPiggiBankInfo().is_show_full_msg = shown;
    public bool IsPlayerPiggiBankShowedFirstMsg() => PlayerPiggiBankInfo().is_show_first_msg;
    public void SetPlayerPiggiBankShowedFirstMsg(bool shown) => PlayerPiggiBankInfo().is_show_first_msg = shown;
    public bool IsPlayerPiggiBankLastChanceShow() => PlayerPiggiBankInfo().is_show_last_chance;
    public void SetPlayerPiggiBankShowedLastChance(bool shown) => PlayerPiggiBankInfo().is_show_last_chance = shown;
    public bool IsPlayerPiggiBankEndShow() => PlayerPiggiBankInfo().is_end_showed;
    public void SetPlayerPiggiBankEndShow() => PlayerPiggiBankInfo().is_end_showed = true;

    /// <summary>Set once the first bank has started.</summary>
    public bool IsPlayerPiggiBankTutorial() => GetPlayerGeneralInfo().is_biggi_bank_tutorial;
    public void SetPlayerPiggiBankTutorial() => GetPlayerGeneralInfo().is_biggi_bank_tutorial = true;
    public bool IsPiggiBankNotification() => GetPlayerWin() >= WinsBeforePiggyNotes && IsPlayerPiggiBankTutorial();

    public void ClearPlayerPiggyBank() => AddDataTable<PlayerPiggiBank>();

    /// <summary>The piggy bank follows the player, not a calendar.</summary>
    public DateTime[] GetNextPiggiBankShedules() => [];

    public bool GetPiggiBankShedule(out int id, out int end, out int duration)
    {
        id = end = duration = 0;
        return false;
    }

    /// <summary>For the developer's panel: a bank that ends in a minute.</summary>
    public void InitPiggyBankAIMGUI(PiggiBankJsonData? config)
    {
        if (config == null) return;

        var bank = PlayerPiggiBankInfo();
        StartPiggyBank(bank, config.location_id, Now + Minute);
        bank.last_rewards_index = Draw(0, config.rewards_data.Count);
    }

    static void StartPiggyBank(PlayerPiggiBank bank, int location, int end)
    {
        (bank.coins, bank.start_location, bank.time_end) = (0, location, end);
        bank.is_buy = bank.is_show_can_buy = bank.is_show_full_msg = bank.is_show_first_msg = false;
        bank.is_show_last_chance = bank.is_end_showed = false;
    }

    /// <summary>Never the same set twice in a row, unless there is only one.</summary>
    int DrawOtherReward(int last, int count)
    {
        if (count < 2) return 0;
        if (last < 0 || last >= count) last = 0;
        var drawn = Draw(0, count - 1);
        return drawn < last ? drawn : drawn + 1;
    }

    PiggiRewardData? PiggyReward => PlayerPiggiBankInfo().last_rewards_index is >= 0 and var index
        ? GetCurrentPiggiBankConfig().rewards_data.ElementAtOrDefault(index)
        : null;
}
