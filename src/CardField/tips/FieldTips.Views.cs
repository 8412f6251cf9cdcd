// What a tip does to cards, buttons and the light on the field.
sealed partial class FieldTips
{
    /// <summary>
    /// The end of the fade in CreateCardTipsClick and the start of the one in ShowNextTips. Both
    /// must use the same value, or the darkness would jump when a tip closes.
    /// </summary>
    public const float max_tips_alpha = .25f;

    /// <summary>Cards of a tip are lifted above the dark plane.</summary>
    const int TipsSortOrder = 410;

    /// <summary>A tip that only names cards waits this long before it helps.</summary>
    const float CardTipPatience = 5f;

    /// <summary>
    /// Keeps the two overlay events in pairs: SoundStateTipsOn sends its event when this is false,
    /// SoundStateTipsOff when it is true. Each can therefore be called repeatedly and still send
    /// one event per change.
    /// </summary>
    bool isUserTips; // the sounds behind the tips are muted

    /// <summary>The wild booster's own show needs a moment before its tip.</summary>
    static float GetTipsActTime(GameTipsWrapData tip) =>
        tip.at > .01f ? tip.at : tip.gcb == TipsGCBtnType.booster3 ? .3f : 0;

    /// <summary>Points at the cards of the current tip; also the answer to a tap that misses them.</summary>
    public void CreateCardTipsClick()
    {
        if (!TryGetTip(out var tip)) return;

        var wait = GetTipsActTime(tip);
        foreach (var entry in tip.cls)
        {
            // RefuseTap comes here after each wrong tap, so a card that is already pointed at must
            // not get a second view.
            if (IsCardTipsViewExists(entry.id)) continue;

            if (table.GetCard(entry.id) is { } card) CreateCardTipsView(tip, entry, card, wait);
            else table.LogError?.Invoke($"can't find card id:{entry.id} on CreateWrongCardTipsClick");
        }

        CreateBackAlpha(wait, 0, max_tips_alpha, false);
        table.CreateSoundEvent(wait, WwiseName.hint, -1);
        if (tip.lk.Length > 0) CreateBaloonTips(tip, user_tips_index);
        SoundStateTipsOn();
        // The cards are pointed at now, so the timer that waits for an idle player has nothing
        // left to do.
        ClearWaitTipsTimer();
    }

    /// <summary>
    /// With ndc set, the card stays at its own depth and the pointer lies just above it, so a card
    /// at depth 7 gets its pointer at 8. Otherwise the pointer goes to TipsSortOrder and the card
    /// is lifted to the same depth.
    /// </summary>
    void CreateCardTipsView(GameTipsWrapData tip, CellTipsData entry, Cell card, float wait)
    {
        var view = table.AddView<CardTipsView>(card.card_id);
        view.is_arrow = entry.ar != 0;
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.is_up = true;
        view.tmwait = wait;
        view.depth = tip.ndc != 0 ? card.depth + 1 : TipsSortOrder;
        if (tip.ndc != 0) return;

        // LowerTipCards may have left a move down from the tip before. Left in place, it would
        // work against the lift that starts here.
        table.RemoveView<CardTipsDepthBackMove>(card.card_id);
        // A lift that already exists is used again, so one card doesn't get two.
        var lift = table.FirstView<CardTipsDepthMove>(card.card_id) ?? table.AddView<CardTipsDepthMove>(card.card_id);
        lift.init = false;
        lift.depth = TipsSortOrder;
    }

    /// <summary>
    /// Undoes the lift of CreateCardTipsView, which is why ShowNextTips calls it only for tips with
    /// ndc 0. Cards that have gone, and cards now on the hand, are passed over.
    /// </summary>
    void LowerTipCards(GameTipsWrapData tip)
    {
        foreach (var entry in tip.cls)
            if (table.GetCard(entry.id) is { } card && !table.IsHandCard(card)) table.AddView<CardTipsDepthBackMove>(card.card_id).depth = -TipsSortOrder;
    }

    /// <summary>
    /// Must run before ShowNextTips removes the balloons, because the closing view takes over from
    /// the first balloon that is still there and keeps its id.
    /// </summary>
    void CloseBaloonWithCheer()
    {
        if (table.FirstView<BaloonTipsView>() is not { } baloon) return;

        table.AddView<BaloonTipsWaitAndClose>(baloon.card_id).TakeOver(baloon);
        table.ClearViewTable<BaloonTipsSleepAnimation>();
    }

    /// <summary>
    /// These views share the id -1, so a search by id can't tell them apart. The index inside each
    /// view is compared instead, and a tip that is shown again raises its button once.
    /// </summary>
    void AddTipsBtnView(GameTipsWrapData tip, int id)
    {
        foreach (var raised in table.Views<TipsBtnView>())
            if (raised.index == id) return;
        var view = table.AddView<TipsBtnView>(-1);
        view.index = id;
        view.gcb = tip.gcb;
    }

    /// <summary>
    /// While this view exists IsTipsActWait is true. Its time is tip.at if that is above .01, so .5
    /// gives .5; a booster3 tip with at 0 gets .3, and other tips get 0.
    /// </summary>
    void AddTipsActView(GameTipsWrapData tip)
    {
        var view = table.AddView<TipsActWaitView>(-1);
        view.tips_btn = tip.gcb;
        view.tmwait = GetTipsActTime(tip);
    }

    void AddTipsNoClick(GameTipsWrapData tip)
    {
        var view = table.AddView<TipsNoClickWaitView>(-1);
        view.tmwait = tip.nct;
    }

    /// <summary>
    /// Meant for tips that have cards but neither balloon text nor a button. ShowTips doesn't point
    /// at the cards of such a tip at once, so the player first gets time to find them alone.
    /// </summary>
    void StartCardTipsTimer(GameTipsWrapData tip)
    {
        if (tip.cls.Length == 0 || tip.lk.Length > 0 || tip.gcb != TipsGCBtnType.none) return;

        var timer = table.AddView<TipsTimerView>(-1);
        timer.tmwait = CardTipPatience;
    }

    public void ClearWaitTipsTimer() => table.ClearViewTable<TipsTimerView>();

    /// <summary>
    /// One fade is shared by all callers, and the last call decides where it ends. When
    /// ShowNextTips starts a fade to 0 and the next tip points at cards, CreateCardTipsClick turns
    /// the same fade back to .25 and sets clear_back to false, so the dark plane stays. The from
    /// value counts only when no fade exists.
    /// </summary>
    void CreateBackAlpha(float wait, float from, float to, bool removeBack)
    {
        if (table.FirstView<BackTipsAlphaMove>() is { } fade)
        {
            // a fade that is there already goes on from where it is
            fade.from = fade.cur;
            fade.init = false;
        }
        else
        {
            fade = table.AddView<BackTipsAlphaMove>(-1);
            fade.from = from;
        }

        fade.to = to;
        // Set at once and not with the first step of the fade, because a second call in the same
        // frame reads cur as its starting point.
        fade.cur = fade.from;
        fade.clear_back = removeBack;
        fade.tmwait = wait;
        fade.tmmove = .2f;
        fade.curtmmove = 0;
    }

    /// <summary>The music is lower while a tip is shown.</summary>
    public void SoundStateTipsOn()
    {
        if (isUserTips) return;

        isUserTips = true;
        table.CreateSoundEvent(0, WwiseName.state_screen_overlay_on, -1);
    }

    public void SoundStateTipsOff()
    {
        if (!isUserTips) return;

        isUserTips = false;
        table.CreateSoundEvent(0, WwiseName.state_screen_overlay_off, -1);
    }

    public bool IsUserTips() => isUserTips;

    /// <summary>Something is moving that the player should see to its end, so taps are refused.</summary>
    public bool IsTipsActWait() =>
        table.IsAnyView<BaloonTipsMoveView>() || table.IsAnyView<TipsActWaitView>() || table.IsAnyView<TipsNoClickWaitView>() || table.IsAnyView<ExtraAddMoveCardView>();

    /// <summary>
    /// Looks at the views and not at user_tips_index, so it is also true for the two booster tips.
    /// EndMove relies on this to close one of them when the level has no tip left.
    /// </summary>
    public bool IsTipsActive() =>
        table.IsAnyView<ArrowTipsView>() || table.IsAnyView<BaloonTipsView>() || table.IsAnyView<CardTipsView>() || table.IsAnyView<BaloonTipsMoveView>();

    public bool IsBaloonTipsExists() => table.IsAnyView<BaloonTipsView>();

    public bool IsBaloonTipsExists(int id) => table.IsViewExists<BaloonTipsView>(id);

    public bool IsDefaultBaloonTipsExists() => IsBaloonTipsExists(UndoTip) || IsBaloonTipsExists(ExtraTip);

    public bool IsCardTipsViewExists(int cardId) => table.IsViewExists<CardTipsView>(cardId);

    public bool IsArrowTipsViewExists(int id) => table.IsViewExists<ArrowTipsView>(id);

    /// <summary>
    /// Compares the first animation view of that id; without one the answer is false for any real
    /// name.
    /// </summary>
    public bool IsBaloonAnimExists(string name, int id) => table.FirstView<BaloonTipsAnimationView>(id)?.anim_name == name;

    public bool IsWaitTipsTimerExists() => table.IsAnyView<TipsTimerView>();

    /// <summary>
    /// False for an index without a tip, and for UndoTip and ExtraTip too, since GetTipsData knows
    /// the level's own tips alone.
    /// </summary>
    public bool IsBaloonCloseAnimation(int index) => GetTipsData(index) is { ace: 1 };

    public bool IsBaloonSleepAnimation(int index) => GetTipsData(index) is { ase: 1 };

    /// <summary>
    /// Takes the record and not an index, so the built-in tips can be asked about as well.
    /// </summary>
    public static bool IsBaloonTipsCloseOnExit(GameTipsWrapData tip) => tip is { lk.Length: > 0, bcoe: 1 };

    public CardTipsDepthMove? GetCardTipsDepth(int cardId) => table.FirstView<CardTipsDepthMove>(cardId);

    public CardTipsDepthBackMove? GetCardBackTipsDepth(int cardId) => table.FirstView<CardTipsDepthBackMove>(cardId);
}
