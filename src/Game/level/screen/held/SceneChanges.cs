// Cards that turn over, modifiers that change or break.

public abstract partial class CardTurnView
{
    public Node? shadow_tr;
    public readonly List<Sprite> spritearr = [];

    /// <summary>
    /// The turning object belongs to the card's standing order, so it is let go and not destroyed,
    /// as MoveView.OnClearView would do.
    /// </summary>
    public override void OnClearView()
    {
        Borrowed.Brighten(spritearr);
        Borrowed.Return(ref tr, ref shadow_tr);
    }
}

public partial class CardIceModifierBase2Move
{
    public Sprite? sr;

    /// <summary>
    /// Only the references go; the node and its sprite live on.
    /// </summary>
    public override void OnClearView() => (tr, sr) = (null, null);
}

public partial class CardUpDownChangeView
{
    public float start_size;

    public override void OnClearView() => tr = null;
}

public partial class CardModUndoView
{
    public readonly List<Sprite> mod_arr_sprite = [];

    public override void OnClearView()
    {
        // An undo may end halfway through its fade, so the sprites are set to the final alpha
        // before they are forgotten.
        foreach (var sprite in mod_arr_sprite) sprite.Alpha = to_alpha;
        mod_arr_sprite.Clear();
        tr = null;
    }
}

public abstract partial class LockBreakView
{
    public Node? shadow_tr;

    public override void OnClearView()
    {
        base.OnClearView();
        // Only let go, neither switched off nor destroyed here.
        shadow_tr = null;
    }
}

public abstract partial class PairBreakView
{
    public Animator? anim;

    public override void OnClearView()
    {
        base.OnClearView();
        anim = null;
    }
}
