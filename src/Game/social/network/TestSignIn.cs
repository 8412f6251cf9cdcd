namespace Korva.Social;

/// <summary>Stands in for a social network's own page: a name, and a word that proves on another device who one is.</summary>
public sealed class TestSignIn : TestDialog<TestSignIn.Choice>
{
    public enum Choice { cancel, sign_in }

    const int ShortestWord = 4;

    public string PlayerName { get; private set; } = "";
    public string Word { get; private set; } = "";

    InputField name_field => field ??= Part<InputField>("Name");
    InputField word_field => field ??= Part<InputField>("Word");

    public override void Init(bool fistTime)
    {
        if (fistTime) word_field.Submitted += _ => OnSignIn();
    }

    protected override void OnUpdate() => Part<Button>("ButtonSignIn").Interactable = name_field.Text.Trim().Length > 0 && word_field.Text.Length >= ShortestWord;

    public void OnCancel() => Answer(Choice.cancel);

    public void OnSignIn()
    {
        (PlayerName, Word) = (name_field.Text.Trim(), word_field.Text);
        if (PlayerName.Length > 0 && Word.Length >= ShortestWord) Answer(Choice.sign_in);
    }
}
