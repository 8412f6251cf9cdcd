// Lessons over the field.

public partial class BackTipsAlphaMove
{
    public Image? image;

    /// <summary>
    /// The plane belongs to BackTipsView, from which LessonLight borrows its image, so it must
    /// outlast the fade.
    /// </summary>
    public override void OnClearView() => (tr, image) = (null, null);
}

public partial class BaloonTipsView
{
    public Label? tips_text, key_info_text;
    public Figure? spine_animation_state; // sic of the figure that speaks

    public override void OnClearView()
    {
        // Once TakeObject has run, tr is null here and the base has no balloon to destroy.
        base.OnClearView();
        (tips_text, key_info_text, spine_animation_state) = (null, null, null);
    }
}

public partial class BaloonTipsMoveView
{
    public Group? cg;

    public override void OnClearView() => cg = null;
}

public partial class BaloonTipsHideView
{
    public Group? cg;

    public override void OnClearView()
    {
        // The balloon may have been destroyed by another order already, hence Exists and not a
        // plain null check.
        if (cg.Exists()) cg.Node.Destroy();
        cg = null;
    }
}

public partial class BaloonTipsWaitAndClose
{
    public Figure? spine_animation_state;

    public override void OnClearView() => (tr, spine_animation_state) = (null, null);

    /// <summary>
    /// Moves the node and the figure over to this order. The old view is left with nulls, so
    /// removing it cannot destroy the balloon during its last cheer.
    /// </summary>
    partial void TakeObject(BaloonTipsView baloon)
    {
        (tr, spine_animation_state) = (baloon.tr, baloon.spine_animation_state);
        (baloon.tr, baloon.spine_animation_state, baloon.init) = (null, null, false);
    }
}

public partial class SoundLoopEventView
{
    public SoundMgr? soundMgr;

    public override void OnClearView()
    {
        // An id of 0 means that no loop is playing. It is set back to 0 afterwards, so that a
        // second clear does not stop the loop again.
        if (event_id != 0) soundMgr?.StopWwiseLoopEvent(stop_name, event_id);
        event_id = 0;
    }
}
