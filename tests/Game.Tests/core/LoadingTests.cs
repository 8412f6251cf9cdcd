/// <summary>
/// Checks that each request to the load manager is answered, whether the thing is there, shared or
/// missing. Requests become components in the world, and `LoadProcessing` works on them each time
/// the systems run. Loaded things stay as `LoadComponent` entities until they are unloaded, while
/// requests are gone once answered. The constructor starts the loop before the managers and the
/// managers before the systems.
/// </summary>
[Collection("managers")]
public sealed class LoadingTests : IDisposable
{
    const string Card = "Demo/Card";

    readonly EcsWorld world = new();
    readonly EcsSystems systems;

    public LoadingTests()
    {
        Loop.Start(new StartOptions { Headless = true });
        WorldMgr.InitWorldManagers(world);
        systems = new EcsSystems(world).Add(new LoadProcessing(world));
    }

    public void Dispose()
    {
        systems.Dispose();
        WorldModelLocator.Cleanup();
    }

    int Loaded
    {
        get
        {
            // Without this, changes that are still pending would be missing from the count.
            world.Apply();
            return world.Filter<LoadComponent>().Count;
        }
    }

    void RunUntil(Func<bool> done)
    {
        // Background loading needs real time, so the systems run again and again with short
        // pauses, up to 2000 times.
        for (var i = 0; i < 2000 && !done(); i++)
        {
            systems.Run();
            Thread.Sleep(1);
        }
        Assert.True(done());
    }

    [Fact]
    public void Something_asked_for_at_once_comes_at_once_and_stays_until_it_is_unloaded()
    {
        var card = loadMgr.GetResourse(Card);
        Assert.NotNull(card);
        Assert.Same(card, loadMgr.GetResourse(Card));
        systems.Run();
        systems.Run();
        // One loaded thing is kept and no request is left over, though it was asked for twice.
        Assert.Equal((1, 0), (Loaded, world.Filter<LoadActComponent>().Count));

        // Unloading is a request too and takes effect in the next run.
        loadMgr.CreateUnloadActComponent(LoadType.Resources, Card, ObjectType.Default);
        systems.Run();
        Assert.Equal(0, Loaded);
    }

    [Fact]
    public void All_who_wait_for_the_same_thing_get_it()
    {
        var answers = new List<object?>();
        for (var i = 0; i < 3; i++)
            loadMgr.PrepareDefLoadActComponent(LoadType.AsyncResorces, Card, ObjectType.Default, act => answers.Add(act.obj));
        world.New<IsLoadingComponent>(out var entity);
        // This form has no callback; the caller watches `ready` on the request it got back.
        var level = loadMgr.PrepareDefLoadActComponent(LoadType.DataPathFU, "Levels/gl_0001.json", ObjectType.Text, entity);
        // Even with four requests made, no callback runs before the systems do.
        Assert.Empty(answers);

        RunUntil(() => answers.Count == 3 && level.ready);

        // Three requests share one entry for the card, and the level has its own.
        Assert.Equal(2, Loaded);
        Assert.All(answers, answer => Assert.Same(answers[0], Assert.IsType<Template>(answer)));
        Assert.StartsWith("{", Assert.IsType<string>(level.obj));
    }

    [Fact]
    public void A_request_for_something_that_is_being_loaded_is_answered_too()
    {
        var answers = 0;
        // Both requests are made before the systems run, and the count of 2 shows that the second
        // is not swallowed by the first.
        for (var i = 0; i < 2; i++) loadMgr.PrepareDefLoadActComponent(LoadType.AsyncResorces, Card, ObjectType.Default, _ => answers++);
        RunUntil(() => answers == 2);
    }

    /// <summary>
    /// Whoever waits would wait forever without an answer, so each way of loading has to call back
    /// with null. A name that climbs out of its folder with ".." is treated like a missing thing.
    /// </summary>
    [Theory]
    [InlineData(LoadType.Resources, "Nowhere/Nothing", ObjectType.Default)]
    [InlineData(LoadType.AsyncResorces, "Nowhere/Nothing", ObjectType.Texture)]
    [InlineData(LoadType.StreamingAssets, "Loc99", ObjectType.Bundle)]
    [InlineData(LoadType.StreamingAssets, "../Demo/Card", ObjectType.Bundle)]
    [InlineData(LoadType.DataPathFU, "Nowhere/Nothing", ObjectType.Text)]
    public void A_missing_thing_is_answered_with_null(LoadType type, string name, ObjectType kind)
    {
        var answers = new List<object?>();

        loadMgr.PrepareDefLoadActComponent(type, name, kind, act => answers.Add(act.obj));
        RunUntil(() => answers.Count > 0);

        // Comparing the whole list shows that the answer came once.
        Assert.Equal([null], answers);
    }
}
