namespace Korva.Utilites;

/// <summary>Stands in for an advert. One for a reward can be closed early, but pays only when watched to the end; any other can't be closed before its end.</summary>
public sealed class TestAdvert : TestDialog<TestAdvert.Choice>
{
    public enum Choice { closed, watched }

    const float Length = 5f; // seconds

    bool isRewarded;
    float left = Length;

    public void SetRewarded(bool rewarded) => isRewarded = rewarded;

    public override void Init(bool fistTime) => ShowButtons();

    public override bool BeforeCloseCheck() => isRewarded || left <= 0f;

    protected override void OnUpdate()
    {
        if (left <= 0f) return;
        left -= App.Clock.RawDelta;
        ShowButtons();
    }

    public void OnReward() => Answer(Choice.watched);

    void ShowButtons()
    {
        var over = left <= 0f;
        Part<Label>("Countdown/Number").Text = MathF.Ceiling(left).ToString("0");
        Part("Countdown").Active = !over;
        Part("ButtonClose").Active = isRewarded && !over;
        Part("ButtonReward").Active = isRewarded && over;
        Part("ButtonX").Active = !isRewarded && over;
    }
}
