/*
 * Keeps the player's settings in memory and has them read and written in the background.
 * StartLoadSettings puts a request into the world, DataProcessing answers it later through
 * OnLoadSettings, and only from then on does SaveSettings do anything. The getters work at once,
 * with defaults until a record arrives. The setters write no file: a change reaches the disk only
 * with the next SaveSettings, and one made before the load ends is lost when the loaded record
 * takes its place.
 */
namespace Korva.Utilites;

partial class DataMgr
{
    /// <summary>
    /// Compared before counting, so the highest number given is one above it, 4294967286; the save
    /// after that gets 1, and the counter never overflows to 0.
    /// </summary>
    const uint LastSaveNumber = 4294967285;

    SettingsData settings = new();
    uint saveSetIter; // number of the last save of the settings

    /// <summary>The settings were loaded, so saving them can't lose any.</summary>
    public bool canSaveSettings;

    public void StartLoadSettings() => world.New<LoadSettingsComponent>().callback = OnLoadSettings;

    public bool IsLoadSettingsComplete() => canSaveSettings;

    public void SaveSettings()
    {
        if (!canSaveSettings) return;

        saveSetIter = saveSetIter > LastSaveNumber ? 1 : saveSetIter + 1;
        var request = world.New<SaveSettingsComponent>();
        // The worker writes this copy while play goes on; with the live object a setter could
        // change the record halfway through.
        request.data = settings.CreateCopy();
        request.iteration = saveSetIter;
    }

    void OnLoadSettings(SettingsData? data, uint iteration, bool success)
    {
        CDebug.LogFormat("settings loaded success={0}", success);
        // Record and number are taken together, so a loaded number 41 makes the next save 42.
        // Without a usable record the present settings and number stay, and saving is allowed all
        // the same.
        if (data is not null && success) (settings, saveSetIter) = (data, iteration);

        LocalizationUtility.SetLocalizationDirty();
        localizationMgr.LoadDefaultDictionary();
        eventMgr.AddSender(null, EventMsgType.LoadingSettingsComplete);
        canSaveSettings = true;
    }

    public bool IsSoundEnable() => settings.soundEnable;
    public void SetSoundEnable(bool enable) => settings.soundEnable = enable;
    public bool IsMusicEnable() => settings.musicEnable;
    public void SetMusicEnable(bool enable) => settings.musicEnable = enable;
    public bool IsVibrationEnable() => settings.vibration_enable;
    public void SetVibrationEnable(bool enable) => settings.vibration_enable = enable;
    public bool IsEnergySaving() => settings.energySaving;
    public void SetEnergySaving(bool enable) => settings.energySaving = enable;
    public bool IsLocalNotificationEnable() => settings.localNotifEnable;
    public void SetLocalNotificationEnable(bool enable) => settings.localNotifEnable = enable;
    public bool IsCanGameCenterConnect() => settings.gamecenterConnect;
    public void SetCanGameCenterConnect(bool enable) => settings.gamecenterConnect = enable;

    public bool IsFullScreen() => settings.full_screen;

    public void SetFullScreen(bool enable)
    {
        CDebug.LogFormat("SetFullScreen {0} > {1}", settings.full_screen, enable);
        settings.full_screen = enable;
    }

    public string GetSelectedLang() => settings.selectedLang;

    public void SetSelectedLang(string lang)
    {
        settings.selectedLang = lang;
        localizationMgr.LoadDictionary(lang);
    }

    public int GetLastEditLoc() => settings.lastEditLoc;

    public OrientationType GetAvalOrientation() => (OrientationType)settings.orientation;
    /// <summary>
    /// Kept as a plain number, so the members of OrientationType must keep their values, or saved
    /// settings change their meaning.
    /// </summary>
    public void SetAvalOrientation(OrientationType orientation) => settings.orientation = (int)orientation;

    /// <summary>A window has no orientation of its own: any will do.</summary>
    public OrientationType GetDefaultOrientation() => OrientationType.auto;

    /// <summary>The player has agreed to the terms. He is asked once, before anything about him leaves the machine.</summary>
    public bool IsGdprConfirm() => settings.gdprconfirm;
    public void SetGdprConfirm(bool confirmed) => settings.gdprconfirm = confirmed;
    public bool IsIdfaConfirm() => settings.idfa_confirm;
    public void SetIdfaConfirm() => settings.idfa_confirm = true;

    /// <summary>The player pays through the other payment service.</summary>
    public bool IsXsolla() => settings.is_xsolla;
    public void SetXsolla() => SetXsolla(true);
    public void SetXsolla(bool chosen) => settings.is_xsolla = chosen;

    /// <summary>The payment service has no test mode.</summary>
    public bool IsTestYM() => false;
    public void SetTestYM(bool isTest) { }

    public string GetEmail() => settings.e_mail.DecodeFromBase64();
    /// <summary>
    /// The record holds the address as Base64, so it has to be read through GetEmail and not from
    /// the field.
    /// </summary>
    public void SetEmail(string address) => settings.e_mail = address.EncodingToBase64();
    public void SetEmailShow() => settings.is_email = true;
}
