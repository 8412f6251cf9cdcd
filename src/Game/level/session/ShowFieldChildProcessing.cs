/// <summary>
/// The deal: the field's cards fly in from above, tilted and dark, and straighten as they land, while the stock jumps up beside the
/// hand. Then the open cards turn over, while the panel comes in.
/// </summary>
public sealed partial class ShowFieldChildProcessing(EcsWorld world) : ViewChildProcessing(world)
{
    const float PauseSeconds = .2f, ShowComboSeconds = .5f;

    lPoolInfoView<ShowFieldMoveView> show_field_table = new();
    lPoolInfoView<ShowDeckMoveView> show_deck_table = new();
    float curShowWait;
    bool ispreparemove, isturned;

    /// <summary>All cards lie where play begins.</summary>
    public bool IsOver { get; private set; }

    public override void InitField()
    {
        base.InitField();
        show_field_table = Scene.Table<ShowFieldMoveView>();
        show_deck_table = Scene.Table<ShowDeckMoveView>();
        curShowWait = 0f;
        ispreparemove = isturned = IsOver = false;
        Scene.SetFieldScalePos();
        Scene.game_console?.SetWildCardFieldScale(); // it outlives its levels, and the window may have changed on the map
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
        if (show_field_table.Count + show_deck_table.Count > 0) return;
        if (!isturned) TurnOver();
        else if (Scene.Table<MoveCardView>().Count + Scene.Table<MoveDeckHandView>().Count == 0) Complete();
    }

    void SetShowMove()
    {
        ispreparemove = true;
        Scene.fieldinfo.CreateShowFieldMoveView(0f);
        Scene.fieldinfo.CreateShowDeckMoveView(0f);
        soundMgr.SendWwiseEvent(WwiseName.state_screen_overlay_off);
        soundMgr.SendWwiseEvent(WwiseName.music_state_gameplay);
        soundMgr.SendWwiseEvent(matchMgr.IsGameplayMusic() ? WwiseName.state_music_gameplay_on : WwiseName.state_music_gameplay_off);
        matchMgr.PlayNextMusicPhase();
        soundMgr.SendWwiseEvent(WwiseName.cards_place_start);
    }

    void TurnOver()
    {
        isturned = true;
        Scene.fieldinfo.MoveInitHandCardToHand();
        matchMgr.SetShowGameState(ShowGameState.showgamepanel);
        MatchMgr.ShowComboRow(Scene.fieldinfo, ShowComboSeconds);
        if (Scene.fieldinfo.IsWildEnabled() && !Scene.fieldinfo.IsBoosterFreeTips(PlayerItemType.wild)) soundMgr.SendWwiseEvent(WwiseName.wildcard_appears);
    }

    void Complete()
    {
        IsOver = true;
        Scene.fieldinfo.ShowTips();
    }
}
