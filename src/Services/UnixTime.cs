namespace Mirelune.Services;

static class UnixTime
{
    /// <summary>Whole seconds since 1970, as the game and the database count them.</summary>
    public static long Now(this TimeProvider clock) => clock.GetUtcNow().ToUnixTimeSeconds();
}
