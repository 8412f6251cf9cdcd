/// <summary>
/// Describes the promises of the entity world that the systems rely on. New and removed entities
/// reach the filters only with `Apply`, so a filter keeps its content while systems work on it.
/// Filters list entities in order of creation and may be changed and applied during a backward
/// walk. The last test turns to `EcsSystems`, where one failing system must not keep the others
/// from running or from being destroyed.
/// </summary>
public sealed class EcsWorldTests
{
    sealed class Wish { public int Number; }

    sealed class Mark;

    readonly EcsWorld world = new();

    [Fact]
    public void Filters_show_changes_only_when_applied_and_in_order_of_creation()
    {
        var wishes = world.Filter<Wish>();
        world.New<Wish>(out var first).Number = 1;
        world.New<Wish>(out var second).Number = 2;
        world.New<Wish>().Number = 3;
        Assert.True(wishes.IsEmpty);

        world.Apply();
        world.RemoveEntity(first);
        // The removed entity is still listed, because the removal has not been applied yet.
        Assert.Equal(3, wishes.Count);

        world.Apply();
        Assert.Equal([2, 3], Numbers(wishes));
        Assert.False(world.IsAlive(first));

        world.New<Wish>(out var reused).Number = 4;
        world.Apply();
        // A number kept from a removed entity must never point to a later one.
        Assert.NotEqual(first, reused);
        Assert.Equal([2, 3, 4], Numbers(wishes));

        world.Add<Mark>(second);
        world.Apply();
        // The type id given here excludes: `second` now has a `Mark` and drops out. Both filters
        // are first asked for after the entities exist and still find them.
        Assert.Equal([3, 4], Numbers(world.Filter<Wish>(EcsType<Mark>.Id)));
        Assert.Equal(second, world.Filter<Wish, Mark>().FirstEntity);
    }

    [Fact]
    public void A_backward_walk_meets_each_survivor_once_whatever_happens_meanwhile()
    {
        var wishes = world.Filter<Wish>();
        var entities = new int[6];
        for (var i = 0; i < 6; i++) world.New<Wish>(out entities[i]).Number = i;
        world.Apply();

        List<int> met = [];
        foreach (var (entity, wish) in wishes.Backwards)
        {
            met.Add(wish.Number);
            if (wish.Number == 4)
            {
                // One entity ahead of the walk, the current one and one already visited go at
                // once. The list shrinks to 0, 2, 3 and the new 9, which lands behind the walk and
                // is not met.
                world.RemoveEntity(entities[1]);
                world.RemoveEntity(entity);
                world.RemoveEntity(entities[5]);
                world.New<Wish>().Number = 9;
                world.Apply();
                Assert.Equal(4, wishes.Count);
                Assert.Equal(9, wishes[3].Number);
            }
        }

        Assert.Equal([5, 4, 3, 2, 0], met);
        Assert.Equal([0, 2, 3, 9], Numbers(wishes));
    }

    [Fact]
    public void An_entity_ends_with_its_last_component()
    {
        world.New<Wish>(out var entity);
        world.Add<Mark>(entity);
        world.Remove<Wish>(entity);
        // Unlike the filters, `IsAlive` follows removals without an `Apply`.
        Assert.True(world.IsAlive(entity));
        world.Remove<Mark>(entity);
        Assert.False(world.IsAlive(entity));
    }

    sealed class Failing : IEcsSystem
    {
        public void Run() => throw new InvalidOperationException("on purpose");

        public void Destroy() => Run();
    }

    sealed class Saving(List<string> done) : IEcsSystem
    {
        public void Run() => done.Add("ran");

        public void Destroy() => done.Add("saved");
    }

    /// <summary>
    /// `Failing` is added first, so its exceptions come before `Saving` has its turn, in `Run` and
    /// again in `Destroy` when the block ends. The log's sink is swapped for a silent one, since
    /// these errors are expected, and put back because other tests share it.
    /// </summary>
    [Fact]
    public void A_failing_system_stops_no_other_not_even_at_the_end()
    {
        Loop.Start(new() { Headless = true });
        var sink = App.Log.Sink;
        App.Log.Sink = static (_, _) => { };
        List<string> done = [];
        using (var systems = new EcsSystems(world).Add(new Failing()).Add(new Saving(done))) systems.Run();
        App.Log.Sink = sink;

        Assert.Equal(["ran", "saved"], done);
    }

    static int[] Numbers(EcsFilter<Wish> filter)
    {
        List<int> numbers = [];
        foreach (var (_, wish) in filter) numbers.Add(wish.Number);
        return [.. numbers];
    }
}
