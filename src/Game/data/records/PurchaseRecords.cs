// Each line is a saved value: the field carries its key in the save file, the property its name in the game.
// Keys, their order and odd spellings are fixed by the saves that players have.

/// <summary>A paid purchase: when, what it was worth in US dollars, its order and product.</summary>
public sealed class PlayerPurchaseInfo : BaseData<PlayerPurchaseInfo>
{
    [Moment(Moment.stays)] public int dp; public int datePurchase { get => dp; set => dp = value; }
    public double sc; public double storeCount { get => sc; set => sc = value; }
    public string oi = ""; public string orderid { get => oi; set => oi = value; }
    public string pi = ""; public string product_id { get => pi; set => pi = value; }
}

/// <summary>What the player wanted to buy, as it was offered then: pairs of item and count, a right, and the price in US dollars. An order that names its payment was handed out.</summary>
public sealed class PlayerOrderInfo : BaseData<PlayerOrderInfo>
{
    public string pi = ""; public string product_id { get => pi; set => pi = value; }
    [Moment(Moment.stays)] public int tm; public int time { get => tm; set => tm = value; }
    public int[] it = []; public int[] items { get => it; set => it = value; }
    public int rt; public int right { get => rt; set => rt = value; }
    [Moment(Moment.date)] public int rn; public int run { get => rn; set => rn = value; }
    public double sc; public double storeCount { get => sc; set => sc = value; }
    public string oi = ""; public string payment { get => oi; set => oi = value; }
}

/// <summary>Where a pack was bought. Saved by number.</summary>
public enum PurchaseType { store, offer }

/// <summary>A pack that the player has bought at least once.</summary>
public sealed class PlayerPurchasePackInfo : BaseData<PlayerPurchasePackInfo>
{
    public int pt; public int type { get => pt; set => pt = value; }
    public int p; public int pack { get => p; set => p = value; }
}

public sealed class PlayerPiggiBank : BaseData<PlayerPiggiBank>
{
    public int c; public int coins { get => c; set => c = value; }
    public int b; public bool is_buy { get => b != 0; set => b = value ? 1 : 0; }
    public int bi; public bool is_show_can_buy { get => bi != 0; set => bi = value ? 1 : 0; }
    public int fi; public bool is_show_full_msg { get => fi != 0; set => fi = value ? 1 : 0; }
    public int sm; public bool is_show_first_msg { get => sm != 0; set => sm = value ? 1 : 0; }
    public int lc; public bool is_show_last_chance { get => lc != 0; set => lc = value ? 1 : 0; }
    public int es; public bool is_end_showed { get => es != 0; set => es = value ? 1 : 0; }
    public int tut;
    public int uc; public int user_category { get => uc; set => uc = value; }
    public int ri; public int last_rewards_index { get => ri; set => ri = value; }
    [Moment(Moment.date)] public int tm; public int time_end { get => tm; set => tm = value; }
    public int sl; public int start_location { get => sl; set => sl = value; }
}

public sealed class PlayerOffer2Info : BaseData<PlayerOffer2Info>
{
    [Moment(Moment.date)] public int tm; public int time_end { get => tm; set => tm = value; }
    public int uc; public int user_category { get => uc; set => uc = value; }
    public int tt; public int tier_type { get => tt; set => tt = value; }
    public int v; public int variant { get => v; set => v = value; }
    public int d; public int duration { get => d; set => d = value; }
    public int b; public bool is_buy { get => b != 0; set => b = value ? 1 : 0; }
    public int s; public bool is_show { get => s != 0; set => s = value ? 1 : 0; }
}

/// <summary>The variant of an offer shown last to a payer group.</summary>
public sealed class PlayerOffer2VariantInfo : BaseData<PlayerOffer2VariantInfo>
{
    public int uc; public int user_category { get => uc; set => uc = value; }
    public int tt; public int tier_type { get => tt; set => tt = value; }
    public int v; public int variant { get => v; set => v = value; }
}

public sealed class PlayerOffer3Info : BaseData<PlayerOffer3Info>
{
    [Moment(Moment.date)] public int tm; public int time_end { get => tm; set => tm = value; }
    public int uc; public int user_category { get => uc; set => uc = value; }
    public int tt; public int tier_type { get => tt; set => tt = value; }
    public int v; public int variant { get => v; set => v = value; }
    public int d; public int duration { get => d; set => d = value; }
    public int bi; public int buy_index { get => bi; set => bi = value; }
    public int b; public bool is_buy { get => b != 0; set => b = value ? 1 : 0; }
    public int s; public bool is_show { get => s != 0; set => s = value ? 1 : 0; }

    /// <summary>Whether the offer was shown counts for one run of the game only.</summary>
    public override PlayerOffer3Info CreateCopy()
    {
        var copy = base.CreateCopy();
        copy.s = 0;
        return copy;
    }
}

public sealed class PlayerOffer3VariantInfo : BaseData<PlayerOffer3VariantInfo>
{
    public int uc; public int user_category { get => uc; set => uc = value; }
    public int tt; public int tier_type { get => tt; set => tt = value; }
    public int v; public int variant { get => v; set => v = value; }
}

public sealed class PlayerOffer4Info : BaseData<PlayerOffer4Info>
{
    [Moment(Moment.date)] public int tm; public int time_end { get => tm; set => tm = value; }
    [Moment(Moment.own)] public int teo; public int time_end_offer { get => teo; set => teo = value; }
    public int uc; public int user_category { get => uc; set => uc = value; }
    public int v; public int variant { get => v; set => v = value; }
    public int d; public int duration { get => d; set => d = value; }
    public int b; public bool is_buy { get => b != 0; set => b = value ? 1 : 0; }
    public int s; public bool is_show { get => s != 0; set => s = value ? 1 : 0; }

    /// <summary>Whether the offer was shown counts for one run of the game only.</summary>
    public override PlayerOffer4Info CreateCopy()
    {
        var copy = base.CreateCopy();
        copy.s = 0;
        return copy;
    }
}

public sealed class PlayerOffer4VariantInfo : BaseData<PlayerOffer4VariantInfo>
{
    public int uc; public int user_category { get => uc; set => uc = value; }
    public int v; public int variant { get => v; set => v = value; }
}

/// <summary>A paid purchase whose goods are still to be delivered. Kept in memory: the store reports it again at the next start.</summary>
public sealed class PlayerYMErrorInfo : BaseData<PlayerYMErrorInfo>
{
    public int tc; public int time_create { get => tc; set => tc = value; }
    public string pi = ""; public string product_id { get => pi; set => pi = value; }
    public string oi = ""; public string order_id { get => oi; set => oi = value; }
    public bool cc; public bool cancel_consume { get => cc; set => cc = value; }
}
