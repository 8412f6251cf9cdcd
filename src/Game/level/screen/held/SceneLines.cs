// The level editor's outlines.

public partial class FieldBoundsView
{
    public Line? ln_ren;
}

public partial class CardSelectView
{
    public Line? ln_ren;
}

public partial class CardSelectPosView
{
    public Line? ln_ren;

    /// <summary>
    /// Lets go of the node and its line without destroying either of them.
    /// </summary>
    public override void OnClearView() => (tr, ln_ren) = (null, null);
}

public partial class BoxSelectView
{
    public Line? ln_ren;
}
