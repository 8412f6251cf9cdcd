namespace Plugins.NativePlugin;

/// <summary>A class or an object on the phone's own side.</summary>
public interface INativeObject
{
    INativeObject Get(string field);

    /// <returns>Text, a number, yes or no, or nothing.</returns>
    object? Call(string method, params object[] arguments);
}

/// <summary>A store that isn't the phone's own. It answers by the events of <see cref="NativeBridge"/>.</summary>
public interface IPurchaser
{
    void InitStore(string json);
    void InitiatePurchase(string productId);
    void RestoreNonConsumablePurchases();
    void GetNextConsumablePurchase(string previousSku, string previousToken);
}

/// <summary>What a program for phones brings along.</summary>
/// <param name="FindClass">Finds a class by its full name.</param>
public sealed record Phone(Func<string, INativeObject> FindClass, IPurchaser Portal);
