// The standing views of cards: their sprites, faces and layers.

public partial class CardView
{
    /// <summary>
    /// Any of these may be null, and the methods below skip a missing one. A sprite added here must
    /// also be added to OnClearView, SetDepth and SetAlpha, or it stays behind when the card is
    /// layered or fades.
    /// </summary>
    public Sprite? sr_base, sr_suit, sr_number;

    /// <summary>
    /// Records are used again for other cards, so the sprites of the last one must not stay
    /// referenced.
    /// </summary>
    public override void OnClearView()
    {
        base.OnClearView();
        sr_base = sr_suit = sr_number = null;
    }

    /// <summary>
    /// The sprites are shifted before the base is told the depth. Keep that order: a shift is a
    /// difference from the old depth, as in HeldObjects.SetDepth, and it would be zero once the new
    /// depth is stored.
    /// </summary>
    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        Shift(sr_suit, depth);
        Shift(sr_number, depth);
        base.SetDepth(depth);
    }

    public override void SetUp(bool is_up, MatchMgr matchMgr)
    {
        if (sr_base is not null)
        {
            // The side is tested first, so a card that lies face down shows the common back
            // whatever it is. Face up, only a card of type suit takes a ground that depends on its
            // suit; the others share one.
            var face = !is_up ? MatchMgr.GetCardDownSpriteName()
                : init_card == CardType.suit ? MatchMgr.GetCardUpSpriteName(init_suit)
                : MatchMgr.GetCardUpSpriteName();
            sr_base.Picture = matchMgr.GetSpriteCashe(face);
        }
        // Suit and number are decided apart: a face-up card with a number but no suit hides
        // sr_suit and still shows sr_number. Face down, both are hidden.
        Show(sr_suit, is_up && init_suit != SuitType.none, is_up ? MatchMgr.GetSuitSpriteName(init_suit) : "", matchMgr);
        Show(sr_number, is_up && init_card != CardType.none, is_up ? MatchMgr.GetCardSpriteName(init_card, init_suit) : "", matchMgr);
        base.SetUp(is_up, matchMgr);
    }

    public override void SetAlpha(float alpha)
    {
        foreach (var sprite in (ReadOnlySpan<Sprite?>)[sr_base, sr_suit, sr_number])
            if (sprite is not null) sprite.Alpha = alpha;
        base.SetAlpha(alpha);
    }

    /// <summary>
    /// The picture is looked up only for a sprite that is to be seen, so the name doesn't matter
    /// for a hidden one. A hidden sprite keeps its old picture until it is shown again.
    /// </summary>
    static void Show(Sprite? sprite, bool shown, string name, MatchMgr matchMgr)
    {
        if (sprite is null) return;
        if (shown) sprite.Picture = matchMgr.GetSpriteCashe(name);
        sprite.Node.Active = shown;
    }
}

public abstract partial class PairCardView
{
    public Sprite? sr_base, sr_icon;

    /// <summary>The picture of its ground; its sign is named alike, with a "b".</summary>
    protected abstract string Face { get; }

    public override void OnClearView()
    {
        base.OnClearView();
        sr_base = sr_icon = null;
    }

    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        Shift(sr_icon, depth);
        base.SetDepth(depth);
    }

    public override void SetUp(bool is_up, MatchMgr matchMgr)
    {
        // Turning to the side already shown costs nothing. The test of init lets the first call
        // through, when is_up may equal the wanted side by chance although no picture has been set
        // yet.
        if (init && is_up == this.is_up) return;
        if (sr_base is not null) sr_base.Picture = matchMgr.GetSpriteCashe(is_up ? Face : MatchMgr.GetCardDownSpriteName());
        if (sr_icon is not null)
        {
            // For a Face of "Pair1" the ground is "Pair1" and the sign "Pair1b". Face down the
            // sign is only switched off, and its picture stays.
            if (is_up) sr_icon.Picture = matchMgr.GetSpriteCashe(Face + "b");
            sr_icon.Node.Active = is_up;
        }
        base.SetUp(is_up, matchMgr);
    }
}

public partial class CardSunView
{
    protected override string Face => "Pair1";
}

public partial class CardMoonView
{
    protected override string Face => "Pair2";
}

public partial class WildCardView
{
    public Sprite? sr_base;

    public override void OnClearView()
    {
        base.OnClearView();
        sr_base = null;
    }

    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        base.SetDepth(depth);
    }

    /// <summary>
    /// The ground is the only sprite of a wild card, so fading it here is enough before the base
    /// takes the value.
    /// </summary>
    public override void SetAlpha(float alpha)
    {
        if (sr_base is not null) sr_base.Alpha = alpha;
        base.SetAlpha(alpha);
    }
}

public partial class JackpotCardView
{
    public Sprite? sr_base;

    public override void OnClearView()
    {
        base.OnClearView();
        sr_base = null;
    }

    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        base.SetDepth(depth);
    }
}

public partial class PlusCardView
{
    public Sprite? sr_base, sr_number;

    public override void OnClearView()
    {
        base.OnClearView();
        sr_base = sr_number = null;
    }

    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        Shift(sr_number, depth);
        base.SetDepth(depth);
    }
}

public partial class CardSurpriceChanger
{
    public Sprite? sr_base;

    /// <summary>
    /// Drops only its own sprite. The links to what it covers are cut in OnRemove.
    /// </summary>
    public override void OnClearView()
    {
        base.OnClearView();
        sr_base = null;
    }

    public override void OnRemove()
    {
        base.OnRemove();
        // what it covered stays, and shows itself again
        (card_view, mod_view) = (null, null);
    }

    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        base.SetDepth(depth);
        // The covered card and badge take the same depth, so they are in the right layer when the
        // cover opens. Both links are checked first, since a record that now serves another card
        // must not be moved.
        if (IsCovered(card_view)) card_view.SetDepth(depth);
        if (IsCovered(mod_view)) mod_view.SetDepth(depth);
    }

    /// <summary>
    /// The cover is the opposite of what lies under it. With is_up false its own object is active
    /// and those of the card and badge are not; with is_up true they change places.
    /// </summary>
    public override void SetUp(bool is_up, MatchMgr matchMgr)
    {
        if (tr is not null) tr.Active = !is_up;
        foreach (var covered in (ReadOnlySpan<MoveView?>)[card_view, mod_view])
        {
            if (!IsCovered(covered)) continue;
            // What is covered is turned even while it is hidden, so it already has the right face
            // when its object is switched on.
            covered.SetUp(is_up, matchMgr);
            if (covered.tr is { } node) node.Active = is_up;
        }
        base.SetUp(is_up, matchMgr);
    }

    // a record that has left its table may serve another card by now
    bool IsCovered([NotNullWhen(true)] MoveView? view) => view is { active: true } && view.card_id == card_id;
}
