namespace Korva.Utilites;

/// <summary>The test store's page for one purchase.</summary>
public sealed class TestStore : TestDialog<TestStore.Choice>
{
    public enum Choice { cancel, buy, later, fail }

    string price = "";

    public void SetPrice(string text) => price = text;

    public override void Init(bool fistTime) => Part<Label>("Product/Price").Text = price;

    public void OnCancel() => Answer(Choice.cancel);
    public void OnBuy() => Answer(Choice.buy);
    public void OnLater() => Answer(Choice.later);
    public void OnFail() => Answer(Choice.fail);
}
