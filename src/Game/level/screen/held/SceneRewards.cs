// Cards, coins and marks that fly between the field and the console.

public partial class ShowWildCardView
{
    public Animator? anim;
    public Sprite? sr_base, sr_number, sr_shadow;
}

public partial class ShowPlusCardView
{
    public Animator? anim;
    public Sprite? sr_base, sr_number, sr_shadow, sr_shade;
}

public partial class ShowJackpotCardView
{
    public Rectangle? rec;
    public Node? card_tr;
    public Animator? anim;
    public Label? text;
    public Sprite? sr_base, sr_number, sr_shadow;
}

public partial class StartJackpotShowView
{
    /// <summary>The way from the middle to its place.</summary>
    public BezierHelper? bezier;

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
    public Rectangle? rt;
    public Image? img;

    // its flight on the canvas, as the screen lays it out
    public Vector2 from, to;
    public float size, full_size = 1f; // when it begins to grow, and when it flies
    public int frame; // of its turn, 1 and up
    public CoinWay way;
}

/// <summary>Straight into a counter, with a dip on the way there, or back to where it was won.</summary>
public enum CoinWay { straight, dip, back }

public partial class ConsoleStarChainView
{
    public Rectangle? rt;
    public Image? icon_img, shadow_img;
}

public partial class ConsoleUndoStarChainView
{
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
    public Rectangle? rt;
    public Image? icon_img, shadow_img;
}
