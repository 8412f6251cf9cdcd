/// <summary>Fetches the files of a place before it can be entered, and waits for a connection when there is none.</summary>
public sealed class DownloadContent : BaseWindow
{
    public enum StartType { loading, change_location, change_location_with_play }

    const int FramesOfStep = 4;

    Node btn_close_go => field ??= Part("back/ButtonX");
    Node download_go => field ??= Part("Download");
    Node no_internet_go => field ??= Part("NoInternet");
    Slider slider => field ??= Part<Slider>("Download/Slider");
    StartType start_type;
    int loc_index, total_download_size, index_update;
    bool download_complete, is_download;

    /// <summary>To be called right after the window was made.</summary>
    public void SetDownloadLocItem(int loc_index, StartType start_type) => (this.loc_index, this.start_type) = (loc_index, start_type);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part("Dim").Active = start_type == StartType.loading;
        btn_close_go.Active = start_type == StartType.change_location_with_play;
        ShowPage(isDownload: true);
    }

    public override bool BeforeCloseCheck() => download_complete;

    protected override void OnAfterActive() => StartDownload();

    protected override void OnUpdate()
    {
        if (!is_download) return;
        if (++index_update % FramesOfStep == 0 && total_download_size > 0)
            slider.Value = Math.Max(1f - (float)downloadMgr.GetTotalDownloadSize() / total_download_size, 0f);
        // it would not close before it has opened
        if (downloadMgr.IsDownloadProcess() || !canClose) return;

        is_download = false;
        // a damaged place lends the picture of another one
        if (downloadMgr.IsLocFilesReadyExistsInfo(loc_index) || downloadMgr.IsDamaged)
        {
            download_complete = true;
            GoOn();
            CloseWindow();
            return;
        }
        Part<Label>("NoInternet/Text").Key = downloadMgr.IsUnwritten ? "ui_download_unwritten" : "ui_download_nointernet";
        ShowPage(isDownload: false);
        // who only wanted to play may turn back
        if (start_type == StartType.change_location_with_play) download_complete = true;
    }

    public void OnTryAgain() => StartDownload();

    void StartDownload()
    {
        total_download_size = downloadMgr.DownloadFiles(loc_index, false);
        slider.Value = 0f;
        ShowPage(isDownload: true);
        download_complete = false;
        is_download = true;
    }

    void GoOn()
    {
        if (start_type == StartType.loading)
        {
            eventMgr.AddSender(Node, EventMsgType.DownloadContentReady);
            return;
        }
        locMgr.StartNextLocation(loc_index, true);
        downloadMgr.DownloadFiles(dataMgr.GetPlayerLoc() + 1, true);
    }

    void ShowPage(bool isDownload)
    {
        (download_go.Active, no_internet_go.Active) = (isDownload, !isDownload);
        Part<Label>("Title").Key = isDownload || downloadMgr.IsUnwritten ? "ui_download_title" : "ui_nointernet_title";
    }
}
