/// <summary>Takes the cards from the screen when the player has left a level.</summary>
public sealed class HideFieldProcessing(EcsWorld world) : IEcsSystem
{
    readonly HideFieldChildProcessing hide = new(world);
    readonly EcsFilter<HideGameFiled> _hides = world.Filter<HideGameFiled>();

    public void Run()
    {
        if (_hides.First is not { } request) return;
        if (request.init) hide.Run(App.Clock.Delta);
        else
        {
            hide.InitField();
            request.init = true;
        }
    }
}

/// <summary>Hides the cards after a moment, if their orders still live by then.</summary>
public sealed class HideFieldChildProcessing(EcsWorld world) : ViewChildProcessing(world)
{
    readonly EcsFilter<ExitGameComponent> _exitFilter = world.Filter<ExitGameComponent>();
    float tmShow = .3f, curShow;
    bool complete_hide;

    public override void InitField()
    {
        base.InitField();
        if (_exitFilter.First is not { showlevelcomplete: ExitGameResult.silent_exit }) tmShow = 0f;
        (curShow, complete_hide) = (0f, false);
    }

    public override void Run(float dtTime)
    {
        Scene.dtTime = dtTime;
        Players.Build();
        if (complete_hide) return;
        curShow += dtTime;
        if (curShow <= tmShow) return;
        Scene.fieldinfo.ClearViewTable<CardView>();
        complete_hide = true;
    }
}
