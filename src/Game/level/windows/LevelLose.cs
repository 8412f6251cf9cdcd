/// <summary>A lost level, and what it gives back. The coins are the player's already.</summary>
public sealed class LevelLose : BaseWindow
{
    const float CloseSeconds = .15f, SpringSeconds = .35f;
    const int Comforts = 10; // so that the cat has something else to say each time
    const float PhraseSeconds = 2.07f; // of the sad tune's first phrase, after which the sound of the prize follows

    int totalCoins, playLevelNum;

    public void SetResults(int totalCoins, int playLevelNum) => (this.totalCoins, this.playLevelNum) = (totalCoins, playLevelNum);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        CDebug.Log($"level lost: {playLevelNum}");
        Part<Label>("Text").Key = $"ui_lose_text_{dataMgr.GetPlayerLose() % Comforts}";
        Part<Label>("Center/Item (1)/Text").Text = LocalizationUtility.GetFormatNumber(totalCoins);
        Part("Center").Active = totalCoins > 0;
        if (totalCoins > 0) tweenMgr.Wait(PhraseSeconds, Node, CheerUp);
        var cat = Part<Figure>("Cat/Pers");
        cat.SetAnimation(0, "Fail", false);
        cat.AddAnimation(0, "Sad", true, 0f);
        soundMgr.SendWwiseEvent(WwiseName.jingle_lose);
    }

    void CheerUp()
    {
        tweenMgr.Scale(Part("Center"), new(.85f, .85f, 1f), Vector3.One, SpringSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        soundMgr.SendWwiseEvent(WwiseName.reward_shining);
    }

    protected override void OnClose()
    {
        wndMgr.HideWindow<GameConsole>();
        if (matchMgr.GetExitGame() is not null) matchMgr.SetExitGameState(ExitGameState.checkcore);
        tmShow = CloseSeconds;
        base.OnClose();
    }
}
