// Each line is a saved value: the field carries its key in the save file, the property its name in the game.
// Keys, their order and odd spellings are fixed by the saves that players have.

/// <summary>The running session, for statistics; times are seconds since 1970.</summary>
public sealed class ExternalStatisticSessionInfo : BaseData<ExternalStatisticSessionInfo>
{
    public int loc_s; public int location_start { get => loc_s; set => loc_s = value; }
    public int pl_s; public int placement_start { get => pl_s; set => pl_s = value; }
    public int pl_l; public int player_level_start { get => pl_l; set => pl_l = value; }
    public uint num; public uint number { get => num; set => num = value; }
    public int ts; public int time_start { get => ts; set => ts = value; }
    public int tc; public int time_close { get => tc; set => tc = value; }
    public int tt; public int time_total { get => tt; set => tt = value; }
    public int ant; public int af_next_session_time { get => ant; set => ant = value; }
    public int ats; public int af_time_sum { get => ats; set => ats = value; }

    /// <summary>How far the device's clock was set back, until it is set forward again.</summary>
    public int cb; public int clock_back { get => cb; set => cb = value; }

    /// <summary>How far it was set ahead, until it is set back again.</summary>
    public int ca; public int clock_ahead { get => ca; set => ca = value; }

    /// <summary>At <see cref="time_close"/>: how long the device had been on, the name of that boot, and how far its time zone was ahead of UTC.</summary>
    public int uc; public int uptime_close { get => uc; set => uc = value; }
    public string bt = ""; public string boot { get => bt; set => bt = value; }
    public int zc; public int zone_close { get => zc; set => zc = value; }
}
