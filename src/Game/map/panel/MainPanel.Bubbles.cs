// A word beside a button that can't open yet.
public sealed partial class MainPanel
{
    readonly HintBubbles bubbles = new();

    Group slot_bubble => field ??= Part<Group>("TopRight/Container/ButtonSlot/Bubble");
    Group quest_bubble => field ??= Part<Group>("Top/Container/Panel/Body/DailyQuest/Bubble");

    public void HideBubble() => bubbles.Hide();
}
