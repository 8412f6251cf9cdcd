namespace Mirelune.Drive;

/// <summary>A finger that talks with the guests of the salon.</summary>
public sealed partial class Session
{
    /// <summary>What can be chosen in a reading now: the answers that the player can pay, or the cards.</summary>
    public static List<Button> Choices => wndMgr.GetWindowObj<SalonSeance>() is not { HasBody: true } seance ? [] :
        [.. seance.Body.All<SalonWrapItem>(inactive: false)
            .Select(static entry => entry.Node.GetBelow<Button>(inactive: false)).OfType<Button>().Where(static button => button.CanAct)];

    /// <summary>Chooses, or hears on where there is nothing to choose.</summary>
    /// <param name="choice">From the first on; -1 the last.</param>
    public void TalkOn(int choice = 0)
    {
        var at = Choices is { Count: > 0 } choices ? Parts.PixelOf(choices[choice < 0 ? ^1 : Math.Min(choice, choices.Count - 1)].Node, Vector2.Zero)
            : new(App.Screen.Width / 2f, 1f);
        Tap(ToUnits(at));
    }
}
