/// <summary>A row that sells something: the store puts its own price on it.</summary>
public interface IStorable
{
    string id { get; }
    void InitStorable(string currency, string label, double realCount);
}

public interface IStorableOfferCardDay
{
    string id { get; }
    void InitStorable(string currency, string label, double realCount);
}

/// <summary>What all rows that sell something have: the product in each store, and its price there.</summary>
public abstract class StorableRow : IStorable
{
    public string label = "", currency = "";
    public double realcount;
    internal string androidstorid = "", iosstorid = "", wsastorid = "";

    public string id { get => androidstorid; set => androidstorid = value; }

    public void InitStorable(string currency, string label, double realCount)
    {
        this.currency = currency;
        this.label = label;
        this.realcount = realCount;
    }
}

/// <summary>A pack of the store. Its product and price come from the price list row <see cref="tier_name"/>.</summary>
public sealed class CSVStoreData : StorableRow
{
    public int pack, page;
    public bool one_off;
    public ItemType type;
    public int coins, free, plus, undo, wild, chips, star;
    public string texture = "", flagsprite = "", flagtext = "", sale = "", sale_inapp = "", tier_name = "",
        discount_base_label = "";
    public double usd;

    public enum ItemType { bundle, tier, rewvideo }
}

public sealed class CSVStoreBundleData : StorableRow
{
    public int pack;
    public bool one_off;
    public string text_title = "", texture = "", text_flag = "", color_back = "";
    public double usd;
    public int coins, undo, wild, free, extra;
}

/// <summary>A pack of chips for the slot machine.</summary>
public sealed class CSVSlotData : StorableRow
{
    public int pack, chips;
    public double usd;
}

/// <summary>The welcome offer.</summary>
public sealed class CSVOffer1 : StorableRow
{
    public int pack, coins, free, plus, undo, wild, sale;
    public double usd;
}

/// <summary>The price list: every product of the game.</summary>
public sealed class CSVOffer2TierType : StorableRow
{
    public string tier_name = "";
    public int tier_type;
    internal double androidstorid_usd, iosstorid_usd, wsastorid_usd;

    public double usd => androidstorid_usd;
}

/// <summary>The price of the card of the day.</summary>
public sealed class CSVOfferCardDay : IStorableOfferCardDay
{
    public int pack, active, playercategory, timeduration, timedelay;
    public string titletextkey = "";
    public int coins1, free1, wild1, plus1, undo1, sale1;
    public double usd1;
    public string label1 = "";
    public double realcount1;
    public string androidstorid1 = "", iosstorid1 = "", amazonstorid1 = "", currency = "";

    public string id => androidstorid1;

    public void InitStorable(string currency, string label, double realCount)
    {
        this.currency = currency;
        label1 = label;
        realcount1 = realCount;
    }
}
