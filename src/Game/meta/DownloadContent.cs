/// <summary>Fetches the files of a place before it can be entered, and waits for a connection when there is none.</summary>
public sealed class DownloadContent : BaseWindow
{
    public enum StartType { loading, change_location, change_location_with_play }

    const int FramesOfStep = 4;

    Node BtnCloseGo => field ??= Part("back/ButtonX");
    Node DownloadGo => field ??= Part("Download");
    Node NoInternetGo => field ??= Part("NoInternet");
    Slider Slider => field ??= Part<Slider>("Download/Slider");
    StartType startType;
    int locIndex, totalDownloadSize, indexUpdate;
    bool downloadComplete, isDownload;

    /// <summary>To be called right after the window was made.</summary>
    public void SetDownloadLocItem(int locIndex, StartType startType) => (this.locIndex, this.startType) = (locIndex, startType);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part("Dim").Active = startType == StartType.loading;
        BtnCloseGo.Active = startType == StartType.change_location_with_play;
        ShowPage(isDownload: true);
    }

    public override bool BeforeCloseCheck() => downloadComplete;

    protected override void OnAfterActive() => StartDownload();

    protected override void OnUpdate()
    {
        if (!isDownload) return;
        if (++indexUpdate % FramesOfStep == 0 && totalDownloadSize > 0)
            Slider.Value = Math.Max(1f - (float)downloadMgr.GetTotalDownloadSize() / totalDownloadSize, 0f);
        // it would not close before it has opened
        if (downloadMgr.IsDownloadProcess() || !canClose) return;

        isDownload = false;
        // a damaged place is shown with the picture of another one
        if (downloadMgr.IsLocFilesReadyExistsInfo(locIndex) || downloadMgr.IsDamaged)
        {
            downloadComplete = true;
            GoOn();
            CloseWindow();
            return;
        }
        Part<Label>("NoInternet/Text").Key = downloadMgr.IsUnwritten ? "ui_download_unwritten" : "ui_download_nointernet";
        ShowPage(isDownload: false);
        // a player who only wanted to play may turn back
        if (startType == StartType.change_location_with_play) downloadComplete = true;
    }

    public void OnTryAgain() => StartDownload();

    void StartDownload()
    {
        totalDownloadSize = downloadMgr.DownloadFiles(locIndex, false);
        Slider.Value = 0f;
        ShowPage(isDownload: true);
        downloadComplete = false;
        isDownload = true;
    }

    void GoOn()
    {
        if (startType == StartType.loading)
        {
            eventMgr.AddSender(Node, EventMsgType.DownloadContentReady);
            return;
        }
        locMgr.StartNextLocation(locIndex, true);
        downloadMgr.DownloadFiles(dataMgr.GetPlayerLoc() + 1, true);
    }

    void ShowPage(bool isDownload)
    {
        (DownloadGo.Active, NoInternetGo.Active) = (isDownload, !isDownload);
        Part<Label>("Title").Key = isDownload || downloadMgr.IsUnwritten ? "ui_download_title" : "ui_nointernet_title";
    }
}
