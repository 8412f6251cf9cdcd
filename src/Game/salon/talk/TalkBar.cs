using Korva.WrapContent;

namespace SalonWrapContent;

/// <summary>The scroll bar of a list that begins at the bottom; visible while the player moves the list.</summary>
sealed class TalkBar
{
    const float FadeTime = .2f, Stays = .5f, Longest = .9f; // seconds; a share of the bar

    readonly Group cg;
    readonly Rectangle bar, full;
    readonly float least;
    float left;

    public TalkBar(Node go)
    {
        cg = go.GetOrAdd<Group>();
        (cg.Alpha, cg.Interactable, cg.TakesTouches) = (0f, false, false);
        (bar, full) = (go.MakeRect(), go.Part("full").MakeRect());
        least = full.Height;
    }

    public void Touch() => left = FadeTime + Stays;

    public void Run(ListSwing list, float dt)
    {
        left -= dt;
        if (left <= 0f && cg.Alpha <= 0f) return;

        cg.Alpha = Math.Clamp(cg.Alpha + (left > 0f && list.Hidden > 0f ? dt : -dt) / FadeTime, 0f, 1f);
        var height = float.Lerp(least, bar.Height * Longest, Math.Clamp(list.Seen / list.Total, 0f, 1f));
        full.SizeDelta = full.SizeDelta with { Y = height };
        var share = list.Hidden > 0f ? Math.Clamp(list.Way / list.Hidden, 0f, 1f) : 0f;
        full.AnchoredPosition = new(0f, (share - .5f) * (bar.Height - height));
    }
}
