/// <summary>Dialogues that the map begins.</summary>
public sealed partial class MainLocation
{
    /// <summary>Somebody greets the player before he can look around.</summary>
    public bool IsGreetingDue => GetGreeting() is not null;

    /// <summary>A dialogue opens as soon as the main screen is back, so that screen would have to leave again at once.</summary>
    public bool IsDialogueDue => wndMgr.IsWndComing<Baloon>() || IsGreetingDue || MayTellOfLevel && FindLevelDialogue(out _);

    // not during a lesson: a dialogue may lead away from what it points at
    static bool MayTellOfLevel => !wndMgr.IsLessonOpen();

    /// <summary>A player who is led into the salon is told so first.</summary>
    static bool LeadToSalon()
    {
        if (wndMgr.GetWindowObj<MainPanel>()?.TakeInvitation() != true) return false;
        var guest = !dataMgr.IsPlayerSalonSeanceComplete() && dataMgr.TryGetSalonSeanceData(out var next) ? next.persname : "";
        var line = guest.Length > 0 ? "salon_invitation" : "salon_invitation_cards";
        wndMgr.CreateWindow<Baloon>(WndType.window).SetDialogData(new()
        {
            be = 1, ca = (int)DialogCloseAction.start_salon, darr = [new() { lk = line, pl = "CAT", fpl = 1 }],
        }, LocalizationUtility.Get(guest));
        return true;
    }

    bool CheckLocStartPlayDialog() => ShowBaloon(GetGreeting());

    // In the table, the dialogue for the end of the map has the number of one more place.
    DialogWrapData? GetGreeting() =>
        dataMgr.GetDialogOnLocationStart(locIndex, out var dialog) || dataMgr.GetDialogOnLocationStartAfterSeance(locIndex, out dialog)
        || dataMgr.GetDialogOnLocationStart(dataMgr.GetLocationCount(), out dialog) && dataMgr.IsMapComplete() ? dialog : null;

    bool CheckStartAfterPlayDialog() => FindLevelDialogue(out var dialog) && ShowBaloon(dialog);

    static bool FindLevelDialogue(out DialogWrapData? dialog) =>
        dataMgr.GetDialogAfterLevelCompleteActive(out dialog) || dataMgr.GetDialogTLEAfterLevelCompleteActive(out dialog);
}
