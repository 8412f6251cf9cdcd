namespace Mirelune.Stage;

/// <summary>Turns the keys of texts into the player's language, by a function that the game sets.</summary>
public sealed class Words
{
    Func<string, string> find = static key => key;

    /// <summary>Grows with every change, so that labels know when to read their text again.</summary>
    internal int Edition { get; private set; }

    public Func<string, string> Find
    {
        get => find;
        set { find = value; Refresh(); }
    }

    /// <summary>The language has changed: all labels with a key read it again, hidden ones when they are next shown.</summary>
    public void Refresh()
    {
        Edition++;
        foreach (var label in App.Scene.Root.All<Label>()) label.ReadKey();
    }
}
