/// <summary>The story dialogues of the map and the salon.</summary>
public sealed class MainDialog : BaseData
{
    public DialogWrapData[]? mdarr;
}

public enum DialogStartTrigger
{
    loc_start, tarot_peace_collect, level_start, level_complete, disabled, tle_level_complete,
    loc_start_after_seance, loc_seance_start, fist_blitz, blitz_no_crescent, fist_player_seance, // sic: fist
}

public enum DialogCloseAction { none, start_tarot, start_salon }

/// <summary>A dialogue and what starts it: a place, a level, or a piece of a collected card.</summary>
public sealed class DialogWrapData : BaseData<DialogWrapData>
{
    /// <summary>A <see cref="DialogStartTrigger"/> and a <see cref="DialogCloseAction"/>.</summary>
    public int dst, ca;
    public int loc, tcn, tpn, ln;
    /// <summary>1 opens it as a window, anything else as a dialogue.</summary>
    public int be;
    /// <summary>An object shown at the centre of the balloon.</summary>
    public string co = "";
    public DialogRowData[] darr = [];

    public WndType GetWndType() => be == 1 ? WndType.window : WndType.dialog;

    public override DialogWrapData CreateCopy()
    {
        var copy = base.CreateCopy();
        copy.darr = Array.ConvertAll(darr, row => row.CreateCopy());
        return copy;
    }
}

/// <summary>A line: its text, who stands left and right, and whether the left one speaks.</summary>
public sealed class DialogRowData : BaseData<DialogRowData>
{
    public string lk = "", pl = "", pr = "";
    public int fpl;
}
