/// <summary>A three-step offer that the configuration service sends in place of the table's.</summary>
public sealed class Offer3SPackData : BaseData
{
    public int dr;
    public Offer3SData t1 = new(), t2 = new(), t3 = new();

    public int Duration_min => dr;
    public Offer3SData tier1_data => t1;
    public Offer3SData tier2_data => t2;
    public Offer3SData tier3_data => t3;
}

/// <summary>One step: its name in the price list, coins, sale in percent, and items.</summary>
public sealed class Offer3SData : BaseData
{
    public string tn = "";
    public int tc;
    public int ts;
    public List<Offer3.ItemInfo> ti = [];

    public string Tire_name => tn; // sic
    public int Coins => tc;
    public int Sale => ts;
    public List<Offer3.ItemInfo> Items => ti;
}
