// What a tip does to cards, buttons and the light on the field.
public sealed partial class GameFieldInfo
{
    /// <summary>Cards of a tip are lifted above the dark plane.</summary>
    const int TipsSortOrder = 410;

    /// <summary>A tip that only names cards waits this long before it helps.</summary>
    const float CardTipPatience = 5f;

    /// <summary>The wild booster's own show needs a moment before its tip.</summary>
    static float GetTipsActTime(GameTipsWrapData tip) =>
        tip.at > 0.01f ? tip.at : tip.gcb == TipsGCBtnType.booster3 ? 0.3f : 0;

    /// <summary>
    /// Null both when there is no table for this type and when the table is empty, so callers need
    /// just one check.
    /// </summary>
    T? FirstView<T>() where T : BaseView, new() => GetViewTable<T>() is { Count: > 0 } table ? table[0] : null;

    /// <summary>
    /// Walks the table from the start; if several views carry the same id, the first one is
    /// returned.
    /// </summary>
    T? FirstView<T>(int card_id) where T : BaseView, new()
    {
        foreach (var view in Views<T>())
        {
            if (view.card_id == card_id) return view;
        }

        return null;
    }

    /// <summary>
    /// No table gives an empty span, so a loop over it simply does nothing. A span keeps the length
    /// it had when it was made: don't add or remove views of the same type while walking it.
    /// </summary>
    ReadOnlySpan<T> Views<T>() where T : BaseView, new() => GetViewTable<T>() is { } table ? table.Items : default;

    /// <summary>Points at the cards of the current tip; also the answer to a tap that misses them.</summary>
    public void CreateCardTipsClick()
    {
        if (!TryGetTip(out var tip)) return;

        var wait = GetTipsActTime(tip);
        foreach (var entry in tip.cls)
        {
            // Repeated taps come through here as well. A card that is already pointed at is left
            // alone, so its view isn't doubled or started again.
            if (IsCardTipsViewExists(entry.id)) continue;

            if (GetCard(entry.id) is { } card) CreateCardTipsView(tip, entry, card, wait);
            else LogError?.Invoke($"can't find card id:{entry.id} on CreateWrongCardTipsClick");
        }

        CreateBackAlpha(wait, 0, max_tips_alpha, false);
        CreateSoundEvent(wait, WwiseName.hint, -1);
        if (tip.lk.Length > 0) CreateBaloonTips(tip, user_tips_index);
        SoundStateTipsOn();
        // The help is on the screen now, so the timer that would have brought it is no longer
        // wanted.
        ClearWaitTipsTimer();
    }

    /// <summary>
    /// Keeps the card's place and angle as they are at this moment in the view. With ndc set the
    /// card stays at its depth and the view goes just above it, so depth 12 gives 13; otherwise
    /// card and view both go to TipsSortOrder.
    /// </summary>
    void CreateCardTipsView(GameTipsWrapData tip, CellTipsData entry, Cell card, float wait)
    {
        var view = AddView<CardTipsView>(card.card_id);
        view.is_arrow = entry.ar != 0;
        view.init_x = card.x;
        view.init_y = card.y;
        view.init_angle = card.angle;
        view.is_up = true;
        view.tmwait = wait;
        view.curtmwait = 0;
        view.depth = tip.ndc != 0 ? card.depth + 1 : TipsSortOrder;
        if (tip.ndc != 0) return;

        // A card may still be sinking from the tip before. That move has to go, or it would work
        // against the new lift.
        RemoveView<CardTipsDepthBackMove>(card.card_id);
        var lift = FirstView<CardTipsDepthMove>(card.card_id) ?? AddView<CardTipsDepthMove>(card.card_id);
        // A lift that is already there is used again and told to start over, so a card never has
        // two of them.
        lift.init = false;
        lift.depth = TipsSortOrder;
    }

    /// <summary>
    /// Sends the tip's cards back down with the negative of the value that lifted them. Cards that
    /// are gone or lie on the hand by now are left out.
    /// </summary>
    void LowerTipCards(GameTipsWrapData tip)
    {
        foreach (var entry in tip.cls)
        {
            if (GetCard(entry.id) is { } card && !IsHandCard(card)) AddView<CardTipsDepthBackMove>(card.card_id).depth = -TipsSortOrder;
        }
    }

    void CloseBaloonWithCheer()
    {
        if (FirstView<BaloonTipsView>() is not { } baloon) return;

        // The new view takes over from the balloon under the same id and closes it after its wait.
        // The sleep animation is dropped, since the balloon is about to go.
        AddView<BaloonTipsWaitAndClose>(baloon.card_id).TakeOver(baloon);
        ClearViewTable<BaloonTipsSleepAnimation>();
    }

    /// <summary>
    /// At most one raised button per tip, told apart by index. card_id is -1 because the view
    /// belongs to no card.
    /// </summary>
    void AddTipsBtnView(GameTipsWrapData tip, int id)
    {
        foreach (var raised in Views<TipsBtnView>())
        {
            if (raised.index == id) return;
        }

        var view = AddView<TipsBtnView>(-1);
        view.index = id;
        view.gcb = tip.gcb;
        view.stage = 0;
        view.isup = false;
    }

    /// <summary>
    /// While this view exists IsTipsActWait is true and taps are refused. The wait is the tip's own
    /// at if that is above 0.01, else 0.3 for booster3 and 0 for the rest.
    /// </summary>
    void AddTipsActView(GameTipsWrapData tip)
    {
        var view = AddView<TipsActWaitView>(-1);
        view.tips_btn = tip.gcb;
        view.tmwait = GetTipsActTime(tip);
        view.curtmwait = 0;
    }

    /// <summary>
    /// Also holds off taps through IsTipsActWait, for as long as the tip's nct says.
    /// </summary>
    void AddTipsNoClick(GameTipsWrapData tip)
    {
        var view = AddView<TipsNoClickWaitView>(-1);
        view.tmwait = tip.nct;
        view.curtmwait = 0;
    }

    void StartCardTipsTimer(GameTipsWrapData tip)
    {
        // Only a tip with cards but neither text nor button needs the timer. The others show the
        // player something from the start.
        if (tip.cls.Length == 0 || tip.lk.Length > 0 || tip.gcb != TipsGCBtnType.none) return;

        var timer = AddView<TipsTimerView>(-1);
        timer.tmwait = CardTipPatience;
        timer.curtmwait = 0;
    }

    public void ClearWaitTipsTimer() => ClearViewTable<TipsTimerView>();

    /// <summary>
    /// Fades the dark plane from one alpha to another. There is at most one fade at a time: if one
    /// is at 0.4 on its way up, the new one starts at 0.4 and the from given here is ignored, so
    /// the light doesn't jump.
    /// </summary>
    void CreateBackAlpha(float wait, float from, float to, bool remove_back)
    {
        if (FirstView<BackTipsAlphaMove>() is { } fade)
        {
            // a fade that is there already goes on from where it is
            fade.from = fade.cur;
            fade.init = false;
        }
        else
        {
            fade = AddView<BackTipsAlphaMove>(-1);
            fade.from = from;
        }

        fade.to = to;
        fade.cur = fade.from;
        fade.clear_back = remove_back;
        fade.tmwait = wait;
        fade.tmmove = 0.2f;
        fade.curtmmove = 0;
    }

    /// <summary>The music steps back while a tip talks.</summary>
    public void SoundStateTipsOn()
    {
        // The flag keeps on and off in pairs: however often a tip is shown again, the sound event
        // goes out once until SoundStateTipsOff has run.
        if (is_user_tips) return;

        is_user_tips = true;
        CreateSoundEvent(0, WwiseName.state_screen_overlay_on, -1);
    }

    public void SoundStateTipsOff()
    {
        if (!is_user_tips) return;

        is_user_tips = false;
        CreateSoundEvent(0, WwiseName.state_screen_overlay_off, -1);
    }

    public bool IsUserTips() => is_user_tips;

    /// <summary>Something moves that the player shall see to its end: taps are refused.</summary>
    public bool IsTipsActWait() =>
        IsAnyView<BaloonTipsMoveView>() || IsAnyView<TipsActWaitView>() || IsAnyView<TipsNoClickWaitView>() || IsAnyView<ExtraAddMoveCardView>();

    /// <summary>
    /// Asks whether a tip can be seen, not whether taps are refused. A moving balloon counts for
    /// both this and IsTipsActWait.
    /// </summary>
    public bool IsTipsActive() =>
        IsAnyView<ArrowTipsView>() || IsAnyView<BaloonTipsView>() || IsAnyView<CardTipsView>() || IsAnyView<BaloonTipsMoveView>();

    public bool IsBaloonTipsExists() => IsAnyView<BaloonTipsView>();

    public bool IsBaloonTipsExists(int id) => IsViewExists<BaloonTipsView>(id);

    public bool IsDefaultBaloonTipsExists() => IsBaloonTipsExists(UndoTip) || IsBaloonTipsExists(ExtraTip);

    public bool IsCardTipsViewExists(int card_id) => IsViewExists<CardTipsView>(card_id);

    public bool IsArrowTipsViewExists(int id) => IsViewExists<ArrowTipsView>(id);

    /// <summary>
    /// With no animation under this id the comparison is with null, so any real name gives false.
    /// </summary>
    public bool IsBaloonAnimExists(string name, int id) => FirstView<BaloonTipsAnimationView>(id)?.anim_name == name;

    public bool IsWaitTipsTimerExists() => IsAnyView<TipsTimerView>();

    /// <summary>
    /// False as well when the tip doesn't exist; the same goes for the sleep flag below.
    /// </summary>
    public bool IsBaloonCloseAnimation(int index) => GetTipsData(index) is { ace: 1 };

    public bool IsBaloonSleepAnimation(int index) => GetTipsData(index) is { ase: 1 };

    /// <summary>
    /// The flag alone isn't enough: a tip without text has no balloon to close.
    /// </summary>
    public static bool IsBaloonTipsCloseOnExit(GameTipsWrapData tip) => tip is { lk.Length: > 0, bcoe: 1 };

    public CardTipsDepthMove? GetCardTipsDepth(int card_id) => FirstView<CardTipsDepthMove>(card_id);

    public CardTipsDepthBackMove? GetCardBackTipsDepth(int card_id) => FirstView<CardTipsDepthBackMove>(card_id);
}
