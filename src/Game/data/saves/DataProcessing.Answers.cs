namespace Korva.Utilites;

// Answers of the game server stay in the world for a moment, where others can find them, and then go by themselves.
partial class DataProcessing
{
    readonly EcsFilter<DataCallbackComponernt> answers = world.Filter<DataCallbackComponernt>();
    readonly EcsFilter<GetChestTopComplete> chestTops = world.Filter<GetChestTopComplete>();
    readonly EcsFilter<GetGrouopmenTopComplete> tournamentTops = world.Filter<GetGrouopmenTopComplete>();

    void RunAnswers()
    {
        var delta = App.Clock.Delta;
        foreach (var (entity, answer) in answers.Backwards)
            if ((answer.curtmwait += delta) > answer.tmcountwait) world.RemoveEntity(entity);
        foreach (var (entity, top) in chestTops.Backwards)
            if ((top.tm_wait += delta) > WindowMgr.GetWndShowTime()) world.RemoveEntity(entity);
        foreach (var (entity, top) in tournamentTops.Backwards)
            if ((top.tm_wait += delta) > WindowMgr.GetWndShowTime()) world.RemoveEntity(entity);
    }
}
