// Cards, coins and marks that fly between the field and the console.

public partial class ShowWildCardView
{
    public Animator? anim;
    public Sprite? sr_base, sr_number, sr_shadow;

    /// <summary>
    /// The record may be used again, so the animator and sprites of the finished flight are let go.
    /// </summary>
    public override void OnClearView()
    {
        base.OnClearView();
        anim = null;
        sr_base = sr_number = sr_shadow = null;
    }

    /// <summary>
    /// The shadow is shifted by the same depth as the card, which keeps their order among
    /// themselves. A sprite left out here would stay in its old layer.
    /// </summary>
    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        Shift(sr_number, depth);
        Shift(sr_shadow, depth);
        base.SetDepth(depth);
    }
}

public partial class ShowPlusCardView
{
    public Animator? anim;
    /// <summary>
    /// Has a shade besides the shadow. Both must be handled in OnClearView and in SetDepth.
    /// </summary>
    public Sprite? sr_base, sr_number, sr_shadow, sr_shade;

    public override void OnClearView()
    {
        base.OnClearView();
        anim = null;
        sr_base = sr_number = sr_shadow = sr_shade = null;
    }

    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        Shift(sr_number, depth);
        Shift(sr_shadow, depth);
        Shift(sr_shade, depth);
        base.SetDepth(depth);
    }
}

public partial class ShowJackpotCardView
{
    public Rectangle? rec;
    public Node? card_tr;
    public Animator? anim;
    public Label? text;
    public Sprite? sr_base, sr_number, sr_shadow;

    /// <summary>
    /// Besides the sprites it lets go of the rectangle, the inner card node, the animator and the
    /// label, which belong to one object and lose their use together.
    /// </summary>
    public override void OnClearView()
    {
        base.OnClearView();
        (rec, card_tr, anim, text) = (null, null, null, null);
        sr_base = sr_number = sr_shadow = null;
    }

    /// <summary>
    /// Only the sprites are shifted; the label isn't touched here.
    /// </summary>
    public override void SetDepth(int depth)
    {
        Shift(sr_base, depth);
        Shift(sr_number, depth);
        Shift(sr_shadow, depth);
        base.SetDepth(depth);
    }
}

public partial class StartJackpotShowView
{
    /// <summary>The way from the middle to its place.</summary>
    public BezierHelper? bezier;

    /// <summary>
    /// Replaces the base method instead of adding to it: the reference to the object is dropped,
    /// and nothing here destroys that object.
    /// </summary>
    public override void OnClearView() => tr = null;
}

public partial class AddComboDeckCardView
{
    public override void OnClearView() => tr = null;
}

public partial class AddJackpotComboView
{
    public override void OnClearView() => tr = null;
}

public partial class FlyComboPerkView
{
    public Rectangle? rec;
}

public partial class FlyComboPerkUndoView
{
    public Rectangle? rec;
}

public abstract partial class CoinFlightView
{
    /// <summary>
    /// Held in the abstract base, so the kinds of coin flight that derive from it share these two.
    /// </summary>
    public Rectangle? rt;
    public Image? img;
}

public partial class ConsoleStarChainView
{
    public Rectangle? rt;
    public Image? icon_img, shadow_img;
}

public partial class ConsoleUndoStarChainView
{
    /// <summary>
    /// Repeats the fields of ConsoleStarChainView. The two types are separate, so a part added to
    /// one is not there in the other.
    /// </summary>
    public Rectangle? rt;
    public Image? icon_img, shadow_img;
}

public partial class ConsolePerkChainView
{
    public Rectangle? rt;
    public Image? icon_img, shadow_img;
}

public partial class ConsoleUndoPerkChainView
{
    /// <summary>
    /// Stands to ConsolePerkChainView as the undo star chain does to the star chain: the same parts
    /// in a type of its own.
    /// </summary>
    public Rectangle? rt;
    public Image? icon_img, shadow_img;
}
