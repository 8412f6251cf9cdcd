namespace Korva.Utilites;

/// <summary>What becomes of a saved moment when the device's clock is turned, or when progress comes from a device whose clock shows another time.</summary>
public enum Moment
{
    /// <summary>When something comes back, or came last. It moves along, and time that has only seemed to pass is waited for again.</summary>
    gift,

    /// <summary>The same in Unix time; all others are by the local clock.</summary>
    unixGift,

    /// <summary>Goes by the calendar, so it moves only with a turn of more than a day.</summary>
    date,

    /// <summary><see cref="ClockWatch"/> has a rule for this one alone.</summary>
    own,

    /// <summary>Another clock's time, or what a purchase, an order or a run of an event is known by.</summary>
    stays,
}

/// <summary>Every moment in a player's progress bears this, or <see cref="ClockWatch"/> would leave it behind. Tests find those that don't.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MomentAttribute(Moment kind) : Attribute
{
    public Moment Kind => kind;
}
