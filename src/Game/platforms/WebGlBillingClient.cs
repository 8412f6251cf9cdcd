namespace Plugins.BillingPlugin;

/// <summary>A page sells through <see cref="NativePlugin.NativePluginWebGL"/>, and has no prices to tell here.</summary>
public sealed class WebGlBillingClient : BillingClient;
