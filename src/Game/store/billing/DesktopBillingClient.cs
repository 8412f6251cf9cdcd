using Plugins.BillingPlugin.Domain;
using Plugins.BillingPlugin.Dto;

namespace Plugins.BillingPlugin;

/// <summary>Tells the prices of the test store. Purchases are made through the store itself, see <see cref="TestPurchasing"/>.</summary>
public sealed class DesktopBillingClient : BillingClient
{
    public override void QuerySkuDetails(ProductBag productBag, Action<SkuDetails[]> onComplete, Action<Error> onError) => App.Routines.InNextFrame(this, () =>
        onComplete([.. productBag.GetAll().Select(static product => TestPurchasing.Describe(product.Sku)).OfType<SkuDetails>()]));
}
