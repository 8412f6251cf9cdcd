/*
 * Drives the column of a talk by hand and checks where its entries come to rest. Entries are plain
 * heights, so their places can be worked out. Tests add, replace or drag entries, let time pass
 * with Seconds, and call Lowest, which checks the whole column and returns the lower edge of the
 * newest entry: 0 at the bottom of the view, below 0 when scrolled back. The last test checks the
 * swing of the scales by itself.
 */
using Korva.WrapContent;
using SalonWrapContent;

/// <summary>The column of a talk: entries come, are answered and go, and in the end each has its place.</summary>
public sealed class TalkListTests
{
    const float View = 1000f, Gap = 20f;

    sealed class Line : Behaviour, ISalonBaseItem<float>
    {
        public float Size;

        public float GetData() => Size;
        public void SetData(float data) { }
        public void SetSize(float size) => Size = size;
        public void BlockButtons() { }
    }

    readonly Node content;
    readonly SalonWrapContent.BaseChildSystem<float, Line> list;

    public TalkListTests()
    {
        Loop.Start(new() { Headless = true });
        content = new("Content", App.Scene.Root);
        content.MakeRect().Size = new(View, View);
        // The pattern is inactive, and Lowest asks only for active lines, so it isn't counted as
        // an entry.
        var pattern = new Node("Pattern", content) { Active = false };
        pattern.MakeRect();
        list = new(new(Direction.bottom, Gap, pattern, null, static size => size));
        list.SetContentSize(View);
    }

    void Seconds(float time)
    {
        for (; time > 0f; time -= 1 / 60f) list.Run(1 / 60f);
    }

    /// <summary>The lower edge of the newest entry above that of the view. Fails when entries overlap or leave a hole.</summary>
    float Lowest()
    {
        // Sorted from the bottom up, which must match the list's data with the newest entry first.
        var lines = content.All<Line>(inactive: false).OrderBy(static l => l.Node.MakeRect().AnchoredPosition.Y).ToArray();
        Assert.Equal(list.GetItemsData(), lines.Select(static l => l.Size));
        Assert.All(lines, static l => Assert.Equal(1f, l.Node.LocalScale.Y));
        // Centres lie half of both heights plus the gap apart: for 200 and 150 that is 175 + 20 =
        // 195.
        foreach (var (line, next) in lines.Zip(lines.Skip(1)))
            Assert.Equal((line.Size + next.Size) / 2f + Gap, next.Node.MakeRect().AnchoredPosition.Y - line.Node.MakeRect().AnchoredPosition.Y, .01f);
        return MathF.Round(lines[0].Node.MakeRect().AnchoredPosition.Y - lines[0].Size / 2f + View / 2f, 1);
    }

    [Fact]
    public void Everything_finds_its_place_whatever_came_in_between()
    {
        list.AddItemMove([200f], 0f, -1f);
        Seconds(.1f);
        list.AddItemMove([150f], 0f, 1f); // before the first has come in
        Seconds(.7f);
        list.AddItemMove([106f, 141f, 260f], .35f, 0f);
        Assert.True(list.IsBusy());
        Seconds(2f);
        Assert.False(list.IsBusy());
        Assert.Equal(0f, Lowest());

        // The numbers count from the oldest entry: 0 is 200, 1 is 150, and 2 to 4 are the three
        // added together, which 142 replaces.
        list.CreateHideQuestion(142f, [2, 3, 4], 4);
        list.AddItemMove([180f], .35f, -1f);
        Seconds(.4f);
        // Ends the movements still under way at once; data and places must be final without more
        // time.
        list.Hurry();
        Assert.Equal([180f, 142f, 150f, 200f], list.GetItemsData());
        Assert.Equal(0f, Lowest());
    }

    [Fact]
    public void A_reader_who_scrolled_back_is_brought_to_the_newest_line()
    {
        for (var i = 0; i < 12; i++) list.AddItem(150f + i);
        for (var i = 0; i < 8; i++) list.OnDrag(new(0f, -200f));
        list.OnEndDrag();
        // The twelve entries and their gaps are 2086 high in a view of 1000, so there is room to
        // stay scrolled back.
        Seconds(1f);
        Assert.True(Lowest() < -500f);

        list.AddItemMove([90f], 0f, 0f);
        list.OnDrag(new(0f, -200f)); // too late: it is on its way
        Seconds(2f);
        Assert.Equal((0f, 90f), (Lowest(), list.GetItemsData()[0]));
    }

    [Fact]
    public void The_first_words_can_be_read_again_to_their_upper_edge()
    {
        for (var i = 0; i < 12; i++) list.AddItem(150f);
        for (var i = 0; i < 30; i++) list.OnDrag(new(0f, -200f));
        list.OnEndDrag();
        Seconds(1f);
        // The drags go far beyond the end. The column must settle with its upper edge at that of
        // the view: 2020 high, its lower edge is at -1020.
        Assert.Equal(View, Lowest() + 12 * 150f + 11 * Gap);
    }

    [Fact]
    public void A_short_talk_stands_in_the_middle_and_a_pinned_line_keeps_its_place()
    {
        list.AddItem(200f);
        list.AddItem(100f);
        list.OnDrag(new(0f, -200f));
        // 200 + 20 + 100 = 320 fits into the view, so dragging moves nothing.
        Assert.Equal(0f, Lowest());

        list.MoveItemsToMiddle(.5f, 0f);
        Seconds(.6f);
        // In the middle, (1000 - 320) / 2 = 340 is left below.
        Assert.Equal(340f, Lowest());
        list.SetPinned(1);
        list.CreateHideQuestion(60f, [1], 1);
        Seconds(1f);
        // The entry of 100 becomes one of 60 while the line above it stays, so the lower edge
        // rises by 40.
        Assert.Equal(340f + 40f, Lowest());
    }

    [Theory]
    [InlineData(0, 0, 0f)]
    [InlineData(7, 7, 0f)]
    [InlineData(0, 10, 30f)]
    [InlineData(10, 0, -30f)]
    [InlineData(100, 50, -15f)]
    [InlineData(998, 1000, .06f)]
    public void The_scales_tremble_and_then_lean_to_the_heavier_side(int reputation, int money, float angle)
    {
        // The rows fit 30 degrees times the difference divided by the larger value: 100 and 50
        // give -15, 998 and 1000 give .06. Two zeros must give 0 and not a division by zero.
        var swing = new ScalesSwing(ScalesSwing.GetAngle(reputation, money));
        Assert.Equal(angle, swing.ToAngle, .001f);
        Assert.Equal(0f, swing.At(1.7f));
        // The trembling shows even when the scales end level, as in the first two rows.
        Assert.True(MathF.Abs(swing.At(1.85f)) > 1f);
        Assert.Equal(angle, swing.At(swing.Length), .001f);
    }
}
