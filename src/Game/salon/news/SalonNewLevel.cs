/// <summary>The salon has reached a new level: shows what and whom that brings.</summary>
public sealed class SalonNewLevel : SalonNews
{
    const float TitleFade = .15f, TitleMove = .5f, TitleHeight = 404f, StaySeconds = 1.5f;

    Label Text => field ??= Part<Label>("NewLevel/TextTitle");
    Group BodyCg => field ??= Part("Body").GetOrAdd<Group>();
    string backSpriteName = "", persSpriteName = "";
    bool animComplete;

    public void SetData(string backSpriteName, string persSpriteName) =>
        (this.backSpriteName, this.persSpriteName) = (backSpriteName, persSpriteName);

    protected override bool IsTold => animComplete;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Text.Alpha = BodyCg.Alpha = 0f;
        // Empty names are dropped before the lookup, so a level that brings only decor gets one
        // card and still counts as complete news. A name that is given but has no picture marks
        // the news as missing, and the window is skipped.
        Fill(Part("Body/Grid"), [.. new[] { backSpriteName, persSpriteName }.Where(static name => name.Length > 0).Select(GetSalonSprite)]);
    }

    /// <summary>
    /// Runs once the window has faded in. The title appears in .15 s and rises until .5 s, the body
    /// fades in from .5 to .75 s, and at 1.5 s the window closes.
    /// </summary>
    protected override void OnShown()
    {
        tweenMgr.UIAlpha(Text, 0f, 1f, TitleFade);
        tweenMgr.RecMove(Text.Node.MakeRect(), Vector3.Zero, new(0f, TitleHeight, 0f), TitleMove).SetEase(Easing.Ease.EaseOutCubic);
        tweenMgr.CGAlpha(BodyCg, 0f, 1f, FadeSeconds).SetDelay(TitleMove);
        soundMgr.SendWwiseEvent(WwiseName.new_level, TitleMove, 0f);
        tweenMgr.Wait(StaySeconds, Node, () =>
        {
            // Has to be set before CloseWindow, because BeforeCloseCheck refuses until IsTold is
            // true.
            animComplete = true;
            CloseWindow();
        });
    }

    static void Fill(Node grid, Picture?[] news)
    {
        // The first item is both a card and the pattern for the others: two pictures fill it and
        // one clone, "Item (2)", and none hides it.
        var first = grid.Part("Item (1)");
        first.Active = news.Length > 0;
        for (var i = 0; i < news.Length; i++)
        {
            var item = i == 0 ? first : first.Clone(grid);
            item.Name = $"Item ({i + 1})";
            item.Part<Image>("Icon").Picture = news[i];
        }
    }

    [Sample("Windows/Prefabs/SalonNewLevel")]
    public static void Show(Node window) =>
        Fill(window.Part("Body/Grid"), [App.Resources.Picture("SalonCardsAtlas/salonlotos"), App.Resources.Picture("SalonCardsAtlas/BENKING")]);
}
