/// <summary>Dialogues that the map begins.</summary>
public sealed partial class MainLocation
{
    /// <summary>Somebody has a word for the player before he looks around here.</summary>
    public bool IsGreetingDue => GetGreeting() is not null;

    bool CheckLocStartPlayDialog() => ShowBaloon(GetGreeting());

    DialogWrapData? GetGreeting() =>
        dataMgr.GetDialogOnLocationStart(loc_index, out var dialog) || dataMgr.GetDialogOnLocationStartAfterSeance(loc_index, out dialog) ? dialog : null;

    bool CheckStartAfterPlayDialog() =>
        (dataMgr.GetDialogAfterLevelCompleteActive(out var dialog) || dataMgr.GetDialogTLEAfterLevelCompleteActive(out dialog))
        && ShowBaloon(dialog);
}
