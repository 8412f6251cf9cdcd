/// <summary>The invitation into the salon. Only its button leads on.</summary>
public sealed class SalonOpen : BaseWindow
{
    bool is_open_click;

    public override bool BeforeCloseCheck() => is_open_click;

    protected override void OnAfterActive() => soundMgr.SendWwiseEvent(WwiseName.ui_salon_entrance);

    public void OnOpenClick()
    {
        if (is_open_click) return;
        is_open_click = true;
        locMgr.StartSalonLocation();
        CloseWindow();
    }
}
