/// <summary>In levels without a way to buy new cards, a player who has no move left is given some: nothing else would lead on.</summary>
public sealed class HelpChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    const float PatienceSeconds = 1.2f;
    const int Cards = 5;

    readonly EcsFilter<GameComponent> _games = world.Filter<GameComponent>();
    GameFieldInfo? field;
    float idle;

    public void InitField() => (field, idle) = (_games.First?.fieldinfo, 0f);

    public void Run(float dtTime)
    {
        if (field is null || !IsWithoutMove(field))
        {
            idle = 0f;
            return;
        }
        idle += dtTime;
        if (idle < PatienceSeconds) return;
        idle = 0f;
        field.AddExtraCards(Cards);
        soundMgr.SendWwiseEvent(WwiseName.plus_five_get);
    }

    static bool IsWithoutMove(GameFieldInfo field)
    {
        if (field.IsBoosterPermEnable(PlayerItemType.extra) || !field.IsEndDeckCard() || field.IsEditorLevel()) return false;
        if (!field.IsGameFieldCardExists() || field.IsGameComplete() || field.IsCardFallExists() || field.IsTipsActive()) return false;
        foreach (var card in field.cardarr.Items)
            if (card is { is_up: true, is_open: true } && field.IsFieldCard(card) && field.IsPutCard(card)) return false;
        return true;
    }
}
