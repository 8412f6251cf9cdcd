// A word beside a button that can't open yet.
public sealed partial class MainPanel
{
    readonly HintBubbles bubbles = new();

    Group slot_bubble = null!, quest_bubble = null!;

    void FindBubbles()
    {
        slot_bubble = Part<Group>("TopRight/Container/ButtonSlot/Bubble");
        quest_bubble = Part<Group>("Top/Container/Panel/Body/DailyQuest/Bubble");
    }

    public void HideBubble() => bubbles.Hide();
}
