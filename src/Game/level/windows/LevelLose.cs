/// <summary>A lost level, and what it gives back. The coins are the player's already.</summary>
public sealed class LevelLose : BaseWindow
{
    const float CloseSeconds = .15f;

    int total_coins, play_level_num;

    public void SetResults(int total_coins, int play_level_num) => (this.total_coins, this.play_level_num) = (total_coins, play_level_num);

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        CDebug.Log($"level lost: {play_level_num}");
        Part<Label>("Center/Item (1)/Text").Text = LocalizationUtility.GetFormatNumber(total_coins);
        Part("Center").Active = total_coins > 0;
        var cat = Part<Figure>("Cat/Pers");
        cat.SetAnimation(0, "Fail", false);
        cat.AddAnimation(0, "Sad", true, 0f);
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
