namespace Korva.Social;

/// <summary>Stands in for a social network's own page: asks for a name, and for a password by which the player is known on his other devices.</summary>
public sealed class TestSignIn : TestDialog<TestSignIn.Choice>
{
    public enum Choice { cancel, sign_in }

    const int ShortestWord = 4;

    public string PlayerName { get; private set; } = "";
    public string Word { get; private set; } = "";

    InputField NameField => field ??= Part<InputField>("Name");
    InputField WordField => field ??= Part<InputField>("Word");

    public override void Init(bool fistTime)
    {
        if (fistTime) WordField.Submitted += _ => OnSignIn();
    }

    protected override void OnUpdate() => Part<Button>("ButtonSignIn").Interactable = NameField.Text.Trim().Length > 0 && WordField.Text.Length >= ShortestWord;

    public void OnCancel() => Answer(Choice.cancel);

    public void OnSignIn()
    {
        (PlayerName, Word) = (NameField.Text.Trim(), WordField.Text);
        if (PlayerName.Length > 0 && Word.Length >= ShortestWord) Answer(Choice.sign_in);
    }
}
