/// <summary>The invitation into the salon. Only its button leads on.</summary>
public sealed class SalonOpen : BaseWindow
{
    bool isOpenClick;

    public override bool BeforeCloseCheck() => isOpenClick;

    protected override void OnAfterActive() => soundMgr.SendWwiseEvent(WwiseName.ui_salon_entrance);

    public void OnOpenClick()
    {
        if (isOpenClick) return;
        isOpenClick = true;
        locMgr.StartSalonLocation();
        CloseWindow();
    }
}
