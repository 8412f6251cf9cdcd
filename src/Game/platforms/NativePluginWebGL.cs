namespace Plugins.NativePlugin;

/// <summary>The page around the game has a store; the rest is as on a computer. The names are the page's.</summary>
/// <param name="isVk">It is a page of the social network.</param>
public sealed class NativePluginWebGL(string gameObjectName, NativeFunction page, bool isVk) : NativePluginDesktop(gameObjectName)
{
    public override void Init() => page(isVk ? "_vkInit" : "_init", gameObjectName, NativePluginSettings.IsDebug);
    public override void InitStore(string json) => page(isVk ? "_vkInitStore" : "_initStore");
    public override void InitiatePurchase(string productId) => page(isVk ? "_vkInitiatePurchase" : "_initiatePurchase", NativePluginSettings.BaseUrl, productId);
    public override int GetStoreId() => (int)StoreType.None;
    public override ulong AvailableInternalSize() => 0;
}
