// The slot machine: a round needs a chip.
public sealed partial class MainPanel
{
    Node SlotActive => field ??= Part("TopRight/Container/ButtonSlot/Button/Active");
    Node SlotDisactive => field ??= Part("TopRight/Container/ButtonSlot/Button/Disactive");
    Label SlotText => field ??= Part<Label>("TopRight/Container/ButtonSlot/Button/Disactive/Text");
    Group SlotBubble => field ??= Part<Group>("TopRight/Container/ButtonSlot/Bubble");

    bool IsSlotOpen => dataMgr.IsCustomTipsActive(LessonId.Slot) && dataMgr.GetPlayerTotalChipsCount() > 0;

    public void OnSlot()
    {
        if (IsLeaving) return;
        if (IsSlotOpen) locMgr.StartSlotLocation();
        else bubbles.Show(SlotBubble, LocalizationUtility.GetFormatKey("slot_end", dataMgr.GetNextSlotMachineLevel()));
    }

    // The shop sells chips, too.
    void FollowChips()
    {
        if (SlotActive.Active != IsSlotOpen) CheckSlot();
    }

    void CheckSlot()
    {
        SlotActive.Active = IsSlotOpen;
        SlotDisactive.Active = !SlotActive.Active;
        if (SlotDisactive.Active) SlotText.Text = LocalizationUtility.GetFormatKey("level_after", dataMgr.GetNextSlotMachineLevel());
    }
}
