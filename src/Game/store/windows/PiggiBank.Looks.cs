// How it looks: hungry, ready or full.
public sealed partial class PiggiBank
{
    const float Locked = .5f; // the presents, until it is full

    /// <summary>
    /// Works from its arguments alone, so the samples can draw the bank without a player. With 5600
    /// to buy and 11200 at most, 1400 coins are hungry, 8960 ready and 11200 full.
    /// </summary>
    static void ShowBank(Node window, int coins, PiggiBankJsonData config, PiggiRewardData? presents)
    {
        // A maximum of 0 means neither ready nor full; without that check, an empty bank would
        // pass both comparisons, as 0 >= 0.
        var (canBuy, isFull) = (config.max_coins > 0 && coins >= config.min_enabled_to_buy, config.max_coins > 0 && coins >= config.max_coins);
        var pig = window.Part<Image>("Pig");
        pig.Picture = App.Resources.Picture("PiggiBank/Icon_" + (isFull ? "full" : canBuy ? "filled" : "min"));
        pig.Node.MakeRect().Size = pig.Picture?.Size ?? Vector2.Zero; // the pictures differ in size, the pig in them doesn't
        window.Part("MaxFull").Active = window.Part("Shower").Active = isFull;
        (window.Part("ButtonBuy").Active, window.Part("ButtonLockBuy").Active) = (canBuy, !canBuy);
        window.Part("Hungry").Active = !canBuy;
        // Both start hidden. ShowTime and TryShowFirstShowMsg switch them on afterwards, so they
        // have to run after this method.
        window.Part("closeBotton").Active = window.Part("LastChance").Active = false;
        // Without a maximum the label keeps the text it has.
        if (config.max_coins > 0) window.Part<Label>("Saved/Text").Text = LocalizationUtility.GetFormatNumber(coins);
        ShowProgress(window.Part("ProgressBar"), coins, config);

        var items = presents is null ? [] : new Dictionary<PlayerItemType, int>
        {
            [PlayerItemType.free] = presents.free, [PlayerItemType.extra] = presents.plus, [PlayerItemType.undo] = presents.undo,
            [PlayerItemType.wild] = presents.wild, [PlayerItemType.chips] = presents.chips,
        }.Where(static item => item.Value > 0).ToArray();
        // "Item (1)" serves only as the pattern: it is cloned for each present with a count above
        // zero, and hidden once the clones are made.
        foreach (var (item, count) in items) AddItem(window.Part("Boosters/Grid/Item (1)"), item, count);
        window.Part("Boosters/Grid/Item (1)").Active = false;
        window.Part("Boosters").Active = canBuy && items.Length > 0;
        // Between ready and full the presents are visible at half strength, together with the
        // message that they are locked; below ready they are hidden altogether.
        window.Part<Group>("Boosters").Alpha = isFull ? 1f : Locked;
        window.Part("LockedRewardsMsg").Active = canBuy && !isFull;
    }

    static void AddItem(Node pattern, PlayerItemType item, int count)
    {
        var cell = pattern.Clone(pattern.Parent);
        cell.Part<Image>("Icon").Picture = GetItemPicture(item);
        Explain(cell.Part<Image>("Icon"), item);
        cell.Part<Label>("Text").Text = LocalizationUtility.GetFormatNumber(count);
        // A single present shows its picture without a number.
        cell.Part("Text").Active = count > 1;
        cell.Active = true;
    }

    static void ShowProgress(Node bar, int coins, PiggiBankJsonData config)
    {
        // The cast keeps the fraction, which whole numbers would cut to 0: 8960 of 11200 gives
        // 0.8. The check avoids dividing by a maximum of 0.
        bar.Part<Slider>("").Value = config.max_coins > 0 ? (float)coins / config.max_coins : 0f;
        bar.Part<Label>("unlock_count").Text = LocalizationUtility.GetFormatNumber(config.min_enabled_to_buy);
        bar.Part<Label>("max_count").Text = LocalizationUtility.GetFormatNumber(config.max_coins);
        bar.Part("unlock_green").Active = coins >= config.min_enabled_to_buy;
        bar.Part("unlock_red").Active = coins < config.min_enabled_to_buy;
        bar.Part("full_green").Active = coins >= config.max_coins;
        bar.Part("full_red").Active = coins < config.max_coins;
    }

    static void ShowSample(Node window, int coins) => ShowBank(window, coins,
        new() { min_enabled_to_buy = 5600, max_coins = 11200 }, new() { free = 2, plus = 1, undo = 2, wild = 1 });

    [Sample("Windows/Prefabs/PiggiBank")]
    public static void ShowReady(Node window) => ShowSample(window, 8960);

    [Sample("Windows/Prefabs/PiggiBank", "Hungry")]
    public static void ShowHungry(Node window) => ShowSample(window, 1400);

    [Sample("Windows/Prefabs/PiggiBank", "Full")]
    public static void ShowFull(Node window) => ShowSample(window, 11200);
}
