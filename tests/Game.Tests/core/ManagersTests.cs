/// <summary>
/// Checks that managers which fetch each other are created once, and that a service of the scene is
/// one for each run. The two managers write to a shared static log, so the constructor empties it
/// before a test, and Dispose clears the registry afterwards so that no manager reaches the next
/// test.
/// </summary>
[Collection("managers")] // the registry is one for the whole program
public class ManagersTests : IDisposable
{
    static readonly List<string> log = [];

    class First(EcsWorld world) : BaseMgr(world)
    {
        public override void GetBroadCastMgr()
        {
            // Second asks for First while First is still in here. The registry has to hand back
            // the First it already knows, or the two would create each other without end.
            WorldModelLocator.InitModelInstance<Second>(world);
            log.Add("first fetched");
        }

        public override void AfterInit() => log.Add("first finished");
    }

    class Second(EcsWorld world) : BaseMgr(world)
    {
        public First? first;

        public override void GetBroadCastMgr() => first = WorldModelLocator.InitModelInstance<First>(world);
        public override void AfterInit() => log.Add("second finished");
    }

    public ManagersTests() => log.Clear();
    public void Dispose() => WorldModelLocator.Cleanup();

    [Fact]
    public void Managers_that_need_each_other_are_created_once_depth_first()
    {
        var world = new EcsWorld();
        Assert.Null(WorldModelLocator.GetModelInstance<First>());

        var first = WorldModelLocator.InitModelInstance<First>(world);

        Assert.Same(first, WorldModelLocator.GetModelInstance<Second>()?.first);
        Assert.Same(first, WorldModelLocator.InitModelInstance<First>(world));
        // Second is created inside the fetch of First, so it finishes before First has even logged
        // its fetch.
        Assert.Equal(["second finished", "first fetched", "first finished"], log);
    }

    sealed class Weather : Singleton<Weather>;

    [Fact]
    public void A_service_of_the_scene_is_made_once_in_each_run()
    {
        Loop.Start(new() { Headless = true });
        var weather = Weather.Instance;
        Assert.Same(weather, Weather.Instance);

        var sink = App.Log.Sink;
        App.Log.Sink = static (_, _) => { };
        weather.Node.Destroy();
        Assert.False(Weather.Instance.Exists()); // and no new one while the game shuts down
        App.Log.Sink = sink;

        Loop.Start(new() { Headless = true });
        // A service that is added to a node by hand before anybody asks for Instance becomes the
        // instance.
        var brought = new Node("Sky", App.Scene.Root).Add<Weather>();
        Assert.Same(brought, Weather.Instance);
    }
}
