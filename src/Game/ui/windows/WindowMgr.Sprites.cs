/*
 * Keeps the interface's atlases and looks pictures up in them by name, while the static methods
 * build such names from a frame number or an item type. OnStartLoading hands the atlases in before
 * it asks for the first window; until then the lookups give null. Both halves meet in Find: an
 * item without a picture gets an empty name, and an empty name finds nothing. Callers therefore
 * have to expect null.
 */
namespace Korva.Utilites;

/// <summary>The atlases of the interface, and the rules by which their pictures are named.</summary>
public sealed partial class WindowMgr
{
    /// <summary>Pictures of one turn of a coin, a chip or a star.</summary>
    public const int CoinFrames = 16;

    const int Badges = 25;

    /// <summary>
    /// Each is null until its setter has run. Passing null to a setter empties it again, and
    /// lookups in it then find nothing.
    /// </summary>
    Atlas? uiAtlas, uiAtlasSalon, uiAtlasCompress, atlasCoinsAnim, tarotNumberAtlas, streakAtlas, locAtlas;

    public void SetAtlas(Atlas? atlas) => uiAtlas = atlas;
    public void SetSalonAtlas(Atlas? atlas) => uiAtlasSalon = atlas;
    public void SetAtlasCompress(Atlas? atlas) => uiAtlasCompress = atlas;
    public void SetAtlasCoinsAnim(Atlas? atlas) => atlasCoinsAnim = atlas;
    public void SetTarotNumberAtlas(Atlas? atlas) => tarotNumberAtlas = atlas;
    public void SetStreakAtlas(Atlas? atlas) => streakAtlas = atlas;
    public void SetLocAtlas(Atlas? atlas) => locAtlas = atlas;

    // the atlases themselves keep their pictures by name
    public Picture? GetSpriteCashe(string? spriteName) => Find(uiAtlas, spriteName);
    public Picture? GetSpriteSalonCashe(string? spriteName) => Find(uiAtlasSalon, spriteName);
    public Picture? GetSpriteCompressCashe(string? spriteName) => Find(uiAtlasCompress, spriteName);
    public Picture? GetSpriteCoinsAnim(string? spriteName) => Find(atlasCoinsAnim, spriteName);
    public Picture? GetSpriteTarotNumber(string? spriteName) => Find(tarotNumberAtlas, spriteName);
    public Picture? GetStreakSprite(string? spriteName) => Find(streakAtlas, spriteName);
    public Atlas? GetLocAtlas() => locAtlas;

    /// <summary>
    /// The number goes in unchanged, with at least two digits: 5 gives CoinsAnim_05. Nothing wraps
    /// or limits it, so the caller has to keep it within the frames of the atlas.
    /// </summary>
    public static string GetCoinsSpriteName(int index) => $"CoinsAnim_{index:00}";

    public static string GetChipsSpriteName(int index) => $"ChipsAnim_{index:00}";

    /// <summary>The star's second picture is its first in motion.</summary>
    public static string GetStarSpriteName(int index) => $"StarAnim_{(index is >= 1 and < CoinFrames ? index + 1 : 1):00}";

    public static string GetUIPlayerItemSpriteName(PlayerItemType item) =>
        item == PlayerItemType.score ? "UI_Score" : GetUIPlayerItem_154SpriteName(item);

    public static string GetUIPlayerItem_154SpriteName(PlayerItemType item) => item switch
    {
        PlayerItemType.wild => "Wild_M",
        PlayerItemType.undo => "Undo_M",
        PlayerItemType.free => "Free_M",
        PlayerItemType.extra => "Extra_M",
        PlayerItemType.coins => "Coins_M",
        PlayerItemType.star => "Star_M",
        PlayerItemType.chips => "Chips_M",
        PlayerItemType.chips_premium => "ChipsPremium_M",
        _ => "",
    };

    /// <summary>
    /// Coins, star and chips_premium have a name in the method above but an empty one here, so a
    /// caller can't swap the two methods freely.
    /// </summary>
    public static string GetUIPlayerItem74SpriteName(PlayerItemType item) => item switch
    {
        PlayerItemType.wild => "Wild_74",
        PlayerItemType.undo => "Undo_74",
        PlayerItemType.free => "Free_74",
        PlayerItemType.extra => "Extra_74",
        PlayerItemType.chips => "Chips_74",
        _ => "",
    };

    /// <summary>
    /// Numbers start at 1 and are padded to three digits, from UI_Badge001 to UI_Badge025.
    /// </summary>
    public static string[] GetUIBadgeSpriteNames() => [.. Enumerable.Range(1, Badges).Select(static i => $"UI_Badge{i:000}")];

    /// <summary>
    /// The name is checked first, so the atlas is never asked for an item without a picture.
    /// </summary>
    static Picture? Find(Atlas? atlas, string? name) => string.IsNullOrEmpty(name) ? null : atlas?.Find(name);
}
