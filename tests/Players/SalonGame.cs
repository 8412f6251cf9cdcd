/*
 * Brings a game with a given number of visits behind it from the map into the salon, and hands it
 * over once the lobby takes taps. The constructor does the waiting, so a test can drive Session at
 * once and read guests, layers and labels from the tree of parts. The saves lie in a temporary
 * folder that lives until Dispose.
 */
using Mirelune.Drive;
using SalonLobbyWrapContent;

/// <summary>A player in the salon, after some visits and with no window open.</summary>
sealed class SalonGame : IDisposable
{
    readonly string saves = Directory.CreateTempSubdirectory("mirelune-").FullName;

    public SalonGame(int visits)
    {
        Session = new(new() { Seed = 5, SaveFolder = saves, Language = "en" }, new GameOptions { Won = 40, Visits = visits });
        Assert.Null(Session.GoToMap());
        Assert.True(locMgr.StartSalonLocation());
        // The order inside matters. The closing window is dismissed first, since an open window
        // keeps IsFree false, and the curtain is asked before IsFree, since Room throws while no
        // salon is there.
        Assert.NotNull(Session.Until(() =>
        {
            if (Windows.IsWndActive<SalonClose>()) Session.Press(Key.Escape); // told that all stories are over
            return locMgr.GetCurrentLocObj<SalonLocation>()?.OnCurtainGone() == true && IsFree;
        }, 20f));
    }

    public Session Session { get; }

    public DataMgr Data => dataMgr;

    public WindowMgr Windows => wndMgr;

    public SalonLocation Room => locMgr.GetCurrentLocObj<SalonLocation>() ?? throw new InvalidOperationException("There is no salon.");

    /// <summary>The player may tap the lobby.</summary>
    public bool IsFree => !Room.IsSeanceCompleteResultRun() && Windows.GetActiveWndType() == WndType.none && !Windows.IsAnyActWndExists()
        && Windows.GetWindowObj<SalonLobby>() is { Interactive: InteractiveState.start } lobby && !lobby.IsBusy() && Session.Game.IsStill;

    /// <summary>The names of the waiting guests; a quiz has none.</summary>
    public string[] Waiting =>
        [.. Part("SalonLobby/SalonLobby/Aria/Top").All<SalonLobbyWrapItem>(inactive: false).Select(static item => item.GetData()).OrderBy(static guest => guest.salon_seance_index).Select(static guest => guest.pers_name)];

    /// <summary>What is seen on a layer of the room.</summary>
    public string[] Shown(string layer) => [.. Room.Node.Part(layer).Children.Where(static piece => piece.Active && piece.Get<Group>() is null or { Alpha: > 0f }).Select(static piece => piece.Name)];

    /// <summary>
    /// A missing part throws in Part, but a part without a label reads as empty text.
    /// </summary>
    public string Text(string path) => Part("SalonLobby/SalonLobby/" + path).Get<Label>()?.Text ?? "";

    public Node Part(string path) => Parts.Find(path) ?? throw new InvalidOperationException($"There is no part {path}.");

    public void Wait(string window) => Assert.True(Session.Until(window) is not null, $"{window} did not come");

    public void Dispose()
    {
        // The session ends before the folder goes, since its saves are in there.
        Session.Dispose();
        Directory.Delete(saves, recursive: true);
    }
}
