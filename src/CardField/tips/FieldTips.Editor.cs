// The level editor's view of one tip at a time.
sealed partial class FieldTips
{
    /// <summary>
    /// An index outside the level's array is accepted: ShowTips then finds no tip and at most sends
    /// the sound event that ends the overlay.
    /// </summary>
    public void EditorShowTips(int index)
    {
        // Goes first because showing a tip builds on what is there: CreateCardTipsClick skips a
        // card that still has a CardTipsView from the tip before.
        EditorClearTipsView();
        table.ViewAllCardPos();
        user_tips_index = index;
        ShowTips();
        // Puts the count at its full length, so the 5 seconds that StartCardTipsTimer sets need
        // not be sat through.
        foreach (var timer in table.Views<TipsTimerView>()) timer.curtmwait = timer.tmwait;
    }

    /// <summary>
    /// Clears views but leaves user_tips_index and isUserTips alone, so the current tip stays
    /// current.
    /// </summary>
    public void EditorClearTipsView()
    {
        table.ClearViewTable<BaloonTipsView>();
        table.ClearViewTable<ArrowTipsView>();
        table.ClearViewTable<BaloonTipsMoveView>();
        table.ClearViewTable<ArrowTipsMoveView>();
        table.ClearViewTable<BackTipsView>();
        table.ClearViewTable<CardTipsView>();
        table.ClearViewTable<BackTipsAlphaMove>();
        table.ClearViewTable<TipsTimerView>();
    }

    /// <summary>Puts the balloon and the arrow where their tips say now.</summary>
    public void EditorCorrectTipsPos()
    {
        foreach (var baloon in table.Views<BaloonTipsView>())
            if (GetShownTip(baloon.card_id) is { } tip) MoveBaloon(tip, baloon.card_id, 0, 0);
        foreach (var arrow in table.Views<ArrowTipsView>())
            if (GetShownTip(arrow.card_id) is { } tip) MoveArrow(tip, arrow.card_id, 0);
    }

    /// <summary>
    /// UndoTip and ExtraTip lie outside the level's array and must be caught before GetTipsData,
    /// which would give null for them.
    /// </summary>
    GameTipsWrapData? GetShownTip(int id)
    {
        var tip = id switch
        {
            UndoTip => undoTipsData,
            ExtraTip => extraTipsData,
            _ => GetTipsData(id),
        };
        if (tip is null) table.LogError?.Invoke($"can't find baloon data with index={id}");
        return tip;
    }
}
