namespace Mirelune.Drive;

/// <summary>Taps through talks with the guests of the salon.</summary>
public sealed partial class Session
{
    /// <summary>What can be chosen in a reading now: the answers that the player can pay, or the cards.</summary>
    public static List<Button> Choices => wndMgr.GetWindowObj<SalonSeance>() is not { HasBody: true } seance ? [] :
        [.. seance.Body.All<SalonWrapItem>(inactive: false)
            .Select(static entry => entry.Node.GetBelow<Button>(inactive: false)).OfType<Button>().Where(static button => button.CanAct)];

    /// <summary>Chooses an answer or a card, or goes on where there is nothing to choose.</summary>
    /// <param name="choice">Counted from 0; -1 for the last.</param>
    public void TalkOn(int choice = 0)
    {
        if (Choices is not { Count: > 0 } choices)
        {
            Tap(ToUnits(new(App.Screen.Width / 2f, 1f)));
            return;
        }
        var wanted = choices[choice < 0 ? ^1 : Math.Min(choice, choices.Count - 1)].Node;
        if (Parts.Refusal(wanted, out var pixel) is null) Tap(ToUnits(pixel));
        else PullIntoView(wanted);
    }

    // The talk can be pulled up and down.
    void PullIntoView(Node entry)
    {
        if (entry.GetAbove<MainSalonWrapContent>() is not { } list) return;
        var middle = ToUnits(Parts.PixelOf(list.Node, Vector2.Zero));
        Drag(middle, middle with { Y = 2f * middle.Y - ToUnits(Parts.PixelOf(entry, Vector2.Zero)).Y });
    }
}
