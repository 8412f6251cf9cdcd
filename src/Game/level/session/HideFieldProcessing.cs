/// <summary>Takes the cards from the screen when the player has left a level.</summary>
public sealed class HideFieldProcessing(EcsWorld world) : IEcsSystem
{
    readonly HideFieldChildProcessing hide = new(world);
    readonly EcsFilter<HideGameFiled> hides = world.Filter<HideGameFiled>();

    public void Run()
    {
        if (hides.First is not { } request) return;
        if (request.init) hide.Run(App.Clock.Delta);
        else
        {
            hide.InitField();
            request.init = true;
        }
    }
}

/// <summary>Hides the cards after a moment, if their orders still exist by then.</summary>
public sealed class HideFieldChildProcessing(EcsWorld world) : ViewChildProcessing(world)
{
    readonly EcsFilter<ExitGameComponent> exitFilter = world.Filter<ExitGameComponent>();
    float tmShow = .3f, curShow;
    bool completeHide;

    public override void InitField()
    {
        base.InitField();
        if (exitFilter.First is not { showlevelcomplete: ExitGameResult.silent_exit }) tmShow = 0f;
        (curShow, completeHide) = (0f, false);
    }

    public override void Run(float dtTime)
    {
        Scene.DtTime = dtTime;
        Players.Build();
        if (completeHide) return;
        curShow += dtTime;
        if (curShow <= tmShow) return;
        Scene.FieldInfo.ClearViewTable<CardView>();
        completeHide = true;
    }
}
