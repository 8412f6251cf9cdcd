/*
 * Hands the game's talisman calls to the event book and saves after a payment. The grade and the
 * flag for its unpaid reward lie in the player's row of the event: the setters change them without
 * saving, and TakeTLETalismanGrade reads both, pays and clears the flag. The coins themselves come
 * from the table row of the player's place.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>Collects the talisman's coins and saves; 0 while it is still filling.</summary>
    public int TakeTLETalisman(TLEType type) => Saved(events.TakeTalisman(type));

    /// <summary>Pays the reward for the talisman's new grade, once, and saves.</summary>
    public int TakeTLETalismanGrade(TLEType type) => Saved(events.TakeGrade(type));

    public int GetTLETalismanLevel(TLEType type) => GetPlayerTLEInfo(type).talisman_level;
    public void SetTLETalismanLevel(TLEType type, int level) => GetPlayerTLEInfo(type).talisman_level = level;

    public bool IsTLETalismanUpgaredReward(TLEType type) => GetPlayerTLEInfo(type).is_talisman_upgrade_reward;

    /// <summary>
    /// The reward is worked out from the level at the moment of payment, so the new level must be
    /// stored before the reward is taken.
    /// </summary>
    public void SetTLETalismanUpgaredReward(TLEType type, bool reward)
    {
        CDebug.LogFormat("tle upgrade: set upgrade reward={0}", reward);
        GetPlayerTLEInfo(type).is_talisman_upgrade_reward = reward;
    }

    public bool GetTLETalismanInfo([NotNullWhen(true)] out CSVTLETalismanData? row) => (row = events.Talisman) is not null;
    public int GetTLETalismanUbgradeReward(TLEType type) => events.GetGradeCoins(GetTLETalismanLevel(type));

    /// <summary>By how much the grade raised what the talisman pays each time.</summary>
    public int GetTLETalismanUbgradeDelta(TLEType type) =>
        GetTLETalismanLevel(type) is >= 2 and <= 4 ? GetTLETalismanFreeCoins(type) - GetTLETalismanFreeCoins(1, type) : 0;

    public int GetTLETalismanFreeCoins(TLEType type) => events.GetTalismanCoins(GetTLETalismanLevel(type));
    public int GetTLETalismanFreeCoins(int talismanLevel, TLEType type) => events.GetTalismanCoins(talismanLevel);
    public int GetTLETalismanTimeDelay(TLEType type) => events.GetTalismanDelay(type);
    public void SetTLELastTimeTalisman(TLEType type) => events.RestartTalisman(type);

    int Saved(int coins)
    {
        // The coins are in the purse by now, since the argument is evaluated first; 0 means that
        // none were paid.
        if (coins > 0) SaveData();
        return coins;
    }
}
