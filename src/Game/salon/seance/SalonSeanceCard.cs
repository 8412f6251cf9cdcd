/// <summary>The cards of a reading in a window of their own: a hand picks one, it flies to its place, and what it says leads back to the reading.</summary>
public sealed class SalonSeanceCard : SpreadWindow
{
    const float PicksAfter = 3f, FliesAfter = 5f, ReadAfter = 6f, TapAfter = 6.5f, Leaves = .3f; // seconds
    const int LastCard = 14; // of those that may be drawn

    /// <summary>
    /// Null until SetCardPos has been called; without it no card flies, though the text and the tap
    /// still come.
    /// </summary>
    Rectangle? seanceCardParent;
    Vector2 seanceCardPos;
    SalonCards cardType;
    string key = "";
    bool animComplete, clickReady;

    protected override Node Table => Body;

    /// <summary>
    /// Has to be called before the first Init, which already reads the key for the label.
    /// </summary>
    public void SetCardPos(Rectangle parent, float localPosX, float localPosY, SalonCards cardType, string key) =>
        (seanceCardParent, seanceCardPos, this.cardType, this.key) = (parent, new(localPosX, localPosY), cardType, key);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part("Info").Active = Part("TapToContinueText").Active = false;
        Part<Label>("Info/Image/Text").Text = LocalizationUtility.Get(key);
        Part<Group>("Center").Alpha = Part<Group>("HandTop").Alpha = Part<Group>("FlyCard").Alpha = 0f;
    }

    /// <summary>
    /// Refuses to close until the fade in OnClick has ended.
    /// </summary>
    public override bool BeforeCloseCheck() => animComplete;

    protected override void OnAfterActive()
    {
        // Drawn once, before the delays, so that the later steps work with the same number.
        var picked = App.Random.Next(1, LastCard + 1);
        SpreadCards();
        Fade("HandTop", true, .1f);
        After(PicksAfter, () =>
        {
            var hand = Part("HandTop");
            // The card's place is turned into Body's own coordinates, because the hand is moved by
            // its local position.
            var over = Body.ToLocal(new(Part($"Center/Cards{picked + 1:00}/Card (1)").Position.X, Part($"Center/Cards{picked + 1:00}/Card (1)").Position.Y));
            // Takes 5 - 3 = 2 seconds, so the hand arrives just when the card lifts.
            tweenMgr.Move(hand, hand.LocalPosition, new(over, 0f), FliesAfter - PicksAfter).SetEase(Easing.Ease.EaseInOutSine);
        });
        After(FliesAfter, () =>
        {
            if (seanceCardParent is not { } parent) return;
            // The target was given relative to its parent, so it goes through world space to the
            // space in which the card flies.
            var to = wndMgr.WorldToUISpace(new(parent.Node.ToWorld(seanceCardPos), 0f));
            wndMgr.CreateSeanceCardMove(LiftCard(picked), parent, to.X, to.Y, cardType);
        });
        After(ReadAfter, () => Fade("Info", true, Quick));
        After(TapAfter, () =>
        {
            Fade("TapToContinueText", true, Quick);
            clickReady = true;
        });
    }

    public void OnClick()
    {
        if (!clickReady) return;
        // Only the first tap counts; a second would start another fade and call OnPhase2 twice.
        clickReady = false;
        Room?.MovePersLocToPhase2();
        if (canvasGroup is { } all) tweenMgr.CGAlpha(all, all.Alpha, 0f, Quick, checkObj: true).OnComplete(Node, () =>
        {
            wndMgr.SetSeanceCardMovelick();
            // Must be set before CloseWindow, since BeforeCloseCheck returns it. OnPhase2 comes in
            // between, so the main question is already there when this window goes.
            animComplete = true;
            wndMgr.GetWindowObj<SalonSeance>()?.OnPhase2();
            CloseWindow();
        });
    }

    protected override void CloseAction(Action onComplete)
    {
        // The same .3 seconds as the fades below, set before the base method runs.
        tmHide = Leaves;
        foreach (var part in (ReadOnlySpan<string>)["Image", "Center", "HandTop"]) Fade(part, false, Leaves);
        base.CloseAction(onComplete);
    }
}
