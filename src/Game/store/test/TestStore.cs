/*
 * Shows the product given to SetProduct, which has to be called before the first Init, and turns
 * each button into one answer to the store.
 */
namespace Korva.Utilites;

/// <summary>The test store's page for one purchase.</summary>
public sealed class TestStore : TestDialog<TestStore.Choice>
{
    /// <summary>
    /// The value 0 has to stay "cancel": closing the page without a button answers with the
    /// default.
    /// </summary>
    public enum Choice { cancel, buy, later, fail }

    TestProduct? product;

    public void SetProduct(TestProduct product) => this.product = product;

    public override void Init(bool fistTime)
    {
        if (fistTime) product?.Show(Part("Product"));
    }

    public void OnCancel() => Answer(Choice.cancel);
    public void OnBuy() => Answer(Choice.buy);
    public void OnLater() => Answer(Choice.later);
    public void OnFail() => Answer(Choice.fail);
}
