// A word beside a button that can't open yet. One at a time.
public sealed partial class MainPanel
{
    const float BubbleUpSeconds = .3f, BubbleStaySeconds = 1f, BubbleDownSeconds = .15f;

    Group slot_bubble = null!, quest_bubble = null!;
    Group? bubble;
    float cur_tm_bubble;

    void FindBubbles()
    {
        slot_bubble = Part<Group>("TopRight/Container/ButtonSlot/Bubble");
        quest_bubble = Part<Group>("Top/Container/Panel/Body/DailyQuest/Bubble");
    }

    void ShowBubble(Group which, string text)
    {
        if (bubble is not null) return;
        (bubble, cur_tm_bubble) = (which, 0f);
        which.Node.Part<Label>("Static/Text").Text = text;
        Shape(which, 0f, 0f);
        which.Node.Active = true;
    }

    void RunBubble(float delta)
    {
        if (bubble is null) return;
        cur_tm_bubble += delta;
        var up = cur_tm_bubble / BubbleUpSeconds;
        var down = (cur_tm_bubble - BubbleUpSeconds - BubbleStaySeconds) / BubbleDownSeconds;
        if (down >= 1f) HideBubble();
        else if (down > 0f) Shape(bubble, 1f - down, 1f - Easing.EaseInBack(down));
        else Shape(bubble, Math.Min(up, 1f), Easing.EaseOutBack(Math.Min(up, 1f)));
    }

    public void HideBubble()
    {
        if (bubble is null) return;
        bubble.Node.Active = false;
        bubble = null;
    }

    static void Shape(Group bubble, float alpha, float scale)
    {
        bubble.Alpha = alpha;
        bubble.Node.LocalScale = new(scale, scale, 1f);
    }
}
