// What the visits have brought: money towards the next level, reputation, and the things that answers cost.
public sealed partial class SalonLobby
{
    const float FillSeconds = .25f, FoldSeconds = .25f;
    const float Folded = 185f, Unfolded = 628f;
    const float PerksPlace = 40f, PerksRoom = 1625f; // the place of the list, and the height of a window that has room for it there

    Slider money_fill => field ??= Part<Slider>("SafeAria/TopLeft/Container/SalonLevel/Fill");
    Label reputation_text => field ??= Part<Label>("SafeAria/TopLeft/Container/Reputation/Text");
    Label level_text => field ??= Part<Label>("SafeAria/TopLeft/Container/SalonLevel/TextLevel");
    Rectangle perks_rec => field ??= Part("SafeAria/TopLeft/Container/Perks").MakeRect();
    Node perk_btn_up => field ??= Part("SafeAria/TopLeft/Container/Perks/ButtonUp");
    Node perk_btn_down => field ??= Part("SafeAria/TopLeft/Container/Perks/ButtonDown");

    WaitMove? fold;
    float foldFrom, foldTo;

    // ---- where rewards fly ----

    public Vector2 GetRecivMoneyPos() => PlaceOf("SafeAria/TopLeft/ReceiverMoney");

    public Vector2 GetRecivRepaPos() => PlaceOf("SafeAria/TopLeft/ReceiverRepa");

    public Vector2 GetRecivPersGridPos() => PlaceOf("Aria/Top/ReceiverPersGrid");

    Vector2 PlaceOf(string path) => Part(path).Position is var place ? new(place.X, place.Y) : default;

    // ---- and what they do there ----

    public void AddMoneyCounter(int salon_seance_index, float tm_wait)
    {
        if (!dataMgr.TryGetSalonSeanceData(salon_seance_index, out var row)) return;
        soundMgr.SendWwiseEvent(WwiseName.ui_get_money_units, tm_wait, 0f);
        tweenMgr.Wait(tm_wait, Node, () =>
            tweenMgr.Slider(money_fill, row.money_slider_static / 100f, row.money_slider_active / 100f, FillSeconds, checkobj: true));
    }

    public void AddReputationCounter(int salon_seance_index, float tm_wait)
    {
        if (!dataMgr.TryGetSalonSeanceData(salon_seance_index, out var row)) return;
        soundMgr.SendWwiseEvent(WwiseName.ui_get_karma_units, tm_wait, 0f);
        var reached = dataMgr.TryGetSalonSeanceData(salon_seance_index + 1, out var next) ? next.rep_lobby : row.rep_lobby + row.rep_reward;
        tweenMgr.Wait(tm_wait, Node, () => reputation_text.Text = LocalizationUtility.GetFormatNumber(reached));
    }

    public void AddSalonSeanceLevel(int salon_seance_index, float tm_wait)
    {
        if (dataMgr.TryGetSalonSeanceData(salon_seance_index, out var row) && row.level_up > 0)
            tweenMgr.Wait(tm_wait, Node, () => level_text.Text = $"{row.level_up + 1}");
    }

    // ---- the things that answers cost ----

    // In a lower window the list hangs higher, or the button at its end would be out of reach.
    public override void ApplySafeArea(Area safe_rec)
    {
        base.ApplySafeArea(safe_rec);
        perks_rec.AnchoredPosition = new(0f, PerksPlace + Math.Max(PerksRoom - App.Screen.Height / App.Screen.Unit, 0f));
    }

    public void OnPerkListUp() => FoldPerks(Folded, FoldSeconds);

    public void OnPerkListDown() => FoldPerks(Unfolded, FoldSeconds);

    void FoldPerks(float height, float seconds)
    {
        if (fold is not null) return;
        fold = new() { tm_move = seconds };
        (foldFrom, foldTo) = (perks_rec.SizeDelta.Y, height);
    }

    // It hangs from its upper edge.
    void RunFold(float delta)
    {
        if (fold is null || !fold.Run(delta)) return;
        var height = fold.IsOver ? foldTo : float.Lerp(foldFrom, foldTo, Easing.EaseOutBack(fold.Share));
        perks_rec.SizeDelta = perks_rec.SizeDelta with { Y = height };
        if (!fold.IsOver) return;
        fold = null;
        perk_btn_down.Active = foldTo == Folded;
        perk_btn_up.Active = !perk_btn_down.Active;
    }
}
