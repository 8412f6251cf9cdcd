namespace Mirelune.Services;

/// <summary>A clock that differs from the machine's, for example to try out next week.</summary>
sealed class ShiftedTime(TimeSpan by) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + by;
}
