using static Korva.Utilites.Outside;

namespace Korva.Utilites;

/// <summary>What a spin took and gave.</summary>
/// <param name="Chips">Premium chips, which double the reward, or ordinary ones.</param>
public readonly record struct SlotSpin(SlotRewardType Reward, PlayerItemType Item, int Count, PlayerItemType Chips);

/// <summary>The slot machine follows a table, not chance: each spin gives its next row.</summary>
public sealed class SlotBook(PlayerTables records, GameTables tables, Purse purse)
{
    const int FirstSpins = 9;

    PlayerSlotInfo Slot => records.Single<PlayerSlotInfo>();

    public CSVSlotRewardOrder[] Order => tables.Get<CSVSlotRewardOrder>("Tables/SlotMachine/Slot_Reward");

    public bool IsUntouched => Slot.reward_index < 0;

    /// <summary>Takes the bet and gives the reward: one step, whatever the reels show meanwhile.</summary>
    /// <param name="bet">1 to 3 chips of one kind.</param>
    /// <param name="prices">Of the player's level.</param>
    public bool TrySpin(int bet, CSVStageLevelData prices, out SlotSpin spin)
    {
        var chips = purse.Of(PlayerItemType.chips_premium).count > 0 ? PlayerItemType.chips_premium : PlayerItemType.chips;
        spin = new(SlotRewardType.none, PlayerItemType.none, 0, chips);
        if (bet < 1 || purse.Of(chips).count < bet) return false;

        if (IsUntouched) StartAnywhere();
        purse.Remove(chips, bet);
        var reward = GetReward(bet);
        if (reward != SlotRewardType.none)
        {
            Give(reward, bet * (chips == PlayerItemType.chips_premium ? 2 : 1), prices, out var item, out var count);
            spin = new(reward, item, count, chips);
        }
        GoOn();
        CountSpin();
        return true;
    }

    /// <summary>The first spin starts anywhere in the order of rewards, but never on a blank.</summary>
    public void StartAnywhere()
    {
        var rows = Order;
        var index = Draw(0, rows.Length);
        for (var steps = 0; steps < rows.Length && rows[index].xbet1 == SlotRewardType.none; steps++) index = (index + 1) % rows.Length;
        Slot.reward_index = index;
    }

    public void GoOn()
    {
        if (IsUntouched) StartAnywhere();
        Slot.reward_index = Slot.reward_index + 1 < Order.Length ? Slot.reward_index + 1 : 0;
    }

    public void CountSpin()
    {
        Slot.slot_number++;
        if (Slot.slot_number > FirstSpins) Slot.is_base_index = true;
    }

    public SlotRewardType GetReward(int bet)
    {
        var rows = Order;
        if (rows.Length == 0)
        {
            App.Log.Error("CSVSlotRewardOrder table length = 0");
            return SlotRewardType.none;
        }
        var row = rows[Math.Clamp(Slot.reward_index, 0, rows.Length - 1)];
        return bet switch { 3 => row.xbet3, 2 => row.xbet2, _ => row.xbet1 };
    }

    /// <summary>The bet multiplies what the machine shows.</summary>
    public void Give(SlotRewardType reward, int times, CSVStageLevelData prices, out PlayerItemType item, out int count)
    {
        (item, var single) = reward switch
        {
            SlotRewardType.coins1 => (PlayerItemType.coins, prices.slot_coins1),
            SlotRewardType.coins2 => (PlayerItemType.coins, prices.slot_coins2),
            SlotRewardType.coins1_1 => (PlayerItemType.coins, prices.slot_coins1_1),
            SlotRewardType.coins1_2 => (PlayerItemType.coins, prices.slot_coins1_2),
            SlotRewardType.coins2_1 => (PlayerItemType.coins, prices.slot_coins2_1),
            SlotRewardType.coins2_2 => (PlayerItemType.coins, prices.slot_coins2_2),
            SlotRewardType.undo => (PlayerItemType.undo, 1),
            SlotRewardType.plus => (PlayerItemType.extra, 1),
            SlotRewardType.free => (PlayerItemType.free, 1),
            SlotRewardType.wild => (PlayerItemType.wild, 1),
            _ => (PlayerItemType.none, 1),
        };
        count = single * times;
        purse.Add(item, count);
    }
}
