using System.Text.Json;

/// <summary>Under which prefix the products of this build are registered with the stores.</summary>
public static class StoreSettings
{
    sealed record Settings(string product_prefix);

    static readonly Lazy<string> prefix = new(Read);

    public static string ProductId(string tierWord) => prefix.Value + tierWord;

    public static string TierWord(string productId) => productId.Replace(prefix.Value, "");

    static string Read() => JsonSerializer.Deserialize<Settings>(App.Resources.Text("StoreSettings") ?? "{}")?.product_prefix ?? "";
}
