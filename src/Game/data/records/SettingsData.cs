// Each line is a saved value: the field carries its key in the save file, the property its name in the game.
// Keys, their order and odd spellings are fixed by the saves that players have.

/// <summary>Settings of this device.</summary>
public sealed class SettingsData : BaseData<SettingsData>
{
    [MainValue] public int se = 1; public bool soundEnable { get => se != 0; set => se = value ? 1 : 0; }
    public int me = 1; public bool musicEnable { get => me != 0; set => me = value ? 1 : 0; }
    public int ve; public bool vibration_enable { get => ve != 0; set => ve = value ? 1 : 0; }
    public int fs; public bool full_screen { get => fs != 0; set => fs = value ? 1 : 0; }
    public int eng; public bool energySaving { get => eng != 0; set => eng = value ? 1 : 0; }
    public int ne = 1; public bool localNotifEnable { get => ne != 0; set => ne = value ? 1 : 0; }
    public string sl = ""; public string selectedLang { get => sl; set => sl = value; }
    public int or; public int orientation { get => 0; set => or = value; }
    public int gc; public bool gdprconfirm { get => gc != 0; set => gc = value ? 1 : 0; }
    public int idfa; public bool idfa_confirm { get => idfa != 0; set => idfa = value ? 1 : 0; }
    public int gcc = 1; public bool gamecenterConnect { get => gcc != 0; set => gcc = value ? 1 : 0; }
    public int lel; public int lastEditLoc { get => lel; set => lel = value; }
    public int lee; public int lastEditEntity { get => lee; set => lee = value; }
    public string le = ""; public string lastEditLevel { get => le; set => le = value; }
    public int xs; public bool is_xsolla { get => xs != 0; set => xs = value ? 1 : 0; }
    public int ems; public bool is_email { get => ems != 0; set => ems = value ? 1 : 0; }
    public string em = ""; public string e_mail { get => em; set => em = value; }

    public override SettingsData CreateCopy()
    {
        var copy = base.CreateCopy();
        copy.soundEnable = soundEnable;
        copy.musicEnable = musicEnable;
        copy.energySaving = energySaving;
        return copy;
    }
}
