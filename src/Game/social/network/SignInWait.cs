namespace Korva.Social;

/// <summary>Is open while the player signs in on the network's page. Both show the same number.</summary>
public sealed class SignInWait : TestDialog<SignInWait.Choice>
{
    public enum Choice { cancel, here }

    public string Number { get; set; } = "";

    public override void Init(bool fistTime) => Part<Label>("Number").Text = Number;

    public void OnCancel() => Answer(Choice.cancel);

    /// <summary>No browser has opened, or not the one that he likes.</summary>
    public void OnHere() => Answer(Choice.here);
}
