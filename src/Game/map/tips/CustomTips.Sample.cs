public sealed partial class CustomTips
{
    [Sample("Windows/Prefabs/Tips")]
    public static void Show(Node tips)
    {
        tips.Part<Label>("body/baloon/Text").Text = LocalizationUtility.Get("tips008");
        foreach (var pointer in (ReadOnlySpan<string>)["FingerLeft", "FingerRight", "ButtonX"]) tips.Part(pointer).Active = false;
        tips.Part("Arrow").LocalPosition = new(0f, -520f, 0f);
    }
}
