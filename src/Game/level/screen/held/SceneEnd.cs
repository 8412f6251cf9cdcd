// The end of a level on the screen.

public partial class PiggiBankView
{
    public Node? tr_ff;

    public override void OnClearView()
    {
        base.OnClearView();
        // This second node is unknown to the base, which clears tr alone, so it has to be
        // destroyed here.
        tr_ff?.Destroy();
        tr_ff = null;
    }
}

public partial class MovePiggiBankCard
{
    public override void OnClearView() => tr = null;
}

public partial class AnglePiggiBankCard
{
    public override void OnClearView() => tr = null;
}

public partial class GameBlurShow
{
    public Node? maintr;
}

public partial class GameBlurHide
{
    public Node? maintr;

    public override void OnClearView()
    {
        // The end of the hiding order destroys the node; the null after it makes a second clear
        // harmless.
        maintr?.Destroy();
        maintr = null;
    }
}
