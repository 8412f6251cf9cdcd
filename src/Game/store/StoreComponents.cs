using Plugins.BillingPlugin.Domain;
using Plugins.NativePlugin;

/// <summary>Asks for the store to start up.</summary>
public sealed class InitStoreComponent
{
    public bool killed;

    /// <summary>Real seconds since start when the store began; −1 until then.</summary>
    public double tmStrt = -1;

    public bool connect;
    public bool showLockScreen;
}

/// <summary>Tells the open offers that a payment failed or has to take another way.</summary>
public sealed class StoreProblemComponent
{
    public bool is_xsolla_error;
    public bool init_xsolla;
}

/// <summary>Asks for the purchases that the payment service knows.</summary>
public sealed class StoreYMGetPurchaseComponents;

/// <summary>Tells the payment service that a purchase has been handed out.</summary>
public sealed class StoreYMPurchaseConsumeComponent
{
    public string itemId = "";
    public string paymentId = "";
}

/// <summary>One purchase, from the window's request to the store's answer.</summary>
public sealed class StorePurchaseComponent
{
    public bool killed;
    public uint purchase_id;

    /// <summary>The product's id in the store.</summary>
    public string id = "";

    /// <summary>Told once whether it was bought. A request has one of the two.</summary>
    public Action<bool, NativePlugin.Purchase?>? action;

    /// <inheritdoc cref="action"/>
    public Action<bool, PurchaseBag.Purchase?>? action_billing;

    /// <summary>Real seconds since start when the store was asked; −1 until then.</summary>
    public double tmStart = -1;
}
