namespace Mirelune.Services;

/// <summary>Where a player's id comes from, by the numbers that the game sends.</summary>
enum Platform { FB = 1, VK, OK, GC, GPG }

static class PlatformKinds
{
    extension(Platform platform)
    {
        /// <summary>Such ids are public; the others only the player's device knows.</summary>
        public bool IsSocial => platform is Platform.FB or Platform.VK or Platform.OK;
    }
}
