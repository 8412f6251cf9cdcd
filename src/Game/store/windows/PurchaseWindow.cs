using System.Globalization;

/// <summary>
/// A window that sells something. It stays open while the store is asked. What was bought is already the player's when the window hears of it: it only
/// shows and reports it.
/// </summary>
public abstract partial class PurchaseWindow : BaseWindow
{
    const float TimerSeconds = .5f, EnterSeconds = .25f, EnterDelay = .15f, EnterStep = .1f, EnterRise = 150f;

    /// <summary>A purchase that went well.</summary>
    /// <param name="Category">The player's payer group as it was before.</param>
    protected sealed record Purchase(string Id, IReadOnlyDictionary<PlayerItemType, int> Goods, int Category);

    EcsFilter<StoreProblemComponent> StoreProblem => field ??= World.Filter<StoreProblemComponent>();
    float curTimerText = TimerSeconds; // the first frame writes it

    /// <summary>What the player comes back to once he has chosen the payment service.</summary>
    protected abstract NoteAlternativePayment.ShowType ShowType { get; }

    /// <summary>Where the player came from, if the window that opens again is to know.</summary>
    protected virtual (string General, string Detailed) Source => ("", "");

    protected virtual bool ClosesOnProblem => true;

    /// <summary>While the store is asked a second finger may press the close button, which looks only here.</summary>
    public override bool BeforeCloseCheck() => canClose;

    protected override void OnUpdate() => RunStoreProblemComponent();

    protected override void OnClose()
    {
        wndMgr.CloseWindow<CustomTips>(); // the lesson about this window goes with it
        base.OnClose();
    }

    protected void InitPurchase(string productId)
    {
        if (storeMgr.IsPurchase()) return;
        if (storeMgr.IsAlterStor() && !dataMgr.IsXsolla())
        {
            storeMgr.InitStoreErrorShow(initXsolla: true, isXsollaError: false);
            return;
        }
        var purchase = new Purchase(productId, dataMgr.GetProductGoods(productId).Items, dataMgr.GetPlayerPurchaseUserCategory());
        canClose = false;
        storeMgr.InitPurchaseBilling(productId, (success, _) =>
        {
            canClose = true;
            if (!success || !Node.Exists()) return;
            OnBuyComplete(purchase);
            SendInAppAnalytic(purchase);
        });
    }

    /// <summary>Shows what the player has got.</summary>
    protected virtual void OnBuyComplete(Purchase purchase)
    {
        ShowGoods(purchase.Goods);
        CloseWindow();
    }

    protected abstract void SendInAppAnalytic(Purchase purchase);

    /// <summary>Goods go to the counters that the player has before him: those of the level, or those of the map unless another window comes back first.</summary>
    protected void ShowGoods(IReadOnlyDictionary<PlayerItemType, int> goods)
    {
        var coins = goods.GetValueOrDefault(PlayerItemType.coins);
        if (matchMgr.IsGame())
        {
            if (wndMgr.GetWindowObj<GameConsole>() is not { HasBody: true } console) return;
            console.MoveEndPlayerCoinsText();
            console.SetBoosterLabels();
        }
        else if (wndMgr.GetPrewWndId(wndId) == 0)
        {
            wndMgr.CreateCoinsToMainPanel(coins);
            wndMgr.GetWindowObj<MainPanel>()?.ShowGoods(goods);
            if (goods.GetValueOrDefault(PlayerItemType.star) is > 0 and var stars) wndMgr.CreateStarToMainPanel(stars, 0, 0f);
        }
    }

    /// <summary>A purchase came to nothing. Every window that sells sees it for one frame, opens the one that helps, if any does, and gives way to it.</summary>
    void RunStoreProblemComponent()
    {
        if (StoreProblem.First is not { } problem) return;
        canClose = true;
        NoteAlternativePayment.Open(problem, ShowType, Source.General, Source.Detailed);
        if (ClosesOnProblem) CloseWindow();
    }

    /// <summary>Writes the time that is left, twice a second.</summary>
    protected void RunTimerText(Label text, int seconds)
    {
        curTimerText += App.Clock.Delta;
        if (curTimerText <= TimerSeconds) return;
        curTimerText = 0f;
        text.Text = LocalizationUtility.GetTimeLabel(seconds);
    }

    /// <summary>The store's own text, in its currency; until it has answered, the price in US dollars.</summary>
    protected static string GetPrice(string label, double usd) =>
        label.Length > 0 ? label : "$" + usd.ToString(CultureInfo.InvariantCulture);

    /// <summary>Leaves the text as it is when nobody knows the product.</summary>
    protected static void ShowPrice(Label text, string tierName)
    {
        if (dataMgr.TryGetTier(tierName, out var tier)) text.Text = GetPrice(tier.label, tier.usd);
    }

    /// <summary>The parts come down into their places, one after another.</summary>
    protected static void Enter(IEnumerable<Node> parts)
    {
        var delay = EnterDelay;
        foreach (var part in parts)
        {
            var group = part.GetOrAdd<Group>();
            group.Alpha = 0f;
            tweenMgr.CGAlpha(group, 0f, 1f, EnterSeconds, checkObj: true).SetDelay(delay);
            tweenMgr.Move(part, part.LocalPosition + new Vector3(0f, EnterRise, 0f), part.LocalPosition, EnterSeconds, checkObj: true).SetDelay(delay);
            delay += EnterStep;
        }
    }

    protected static Picture? GetItemPicture(PlayerItemType item) =>
        App.Resources.Picture("AtlasUICompress/" + WindowMgr.GetUIPlayerItem_154SpriteName(item));

    /// <summary>One item of a pack; its picture and number are found by these names.</summary>
    protected static void ShowItem(Node view, PlayerItemType item, string count)
    {
        view.Part<Image>("icon").Picture = GetItemPicture(item);
        view.Part<Label>("text").Text = count;
        view.Active = true;
        Explain(view.Part<Image>("icon"), item);
    }

    /// <summary>A tap on the picture of an item says what that is good for.</summary>
    protected static void Explain(Image picture, PlayerItemType item)
    {
        picture.TakesTouches = true;
        var taps = picture.Node.GetOrAdd<PointerTrigger>();
        taps.Clear();
        taps.On(PointerKind.Click, _ => Hint.Show(LocalizationUtility.Get(item switch
        {
            PlayerItemType.wild => "ui_about_wild",
            PlayerItemType.undo => "ui_about_undo",
            PlayerItemType.extra => "ui_about_extra",
            PlayerItemType.free => "ui_about_free",
            PlayerItemType.star => "ui_about_star",
            _ => "ui_about_chips",
        }), picture.Node));
    }
}
