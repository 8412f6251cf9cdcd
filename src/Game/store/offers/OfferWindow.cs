/// <summary>An offer for a limited time. If that runs out while the window is open, it says so and sells nothing any more.</summary>
public abstract class OfferWindow : PurchaseWindow
{
    bool isOver;

    protected abstract int SecondsLeft { get; }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isOver && SecondsLeft <= 0 && !storeMgr.IsPurchase()) CloseSale(); // a payment that has begun was in time
    }

    void CloseSale()
    {
        isOver = true;
        foreach (var button in Body.All<Button>())
            if (button.Node.Name.StartsWith("ButtonBuy", StringComparison.Ordinal)) button.Node.Active = false;
        var note = Part<Label>("Note");
        (note.Key, note.Node.Active) = ("ui_offer_over", true);
    }
}
