/// <summary>What the level editor does with a field. Nothing of it happens in a player's game.</summary>
public static class EditorTools
{
    /// <summary>Keeps the field as it is now, if it has changed since the last time.</summary>
    public static void AddEditorUndo(this GameFieldInfo field)
    {
        // Without this check, repeated calls would store equal steps, and an undo would seem to do
        // nothing. The mark is cleared here, so whoever changes the field has to set it again.
        if (!field.selection.IsChanged) return;
        field.selection.IsChanged = false;
        field.history.Change(field.GetData());
        field.LogTrace?.Invoke($"editor undo problem: AddEditorUndo {field.history}");
    }

    public static void EditorUndo(this GameFieldInfo field)
    {
        field.LogTrace?.Invoke($"editor undo problem: undo {field.history}");
        // With no step to go back to, the history gives null and the field stays as it is.
        if (field.history.Step(-1) is { } data) field.Return(data, FieldMode.undo);
    }

    public static void EditorRedo(this GameFieldInfo field)
    {
        field.LogTrace?.Invoke($"editor undo-redo: redo {field.history}");
        if (field.history.Step(1) is { } data) field.Return(data, FieldMode.redo);
    }

    // A step concerns the cards. The level's own settings stay.
    static void Return(this GameFieldInfo field, GameWrapData data, FieldMode mode)
    {
        // CreateField builds the field from the stored step, so these three are read before it and
        // written back after it. A new level setting that should outlive an undo has to be added
        // both here and below.
        var (type, isStartExpa, count) = (field.specialType, field.isStartExpa, field.startExpaCount);
        field.CreateField(data, mode);
        (field.specialType, field.isStartExpa, field.startExpaCount) = (type, isStartExpa, count);
    }

    public static bool IsStartExpa(this GameFieldInfo field) => field.isStartExpa;

    /// <summary>
    /// Does not mark the selection as changed, so this alone adds no undo step; Return carries the
    /// present value through undo and redo.
    /// </summary>
    public static void SetStartExpa(this GameFieldInfo field, bool enabled) => field.isStartExpa = enabled;

    public static int GetStartExpaCount(this GameFieldInfo field) => field.startExpaCount;

    public static void SetStartExpaCount(this GameFieldInfo field, int count) => field.startExpaCount = count;

    public static int GetTotalLevelExtra(this GameFieldInfo field) => field.dealer.Plan.totalLevelExtra;

    public static string GetSpecialType(this GameFieldInfo field) => field.specialType;

    public static void SetSpecilaType(this GameFieldInfo field, string type) => field.specialType = type; // sic

    /// <summary>Gives the editor a new stock of this size.</summary>
    public static void CreateDeck(this GameFieldInfo field, int count)
    {
        // Goes from the end, so that a removal does not shift the entries still to be looked at.
        // Only cards placed in add_deck go; those of the field stay.
        for (var i = field.cardArr.Count - 1; i >= 0; i--)
            if (field.cardArr.Items[i].place == StartCardPlace.add_deck) field.RemoveCard(field.cardArr.Items[i].card_id);
        var views = field.AddViewTable<CardView>();
        // The views of the old stock are taken out separately, found by the place they started in,
        // before the new cards get theirs.
        for (var i = views.Count - 1; i >= 0; i--)
            if (views.Items[i].init_place == StartCardPlace.add_deck) ScreenOrders.RemoveAt(views, i);

        field.CreateDeckCards(count);
        // Only the new stock needs views; the other cards keep the ones they have.
        foreach (var card in field.cardArr.Items)
            if (card.place == StartCardPlace.add_deck) field.PrepareViews(card);
        field.CreateEditorUpdateInfoView();
    }

    /// <summary>The editor finishes a level at once.</summary>
    public static void SetEditLevelComplete(this GameFieldInfo field)
    {
        foreach (var card in field.cardArr.Items)
        {
            // Cards of the stock and the hand are passed over; only what lies on the field is
            // moved.
            if (!field.IsFieldCard(card)) continue;
            card.is_up = true;
            // An edited card may have its rank or suit left open. Both are drawn now, before the
            // card goes to the hand, and what the level does set is kept.
            if (card.card == CardType.none) card.card = field.dealer.GetRandomCard();
            if (card.suit == SuitType.none) card.suit = field.dealer.GetRandomSuitType();
            // Takes the modifier off the card's data only; its views go in the loop further down.
            card.modifier = CardModifier.none;
            field.PutOnHand(card);
            field.ViewCardUp(card);
            field.MoveCardToHand(card, .1f);
        }
        field.ClearViewTable<CardTipsView>();
        field.ClearViewTable<BaloonTipsView>();
        field.ClearViewTable<BaloonTipsMoveView>();
        field.ClearViewTable<ArrowTipsView>();
        field.ClearViewTable<TipsNoClickWaitView>();
        field.ClearViewTable<BackTipsView>();
        field.ClearViewTable<BackTipsAlphaMove>();
        // Covers all cards, not just those moved above.
        foreach (var card in field.cardArr.Items) field.RemoveModifierViews(card.card_id);
        // Comes last, when the field's cards are on the hand and the tips are gone.
        field.CreateGameComplete();
    }

    /// <summary>How many cards are planned to follow the next one that is drawn, -1 when nothing is planned.</summary>
    public static int GetNextRun(this GameFieldInfo field) => field.dealer.Plan.chainLength is { Count: > 1 } plan ? plan[1] : -1;

    /// <summary>
    /// Sets the entry that GetNextRun reads, the second of the plan. With 5, a plan of [3] becomes
    /// [3, 5], and [3, 2, 4] becomes [3, 5, 4]. An empty plan is left alone, since there is no
    /// first entry for the new one to follow.
    /// </summary>
    public static void SetNextRun(this GameFieldInfo field, int cards)
    {
        var plan = field.dealer.Plan.chainLength;
        if (plan.Count == 1) plan.AddItem(cards);
        else if (plan.Count > 1) plan[1] = cards;
    }

    public static void EditorCreateCoins200Combo(this GameFieldInfo field)
    {
        // Really changes the user's coins, besides showing the combo; the console view below gets
        // the same amount from the config, so the two agree.
        field.ChangeUserCoinsCount(field.config.coins_combo_add_gold_200, CoinsAnalyticView.CoinsType.combo_200);
        field.CreateComboCoinsView(0);
        field.CreateConsoleCoinsView(field.config.coins_combo_add_gold_200, .1f);
        field.CreateConsoleChest(1);
    }

    /// <summary>
    /// The count only decides how many new card ids are made; the combo works from those ids.
    /// </summary>
    public static void EditorCreatePlusCardCombo(this GameFieldInfo field, int cardCount) =>
        field.CreatePlusCardCombo(-1, 0, field.CreateNewCardIdArr(cardCount), 0, 0, true, 0);

    public static void EditorCreateWildCardCombo(this GameFieldInfo field) => field.CreateWildCombo(-1, 0, 0, 0, true, 0);

    public static void EditorCreateJackpotCombo(this GameFieldInfo field)
    {
        // The amount paid and the amount shown are the same config value; change them together.
        field.ChangeUserCoinsCount(field.config.coins_combo_jackpot_gold, CoinsAnalyticView.CoinsType.combo_jackpot);
        field.CreateJackpotCombo(-1, 0, field.config.coins_combo_jackpot_gold, 0, 0, true, 0);
    }
}
