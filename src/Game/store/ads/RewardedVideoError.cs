namespace Korva.Utilites;

/// <summary>Says that a video could not be shown.</summary>
public sealed class RewardedVideoError : BaseWindow
{
    string locKey = "rew_video_error1";

    /// <summary>The key of its message; before it is built.</summary>
    public void SetLocKey(string locKey) => this.locKey = locKey;

    public override void Init(bool fistTime)
    {
        if (fistTime) Part<Label>("Text").Key = locKey;
    }

    public void OnBack()
    {
        ClosePreviosWnd();
        CloseWindow();
    }
}
