namespace Korva.Utilites;

// Answers of the game server stand in the world for a moment, for whoever waits for them, and go by themselves.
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
