/*
 * Tests three kinds of list that reuse a few row nodes for many records: BaseChildSystem, driven
 * by Run and OnDrag; WrapScroll, a behaviour driven by the loop's frames; and the paged GridIndex.
 * The tests look at where the active rows stand rather than at the list's own bookkeeping. InSight
 * and Seen also fail on a hole between neighbours, so each call is a check in itself.
 */
using Korva.WrapContent;

/// <summary>Long lists under a finger: what is in sight is always there.</summary>
public sealed class ListTests
{
    const float View = 1000f;

    sealed class Row : Behaviour, IBaseItem<int>
    {
        public int Data = -1;
        public float Size;

        public void SetData(int index, int data) => Data = data;
        public void SetSize(float size) => Size = size;
    }

    /// <summary>
    /// Fields are initialised in the order they are written, and the next one needs the scene that
    /// this starts.
    /// </summary>
    readonly Loop loop = Loop.Start(new() { Headless = true });
    readonly Node content = new("Content", App.Scene.Root);

    public ListTests() => content.MakeRect().Size = new(View, View);

    BaseChildSystem<int, Row> List(Direction direction, int count, float give = 0f)
    {
        new Node("Pattern", content).MakeRect();
        // Every third record is 300 long and the others 200, with gaps of 10, so a list that took
        // all rows as equal would show holes or overlaps.
        var list = new BaseChildSystem<int, Row>(new(direction, View, give, 10f, content.Child(0), static data => data % 3 == 0 ? 300f : 200f));
        for (var i = 0; i < count; i++) list.AddItem(i);
        return list;
    }

    /// <summary>The records in sight, from the list's beginning on. Fails when there is a hole between them, or one comes twice.</summary>
    int[] InSight(Direction direction)
    {
        // The view reaches from -500 to 500 around its middle. A row is in sight when its middle
        // is nearer to 0 than half the view plus half its own size.
        var rows = content.All<Row>(inactive: false).Select(r => (r.Data, r.Size, Place: PlaceOf(r)))
            .Where(static r => MathF.Abs(r.Place) < (View + r.Size) / 2f).OrderBy(static r => r.Place).ToArray();
        foreach (var (row, next) in rows.Zip(rows.Skip(1)))
            Assert.Equal((row.Data + 1, (row.Size + next.Size) / 2f + 10f), (next.Data, MathF.Round(next.Place - row.Place, 1)));
        return [.. rows.Select(static r => r.Data)];

        // Turns the position into a distance that grows along the list, whatever its direction.
        // The "is var" patterns only name values and match in any case, so the 0f at the end is
        // not reached.
        float PlaceOf(Row row) => row.Node.MakeRect().AnchoredPosition is var at && direction switch
        {
            Direction.top => -at.Y,
            Direction.bottom => at.Y,
            Direction.left => at.X,
            _ => -at.X,
        } is var place ? place : 0f;
    }

    /// <summary>
    /// The drag that moves the list on by this amount; a negative one goes back towards the
    /// beginning.
    /// </summary>
    static Vector2 Way(Direction direction, float on) => direction switch
    {
        Direction.top => new(0f, on),
        Direction.bottom => new(0f, -on),
        Direction.left => new(-on, 0f),
        _ => new(on, 0f),
    };

    [Theory]
    [InlineData(Direction.top)]
    [InlineData(Direction.bottom)]
    [InlineData(Direction.left)]
    [InlineData(Direction.right)]
    public void A_long_list_has_no_holes_wherever_it_is_opened_and_however_it_is_thrown(Direction direction)
    {
        var list = List(direction, 3000);
        list.Run(1 / 60f);
        // Records 0 to 2 with their gaps take 300 + 200 + 200 + 30 = 730, so record 3 starts
        // inside the 1000 of the view and record 4, at 1040, does not.
        Assert.Equal([0, 1, 2, 3], InSight(direction));

        list.ScrollTo(2500, 0f, 0f);
        list.Run(1 / 60f);
        Assert.Contains(2500, InSight(direction));

        // Eight quick drags without a rest give the list speed, which carries it on after
        // OnEndDrag. The rows are checked in each frame, since a fast throw is where they could
        // fall behind.
        for (var i = 0; i < 8; i++) list.OnDrag(Way(direction, -180f));
        list.OnEndDrag();
        for (var i = 0; i < 100; i++)
        {
            list.Run(1 / 60f);
            Assert.InRange(InSight(direction).Length, 4, 6);
        }
        Assert.DoesNotContain(2500, InSight(direction));

        // The way takes .2 s, which is 12 frames, so 20 are enough to arrive.
        list.ScrollTo(2999, .2f, 0f);
        for (var i = 0; i < 20; i++) list.Run(1 / 60f);
        Assert.Equal(2999, InSight(direction)[^1]);
    }

    [Fact]
    public void Records_that_come_later_join_the_list_once()
    {
        var list = List(Direction.top, 2);
        list.Run(1 / 60f);
        Assert.Equal([0, 1], InSight(Direction.top));

        // The first rows are already placed when these records come, so the list has to go on
        // after record 1 instead of beginning again.
        for (var i = 2; i < 40; i++) list.AddItem(i);
        list.Run(1 / 60f);
        Assert.Equal([0, 1, 2, 3], InSight(Direction.top));
    }

    [Theory]
    [InlineData(Direction.left, true)]
    [InlineData(Direction.top, false)]
    public void Some_lists_give_way_at_their_ends_and_come_back(Direction direction, bool gives)
    {
        var list = List(direction, 50, give: 300f);
        list.Run(1 / 60f);
        for (var i = 0; i < 30; i++) list.OnDrag(Way(direction, -100f));
        // 30 drags of 100 pull 3000 beyond the beginning. The list going left stops at its give of
        // 300, while the one from the top does not move although it was given the same value.
        Assert.Equal(gives ? 300f : 0f, MathF.Abs(list.scroll_val));
        list.OnEndDrag();
        for (var i = 0; i < 16; i++) list.Run(1 / 60f);
        Assert.Equal(0f, list.scroll_val);
    }

    [Fact]
    public void A_list_that_was_pulled_back_from_its_end_stays_where_it_is_let_go()
    {
        var list = List(Direction.left, 50, give: 300f);
        list.Run(1 / 60f);
        list.OnDrag(new(200f, 0f));
        // These 900 outweigh the 200 pulled before, so the list now stands past its beginning,
        // where scroll_val is negative.
        for (var i = 0; i < 6; i++) list.OnDrag(new(-150f, 0f));
        for (var i = 0; i < 3; i++) list.OnDrag(default); // the finger rests
        var held = list.scroll_val;
        list.OnEndDrag();
        for (var i = 0; i < 16; i++) list.Run(1 / 60f);
        // Had the pull at the beginning been remembered, letting go would bring the list back to
        // 0. It may end no further back than -400.
        Assert.InRange(list.scroll_val, held, -400f);
    }

    [Fact]
    public void Thousands_of_rows_scroll_without_new_memory()
    {
        var area = new Node("Scroll View", App.Scene.Root);
        area.MakeRect().Size = new(View, View);
        new Node("Pattern", new Node("Content", area));
        var shown = new int[20];
        var scroll = area.Add<WrapScroll>();
        // Writes into an array made beforehand, so that the callback itself takes no memory. The
        // second argument numbers the reused row, the third the record.
        scroll.onInitializeItem = (_, row, index) => shown[row] = index;
        scroll.ReInit(9000, 8000, 190);
        loop.Frame(1 / 60f);
        Assert.Contains(7999, shown);

        scroll.Velocity = new(0f, -9000f);
        // A few frames to warm up, so that what is made only once does not count in the
        // measurement.
        for (var i = 0; i < 3; i++) loop.Frame(1 / 60f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) loop.Frame(1 / 60f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.DoesNotContain(7999, shown);

        scroll.Position = new(0f, 0f); // the end
        loop.Frame(1 / 60f);
        Assert.Contains(8999, shown);
    }

    [Fact]
    public void A_chat_keeps_the_readers_place_while_it_grows_at_both_ends()
    {
        var area = new Node("Scroll View", App.Scene.Root);
        area.MakeRect().Size = new(View, View);
        new Node("Pattern", new Node("Content", area));
        List<int> heights = [.. Enumerable.Range(0, 300).Select(static i => 100 + i * 37 % 250)];
        var first = 0; // the number of the oldest message
        var scroll = area.Add<WrapScroll>();
        scroll.onHeightItem = index => heights[index];
        // Records put in before the others shift all indexes, so the name uses index + first,
        // which stays the same for the same message.
        scroll.onInitializeItem = (row, _, index) => row.Name = $"{index + first}";
        scroll.ReInit(heights.Count, 0, 1);
        scroll.ToEnd();
        Assert.Equal("299", Seen()[^1].Name);
        Assert.True(scroll.IsAtEnd);

        scroll.Position = new(0f, .5f);
        loop.Frame(1 / 60f);
        var before = Seen();
        heights.InsertRange(0, [300, 120, 90]);
        heights.Add(400);
        // Has to be set before Grow, which may fill rows anew: old message 0 now has index 3, and
        // 3 - 3 gives its name back.
        first = -3;
        scroll.Grow(heights.Count, before: 3);
        Assert.Equal(before, Seen());
        Assert.False(scroll.IsAtEnd);
        Assert.Null(scroll.RowOf(0));

        scroll.ToEnd();
        // The newest message is 400 high and ends at the lower edge, so its middle is 1000 - 200 =
        // 800 below the upper one.
        Assert.Equal(("300", -800f), Seen()[^1]); // its middle, from the upper edge of the view

        // Fails when there is a hole between two rows.
        (string Name, float Place)[] Seen()
        {
            var way = area.Child(0).MakeRect().AnchoredPosition.Y;
            var rows = area.All<WrapScrollItem>(inactive: false).Select(static r => r.Node.MakeRect()).OrderByDescending(static r => r.AnchoredPosition.Y).ToArray();
            foreach (var (row, next) in rows.Zip(rows.Skip(1)))
                Assert.Equal((row.Height + next.Height) / 2f, row.AnchoredPosition.Y - next.AnchoredPosition.Y);
            return [.. rows.Where(r => MathF.Abs(r.AnchoredPosition.Y + way + View / 2f) < (View + r.Height) / 2f)
                .Select(r => (r.Node.Name, r.AnchoredPosition.Y + way))];
        }
    }

    [Fact]
    public void The_rows_after_one_that_goes_close_its_gap()
    {
        var area = new Node("Scroll View", App.Scene.Root);
        area.MakeRect().Size = new(View, View);
        new Node("Pattern", new Node("Content", area));
        List<string> friends = [.. "abcde".Select(static c => $"{c}")];
        var scroll = area.Add<WrapScroll>();
        scroll.onInitializeItem = (row, _, index) => row.Name = friends[index];
        scroll.ReInit(5, 0, 100);

        // The record goes first, because the rows take their names from the list: index 1 must
        // already be "c" when OnSmoothHide refills them.
        friends.RemoveAt(1);
        scroll.OnSmoothHide(1, 1);
        // The remaining rows still stand where they were, with a gap of 100 after "a"; 32 frames
        // later it has closed.
        Assert.Equal([-50f, -250f, -350f, -450f], Places());
        for (var i = 0; i < 32; i++) loop.Frame(1 / 60f);
        Assert.Equal([-50f, -150f, -250f, -350f], Places());

        IEnumerable<float> Places() => area.All<WrapScrollItem>(inactive: false)
            .OrderBy(static r => r.Name).Select(static r => r.Node.MakeRect().AnchoredPosition.Y);
    }

    [Fact]
    public void A_list_shows_its_beginning_and_then_goes_to_a_record_that_is_out_of_sight()
    {
        var area = new Node("Scroll View", App.Scene.Root);
        area.MakeRect().Size = new(View, View);
        new Node("Pattern", new Node("Content", area));
        var scroll = area.Add<WrapScroll>();
        scroll.ReInit(100, 0, 200);

        scroll.GoTo(3);
        Run();
        // Record 3 lies from 600 to 800, already in sight, so the list does not move.
        Assert.Equal(0f, Way());

        scroll.GoTo(60);
        loop.Frame(1 / 60f);
        Assert.Equal(0f, Way());
        for (var i = 0; i < 60; i++) loop.Frame(1 / 60f);
        area.MakeRect().Size = new(View, View / 2f); // the window changes on the way, and again afterwards
        Run();
        // The middle of record 60 is at 60 · 200 + 100 = 12100. It comes to rest in the middle of
        // the view, now 500 high, so the way is 11850, and 11600 once the view is 1000 high again.
        Assert.Equal(60 * 200f + 100f - View / 4f, Way());
        area.MakeRect().Size = new(View, View);
        Run();
        Assert.Equal(60 * 200f + 100f - View / 2f, Way());

        void Run()
        {
            for (var i = 0; i < 100; i++) loop.Frame(1 / 60f);
        }

        float Way() => area.Child(0).MakeRect().AnchoredPosition.Y;
    }

    [Fact]
    public void A_grid_shows_its_last_page_half_full_and_no_buttons_for_a_single_one()
    {
        var grid = new Node("Grid", App.Scene.Root).Add<GridIndex>();
        (grid.cellGrid, grid.pageGrid) = (new("Cells", grid.Node), new("Pages", grid.Node));
        // The cell and the page button are patterns and have to be there before Init.
        _ = new Node("Cell", grid.cellGrid);
        _ = new Node("Page", grid.pageGrid);
        grid.Init(25);
        grid.SelectPage(2);
        // 25 records make pages of 10, 10 and 5, so the third page shows five cells.
        Assert.Equal((3, 5), Shown());
        // Back to the first page, as five records fill only one and page 2 would not exist.
        grid.SelectPage(0);
        grid.Init(5);
        Assert.Equal((0, 5), Shown());

        (int, int) Shown() => (grid.pageGrid.Children.Count(static p => p.Active), grid.cellGrid.Children.Count(static c => c.Active));
    }
}
