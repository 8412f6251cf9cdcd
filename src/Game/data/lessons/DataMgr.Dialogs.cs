/*
 * Finds the story dialogue that belongs to a trigger and remembers which ones were started or
 * finished. StartLoadDialogData fills the list and then reports DialogDataReady; until then the
 * searches find nothing. The Get methods share three searches: FindOpen wants an unfinished
 * dialogue, FindUntouched one that wasn't activated either, and FindActive one that was activated
 * but not finished. The state lies in the player's rows, keyed by the dialogue's index, and the
 * setters here change it without saving.
 */
namespace Korva.Utilites;

// For each moment that can start a story dialogue: which one belongs to it, and is it still due?
// The dialogue is handed out even when it isn't.
partial class DataMgr
{
    /// <summary>
    /// Null until loaded and also after a failed load; Dialogs turns both into an empty list.
    /// </summary>
    public MainDialog? main_dialog_data;

    public bool GetDialogOnLocationStart(int location, out DialogWrapData? dialog) =>
        FindOpen(DialogStartTrigger.loc_start, location, static (entry, location) => entry.loc == location, out dialog);

    public bool GetDialogOnLocationStartAfterSeance(int location, out DialogWrapData? dialog)
    {
        // The search is skipped while the seance show is closed, so the result needs its null
        // beforehand.
        dialog = null;
        return IsPlayerSalonSeanceShowOpen()
            && FindOpen(DialogStartTrigger.loc_start_after_seance, location, static (entry, location) => entry.loc == location, out dialog);
    }

    /// <summary>
    /// Nothing but the trigger is compared, so the first entry with it decides.
    /// </summary>
    public bool GetDialogOnSeanceLocationStart(out DialogWrapData? dialog) =>
        FindOpen(DialogStartTrigger.loc_seance_start, 0, static (_, _) => true, out dialog);

    public bool GetDialogBeforeLevelStart(int level, out DialogWrapData? dialog) =>
        FindOpen(DialogStartTrigger.level_start, level, static (entry, level) => entry.ln == level, out dialog);

    public bool GetDialogAfterLevelComplete(int level, out DialogWrapData? dialog) =>
        FindOpen(DialogStartTrigger.level_complete, level, static (entry, level) => entry.ln == level, out dialog);

    public bool GetDialogTLEAfterLevelComplete(int level, out DialogWrapData? dialog) =>
        FindOpen(DialogStartTrigger.tle_level_complete, level, static (entry, level) => entry.ln == level, out dialog);

    /// <summary>
    /// Both numbers must match: card 2, piece 1 doesn't find an entry for card 1, piece 2.
    /// </summary>
    public bool GetDialogOnTarotPeaceCollect(int cardIndex, int peaceIndex, out DialogWrapData? dialog) =>
        FindOpen(DialogStartTrigger.tarot_peace_collect, (cardIndex, peaceIndex),
            static (entry, peace) => (entry.tcn, entry.tpn) == peace, out dialog);

    public bool GetDialogOnFistBlitz(out DialogWrapData? dialog) => FindUntouched(DialogStartTrigger.fist_blitz, out dialog);
    public bool GetDialogOnFistSalonPlayer(out DialogWrapData? dialog) => FindUntouched(DialogStartTrigger.fist_player_seance, out dialog);
    public bool GetDialogOnNoBlitzCrescent(out DialogWrapData? dialog) => FindUntouched(DialogStartTrigger.blitz_no_crescent, out dialog);

    public bool GetDialogAfterLevelCompleteActive(out DialogWrapData? dialog) => FindActive(DialogStartTrigger.level_complete, out dialog);
    public bool GetDialogTLEAfterLevelCompleteActive(out DialogWrapData? dialog) => FindActive(DialogStartTrigger.tle_level_complete, out dialog);

    /// <summary>The dialogue's place in the list: what was seen is remembered by it, so the list may only grow at its end.</summary>
    public int GetDialogIndex(DialogWrapData? dialog) => Array.IndexOf(Dialogs, dialog);

    public PlayerDialogInfo GetPlayerDialogInfo(int index) => records.Row<PlayerDialogInfo, int>(
        index, static (row, key) => row.index == key, static (row, key) => row.index = key);

    public bool IsDialogComplete(int index) => GetPlayerDialogInfo(index).is_complete;
    public bool IsDialogActived(int index) => GetPlayerDialogInfo(index).is_activated;
    public void SetDialogComplete(int index) => GetPlayerDialogInfo(index).is_complete = true;

    /// <summary>
    /// A dialogue that isn't in the list changes nothing and is only logged.
    /// </summary>
    public void SetDialogComplete(DialogWrapData? dialog)
    {
        if (TryGetState(dialog, out var state)) state.is_complete = true;
    }

    public void SetDialogActive(DialogWrapData? dialog)
    {
        if (TryGetState(dialog, out var state)) state.is_activated = true;
    }

    public void StartLoadDialogData() => StartLoadJsonTable<MainDialog>("Dialog/Main_Dialog", data =>
    {
        CDebug.Log("dialog problem: complete load");
        // without its story the game can still be played, and start-up waits for this answer
        if (data is null) App.Log.Error("dialog main data is null");
        else if (data.mdarr is null) App.Log.Error("dialog array is null");
        // Stored before the event goes out, so that whoever handles it can already search the new
        // list.
        main_dialog_data = data;
        eventMgr.AddSender(null, EventMsgType.DialogDataReady, null);
    });

    DialogWrapData[] Dialogs => main_dialog_data?.mdarr ?? [];

    // The map asks on every frame, so nothing is allocated here.
    bool FindOpen<T>(DialogStartTrigger trigger, T value, Func<DialogWrapData, T, bool> fits, out DialogWrapData? dialog)
    {
        dialog = null;
        foreach (var entry in Dialogs)
        {
            // The value is passed in rather than captured, which lets the callers use static
            // lambdas that need no new object on each call.
            if (entry.dst != (int)trigger || !fits(entry, value)) continue;
            dialog = entry;
            // The first fitting entry settles it, even when it is finished: if entries 3 and 8
            // both belong to level 5, entry 8 isn't reached once 3 is complete. False with a
            // dialogue thus means finished, false with null means that there is none.
            return !IsDialogComplete(GetDialogIndex(entry));
        }
        return false;
    }

    /// <summary>
    /// The index is looked up only after FindOpen has succeeded, so the dialogue isn't null there.
    /// An activated one is still handed out, with false.
    /// </summary>
    bool FindUntouched(DialogStartTrigger trigger, out DialogWrapData? dialog) =>
        FindOpen(trigger, 0, static (_, _) => true, out dialog) && !IsDialogActived(GetDialogIndex(dialog));

    /// <summary>The first activated one, unless a finished one comes before it.</summary>
    bool FindActive(DialogStartTrigger trigger, out DialogWrapData? dialog)
    {
        dialog = null;
        for (var i = 0; i < Dialogs.Length; i++)
        {
            if (Dialogs[i].dst != (int)trigger) continue;

            // Set before the checks, so false can come with a dialogue: the finished one that
            // ended the search or, when none was activated, the last entry of this trigger.
            dialog = Dialogs[i];
            // The order in the list matters: with entry 2 finished and entry 5 activated, the
            // search stops at 2 and answers false.
            if (IsDialogComplete(i)) return false;
            if (IsDialogActived(i)) return true;
        }
        return false;
    }

    bool TryGetState(DialogWrapData? dialog, [NotNullWhen(true)] out PlayerDialogInfo? state)
    {
        var index = GetDialogIndex(dialog);
        // An unlisted dialogue has index -1; the check keeps that from being used as the key of a
        // player's row.
        state = index >= 0 ? GetPlayerDialogInfo(index) : null;
        if (state is null) App.Log.Error("can't find dialog data");
        return state is not null;
    }
}
