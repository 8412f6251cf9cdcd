/*
 * Checks where Arranger puts the children of its node, in a row and in a grid. The row test runs
 * frames, so a changed text or a hidden part has to be noticed without a call. The grid tests call
 * Arrange themselves and read the places straight after it.
 */
using Mirelune.Stage;

public sealed class ArrangerTests
{
    readonly Loop loop = Loop.Start(new() { Headless = true });

    [Fact]
    public void A_price_and_its_coin_stay_in_the_middle_whatever_it_costs()
    {
        var row = new Node("Price", App.Scene.Root).Add<Arranger>();
        row.Gap = new(10, 0);
        var coin = new Node("Coin", row.Node).MakeRect();
        coin.Size = new(40, 40);
        var label = new Node("Text", row.Node).Add<Label>();
        label.Node.MakeRect().Pivot = new(0, .5f);
        label.Align = TextAlign.Left;
        foreach (var price in (string[])["5", "12 450"])
        {
            label.Text = price;
            loop.Frame(1 / 60f);
            var whole = 40 + 10 + label.TextSize.X;
            // The coin is placed by its middle, 20 inside the row's left end, while the label's
            // pivot is its own left edge.
            Assert.Equal(-whole / 2 + 20, coin.Node.Position.X, .1f);
            Assert.Equal(whole / 2 - label.TextSize.X, label.Node.Position.X, .1f);
        }
        coin.Node.Active = false;
        loop.Frame(1 / 60f);
        Assert.Equal(-label.TextSize.X / 2, label.Node.Position.X, .1f);
    }

    [Fact]
    public void A_grid_grows_with_its_cells()
    {
        var grid = new Node("Grid", App.Scene.Root).Add<Arranger>();
        (grid.Flow, grid.Cell, grid.Gap, grid.Columns, grid.Fits, grid.Room) = (Flow.Grid, new(100, 50), new(10, 5), 2, true, new(20, 20));
        for (var i = 0; i < 3; i++) new Node($"Item ({i})", grid.Node).MakeRect().Size = new(80, 40);
        grid.Arrange();
        // Two columns and a gap make 210, and Room adds 20 on both sides: 250. Two rows make 50 +
        // 5 + 50, and 40 more: 145.
        Assert.Equal(new(250, 145), grid.Node.Rect?.Size);
        Assert.Equal(new(-55, -27.5f, 0), grid.Node.Child(2).LocalPosition);
    }

    [Fact]
    public void Parts_without_room_below_begin_another_column()
    {
        var grid = new Node("Grid", App.Scene.Root).Add<Arranger>();
        (grid.Flow, grid.Cell, grid.Rows, grid.Hold) = (Flow.Grid, new(100, 50), 2, new(0, 1));
        for (var i = 0; i < 3; i++) new Node($"Item ({i})", grid.Node).MakeRect().Size = new(100, 50);
        grid.Arrange();
        // The first cell's top left corner falls on the node's origin, and cells fill downwards
        // until Rows is reached.
        Assert.Equal([new(50, -25, 0), new(50, -75, 0), new(150, -25, 0)], grid.Node.Children.Select(static item => item.LocalPosition));
    }
}
