// What the visits have brought: money towards the next level, and reputation; and the things that answers cost.
public sealed partial class SalonLobby
{
    const float FillSeconds = .25f, FoldSeconds = .25f;
    const float Folded = 185f, Unfolded = 628f;

    Slider MoneyFill => field ??= Part<Slider>("SafeAria/TopLeft/Container/SalonLevel/Fill");
    Label ReputationText => field ??= Part<Label>("SafeAria/TopLeft/Container/Reputation/Text");
    Label LevelText => field ??= Part<Label>("SafeAria/TopLeft/Container/SalonLevel/TextLevel");
    Rectangle PerksRec => field ??= Part("SafeAria/TopLeft/Container/Perks").MakeRect();
    Node PerkBtnUp => field ??= Part("SafeAria/TopLeft/Container/Perks/ButtonUp");
    Node PerkBtnDown => field ??= Part("SafeAria/TopLeft/Container/Perks/ButtonDown");

    /// <summary>
    /// Set while the list folds or unfolds. FoldPerks starts nothing meanwhile, and RunFold clears
    /// it at the end.
    /// </summary>
    WaitMove? fold;
    float foldFrom, foldTo;

    // ---- where rewards fly ----

    public Vector2 GetRecivMoneyPos() => PlaceOf("SafeAria/TopLeft/ReceiverMoney");

    public Vector2 GetRecivRepaPos() => PlaceOf("SafeAria/TopLeft/ReceiverRepa");

    public Vector2 GetRecivPersGridPos() => PlaceOf("Aria/Top/ReceiverPersGrid");

    Vector2 PlaceOf(string path) => Part(path).Position is var place ? new(place.X, place.Y) : default;

    // ---- and what they do there ----

    public void AddMoneyCounter(int salonSeanceIndex, float tmWait)
    {
        if (!dataMgr.TryGetSalonSeanceData(salonSeanceIndex, out var row)) return;
        soundMgr.SendWwiseEvent(WwiseName.ui_get_money_units, tmWait, 0f);
        // The bar runs between the two values of this row, percentages made into shares (40
        // becomes .4), and not from wherever it stands at that moment.
        tweenMgr.Wait(tmWait, Node, () =>
            tweenMgr.Slider(MoneyFill, row.money_slider_static / 100f, row.money_slider_active / 100f, FillSeconds, checkObj: true));
    }

    public void AddReputationCounter(int salonSeanceIndex, float tmWait)
    {
        if (!dataMgr.TryGetSalonSeanceData(salonSeanceIndex, out var row)) return;
        soundMgr.SendWwiseEvent(WwiseName.ui_get_karma_units, tmWait, 0f);
        // The next row already holds the total after this visit. Behind the last row there is
        // none, so its own reward is added: 120 with a reward of 30 gives 150.
        var reached = dataMgr.TryGetSalonSeanceData(salonSeanceIndex + 1, out var next) ? next.rep_lobby : row.rep_lobby + row.rep_reward;
        tweenMgr.Wait(tmWait, Node, () => ReputationText.Text = LocalizationUtility.GetFormatNumber(reached));
    }

    public void AddSalonSeanceLevel(int salonSeanceIndex, float tmWait)
    {
        // The label shows one more than level_up, so 2 is shown as 3; at zero the text stays as it
        // is.
        if (dataMgr.TryGetSalonSeanceData(salonSeanceIndex, out var row) && row.level_up > 0)
            tweenMgr.Wait(tmWait, Node, () => LevelText.Text = $"{row.level_up + 1}");
    }

    // ---- the things that answers cost ----

    public void OnPerkListUp() => FoldPerks(Folded, FoldSeconds);

    public void OnPerkListDown() => FoldPerks(Unfolded, FoldSeconds);

    /// <summary>A tap beside the arrow.</summary>
    public void OnPerkList() => FoldPerks(PerkBtnDown.Active ? Unfolded : Folded, FoldSeconds);

    void FoldPerks(float height, float seconds)
    {
        // A call during a fold is dropped, not queued, so that foldFrom and foldTo remain those of
        // the fold that is running.
        if (fold is not null) return;
        fold = new() { tm_move = seconds };
        (foldFrom, foldTo) = (PerksRec.SizeDelta.Y, height);
    }

    void RunFold(float delta)
    {
        if (fold is null || !fold.Run(delta)) return;
        // EaseOutBack overshoots its goal on the way, so the last step takes foldTo itself and not
        // an eased value.
        var height = fold.IsOver ? foldTo : float.Lerp(foldFrom, foldTo, Easing.EaseOutBack(fold.Share));
        PerksRec.SizeDelta = PerksRec.SizeDelta with { Y = height };
        if (!fold.IsOver) return;
        fold = null;
        // The arrows change places once the fold is over. The exact comparison of floats holds
        // because foldTo is a copy of one of the two constants. OnPerkList reads this state to
        // choose the direction of the next tap.
        PerkBtnDown.Active = foldTo == Folded;
        PerkBtnUp.Active = !PerkBtnDown.Active;
    }
}
