using Mirelune.Drive;

/// <summary>How <see cref="Session"/> finds and taps parts, tried on a table with a few cards.</summary>
public sealed class SessionTests : IDisposable
{
    readonly Session session = new(new() { Seed = 3 }, static () => new DemoTable());

    public SessionTests() => session.Until("idle");

    public void Dispose() => session.Dispose();

    static PartView See(string path) => Parts.List(Parts.Find(path) ?? throw new KeyNotFoundException(path))[0];

    [Fact]
    public void A_tap_by_name_turns_the_card_over()
    {
        Assert.Null(session.Tap("Cards/Card3"));
        Assert.False(session.Game.IsStill);
        Assert.InRange(session.Until("idle") ?? -1, 5, 20);
        Assert.Contains(Parts.List(Parts.Find("Card3")!), part => part.Path.EndsWith("Card3/Face/Rank"));
        Assert.Equal(0, session.Errors);
    }

    [Fact]
    public void A_covered_part_is_refused_by_the_name_of_what_covers_it()
    {
        // both straight, so that no corner sticks out
        foreach (var card in Parts.Find("Cards")!.Children) card.LocalAngle = 0f;
        var (from, to) = (See("Card1/Back"), See("Card2/Back"));
        session.Down(new(from.X, from.Y));
        session.Move(new(from.X, from.Y + 30));
        session.Move(new(to.X, to.Y + 30));
        session.Up();
        Assert.Equal(to with { Path = from.Path }, See("Card1/Back"));
        Assert.Matches("Card2/Back is covered by .*Card1/Back", session.Tap("Card2/Back"));
        Assert.False(See("Card2/Back").Taps);
    }

    [Fact]
    public void Parts_that_are_switched_off_or_missing_are_refused()
    {
        Parts.Find("Deal")!.Get<Button>()!.Interactable = false;
        session.Frames();
        Assert.Contains("not interactive", session.Tap("Table/Deal"));
        Assert.Contains("no taps", session.Tap("Title"));
        Assert.NotNull(session.Tap("Table/Card77"));
        Assert.Null(session.Until("Options", seconds: .1f));
    }
}
