/// <summary>
/// The tips of a level, one at a time: what is current, and how it goes on. Two more are built in, for the boosters
/// that help after a mistake and with an empty stock.
/// </summary>
sealed partial class FieldTips(CardTable table)
{
    public const int UndoTip = -1;
    public const int ExtraTip = -2;

    static readonly GameTipsWrapData undoTipsData = new()
    {
        gcb = TipsGCBtnType.booster1, num = UndoTip, lk = "tips001", sf = 1,
        bpv = new(0, 622), banv = WndElAnchor.bottom, a1pv = new(374, 165), a1anv = WndElAnchor.bottom, hr1ev = 1,
    };
    static readonly GameTipsWrapData extraTipsData = new()
    {
        gcb = TipsGCBtnType.booster2, num = ExtraTip, lk = "tips002", sf = 1,
        bpv = new(0, 622), banv = WndElAnchor.bottom, a1pv = new(-321, 403), a1anv = WndElAnchor.bottom, a1ev = 1,
    };

    GameTipsWrapData[] originalTipsData = [];
    bool undoEnabled, undoTipsEnabled, undoTipsEnabledInfinity, extraTipsEnabled;

    public int user_tips_index;

    /// <summary>Real seconds, for the character that waits for an idle player. Without a clock it never nods off.</summary>
    public Func<double> Clock { get; set; } = static () => 0;

    public void SetConfig(in GameFieldInfo.Config config)
    {
        undoEnabled = config.undo_enabled;
        undoTipsEnabled = config.undo_tips_enabled;
        undoTipsEnabledInfinity = config.undo_tips_enabled_infinity;
        extraTipsEnabled = config.extra_tips_enabled;
        isWatched = !config.bot_no_editor_view;
    }

    public void SetTips(GameTipsWrapData[] tips) => originalTipsData = tips;

    bool TryGetTip([NotNullWhen(true)] out GameTipsWrapData? tip)
    {
        tip = GetTipsData(user_tips_index);
        return tip is not null;
    }

    public GameTipsWrapData? GetTipsData(int index) =>
        index >= 0 && index < originalTipsData.Length ? originalTipsData[index] : null;

    public GameTipsWrapData[] GetTipsArr() => originalTipsData;

    public bool IsTips() => TryGetTip(out _);

    public bool IsBaloonTips() => TryGetTip(out var tip) && tip.lk.Length > 0;

    public bool IsCardTapTips() => TryGetTip(out var tip) && tip.cls.Length > 0;

    public bool IsCardTips(int cardId) => TryGetTip(out var tip) && IsCardTipsExists(tip, cardId);

    static bool IsCardTipsExists(GameTipsWrapData tip, int cardId) => Array.Exists(tip.cls, c => c.id == cardId);

    public bool IsDefaultClickTips() => TryGetTip(out var tip) && tip.dc == 1;

    public bool IsBtnTips() => TryGetTip(out var tip) && tip.gcb != TipsGCBtnType.none;

    public bool IsBtnDefaultClickTips() => TryGetTip(out var tip) && (tip.dc == 1 || IsDefaultClickButton(tip.gcb));

    public bool IsBtnTipsExists(TipsGCBtnType button) => Array.Exists(originalTipsData, t => t.gcb == button);

    /// <summary>The combo row only shows something: pressing it is like a tap anywhere.</summary>
    static bool IsDefaultClickButton(TipsGCBtnType button) => button is TipsGCBtnType.combo_1 or TipsGCBtnType.combo_2;

    /// <summary>A booster costs nothing while a tip teaches it.</summary>
    public bool IsBoosterFreeTips(PlayerItemType booster) => booster switch
    {
        PlayerItemType.wild => IsBtnTipsExists(TipsGCBtnType.booster3),
        PlayerItemType.extra => extraTipsEnabled && IsBaloonTipsExists(ExtraTip),
        PlayerItemType.undo => undoTipsEnabledInfinity || undoTipsEnabled && IsBaloonTipsExists(UndoTip),
        _ => false,
    };

    /// <summary>The current tip only wants to be read: a tap anywhere ends it.</summary>
    public bool IsAnyTapTips() => IsDefaultClickTips() || IsTips() && !IsCardTapTips() && (!IsBtnTips() || IsBtnDefaultClickTips());

    /// <summary>A tap, before the rules see it. True when the current tip wants no card and takes the tap for itself.</summary>
    public bool TakeTap()
    {
        if (!IsTips() || IsCardTapTips() && !IsDefaultClickTips()) return false;
        if (IsAnyTapTips()) ShowNextTips(1);
        return true;
    }

    /// <summary>The current tip wants another card.</summary>
    public void RefuseTap()
    {
        CreateCardTipsClick();
        AddBaloonAnimation("Fail", 0);
    }

    /// <summary>A move is made: the tips for boosters come before the level's own.</summary>
    /// <param name="missed">A card was drawn though another could have been played.</param>
    /// <param name="stockRanOut">The move took the last card of the stock.</param>
    public void EndMove(bool missed, bool stockRanOut)
    {
        if (missed && undoEnabled && undoTipsEnabled) ShowTipsUndo();
        else if (stockRanOut && extraTipsEnabled) ShowExtraUndo();
        else if (IsTips() || IsTipsActive()) ShowNextTips(1);
    }

    /// <summary>Undo was used: the player knows it now.</summary>
    public void EndUndoTip() => undoTipsEnabled &= undoTipsEnabledInfinity;

    public void EndExtraTip() => extraTipsEnabled = false;

    /// <summary>Shows the current tip: at the start of play, and after each tip.</summary>
    public void ShowTips()
    {
        if (!TryGetTip(out var tip))
        {
            SoundStateTipsOff();
            return;
        }

        if (tip.acc != 0) tip = AddPlayableCards(tip);
        if (tip.lk.Length > 0)
        {
            CreateBaloonTips(tip, user_tips_index);
            CreateArrowTips(tip, user_tips_index);
            if (tip.cls.Length > 0) CreateCardTipsClick();
            SoundStateTipsOn();
        }
        else SoundStateTipsOff();
        AddTipsBtnView(tip, user_tips_index);
        AddTipsActView(tip);
        AddTipsNoClick(tip);
        StartCardTipsTimer(tip);
        NoteTap();
    }

    /// <summary>The level's own record stays as it is: after a restart other cards can be played.</summary>
    GameTipsWrapData AddPlayableCards(GameTipsWrapData tip)
    {
        var cards = new List<CellTipsData>(tip.cls);
        foreach (var card in table.cardArr.Items)
        {
            if (!table.IsUpFieldCard(card) || !CardRules.IsRank(card.card) || !table.IsPutCard(card)) continue;
            if (cards.Exists(c => c.id == card.card_id)) break;
            cards.Add(new CellTipsData { id = card.card_id, ar = 1 });
        }

        originalTipsData = [.. originalTipsData];
        return originalTipsData[user_tips_index] = tip.WithCards([.. cards]);
    }

    public void ShowNextTips(int step)
    {
        table.LogTrace?.Invoke("tips click problem: ShowNextTips");
        ReportClosedBaloons();
        AddBaloonAnimation("Cheer", 0);
        ClearWaitTipsTimer();
        table.AddView<CloseTipsBtnView>(-1).index = user_tips_index;
        if (TryGetTip(out var tip))
        {
            if (tip.ndc == 0) LowerTipCards(tip);
            if (tip.ace == 1) CloseBaloonWithCheer();
        }

        user_tips_index += step;
        if (!IsBaloonTips())
        {
            RemoveBaloons();
            table.ClearViewTable<ArrowTipsView>();
            table.ClearViewTable<BaloonTipsMoveView>();
            table.ClearViewTable<ArrowTipsMoveView>();
            table.ClearViewTable<BackTipsView>();
            table.ClearViewTable<BackTipsAlphaMove>();
        }

        table.ClearViewTable<CardTipsView>();
        CreateBackAlpha(0, max_tips_alpha, 0, true);
        ShowTips();
    }

    /// <summary>Ends all tips at once, for a level that is lost.</summary>
    public void CompleteTips() => ShowNextTips(originalTipsData.Length - user_tips_index);

    /// <summary>The button of a tip was pressed; its booster acts first, the next tip comes with the next frame.</summary>
    public void OnBtnTipsClick(TipsGCBtnType button)
    {
        if (button != TipsGCBtnType.none && !IsDefaultClickButton(button)) table.AddView<ShowNextTipsView>(-1);
    }

    public void ShowTipsUndo()
    {
        if (undoEnabled && (undoTipsEnabled || undoTipsEnabledInfinity)) ShowBoosterTip(undoTipsData);
    }

    public void ShowExtraUndo()
    {
        if (extraTipsEnabled) ShowBoosterTip(extraTipsData);
    }

    void ShowBoosterTip(GameTipsWrapData tip)
    {
        if (IsBaloonTipsExists()) return;

        CreateBaloonTips(tip, tip.num);
        CreateArrowTips(tip, tip.num);
        AddTipsBtnView(tip, tip.num);
        AddTipsActView(tip);
        AddTipsNoClick(tip);
    }
}
