/// <summary>The salon has risen a level: what and whom that brings.</summary>
public sealed class SalonNewLevel : SalonNews
{
    const float TitleFade = .15f, TitleMove = .5f, TitleHeight = 404f, StaySeconds = 1.5f;

    Label text => field ??= Part<Label>("NewLevel/TextTitle");
    Group body_cg => field ??= Part("Body").GetOrAdd<Group>();
    string back_sprite_name = "", pers_sprite_name = "";
    bool anim_complete;

    public void SetData(string back_sprite_name, string pers_sprite_name) =>
        (this.back_sprite_name, this.pers_sprite_name) = (back_sprite_name, pers_sprite_name);

    protected override bool IsTold => anim_complete;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        text.Alpha = body_cg.Alpha = 0f;
        Fill(Part("Body/Grid"), [.. new[] { back_sprite_name, pers_sprite_name }.Where(static name => name.Length > 0).Select(GetSalonSprite)]);
    }

    protected override void OnShown()
    {
        tweenMgr.UIAlpha(text, 0f, 1f, TitleFade);
        tweenMgr.RecMove(text.Node.MakeRect(), Vector3.Zero, new(0f, TitleHeight, 0f), TitleMove).SetEase(Easing.Ease.EaseOutCubic);
        tweenMgr.CGAlpha(body_cg, 0f, 1f, FadeSeconds).SetDelay(TitleMove);
        soundMgr.SendWwiseEvent(WwiseName.new_level, TitleMove, 0f);
        tweenMgr.Wait(StaySeconds, Node, () =>
        {
            anim_complete = true;
            CloseWindow();
        });
    }

    static void Fill(Node grid, Picture?[] news)
    {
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
