/// <summary>A lost level, and what it gives back. The coins are the player's already.</summary>
public sealed class LevelLose : BaseWindow
{
    const float CloseSeconds = .15f, SpringSeconds = .35f;
    const float PhraseSeconds = 2.07f; // of the tune that mourns the level; the gift's own goes on from there

    int total_coins, play_level_num;

    public void SetResults(int total_coins, int play_level_num) => (this.total_coins, this.play_level_num) = (total_coins, play_level_num);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        CDebug.Log($"level lost: {play_level_num}");
        Part<Label>("Center/Item (1)/Text").Text = LocalizationUtility.GetFormatNumber(total_coins);
        Part("Center").Active = total_coins > 0;
        if (total_coins > 0) tweenMgr.Wait(PhraseSeconds, Node, CheerUp);
        var cat = Part<Figure>("Cat/Pers");
        cat.SetAnimation(0, "Fail", false);
        cat.AddAnimation(0, "Sad", true, 0f);
        soundMgr.SendWwiseEvent(WwiseName.jingle_lose);
    }

    void CheerUp()
    {
        tweenMgr.Scale(Part("Center"), new(.85f, .85f, 1f), Vector3.One, SpringSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack);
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
