namespace Korva.Utilites;

/// <summary>Shows how much time is left. Its window runs it on every frame; it is written twice a second.</summary>
/// <param name="left">Seconds.</param>
public sealed class TimerText(Label label, Func<int> left)
{
    const float Pause = .5f; // seconds

    float since = Pause;
    int shown = -1;

    /// <returns>false when the time is over.</returns>
    public bool Run(float delta)
    {
        since += delta;
        if (since < Pause) return shown > 0;
        since = 0f;
        var now = Math.Max(left(), 0);
        if (now != shown) label.Text = LocalizationUtility.GetTimeLabel(shown = now);
        return now > 0;
    }
}
