/// <summary>A card that follows the finger, turns over at a tap and round under the wheel.</summary>
public sealed class DemoCard : Behaviour, IPointerHandler, IUpdate
{
    const float TurnSeconds = .3f;

    Vector2 grip;
    /// <summary>
    /// Both run from 0, back up, to 1, face up; target is only ever one of the two, and turned
    /// moves towards it.
    /// </summary>
    float turned, target;

    /// <summary>
    /// Comparing floats exactly works here, because Update clamps the last step to target itself.
    /// </summary>
    public bool IsStill => turned == target && Get<Animator>() is null or { IsOver: true };

    public void Become(int rank, int suit)
    {
        var red = suit is 1 or 3; // heart, clubs, diamonds, spades
        Node.Part<Image>("Face").Picture = App.Resources.Picture(red ? "AtlasField/CardOpenSuitRed" : "AtlasField/CardOpenSuitBlack");
        Node.Part<Sprite>("Face/Rank").Picture = App.Resources.Picture($"AtlasField/CardNumber{(red ? 'R' : 'B')}_{rank}");
        Node.Part<Sprite>("Face/Suit").Picture = App.Resources.Picture($"AtlasField/Suit{suit}");
        // Brings the two sides into line with turned, which Update does not do for a card at rest.
        Show();
    }

    /// <summary>
    /// A second call during a turn sends the card back from where it is, without a jump.
    /// </summary>
    public void TurnOver() => target = 1f - target;

    public bool Handles(PointerKind kind) => kind is PointerKind.Click or PointerKind.BeginDrag or PointerKind.Drag or PointerKind.Scroll;

    public void OnPointer(PointerEvent e)
    {
        var place = new Vector2(Node.Position.X, Node.Position.Y);
        switch (e.Kind)
        {
            case PointerKind.Click:
                TurnOver();
                Node.Part<Particles>("Sparks").Play();
                App.Sound.Post("card_placed_on_table");
                break;
            case PointerKind.BeginDrag:
                // A card at (100, 50) taken at (90, 40) keeps (10, 10), so that it doesn't jump
                // its middle to the finger.
                grip = place - e.Place;
                Node.SetLast();
                break;
            case PointerKind.Drag: Node.Position = new(e.Place + grip, Node.Position.Z); break;
            case PointerKind.Scroll: Node.LocalAngle += e.Wheel * 10f; break;
        }
    }

    public void Update()
    {
        if (turned == target) return;
        var step = App.Clock.Delta / TurnSeconds;
        // A frame of .015 s moves it by .05, so a whole turn takes 20 such frames.
        turned = target > turned ? MathF.Min(turned + step, target) : MathF.Max(turned - step, target);
        Show();
    }

    // Half-way the card stands on its edge, and the other side comes up.
    void Show()
    {
        // Runs from 0 to 90, then from -90 back to 0, so that the face is not mirrored at the end.
        Node.LocalAngles = Node.LocalAngles with { Y = turned < .5f ? turned * 180f : (turned - 1f) * 180f };
        Node.Part("Face").Active = turned >= .5f;
        Node.Part<Image>("Back").Alpha = turned >= .5f ? 0f : 1f;
    }
}
