/// <summary>Numbers of coins and helpers on the screen.</summary>
public sealed class CounterTests : IDisposable
{
    /// <summary>A window with nothing but a number of coins.</summary>
    sealed class Purse : BaseWindow
    {
        public Label? Coins;
        /// <summary>
        /// Set by a test to run once, within the next update of the window. It is cleared after the
        /// call, so it cannot run a second time.
        /// </summary>
        public Action? Soon;

        protected override void OnUpdate()
        {
            Soon?.Invoke();
            Soon = null;
        }

        /// <summary>
        /// The number is in place before the base sets up its components. Label and
        /// BasePlayerItemText share one node, and the latter writes the amount into the former.
        /// </summary>
        protected override void InitUIComponents()
        {
            var counter = new Node("Coins", Node.Child(0)).MakeRect().Node;
            Coins = counter.Add<Label>();
            counter.Add(new BasePlayerItemText { itemtype = PlayerItemType.coins, isCounter = true });
            base.InitUIComponents();
        }
    }

    readonly MapGame game = new();
    readonly Purse purse;

    public CounterTests()
    {
        // The coins are set before the window exists, so the counter begins at 100 and has nothing
        // to count.
        game.Data.SetPlayerItemCount(PlayerItemType.coins, 100);
        purse = game.Windows.CreateWindow<Purse>(WndType.window, "LockScreen");
        game.Session.Frames(30);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_counter_waits_before_it_counts_up_and_ends_at_what_is_left_after_a_purchase()
    {
        game.Data.AddPlayerItem(PlayerItemType.coins, 60);
        Assert.Equal("100", After(29));
        // 35 frames after the gift the number is on its way from 100 to 160: it has left the start
        // and does not jump to the end.
        Assert.InRange(int.Parse(After(6)), 104, 156);

        game.Data.RemovePlayerItem(PlayerItemType.coins, 30); // while it still counts
        // 100 + 60 - 30 = 130: the purchase changes the goal of a count that is still running.
        Assert.Equal("130", After(60));
        game.Data.RemovePlayerItem(PlayerItemType.coins, 5);
        Assert.Equal("129", After(1)); // payments are counted at once
        // One coin a frame and no wait: 129 after one frame, 125 after five.
        Assert.Equal("125", After(4));
    }

    [Fact]
    public void An_unlimited_time_ends_with_the_number_and_may_come_again()
    {
        for (var i = 0; i < 2; i++)
        {
            game.Windows.SetUIInfinity(PlayerItemType.coins);
            Assert.Equal("∞", After(1));
            game.Windows.ClearUIInfinity();
            Assert.Equal("100", After(1));
        }
    }

    [Fact]
    public void What_a_window_gives_while_the_windows_are_told_is_counted_too()
    {
        // Runs inside the window's own update, so the change is applied while the windows are
        // being gone through.
        purse.Soon = () =>
        {
            game.Data.AddPlayerItem(PlayerItemType.coins, 10);
            WorldMgr.GetWorld().Apply();
        };

        Assert.Equal("110", After(60));
    }

    /// <summary>
    /// Lets frames pass and reads the label. Calls add up: After(29) and then After(6) is frame 35.
    /// </summary>
    string After(int frames)
    {
        game.Session.Frames(frames);
        return purse.Coins?.Text ?? "";
    }
}
