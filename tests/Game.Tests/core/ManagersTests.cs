[Collection("managers")] // the registry is one for the whole program
public class ManagersTests : IDisposable
{
    static readonly List<string> log = [];

    class First(EcsWorld world) : BaseMgr(world)
    {
        public override void GetBroadCastMgr()
        {
            WorldModelLocator.InitModelInstance<Second>(_world);
            log.Add("first fetched");
        }

        public override void AfterInit() => log.Add("first finished");
    }

    class Second(EcsWorld world) : BaseMgr(world)
    {
        public First? first;

        public override void GetBroadCastMgr() => first = WorldModelLocator.InitModelInstance<First>(_world);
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
        Assert.Equal(["second finished", "first fetched", "first finished"], log);
    }
}
