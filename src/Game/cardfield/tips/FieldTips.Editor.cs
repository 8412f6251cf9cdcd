// What the level editor sets, and its view of one tip at a time.
public sealed partial class GameFieldInfo
{
    public bool IsStartExpa() => is_start_expa;

    /// <summary>
    /// Changes the setting that GetData saves. total_level_extra isn't touched; CreateField sets it
    /// when the level is started outside the editor.
    /// </summary>
    public void SetStartExpa(bool enabled) => is_start_expa = enabled;

    public int GetStartExpaCount() => start_expa_count;

    public void SetStartExpaCount(int count) => start_expa_count = count;

    public int GetTotalLevelExtra() => total_level_extra;

    public string GetSpecialType() => special_type;

    public void SetSpecilaType(string type) => special_type = type; // sic: given name

    /// <summary>
    /// Clears the last tip first, so two tips never stand on the field together. user_tips_index
    /// must be set before ShowTips, which takes no index of its own.
    /// </summary>
    public void EditorShowTips(int index)
    {
        EditorClearTipsView();
        ViewAllCardPos();
        user_tips_index = index;
        ShowTips();
        // A tip that only names cards would first wait for CardTipPatience. Its timer goes from 0
        // of 5 to 5 of 5, so the editor sees the help without the delay.
        foreach (var timer in Views<TipsTimerView>()) timer.curtmwait = timer.tmwait;
    }

    /// <summary>
    /// The timer goes too, or a tip that was just cleared could still bring its help later.
    /// </summary>
    public void EditorClearTipsView()
    {
        ClearViewTable<BaloonTipsView>();
        ClearViewTable<ArrowTipsView>();
        ClearViewTable<BaloonTipsMoveView>();
        ClearViewTable<ArrowTipsMoveView>();
        ClearViewTable<BackTipsView>();
        ClearViewTable<CardTipsView>();
        ClearViewTable<BackTipsAlphaMove>();
        ClearViewTable<TipsTimerView>();
    }

    /// <summary>Puts the balloon and the arrow where their tips say now.</summary>
    public void EditorCorrectTipsPos()
    {
        foreach (var baloon in Views<BaloonTipsView>())
        {
            // On these views card_id holds the id of a tip, not of a card. One whose tip isn't
            // found is logged by GetShownTip and stays where it is.
            if (GetShownTip(baloon.card_id) is { } tip) MoveBaloon(tip, baloon.card_id, 0, 0);
        }

        foreach (var arrow in Views<ArrowTipsView>())
        {
            if (GetShownTip(arrow.card_id) is { } tip) MoveArrow(tip, arrow.card_id, 0);
        }
    }

    /// <summary>
    /// The undo and extra tips have ids of their own and live outside the level's list; any other
    /// id is looked up among the level's tips.
    /// </summary>
    GameTipsWrapData? GetShownTip(int id)
    {
        var tip = id switch
        {
            UndoTip => undo_tips_data,
            ExtraTip => extra_tips_data,
            _ => GetTipsData(id),
        };
        if (tip == null) LogError?.Invoke($"can't find baloon data with index={id}");
        return tip;
    }
}
