using Plugins.NativePlugin;

namespace Yoomoney;

/// <summary>The payment service's own form. It answers by calling the methods of <see cref="YoomoneyCore"/>.</summary>
public sealed class NativePaymentForm(Action<object[]> open) : IPaymentForm
{
    public void Tokenize(YoomoneyCore client, ShopItemData item, double price, string currency)
    {
        var settings = YoomoneySettings.Values;
        var wayBack = settings.return_url.Length > 0 ? settings.return_url : NativePluginSettings.AppLinkTemplate;
        open([settings.client_key, settings.shop_id, settings.auth_id, item.item_id, item.name, item.description, (float)price, currency, wayBack, settings.sandbox]);
    }
}
