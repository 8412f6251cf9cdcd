using static Korva.Utilites.Outside;

namespace Korva.Utilites;

partial class DataMgr
{
    const int DefaultTalismanDelay = 3600; // seconds

    public int GetTLETalismanLevel(TLEType type) => GetPlayerTLEInfo(type).talisman_level;
    public void SetTLETalismanLevel(TLEType type, int level) => GetPlayerTLEInfo(type).talisman_level = level;

    public bool IsTLETalismanUpgaredReward(TLEType type) => GetPlayerTLEInfo(type).is_talisman_upgrade_reward;

    public void SetTLETalismanUpgaredReward(TLEType type, bool reward)
    {
        CDebug.LogFormat("tle upgrade: set upgrade reward={0}", reward);
        GetPlayerTLEInfo(type).is_talisman_upgrade_reward = reward;
    }

    public bool GetTLETalismanInfo([NotNullWhen(true)] out CSVTLETalismanData? row)
    {
        var rows = GetCSVTable<CSVTLETalismanData>();
        row = rows.Length > 0 ? rows[Math.Clamp(GetPlayerLoc(), 0, rows.Length - 1)] : null;
        return row != null;
    }

    /// <summary>Coins for having reached the talisman's grade.</summary>
    public int GetTLETalismanUbgradeReward(TLEType type) =>
        !GetTLETalismanInfo(out var row) ? 0 : GetTLETalismanLevel(type) switch
        {
            1 => row.coins_upgrade1,
            2 => row.coins_upgrade2,
            3 => row.coins_upgrade3,
            4 => row.coins_upgrade4,
            _ => 0,
        };

    /// <summary>By how much the grade raised what the talisman pays each time.</summary>
    public int GetTLETalismanUbgradeDelta(TLEType type) =>
        GetTLETalismanLevel(type) is >= 2 and <= 4 ? GetTLETalismanFreeCoins(type) - GetTLETalismanFreeCoins(1, type) : 0;

    public int GetTLETalismanFreeCoins(TLEType type) => GetTLETalismanFreeCoins(GetTLETalismanLevel(type), type);

    public int GetTLETalismanFreeCoins(int talisman_level, TLEType type) =>
        !GetTLETalismanInfo(out var row) ? 0 : talisman_level switch
        {
            1 => row.coins_reward1,
            2 => row.coins_reward2,
            3 => row.coins_reward3,
            4 => row.coins_reward4,
            _ => 0,
        };

    /// <summary>Seconds until the talisman pays again.</summary>
    public int GetTLETalismanTimeDelay(TLEType type) =>
        GetTLETalismanInfo(out var row) ? Math.Max(GetPlayerTLEInfo(type).last_time_talisman + row.delay - Now, 0) : DefaultTalismanDelay;

    public void SetTLELastTimeTalisman(TLEType type) => GetPlayerTLEInfo(type).last_time_talisman = Now - 1;
}
