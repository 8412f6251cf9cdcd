/// <summary>Deletes all that the game knows of the player, after he has typed the word that confirms it.</summary>
public sealed class Wipe : BaseWindow
{
    const float Restart = 2f; // seconds

    InputField InputFld => field ??= Part<InputField>("Wipe/InputField");
    string delStr = "";
    bool isWiped;

    public override void Init(bool fistTime)
    {
        delStr = LocalizationUtility.Get("deletedata_controlword");
        Part<Label>("Wipe/Text2").Text = LocalizationUtility.GetFormatKey("deletedata_t2", delStr);
    }

    protected override void OnUpdate() => Part<Button>("ButtonDelete").Interactable = IsWritten;

    /// <summary>Once everything is deleted, the game can only start over, whatever other fingers press.</summary>
    public override bool BeforeCloseCheck() => !isWiped;

    public void OnWipeDeleteClick()
    {
        if (!IsWritten || isWiped) return;
        isWiped = true;
        var place = locMgr.GetCurrentLocObj<MainLocation>();
        wndMgr.CreateWindow<LockScreen>(WndType.lockscreen);
        locMgr.WipeDataOnReset();
        tweenMgr.Wait(Restart, place, () =>
        {
            locMgr.StartNextLocation(dataMgr.GetPlayerLoc(), false);
            wndMgr.CloseWindow<LockScreen>();
            wndMgr.CloseWindow<Wipe>();
        });
    }

    public void OnWipeCancelClick() => CloseWindow();

    bool IsWritten => string.Equals(InputFld.Text.Trim(), delStr, StringComparison.OrdinalIgnoreCase);
}
