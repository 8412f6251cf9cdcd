/// <summary>Tells the player of a copy of his progress on the game server. While that copy waits, only his choice closes the window.</summary>
public abstract class ProgressChoiceWindow : BaseWindow
{
    readonly WrapData? copy = dataMgr.CopyToChoose;
    bool isFetching;

    /// <summary>False once he has chosen, or has signed in to an account with another copy or none.</summary>
    bool IsWaiting => dataMgr.CopyToChoose == copy;

    protected bool CanChoose => IsWaiting && !isFetching;

    public override bool BeforeCloseCheck() => !IsWaiting;

    protected override void OnUpdate()
    {
        if (IsWaiting) return;
        isFetching = false;
        CloseWindow();
    }

    /// <summary>Goes on with the server's copy as it is now: he may have played elsewhere while this window was open.</summary>
    public void OnCloudSelect()
    {
        if (!CanChoose) return;
        CDebug.Log($"{GetType().Name}: OnCloudSelect");
        isFetching = true;
        dataMgr.RenewCopyToChoose(TakeCopy);
    }

    void TakeCopy()
    {
        if (!isFetching || dataMgr.CopyToChoose is null) return;
        isFetching = false;
        var left = dataMgr.GetOwnProgress();
        dataMgr.LeaveProgress();
        dataMgr.ClearPlayerData();
        dataMgr.SetComparedToCurrentData();
        dataMgr.TakeAlong(left);
        dataMgr.SaveDataNoCheck(); // also a beginner's few levels, or the old progress would come back
        if (matchMgr.IsGameStarted()) matchMgr.ExitGame(ExitGameResult.silent_exit);
        GoThere();
        eventMgr.AddSender(Node, EventMsgType.MainPanelUpdateStarChest);
        CloseWindow();
    }

    void GoThere()
    {
        var place = dataMgr.GetPlayerLoc();
        if (dataMgr.GetPlayerLoadLoc() is > 0 and var next) Fetch(next, DownloadContent.StartType.change_location_with_play);
        else if (downloadMgr.IsLocFilesReadyExistsInfo(place)) locMgr.StartNextLocation(place, false);
        else Fetch(place, DownloadContent.StartType.change_location);

        static void Fetch(int place, DownloadContent.StartType start) => wndMgr.CreateWindow<DownloadContent>(WndType.window).SetDownloadLocItem(place, start);
    }
}

/// <summary>The player has gone on only elsewhere: taking the server's copy loses nothing.</summary>
public sealed class PlayerProgressNotify : ProgressChoiceWindow;

/// <summary>The player has gone on both here and elsewhere, and sees both copies.</summary>
public sealed class PlayerProgress : ProgressChoiceWindow
{
    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        var coinsCount = dataMgr.GetCompareDtataPlayerItemCount(PlayerItemType.coins);
        CDebug.Log($"coins count problem: coins_count={coinsCount}");
        Fill(Body, (dataMgr.GetPlayerWin(), dataMgr.GetPlayerItemCount(PlayerItemType.coins)), (dataMgr.GetCompareDtataPlayerWinCount(), coinsCount),
            isOwn: !dataMgr.IsProgressOfAnother);
    }

    /// <summary>Goes on with what is here; the server gets it with the next save.</summary>
    public void OnLocalSelect()
    {
        if (!CanChoose) return;
        CDebug.Log("PlayerProgress: OnLocalSelect");
        var left = dataMgr.CopyToChoose;
        dataMgr.ClearCompareCmp();
        dataMgr.TakeAlong(left);
        dataMgr.SaveData();
        CloseWindow();
    }

    /// <param name="isOwn">Whether the progress here is his own. Nobody is advised to go on with somebody else's, however far that is.</param>
    static void Fill(Node window, (int Wins, int Coins) local, (int Wins, int Coins) cloud, bool isOwn = true)
    {
        var isLocalFurther = isOwn && local.CompareTo(cloud) >= 0;
        Copy("Local", local, isLocalFurther);
        Copy("Cloud", cloud, !isLocalFurther);

        void Copy(string name, (int Wins, int Coins) progress, bool isFurther)
        {
            var copy = window.Part($"SelectProgress/{name}");
            copy.Part<Label>("Grid/Cups/Text").Text = LocalizationUtility.GetFormatNumber(progress.Wins);
            copy.Part<Label>("Grid/Coins/Text").Text = LocalizationUtility.GetFormatNumber(progress.Coins);
            (copy.Part("ButtonFurther").Active, copy.Part("ButtonOther").Active) = (isFurther, !isFurther);
        }
    }

    [Sample("Windows/Prefabs/PlayerProgress")]
    public static void Show(Node window) => Fill(window, (23, 12_450), (41, 8_200));
}
