/// <summary>
/// Shows the card field: makes the objects of new cards, and plays every order that the field gives to the screen. Who plays what, and in
/// which order, stands in <see cref="LevelPlayers"/>; they are made anew with each level.
/// </summary>
public class ViewChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    LevelPlayers? players;

    protected LevelPlayers Players => players ?? throw new InvalidOperationException("No level is on the screen: call InitField first.");

    protected LevelScene Scene => Players.Scene;

    public virtual void InitField() => players = new(world);

    public virtual void Run(float dtTime)
    {
        Scene.dtTime = dtTime;
        Players.Build();
        Players.Play();
    }

    // ---- for those who look at the table ----

    /// <summary>The first order of the card.</summary>
    public static T? GetView<T>(lPoolInfoView<T> table, int card_id) where T : BaseView, new() => table.Find(card_id);

    public BaseCardView? GetCardView(CardType card_type, int card_id) => Players.Cards.GetCardView(card_type, card_id);

    public BaseCardView? GetCardView(int card_id) => Players.Cards.GetCardView(card_id);

    /// <summary>What lies on the card. The list serves until the next call.</summary>
    public sPoolInfo<MoveView> GetCardModPool(int card_id) => Players.Cards.GetCardModPool(card_id);

    /// <summary>Makes the field as large as the window allows.</summary>
    public void SetFieldScalePos() => Scene.SetFieldScalePos();
}
