// What the orders of the card field hold on the screen: the second half of their types. The field itself never touches these.

public partial class MoveView
{
    /// <summary>The object that the order drives; found or made by the screen.</summary>
    public Node? tr;

    List<Sprite>? layers;

    /// <summary>A sprite of the order's object that is lifted and lowered with it.</summary>
    public Sprite? Layer(string path)
    {
        if (tr?.Find(path)?.Get<Sprite>() is not { } sprite) return null;
        (layers ??= []).Add(sprite);
        return sprite;
    }

    /// <summary>Layers its sprites. They keep the order that the template gives them among themselves.</summary>
    public virtual void SetDepth(int depth)
    {
        if (layers is not null)
            foreach (var sprite in layers) Shift(sprite, depth);
        this.depth = depth;
    }

    public virtual void SetUp(bool isUp, MatchMgr matchMgr) => this.is_up = isUp;

    public virtual void SetAlpha(float alpha) => this.alpha = alpha;

    public virtual void SetColor(Color color) { }

    public int GetDepth() => depth;

    public override void OnClearView()
    {
        tr?.Destroy();
        (tr, layers) = (null, null);
    }

    public override void OnRemove()
    {
        active = init = false;
        tr = null;
    }

    /// <summary>Moves a sprite by what the order's depth changes.</summary>
    protected void Shift(Sprite? sprite, int depth)
    {
        if (sprite is not null) sprite.Order += depth - (init ? this.depth : 0);
    }
}

public partial class BaseCardView
{
    public Node? shadow_tr, shade_tr;
    public Sprite? sr_shadow, sr_shade;

    /// <summary>The soft edge below a card that lies on others. It belongs to the card's own object.</summary>
    public Sprite? sr_rest;

    /// <summary>Finds what it moves in its new object, and dresses it.</summary>
    public virtual void FindParts(Node tr, MatchMgr matchMgr) => sr_rest = tr.Find("Shadow")?.Get<Sprite>();

    public void SetShadow(Node? tr)
    {
        (shadow_tr, sr_shadow) = (tr, tr?.GetBelow<Sprite>());
        if (tr is not null) tr.Active = false;
    }

    public void SetShade(Node? tr)
    {
        (shade_tr, sr_shade) = (tr, tr?.GetBelow<Sprite>());
        if (tr is not null) tr.Active = false;
    }

    public void DeleteShadow()
    {
        shadow_tr?.Destroy();
        shade_tr?.Destroy();
        shadow_tr = shade_tr = null;
        sr_shadow = sr_shade = null;
    }

    public override void OnClearView()
    {
        base.OnClearView();
        DeleteShadow();
        sr_rest = null;
    }

    public override void SetDepth(int depth)
    {
        Shift(sr_rest, depth);
        Shift(sr_shadow, depth);
        Shift(sr_shade, depth);
        base.SetDepth(depth);
    }

    public override void SetAlpha(float alpha)
    {
        foreach (var sprite in (ReadOnlySpan<Sprite?>)[sr_rest, sr_shadow, sr_shade])
            if (sprite is not null) sprite.Alpha = alpha;
        base.SetAlpha(alpha);
    }
}
