/// <summary>Moves the cards that the level editor holds under the pointer.</summary>
public sealed class MoveChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    readonly EcsFilter<GameComponent> games = world.Filter<GameComponent>();
    GameFieldInfo? field;

    public void InitField() => field = games.First?.fieldinfo;

    public void Run(float dtTime)
    {
        if (field?.GetViewTable<CardToPosHoverView>() is not { Count: > 0 } moves) return;
        for (var i = moves.Count - 1; i >= 0; i--)
        {
            var move = moves.Items[i];
            if (!move.active) continue;
            foreach (var card in field.AddViewTable<CardView>().Items)
            {
                if (!card.init || card.card_id != move.card_id || card.tr is not { } tr) continue;
                tr.LocalPosition += new Vector3(move.x, move.y, 0f);
                card.SetDepth(move.depth * MatchMgr.CardDeltaDepth());
            }
            field.RemoveView(move);
        }
    }
}
