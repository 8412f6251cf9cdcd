namespace Korva.Utilites;

/// <summary>A line that floats up over everything and goes by itself. It holds nothing up and takes no touch.</summary>
public static class Hint
{
    const float Fade = .35f, Stay = 2f, Letter = .055f; // seconds: a longer text stays until it can be read
    const float Height = -330f, Rise = 60f, Margin = 24f; // canvas units

    static Node? shown;

    /// <param name="about">The part that it explains: the hint leaves with that part's window. None = it stays above whatever opens.</param>
    public static void Show(string text, Node? about = null)
    {
        if (wndMgr.GetCameraCmp()?.canvas is not { } canvas || !canvas.Exists()) return;
        if (shown.Exists()) shown.Destroy();
        if (App.Resources.Template("Windows/Element/Hint")?.Create(about?.GetAbove<BaseWindow>()?.Body ?? canvas.Node) is not { } hint) return;
        shown = hint;
        var (label, back) = (hint.Part<Label>("Text"), hint.Part("Back").MakeRect());
        label.Text = text;
        back.Size = back.Size with { Y = MathF.Max(back.Size.Y, label.TextSize.Y + 2f * Margin) }; // an address may take three lines

        var group = hint.GetOrAdd<Group>();
        group.Alpha = 0f;
        tweenMgr.CGAlpha(group, 0f, 1f, Fade);
        tweenMgr.RecMove(hint.MakeRect(), new(0f, Height - Rise, 0f), new(0f, Height, 0f), Fade).SetEase(Easing.Ease.EaseOutBack);
        tweenMgr.Wait(MathF.Max(Stay, text.Length * Letter), hint, () => tweenMgr.CGAlpha(group, 1f, 0f, Fade, checkObj: true).OnComplete(hint, () => hint.Destroy()));
    }
}
