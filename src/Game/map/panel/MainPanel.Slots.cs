// The slot machine: a round needs a chip.
public sealed partial class MainPanel
{
    Node slot_active => field ??= Part("TopRight/Container/ButtonSlot/Button/Active");
    Node slot_disactive => field ??= Part("TopRight/Container/ButtonSlot/Button/Disactive");
    Label slot_text => field ??= Part<Label>("TopRight/Container/ButtonSlot/Button/Disactive/Text");
    Group slot_bubble => field ??= Part<Group>("TopRight/Container/ButtonSlot/Bubble");

    bool IsSlotOpen => dataMgr.IsCustomTipsActive(LessonId.Slot) && dataMgr.GetPlayerTotalChipsCount() > 0;

    public void OnSlot()
    {
        if (IsLeaving) return;
        if (IsSlotOpen) locMgr.StartSlotLocation();
        else bubbles.Show(slot_bubble, string.Format(LocalizationUtility.Get("slot_end"), dataMgr.GetNextSlotMachineLevel()));
    }

    // The shop sells chips, too.
    void FollowChips()
    {
        if (slot_active.Active != IsSlotOpen) CheckSlot();
    }

    void CheckSlot()
    {
        slot_active.Active = IsSlotOpen;
        slot_disactive.Active = !slot_active.Active;
        if (slot_disactive.Active) slot_text.Text = string.Format(LocalizationUtility.Get("level_after"), dataMgr.GetNextSlotMachineLevel());
    }
}
