/// <summary>Tells at which level the slot machine can be played again.</summary>
public sealed class SlotDisactive : BaseWindow
{
    public override void Init(bool fistTime) =>
        Part<Label>("body/baloon/Text").Text = string.Format(LocalizationUtility.Get("slot_end"), dataMgr.GetNextSlotMachineLevel());
}
