/// <summary>What the collection is about, in three short steps.</summary>
public sealed class Info1 : BaseWindow
{
    const int Parts = 3;

    public override void Init(bool fistTime)
    {
        // The parts fade in only at the first opening; later ones leave them as they are.
        if (!fistTime) return;
        ViewInfo.ShowTitle(Part("Part2/Card"), 2);
        for (var i = 0; i < Parts; i++)
        {
            var part = Body.Part<Group>($"Part{i + 1}");
            part.Alpha = 0f;
            // The parts start at .25, .35 and .45 seconds, so the last is fully visible after .85.
            tweenMgr.CGAlpha(part, 0f, 1f, .4f).SetDelay(.25f + .1f * i);
        }
    }
}
