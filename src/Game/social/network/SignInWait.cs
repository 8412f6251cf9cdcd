namespace Korva.Social;

/// <summary>Is open while the player signs in on the network's page. Both show the same number.</summary>
public sealed class SignInWait : TestDialog<SignInWait.Choice>
{
    public enum Choice { cancel, here }

    /// <summary>Known only after the window has opened.</summary>
    public string Number { get; set; } = "";

    public override void Init(bool fistTime) => OnUpdate();

    protected override void OnUpdate() => Part<Label>("Number").Text = Number;

    public void OnCancel() => Answer(Choice.cancel);

    /// <summary>To sign in within the game: no browser has opened, or not the one that the player wants.</summary>
    public void OnHere() => Answer(Choice.here);
}
