/*
 * Shows the salon's levels as a row of houses. SetData puts an item into its resting look, reached
 * or still ahead, and if the record carries a tm_wait, Reach then plays the change on top of it.
 * Reach builds that from Turn, which swaps one node for another, Fade, which eases a single node,
 * and Fill, which fills the line and ends with the particles. isAction makes it play once per
 * item, however often SetData is called.
 */
using Korva.WrapContent;

/// <summary>A level of the salon in the row of all levels.</summary>
public sealed record SalonProgressData
{
    /// <summary>The row of the table, from 0; players see the salon begin at level 1.</summary>
    public required int level_num { get; init; }

    public Picture? back_sprite { get; init; }
    public Picture? pers_sprite { get; init; }
    public bool is_complete { get; init; }

    /// <summary>Seconds until the player sees it change into a reached one; none = it doesn't change.</summary>
    public float? tm_wait { get; init; }
}

public sealed class SalonProgressWrapContent : BaseWrapContent<SalonProgressData, SalonProgressWrapItem>
{
    protected override float GetItemSize(SalonProgressData data) => 620f;
}

/// <summary>A house in that row, with what the level has brought or will bring.</summary>
public sealed class SalonProgressWrapItem : Behaviour, IBaseItem<SalonProgressData>
{
    const float TurnSeconds = .15f, FillSeconds = .3f, AheadAlpha = .5f;

    /// <summary>
    /// The last digit tells whether the level brings one picture or two: a reached level with decor
    /// and a guest shows "Back1_2". "Back2" is used only while Reach plays.
    /// </summary>
    static readonly string[] looks = ["Back1_1", "Back1_2", "Back2_1", "Back2_2", "Back3_1", "Back3_2"];
    static readonly string[] lines = ["Line1", "Line2", "Line3"], houses = ["HomeComplete", "HomeCurrent", "HomeUncomplete"];

    Image[] Pictures => field ??= [Node.Part<Image>("Single/Image"), Node.Part<Image>("Grid/Decor/Image"), Node.Part<Image>("Grid/Pers/Image")];
    bool isAction;

    public void SetData(int index, SalonProgressData data)
    {
        // With two pictures the grid is used; otherwise "Single" takes whichever one there is.
        var two = data is { back_sprite: not null, pers_sprite: not null };
        var kind = two ? "_2" : "_1";
        Node.Part("Single").Active = !two;
        Node.Part("Grid").Active = two;
        (Pictures[0].Picture, Pictures[1].Picture, Pictures[2].Picture) = (data.back_sprite ?? data.pers_sprite, data.back_sprite, data.pers_sprite);
        foreach (var picture in Pictures) picture.Alpha = data.is_complete ? 1f : AheadAlpha;
        // Row 0 reads as level 1. All three houses get the number, because Reach shows
        // "HomeCurrent" before "HomeComplete".
        foreach (var house in houses) Node.Part<Label>(house + "/Text").Text = $"{data.level_num + 1}";

        ShowOne(looks, (data.is_complete ? "Back1" : "Back3") + kind);
        ShowOne(lines, data.is_complete ? "Line1" : "Line3");
        ShowOne(houses, data.is_complete ? "HomeComplete" : "HomeUncomplete");
        Node.Part("Text1").Active = Node.Part("TextCheck/CheckParent").Active = false;
        Node.Part("TextCheck").Active = data.is_complete;
        if (data.tm_wait is { } wait && !isAction) Reach(kind, wait);
    }

    /// <summary>
    /// Switches on the named part and switches off the rest of its list.
    /// </summary>
    void ShowOne(string[] parts, string shown)
    {
        foreach (var part in parts) Node.Part(part).Active = part == shown;
    }

    // It has just been reached: its line fills, and the house and what stands over it light up.
    void Reach(string kind, float wait)
    {
        // With a wait of .95 s the old look fades out until 1.1 s, the new one fades in until 1.25
        // s, and then the check mark starts. The line fills over the same .3 s.
        isAction = true;
        Turn("HomeCurrent", "HomeComplete", wait);
        Turn("Back2" + kind, "Back1" + kind, wait);
        Turn("Text1", "TextCheck/Text", wait);
        Fade("TextCheck/CheckParent", 0f, 1f, wait + 2f * TurnSeconds);

        // Replaces the "Line1" that SetData has just shown for a reached level.
        ShowOne(lines, "Line2");
        var line = Node.Part<Image>("Line2");
        line.FillAmount = 0f;
        App.Routines.Start(this, Fill(line, wait));
        soundMgr.SendWwiseEvent(WwiseName.objects_progress_bar, wait, 0f);
        soundMgr.SendWwiseEvent(WwiseName.objects_checkbox, wait + 2f * TurnSeconds, 0f);
    }

    void Turn(string old, string now, float wait)
    {
        Fade(old, 1f, 0f, wait);
        Fade(now, 0f, 1f, wait + TurnSeconds);
    }

    /// <summary>
    /// The starting alpha is set at once and not after the wait, so a node that is to appear later
    /// stays invisible until then.
    /// </summary>
    void Fade(string part, float from, float to, float wait)
    {
        var node = Node.Part(part);
        node.Active = true;
        var look = node.GetOrAdd<Group>();
        look.Alpha = from;
        tweenMgr.CGAlpha(look, from, to, TurnSeconds).SetDelay(wait);
    }

    System.Collections.IEnumerator Fill(Image line, float wait)
    {
        yield return new Seconds(wait);
        for (var time = 0f; time < FillSeconds; time += App.Clock.Delta)
        {
            line.FillAmount = time / FillSeconds;
            yield return null;
        }
        // The loop stops before it has written a full 1, so the line is completed here.
        line.FillAmount = 1f;
        Node.Part("Particle").Active = true;
    }
}
