/// <summary>The file of the piggy bank: an entry for each place.</summary>
public sealed class PiggiBankJsonConfig : BaseData
{
    public List<PiggiBankJsonData> data = [];
}

public sealed class PiggiBankJsonData : BaseData<PiggiBankJsonData>
{
    /// <summary>The place, counted from 1.</summary>
    public int location_id;
    /// <summary>Coins from which the bank can be bought, that fill it, and that a won level adds.</summary>
    public int min_enabled_to_buy, max_coins, level_reward;
    /// <summary>Sets of boosters that come with a full bank; each run draws one.</summary>
    public List<PiggiRewardData> rewards_data = [];

    public override PiggiBankJsonData CreateCopy()
    {
        var copy = base.CreateCopy();
        copy.rewards_data = [.. rewards_data];
        return copy;
    }
}

public sealed class PiggiRewardData
{
    public int free, plus, undo, wild, chips;
}
