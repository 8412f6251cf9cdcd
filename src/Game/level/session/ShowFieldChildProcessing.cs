/// <summary>
/// The deal: the field's cards fly in from above, tilted and dark, and straighten as they land; then the stock jumps up beside the
/// hand, and the open cards turn over.
/// </summary>
public sealed partial class ShowFieldChildProcessing(EcsWorld world) : ViewChildProcessing(world)
{
    const float PauseSeconds = 0.2f, ShowComboSeconds = 0.5f;

    lPoolInfoView<ShowFieldMoveView> show_field_table = new();
    lPoolInfoView<ShowDeckMoveView> show_deck_table = new();
    float curShowWait;
    bool ispreparemove;

    public override void InitField()
    {
        base.InitField();
        show_field_table = Scene.Table<ShowFieldMoveView>();
        show_deck_table = Scene.Table<ShowDeckMoveView>();
        curShowWait = 0f;
        ispreparemove = false;
        Scene.SetFieldScalePos();
    }

    public override void Run(float dtTime)
    {
        Scene.dtTime = dtTime;
        curShowWait += dtTime;
        if (curShowWait < PauseSeconds) return;

        Players.Build();
        Players.Deal();
        if (!ispreparemove) SetShowMove();
        RunShowField();
        RunShowDeck();
        Players.SwitchBoosters();
        if (show_field_table.Count + show_deck_table.Count + Scene.Table<MoveCardView>().Count + Scene.Table<MoveDeckHandView>().Count == 0) Complete();
    }

    void SetShowMove()
    {
        ispreparemove = true;
        Scene.fieldinfo.CreateShowDeckMoveView(Scene.fieldinfo.CreateShowFieldMoveView(0f));
        soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
        soundMgr.SendWwiseEvent(WwiseName.music_state_gameplay);
        soundMgr.SendWwiseEvent(matchMgr.IsGameplayMusic() ? WwiseName.state_music_gameplay_on : WwiseName.state_music_gameplay_off);
        matchMgr.PlayNextMusicPhase();
        soundMgr.SendWwiseEvent(WwiseName.cards_place_start);
    }

    void Complete()
    {
        matchMgr.SetShowGameState(ShowGameState.showgamepanel);
        matchMgr.OnGameStart(ShowComboSeconds);
        if (Scene.fieldinfo.IsWildEnabled() && !Scene.fieldinfo.IsBoosterFreeTips(PlayerItemType.wild)) soundMgr.SendWwiseEvent(WwiseName.wildcard_appears);
    }
}
