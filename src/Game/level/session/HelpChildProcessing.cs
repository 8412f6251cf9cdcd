/// <summary>
/// Looks after a player who has no move left. Where he can buy new cards the panel tells him how things stand; in levels where he can't, he
/// is given some, or he would be stuck.
/// </summary>
public sealed class HelpChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    const float PatienceSeconds = 1.2f, TellSeconds = .5f;
    const int Cards = 5;

    readonly EcsFilter<GameComponent> games = world.Filter<GameComponent>();
    GameFieldInfo? field;
    float idle;
    bool isTold;

    public void InitField() => (field, idle, isTold) = (games.First?.fieldinfo, 0f, false);

    public void Run(float dtTime)
    {
        if (field is null) return;
        idle = IsWithoutMove(field) ? idle + dtTime : 0f;
        if (field.IsBoosterPermEnable(PlayerItemType.extra))
        {
            Tell(field, idle >= TellSeconds);
            return;
        }
        if (idle < PatienceSeconds) return;
        idle = 0f;
        field.AddExtraCards(Cards);
        soundMgr.SendWwiseEvent(WwiseName.plus_five_get);
    }

    void Tell(GameFieldInfo field, bool isStuck)
    {
        if (isTold == isStuck) return;
        isTold = isStuck;
        wndMgr.GetWindowObj<GameConsole>()?.ShowNoCardFits(isStuck, field.GetFieldCardCount());
    }

    static bool IsWithoutMove(GameFieldInfo field)
    {
        if (!field.IsEndDeckCard() || field.IsPlusCardShow() || field.IsEditorLevel()) return false;
        if (field.GetViewTable<ShowJackpotCardView>() is { Count: > 0 }) return false; // the jackpot is celebrated first
        if (!field.IsGameFieldCardExists() || field.IsGameComplete() || field.IsCardFallExists() || field.IsTipsActive()) return false;
        foreach (var card in field.cardArr.Items)
            if (field.IsPlayable(card)) return false;
        return true;
    }
}
