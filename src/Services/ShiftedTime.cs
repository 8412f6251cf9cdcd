namespace Mirelune.Services;

/// <summary>Another time than the machine's, to see what a week brings.</summary>
sealed class ShiftedTime(TimeSpan by) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + by;
}
