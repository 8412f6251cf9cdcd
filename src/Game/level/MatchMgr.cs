namespace Korva.Utilites;

/// <summary>
/// The level that is being played; there is never more than one. Methods only note what is wanted, and the level's systems do it in their turn:
/// <see cref="ShowFieldProcessing"/>, <see cref="GameProcessing"/>, <see cref="HideFieldProcessing"/>.
/// </summary>
public sealed partial class MatchMgr(EcsWorld world) : BaseMgr(world)
{
    readonly EcsFilter<ShowGameComponent> showFilter = world.Filter<ShowGameComponent>();
    readonly EcsFilter<ExitGameComponent> exitFilter = world.Filter<ExitGameComponent>();
    readonly EcsFilter<GameComponent> startFilter = world.Filter<GameComponent>();
    readonly EcsFilter<GameResComponent> resFilter = world.Filter<GameResComponent>();
    readonly EcsFilter<GameBoosterComponent> boosterFilter = world.Filter<GameBoosterComponent>();
    readonly EcsFilter<GameEditorComponent> editorFilter = world.Filter<GameEditorComponent>();
    readonly EcsFilter<HideGameFiled> hideFieldFilter = world.Filter<HideGameFiled>();
    readonly EcsFilter<BotComponent> bot = world.Filter<BotComponent>();

    /// <summary>The first level's data has arrived in this run of the game.</summary>
    bool isDataComplete;

    // ---- its state; false, null or 0 without a level, unless said otherwise ----

    public GameComponent? GetGameStart() => startFilter.First;

    public GameFieldInfo? GetFieldInfo() => startFilter.First?.fieldinfo;

    public bool IsGame() => !startFilter.IsEmpty;

    public bool IsGameStarted() => IsGame() || IsGameShowInProgress();

    public bool IsGameShowInProgress() => !showFilter.IsEmpty;

    /// <summary>A level that was paid for is still being played.</summary>
    public bool IsEntryAtStake() => GetGameStart() is { is_booked: false } game && game.coins_spent + game.used_free > 0;

    public bool IsGameComplete() => GetFieldInfo() is { } field && field.IsCompleteViewExists();

    public bool IsGameCardFall() => GetFieldInfo() is { } field && field.IsCardFallExists();

    public bool IsGameTipsActive() => GetFieldInfo() is { } field && field.IsTipsActive();

    /// <summary>Whether a card is left on the field; true without a level.</summary>
    public bool IsGameCardExists() => GetFieldInfo() is not { } field || field.IsGameFieldCardExists();

    /// <summary>Whether the level is busy with something that no window may interrupt.</summary>
    public bool IsBisyGame() => // sic
        IsGameShowInProgress() || IsGameComplete() || IsGameTipsActive() || !IsGameCardExists() || IsGameCardFall();

    public bool IsGameBoosterEnable() => IsGame() && !boosterFilter.IsEmpty;

    public PlayerItemType GetEnabledBooster() => boosterFilter.First?.booster ?? PlayerItemType.none;

    public bool IsGameDataComplete() => isDataComplete;
}
