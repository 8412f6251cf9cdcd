using Mirelune.Drive;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>What is left of a life that has found something: its steps, and how the game stood then.</summary>
sealed partial class Wanderer
{
    const int LastEntries = 12, LastParts = 15;

    /// <param name="path">Without an ending: a text and a picture get this name.</param>
    public void WriteDown(string path)
    {
        var state = session is null ? [] : Describe().ToArray();
        File.WriteAllLines(path + ".txt", [$"# {Finding?.ReplaceLineEndings("\n#   ")}", .. state.Select(static line => "# " + line), .. steps]);
        if (session is null) return;
        using var shot = session.Shoot();
        shot.Save(path + ".png");
    }

    IEnumerable<string> Describe()
    {
        yield return $"{App.Clock.Now:s}, frame {App.Clock.Frame}, {Game.Screen}, {dataMgr.GetPlayerWin()} won, place {dataMgr.GetPlayerLoc()}";
        yield return "windows: " + string.Join(", ", Game.Windows.Select(static window => $"{window.Name} ({window.Kind}, {window.State}{(window.IsReady ? ", ready" : "")})"));
        yield return "waits: " + string.Join(", ", Game.Waits.Select(static wait => $"{wait.Name} ({wait.Who}, {wait.Seconds} s, until {wait.Until})"));
        yield return "in reach: " + string.Join(", ", Parts.List(App.Scene.Root).Where(static part => part.Taps).Take(LastParts).Select(static part => part.Path));
        foreach (var entry in books.Last(LastEntries)) yield return entry;
    }
}
