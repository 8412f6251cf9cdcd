/// <summary>
/// Shows the card field: makes the objects of new cards, and plays every order that the field gives to the screen. <see cref="LevelPlayers"/>
/// lists what plays which order, and when; it is made for each level.
/// </summary>
public class ViewChildProcessing(EcsWorld world) : IEcsChildRunSystem
{
    LevelPlayers? players;

    protected LevelPlayers Players => players ?? throw new InvalidOperationException("No level is on the screen: call InitField first.");

    protected LevelScene Scene => Players.Scene;

    public virtual void InitField() => players = new(world);

    public virtual void Run(float dtTime)
    {
        Scene.DtTime = dtTime;
        Players.Build();
        Players.Play();
    }

    // ---- for those who look at the table ----

    /// <summary>The first order of the card.</summary>
    public static T? GetView<T>(lPoolInfoView<T> table, int cardId) where T : BaseView, new() => table.Find(cardId);

    public BaseCardView? GetCardView(CardType cardType, int cardId) => Players.Cards.GetCardView(cardType, cardId);

    public BaseCardView? GetCardView(int cardId) => Players.Cards.GetCardView(cardId);

    /// <summary>What lies on the card. The list is valid until the next call.</summary>
    public sPoolInfo<MoveView> GetCardModPool(int cardId) => Players.Cards.GetCardModPool(cardId);

    /// <summary>Makes the field as large as the window allows.</summary>
    public void SetFieldScalePos() => Scene.SetFieldScalePos();
}
