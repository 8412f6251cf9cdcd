/// <summary>Dialogues that the map begins.</summary>
public sealed partial class MainLocation
{
    bool CheckLocStartPlayDialog() =>
        (dataMgr.GetDialogOnLocationStart(loc_index, out var dialog) || dataMgr.GetDialogOnLocationStartAfterSeance(loc_index, out dialog))
        && ShowBaloon(dialog);

    bool CheckStartAfterPlayDialog() =>
        (dataMgr.GetDialogAfterLevelCompleteActive(out var dialog) || dataMgr.GetDialogTLEAfterLevelCompleteActive(out dialog))
        && ShowBaloon(dialog);
}
