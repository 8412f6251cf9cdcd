/// <summary>
/// Follows copies of one node through the object pool: they are lent out, given back after a delay,
/// lent again and at last run out. The headless loop has to be started first, because the node
/// hangs on the root of its scene.
/// </summary>
public sealed class ObjectPoolTests
{
    readonly Loop loop = Loop.Start(new() { Headless = true });

    [Fact]
    public void Copies_come_back_after_their_time_and_extra_ones_end()
    {
        var original = new Node("Task", App.Scene.Root);
        var pool = ObjectPoolHelper.Instance;
        pool.AddOriginalGO(original, ObjectPoolHelper.ObjectType.game_field_task);
        var taken = Enumerable.Range(0, 9).Select(_ => Assert.IsType<Node>(pool.GetCopy(ObjectPoolHelper.ObjectType.game_field_task))).ToList();
        Assert.Equal(9, taken.Distinct().Count());
        Assert.All(taken, static copy => Assert.True(copy.ActiveInTree));

        foreach (var copy in taken) ObjectPoolHelper.DestroyCopy(copy, .5f);
        ObjectPoolHelper.DestroyCopy(taken[0], 1f); // asked again, it stays longer
        // This passes the .5 of copies 1 to 8 but not the longer time of copy 0. Copies 1 to 7
        // stay as spares, while 8 is one too many and is destroyed.
        ObjectPoolHelper.OnUpdate(.6f);
        Assert.True(taken[0].Active);
        Assert.False(taken[1].Active);
        Assert.False(taken[8].Exists());
        Assert.Same(taken[1], pool.GetCopy(ObjectPoolHelper.ObjectType.game_field_task));
        loop.Frame(1 / 60f);

        taken[2].Destroy(); // with the window that it hung on
        // Spares go out in the order in which they came back, and the destroyed copy 2 is passed
        // over.
        Assert.Same(taken[3], pool.GetCopy(ObjectPoolHelper.ObjectType.game_field_task));
        original.Destroy();
        for (var i = 4; i < 8; i++) Assert.Same(taken[i], pool.GetCopy(ObjectPoolHelper.ObjectType.game_field_task));
        pool.GetCopy(ObjectPoolHelper.ObjectType.game_field_task); // the first, which came back last
        // With the original gone and no spare left there is nothing to hand out.
        Assert.Null(pool.GetCopy(ObjectPoolHelper.ObjectType.game_field_task));
    }
}
