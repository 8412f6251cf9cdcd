/// <summary>
/// The deal: the field's cards fly in from above, tilted and dark, and straighten as they land, while the stock jumps up beside the
/// hand. Then the open cards turn over, while the panel comes in.
/// </summary>
public sealed partial class ShowFieldChildProcessing(EcsWorld world) : ViewChildProcessing(world)
{
    const float PauseSeconds = .2f, ShowComboSeconds = .5f;

    lPoolInfoView<ShowFieldMoveView> showFieldTable = new();
    lPoolInfoView<ShowDeckMoveView> showDeckTable = new();
    float curShowWait;
    bool isPrepareMove, isTurned;

    /// <summary>All cards lie where play begins.</summary>
    public bool IsOver { get; private set; }

    public override void InitField()
    {
        base.InitField();
        showFieldTable = Scene.Table<ShowFieldMoveView>();
        showDeckTable = Scene.Table<ShowDeckMoveView>();
        curShowWait = 0f;
        isPrepareMove = isTurned = IsOver = false;
        Scene.SetFieldScalePos();
        Scene.GameConsole?.SetWildCardFieldScale(); // it outlives its levels, and the window may have changed on the map
    }

    public override void Run(float dtTime)
    {
        Scene.DtTime = dtTime;
        curShowWait += dtTime;
        if (curShowWait < PauseSeconds) return;

        Players.Build();
        Players.Deal();
        if (!isPrepareMove) SetShowMove();
        RunShowField();
        RunShowDeck();
        Players.SwitchBoosters();
        if (showFieldTable.Count + showDeckTable.Count > 0) return;
        if (!isTurned) TurnOver();
        else if (Scene.Table<MoveCardView>().Count + Scene.Table<MoveDeckHandView>().Count == 0) Complete();
    }

    void SetShowMove()
    {
        isPrepareMove = true;
        Scene.FieldInfo.CreateShowFieldMoveView(0f);
        Scene.FieldInfo.CreateShowDeckMoveView(0f);
        soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
        soundMgr.SendWwiseEvent(WwiseName.music_state_gameplay);
        soundMgr.SendWwiseEvent(matchMgr.IsGameplayMusic() ? WwiseName.state_music_gameplay_on : WwiseName.state_music_gameplay_off);
        matchMgr.PlayNextMusicPhase();
        soundMgr.SendWwiseEvent(WwiseName.cards_place_start);
    }

    void TurnOver()
    {
        isTurned = true;
        Scene.FieldInfo.MoveInitHandCardToHand();
        matchMgr.SetShowGameState(ShowGameState.showgamepanel);
        MatchMgr.ShowComboRow(Scene.FieldInfo, ShowComboSeconds);
        if (Scene.FieldInfo.IsWildEnabled() && !Scene.FieldInfo.IsBoosterFreeTips(PlayerItemType.wild)) soundMgr.SendWwiseEvent(WwiseName.wildcard_appears);
    }

    void Complete()
    {
        IsOver = true;
        Scene.FieldInfo.ShowTips();
    }
}
