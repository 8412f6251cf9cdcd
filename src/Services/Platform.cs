namespace Mirelune.Services;

/// <summary>Where a player's id comes from. The numbers are the game's.</summary>
enum Platform { FB = 1, VK, OK, GC, GPG }

static class PlatformKinds
{
    extension(Platform platform)
    {
        /// <summary>Such ids are public; the others are known only to the player's device.</summary>
        public bool IsSocial => platform is Platform.FB or Platform.VK or Platform.OK;
    }
}
