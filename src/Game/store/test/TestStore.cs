namespace Korva.Utilites;

/// <summary>The test store's page for one purchase.</summary>
public sealed class TestStore : TestDialog<TestStore.Choice>
{
    public enum Choice { cancel, buy, later, fail }

    string id = "", price = "";

    public void SetProduct(string id, string price) => (this.id, this.price) = (id, price);

    public override void Init(bool fistTime) => (Part<Label>("Product/Id").Text, Part<Label>("Product/Price").Text) = (id, price);

    public void OnCancel() => Answer(Choice.cancel);
    public void OnBuy() => Answer(Choice.buy);
    public void OnLater() => Answer(Choice.later);
    public void OnFail() => Answer(Choice.fail);
}
