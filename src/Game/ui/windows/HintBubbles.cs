namespace Korva.Utilites;

/// <summary>A few words that explain a control after a tap on it: they spring up, stay a moment and fold away. One bubble at a time.</summary>
public sealed class HintBubbles
{
    const float UpSeconds = .3f, StaySeconds = 1f, DownSeconds = .15f;

    Group? bubble;
    float passed;

    public bool IsBusy => bubble is not null;

    /// <param name="bubble">A group with the text at "Static/Text".</param>
    /// <param name="text">None leaves the text as it is.</param>
    public void Show(Group bubble, string? text = null)
    {
        if (IsBusy) return;
        (this.bubble, passed) = (bubble, 0f);
        if (text is not null) bubble.Node.Part<Label>("Static/Text").Text = text;
        Shape(0f, 0f);
        bubble.Node.Active = true;
    }

    public void Run(float delta)
    {
        if (bubble is null) return;
        passed += delta;
        var up = Math.Min(passed / UpSeconds, 1f);
        var down = Math.Max((passed - UpSeconds - StaySeconds) / DownSeconds, 0f);
        if (down > 1f) Hide();
        else if (down > 0f) Shape(1f - down, 1f - Easing.EaseInBack(down));
        else Shape(up, Easing.EaseOutBack(up));
    }

    public void Hide()
    {
        if (bubble.Exists()) bubble.Node.Active = false;
        bubble = null;
    }

    void Shape(float alpha, float scale)
    {
        if (!bubble.Exists()) return;
        bubble.Alpha = alpha;
        bubble.Node.LocalScale = new(scale, scale, 1f);
    }
}
