using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>The piggy bank fills with every won level, can be bought from a minimum on, and ends after some days.</summary>
/// <param name="askForConfig">Loads the file that says how much the banks hold.</param>
public sealed class PiggyBankBook(PlayerTables records, PurchaseBook purchases, Action askForConfig)
{
    const int Locations = 8;

    public PlayerPiggiBank Bank
    {
        get
        {
            if (records.Get<PlayerPiggiBank>() is [var bank, ..]) return bank;

            var created = records.Create<PlayerPiggiBank>();
            created.start_location = records.General.play_location;
            created.last_rewards_index = Draw(0, GetConfig(created.start_location).rewards_data.Count);
            return created;
        }
    }

    /// <summary>The settings of the running bank, which keeps the size of the place where it began.</summary>
    public PiggiBankJsonData Config => GetConfig(Bank.start_location);

    /// <summary>The boosters that come with it when it is full.</summary>
    public PiggiRewardData? Presents => Bank.last_rewards_index is >= 0 and var index ? Config.rewards_data.ElementAtOrDefault(index) : null;

    public bool IsFull => Config is { max_coins: > 0 } config && Bank.coins >= config.max_coins;
    public bool CanBeBought => Config is { max_coins: > 0 } config && Bank.coins >= config.min_enabled_to_buy;
    public int TimeLeft => Left(Bank.time_end);
    public int TimeToNext => Bank.time_end is > 0 and var end ? Left(end + ServerValue(PVServerPropertyType.piggybank_cooldown_) * Minute) : 0;

    /// <summary>The bank of a place. While the file isn't loaded, an empty one that can neither fill nor be bought.</summary>
    public PiggiBankJsonData GetConfig(int location)
    {
        var id = Math.Clamp(location, 0, Locations - 1) + 1;
        var all = records.Get<PiggiBankJsonData>();
        foreach (var row in all) // PERF: the map asks on every frame
            if (row.location_id == id) return row;

        if (all.Length == 0) askForConfig();
        return new PiggiBankJsonData { location_id = 1 };
    }

    /// <summary>Starts a new bank when the player has won enough and the last one has cooled down.</summary>
    public bool TryStart(int wins)
    {
        if (wins < ServerValue(PVServerPropertyType.piggybank_activation_lvl_) || TimeToNext > 0) return false;

        var (bank, location) = (Bank, records.General.play_location);
        var config = GetConfig(location);
        if (config.max_coins <= 0) return false; // not loaded yet: a later call starts it
        var end = Now + (long)ServerValue(PVServerPropertyType.piggybank_duration_) * Minute;
        if (end > int.MaxValue) return false; // a save holds no moment after January 2038, and the bank would end as it begins

        bank.last_rewards_index = DrawOther(bank.last_rewards_index, config.rewards_data.Count);
        Start(location, (int)end);
        bank.user_category = purchases.UserCategory;
        records.General.is_biggi_bank_tutorial = true;
        return true;
    }

    public void Start(int location, int end)
    {
        var bank = Bank;
        (bank.coins, bank.start_location, bank.time_end) = (0, location, end);
        bank.is_buy = bank.is_show_can_buy = bank.is_show_full_msg = bank.is_show_first_msg = false;
        bank.is_show_last_chance = bank.is_end_showed = false;
    }

    public void AddWin()
    {
        var config = Config;
        if (TimeLeft == 0 || config.max_coins <= 0) return; // not loaded: the limit would empty the bank

        Bank.coins = Math.Max(Bank.coins, Math.Min(Bank.coins + config.level_reward, config.max_coins)); // the limit may have been higher when it began
        CDebug.LogFormat("piggi bank problem: add coins={0}, total={1} max={2}", config.level_reward, Bank.coins, config.max_coins);
    }

    /// <summary>A bought bank ends at once, and its pause counts from now.</summary>
    public void End()
    {
        Bank.time_end = Now;
        Bank.is_buy = true;
    }

    /// <summary>Never the same set twice in a row, unless there is only one.</summary>
    static int DrawOther(int last, int count)
    {
        if (count < 2) return 0;
        if (last < 0 || last >= count) last = 0;
        var drawn = Draw(0, count - 1);
        return drawn < last ? drawn : drawn + 1;
    }
}
