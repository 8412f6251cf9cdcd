/// <summary>
/// Checks the containers that keep their storage for reuse: a pool of values, a pool of objects, a
/// table of card records, a grid and a cache. The tests pin down what happens at the edges, such as
/// indexes out of range, growth and clearing, and which object is handed out next. The order of the
/// calls matters within a test, since each check builds on the state left by the one before.
/// </summary>
public class PoolTests
{
    static sPoolInfo<int> Numbers(params int[] numbers)
    {
        var pool = new sPoolInfo<int>();
        foreach (var number in numbers) pool.AddItem(number);
        return pool;
    }

    /// <summary>
    /// An index equal to the count, 3, appends, and 0 moves the rest along. Beyond that, 4 and -1
    /// change nothing.
    /// </summary>
    [Theory]
    [InlineData(3, "1,2,3,9")]
    [InlineData(0, "9,1,2,3")]
    [InlineData(4, "1,2,3")]
    [InlineData(-1, "1,2,3")]
    public void Values_go_in_where_there_is_a_place(int index, string expected)
    {
        var pool = Numbers(1, 2, 3);
        pool.InsertItem(index, 9);
        Assert.Equal(expected, pool.GetString());
    }

    [Fact]
    public void A_value_pool_grows_by_sixteen_and_forgets_what_was_removed()
    {
        var pool = new sPoolInfo<int>(5);
        for (var i = 0; i < 6; i++) pool.AddItem(i + 1);
        // The sixth value no longer fits into 5 places, so the pool grows to 5 + 16 = 21.
        Assert.Equal(21, pool.Capacity);

        // With six values the last index is 5, so 6 and -1 are ignored and only the removal at 0
        // takes effect.
        pool.RemoveItem(6);
        pool.RemoveItem(-1);
        pool.RemoveItem(0);
        Assert.Equal("2,3,4,5,6", pool.GetString());
        Assert.Equal(0, pool.GetByRefItem(5));
        // Index 7 is within the capacity but past the count of 5, so nothing is stored.
        pool.SetItem(7, 50);
        Assert.Equal((5, 0), (pool.Count, pool[7]));
        pool.Clear();
        Assert.Equal((0, 21, ""), (pool[0], pool.Capacity, pool.GetString()));
    }

    [Fact]
    public void Objects_come_back_in_the_order_in_which_they_were_put_aside()
    {
        var pool = new lPoolInfo<object>();
        object a = pool.AddItem(), b = pool.AddItem(), c = pool.AddItem(), d = pool.AddItem();
        Assert.Equal(6, pool.Capacity);
        pool.RemoveItem(0);
        Assert.Equal([b, c, d], pool.Items.ToArray());
        // FindAll also sees the spares behind the three in use. Of the 6 places that leaves two
        // never used and then a, which was put aside last.
        var spares = pool.FindAll(_ => true)[3..];
        Assert.Same(a, spares[^1]);

        pool.Clear();
        // Clear puts objects aside from the last to the first, so d, c and b follow the older
        // spares. Resize then takes from the front of that line.
        Assert.Equal([.. spares, d, c, b], pool.FindAll(_ => true));
        pool.Resize(2);
        Assert.Equal(spares[..2], pool.Items.ToArray());
    }

    [Fact]
    public void The_records_of_one_card_leave_together()
    {
        var views = new lPoolInfoView<CardView>();
        foreach (var id in new[] { 7, 3, 7 })
        {
            var view = views.AddItem();
            (view.card_id, view.active, view.init) = (id, true, true);
        }
        var first = views.Items[0];
        views.RemoveById(7);
        Assert.Equal(3, Assert.Single(views.Items.ToArray()).card_id);
        // A removed record has its flags reset, so its next user does not inherit them.
        Assert.False(first.active || first.init);
        views.RemoveViews();
        Assert.Equal(1, views.Count);
    }

    [Fact]
    public void A_grid_swaps_cells_inside_it_only()
    {
        var grid = new dPoolInfo<List<int>>(3, 2);
        var (from, to) = (grid[0, 0], grid[2, 1]);
        grid.MoveItems(0, 0, 2, 1, out var nfrom, out var nto);
        // The two results name what now lies in the first and the second cell, so they come out
        // crossed.
        Assert.Equal((to, from), (nfrom, nto));
        Assert.Same(from, grid[2, 1]);
        grid.MoveItems(3, 0, 0, 0, out nfrom, out _);
        Assert.Null(nfrom);
    }

    [Fact]
    public void A_cache_lends_out_again_what_it_got_back()
    {
        var cache = new PoolCache<List<int>>(0);
        var a = cache.Get();
        cache.Recycle(a);
        // Giving back the same list twice must count once, or it could be lent to two users.
        cache.Recycle(a);
        Assert.Equal(1, cache.GetPoolLength());
        Assert.Same(a, cache.Get());
        var b = cache.Get();
        Assert.NotSame(a, b);
        cache.Recycle(b);
        // Without an argument the cache takes back what is still lent, here a, and a goes out
        // again before b.
        cache.Recycle();
        Assert.Same(a, cache.Get());
    }
}
