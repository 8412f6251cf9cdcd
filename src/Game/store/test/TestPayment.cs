using Yoomoney;

namespace Korva.Utilites;

/// <summary>Stands in for the bank's form. What the player chooses travels in the token to the payment server, which ends the payment that way.</summary>
public sealed class TestPayment : TestDialog<TestPayment.Choice>
{
    public enum Choice { cancel, pay, ask, refuse }

    /// <summary>Opens the page when the payment service needs a form.</summary>
    public sealed class Form : IPaymentForm
    {
        public void Tokenize(YoomoneyCore client, ShopItemData item, double price, string currency)
        {
            var page = wndMgr.CreateWindow<TestPayment>(WndType.top_loading);
            page.product = TestProduct.Of(item.item_id, StoreProcessing.YmPriceText(price));
            page.Ask(choice =>
            {
                if (choice == Choice.cancel) client.TokenCanceled(item.item_id);
                else client.TokenReceived($"{(choice == Choice.pay ? "ok" : choice == Choice.ask ? "ask" : "no")}.{Guid.NewGuid():N},test,{item.item_id},{currency}");
            });
        }
    }

    TestProduct? product;

    public override void Init(bool fistTime)
    {
        if (fistTime) product?.Show(Part("Product"));
    }

    public void OnCancel() => Answer(Choice.cancel);
    public void OnPay() => Answer(Choice.pay);
    public void OnAsk() => Answer(Choice.ask);
    public void OnRefuse() => Answer(Choice.refuse);
}
