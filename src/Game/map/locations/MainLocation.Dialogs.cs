/// <summary>Dialogues that the map begins.</summary>
public sealed partial class MainLocation
{
    /// <summary>Somebody has a word for the player before he looks around here.</summary>
    public bool IsGreetingDue => GetGreeting() is { } dialog && locMgr.CanFollow(dialog);

    // A lesson has the word until it ends. A dialogue may lead away from what it points at, and then nobody could answer it.
    static bool IsLessonOpen => wndMgr.IsWndAsked(WndType.tips) || wndMgr.IsWndActiveExists(WndType.tips);

    bool CheckLocStartPlayDialog() => ShowBaloon(GetGreeting());

    DialogWrapData? GetGreeting() =>
        dataMgr.GetDialogOnLocationStart(loc_index, out var dialog) || dataMgr.GetDialogOnLocationStartAfterSeance(loc_index, out dialog) ? dialog : null;

    bool CheckStartAfterPlayDialog() =>
        (dataMgr.GetDialogAfterLevelCompleteActive(out var dialog) || dataMgr.GetDialogTLEAfterLevelCompleteActive(out dialog))
        && ShowBaloon(dialog);
}
