namespace Korva.Utilites;

/// <summary>A timed offer, as payments see it. Only one runs at a time.</summary>
interface ITimedOffer
{
    bool IsRunning { get; }

    /// <summary>When its time is over. An order remembers by this which offer it belongs to.</summary>
    int TimeEnd { get; }

    bool Sells(string productId);

    /// <summary>What the product gives, whether the offer still runs or not.</summary>
    Dictionary<PlayerItemType, int> GetItems(string productId);

    /// <summary>Notes that what it sells now was bought.</summary>
    void CountPurchase();
}
