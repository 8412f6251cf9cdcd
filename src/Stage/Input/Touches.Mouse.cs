namespace Mirelune.Stage;

/// <summary>What a mouse can do beyond touching: rest over things and turn its wheel.</summary>
public sealed partial class Touches
{
    float waitingWheel;

    /// <summary>Where the mouse is, pressed or not; none when there is no mouse or it has left the window.</summary>
    public Vector2? Mouse { get; private set; }

    /// <summary>Turns of the wheel in this frame; up is positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>The mouse's second button is down. It never touches anything; only developers' tools use it.</summary>
    public bool IsSecondHeld { get; private set; }

    public void FeedSecond(bool down) => IsSecondHeld = down;

    public void FeedMouse(Vector2? position) => Mouse = position;

    public void FeedWheel(float turns) => waitingWheel += turns;

    void StepMouse() => (Wheel, waitingWheel) = (waitingWheel, 0f);
}
