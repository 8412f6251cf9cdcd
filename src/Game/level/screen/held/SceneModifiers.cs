// The badges and covers that lie on cards.

public partial class CardModifierView
{
    public Sprite? sr_base;

    /// <summary>Finds what it moves in its new object, and dresses it.</summary>
    public virtual void FindParts(Node tr, MatchMgr matchMgr)
    {
        // Layer searches the order's tr field, not the parameter, so the field must be set before
        // this call or no sprite is found. It also lists the sprite, and SetDepth later moves what
        // is listed.
        sr_base = Layer("Body");
        // A badge without a picture, or with an empty one, keeps what the template shows.
        if (Badge.Of(mod_type) is { Picture: { Length: > 0 } picture }) sr_base?.Picture = matchMgr.GetSpriteCashe(picture);
    }

    public override void SetUp(bool isUp, MatchMgr matchMgr)
    {
        // The cover shows only on a card that lies face up. Before the object is made there is
        // nothing to switch, but the base still records the side.
        if (tr is not null) tr.Active = isUp;
        base.SetUp(isUp, matchMgr);
    }
}

public partial class CardIceModifierView
{
    public Sprite? sr_base_2; // the thick layer

    public override void FindParts(Node tr, MatchMgr matchMgr)
    {
        base.FindParts(tr, matchMgr);
        // Listed as a layer of its own, since shifting Body's order does not touch the sprites
        // below it.
        sr_base_2 = Layer("Body/Body2");
    }
}

public partial class CardBombModifierView
{
    public Sprite? sr_number;
    public Sprite? sr_alarm; // what it throws on its card when time runs out
    public Animator? anim;

    public override void FindParts(Node tr, MatchMgr matchMgr)
    {
        base.FindParts(tr, matchMgr);
        sr_number = Layer("Body/Number");
        // The picture follows from mod_type: first its count, then the name of the sprite for that
        // count.
        sr_number?.Picture = matchMgr.GetSpriteCashe(MatchMgr.GetBombCardSpriteName(MatchMgr.GetBombModCoint(mod_type)));
        sr_alarm = Layer("Alarm");
        anim = tr.Get<Animator>();
    }
}

public partial class CardCurtainModifierView
{
    public Sprite? sr_top, sr_wire1, sr_wire2, sr_curtain;
    public Animator? anim;

    public override void FindParts(Node tr, MatchMgr matchMgr)
    {
        base.FindParts(tr, matchMgr);
        sr_top = Layer("Body/Top");
        sr_wire1 = Layer("Body/Wire1");
        sr_wire2 = Layer("Body/Wire2");
        sr_curtain = Layer("Body/Curtain");
        // This animator sits on Body, while the bomb's sits on the root.
        anim = tr.Find("Body")?.Get<Animator>();
    }

    public void SetOpen(bool isOpen) => Answer(isOpen, "Open", "Close");

    /// <summary>
    /// Records the same state as SetOpen but fires the triggers Opened and Closed.
    /// </summary>
    public void SetOpenImmedently(bool isOpen) => Answer(isOpen, "Opened", "Closed"); // sic

    /// <summary>
    /// The state is recorded even when there is no animator, so is_open holds whether or not
    /// anything plays.
    /// </summary>
    void Answer(bool open, string opening, string closing)
    {
        is_open = open;
        anim?.SetTrigger(open ? opening : closing);
    }
}

/// <summary>Two chains, each held by two locks; a lock opens to its suit.</summary>
public partial class CardSuitIceModifierView
{
    public Animator? anim;
    public Sprite? sr_chain_1, sr_chain_2, sr_suit, sr_suit_1, sr_suit_2, sr_suit_3;
    public Particles? ps_chain_1, ps_chain_2, ps_suit_black, ps_suit_red;

    public override void FindParts(Node tr, MatchMgr matchMgr)
    {
        base.FindParts(tr, matchMgr);
        sr_chain_1 = Layer("Chain1");
        sr_chain_2 = Layer("Chain2");
        // The nodes count from 1 and the fields run one behind: Suit1 is sr_suit, Suit4 is
        // sr_suit_3. Indexes 0 to 3 follow the fields.
        sr_suit = Layer("Suit1");
        sr_suit_1 = Layer("Suit2");
        sr_suit_2 = Layer("Suit3");
        sr_suit_3 = Layer("Suit4");
        ps_chain_1 = tr.Find("Particle_Chain1")?.Get<Particles>();
        ps_chain_2 = tr.Find("Particle_Chain2")?.Get<Particles>();
        ps_suit_black = tr.Find("Particle_SuitBlack")?.Get<Particles>();
        ps_suit_red = tr.Find("Particle_SuitRed")?.Get<Particles>();
        anim = tr.Get<Animator>();
    }

    /// <summary>
    /// Marks the lock as open and blanks its picture. The chain checks below read the same fields:
    /// after indexes 0 and 1, IsChain1Enabled is false, while chain 2 still depends on 2 and 3. Any
    /// other index changes nothing.
    /// </summary>
    public void DisableSuit(int index)
    {
        switch (index)
        {
            case 0: suit = SuitType.disabled; break;
            case 1: suit_1 = SuitType.disabled; break;
            case 2: suit_2 = SuitType.disabled; break;
            case 3: suit_3 = SuitType.disabled; break;
            default: return;
        }
        if (SuitSprite(index) is { } sprite) sprite.Picture = null;
    }

    /// <summary>
    /// Measured from the sprite's parent, not from the field; zero when the index or the sprite is
    /// missing.
    /// </summary>
    public Vector2 GetSuitPos(int index) =>
        SuitSprite(index) is { } sprite ? new(sprite.Node.LocalPosition.X, sprite.Node.LocalPosition.Y) : default;

    /// <summary>
    /// One closed lock is enough to hold the chain; locks 0 and 1 hold this one, 2 and 3 the other.
    /// </summary>
    public bool IsChain1Enabled() => suit != SuitType.disabled || suit_1 != SuitType.disabled;

    public bool IsChain2Enabled() => suit_2 != SuitType.disabled || suit_3 != SuitType.disabled;

    public Sprite? SuitSprite(int index) => index switch { 0 => sr_suit, 1 => sr_suit_1, 2 => sr_suit_2, 3 => sr_suit_3, _ => null };
}

public partial class CardTipsView
{
    public Sprite? sr_base, sr_arrow;

    public override void SetUp(bool isUp, MatchMgr matchMgr)
    {
        // Like a modifier, the mark is hidden while its card lies face down.
        if (tr is not null) tr.Active = isUp;
        base.SetUp(isUp, matchMgr);
    }
}
