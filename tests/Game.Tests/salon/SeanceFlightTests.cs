/// <summary>What flies in the salon, and who gets it.</summary>
public sealed class SeanceFlightTests : IDisposable
{
    readonly WindowGame game = new("Lobby", "Reading");

    sealed class Lobby : BaseConsole, ISeanceReceiver
    {
        /// <summary>
        /// Filled by the calls that the window manager makes on arrival, so its order is the order
        /// in which things arrived.
        /// </summary>
        public readonly List<string> Got = [];

        public void AddMoneyCounter(int salonSeanceIndex, float tmWait) => Got.Add($"money of {salonSeanceIndex}");
        public void AddReputationCounter(int salonSeanceIndex, float tmWait) => Got.Add($"fame of {salonSeanceIndex}");
        public void ShowPersInWrap(string persName) => Got.Add(persName);
    }

    sealed class Reading : BaseWindow, IFlyCardReceiver
    {
        public Rectangle? Card;

        public void SetFlyCard(Rectangle recCard) => Card = recCard;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Rewards_and_clients_are_counted_when_they_arrive()
    {
        var lobby = wndMgr.CreateWindow<Lobby>(WndType.console);
        game.Seconds(.2f);
        Node coin = new("Coin", game.Canvas), client = new("BEATRIX", game.Canvas);
        // The coin is to start after .5 seconds and carries the seance's number 3, which comes
        // back in AddMoneyCounter.
        wndMgr.CreateSeanceItemMove(coin, 0f, 0f, 500f, 300f, .5f, PlayerItemType.money, 20, 3);
        wndMgr.CreateSeancePersMove(client.MakeRect(), 0f, 0f, "BEATRIX");
        game.Seconds(.48f);
        // .48 seconds have passed, just under the delay, so the coin must not have moved yet.
        Assert.Equal(default, coin.Position);

        // At 1.38 seconds the coin is still in flight; at 1.58 it has been counted and its node is
        // gone.
        game.Seconds(.9f);
        Assert.Empty(lobby.Got);
        game.Seconds(.2f);
        Assert.Equal(["money of 3"], lobby.Got);
        Assert.False(coin.Exists());
        Assert.True(wndMgr.IsSeancePersMoveExists()); // it waits to be told where to go

        wndMgr.ActivateSeancePersMove(100f, 100f, 0f);
        game.Seconds(1.1f);
        Assert.Equal(["money of 3", "BEATRIX"], lobby.Got);
        Assert.False(wndMgr.IsSeancePersMoveExists());
    }

    /// <summary>
    /// From 350 degrees the card goes on to 360, a turn of 10 and not 350 back; from 10 it returns
    /// to 0. The end angle isn't brought down to 0, so the rows can tell the directions apart.
    /// </summary>
    [Theory]
    [InlineData(350f, 360f)]
    [InlineData(10f, 0f)]
    public void A_card_turns_the_shorter_way_to_its_place_and_waits_there_for_the_player(float from, float to)
    {
        var reading = wndMgr.CreateWindow<Reading>(WndType.window);
        game.Seconds(.5f);
        var card = new Node("Card", reading.Body).MakeRect();
        card.Node.LocalAngles = new(0f, 0f, from);
        wndMgr.CreateSeanceCardMove(card, reading.Body.MakeRect(), 400f, 200f, SalonCards.CARD_MOON);
        game.Seconds(2f);
        Assert.Equal((to, new Vector3(400f, 200f, 0f)), (MathF.Round(card.Node.LocalAngles.Z), card.Node.LocalPosition));
        // The card is in its place but not handed over: the window gets it only after the player's
        // click, which is given below.
        Assert.Null(reading.Card);

        wndMgr.SetSeanceCardMovelick();
        game.Seconds(.3f);
        Assert.Same(card, reading.Card);
        Assert.False(wndMgr.IsSeanceCardMove());
    }
}
