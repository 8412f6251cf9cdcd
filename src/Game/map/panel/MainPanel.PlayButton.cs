// The way into the next level.
public sealed partial class MainPanel
{
    const float PlaySoundSeconds = .3f;

    Node PlayButton => field ??= Part("Bottom/Container/ButtonPlay");
    Label LevelText => field ??= Part<Label>("Bottom/Container/ButtonPlay/Number/Text");

    /// <summary>The number of the level that comes next.</summary>
    public void SetPlayerLevelText() => LevelText.Text = $"{dataMgr.GetPlayerWinLevel() + 1}";

    public void OnPlayFist() // sic
    {
        if (IsLocationActive() || waitMgr.Holds(Held.play)) return;
        LevelEntrance.Open();
        dataMgr.SecondsToMidnight(dataMgr.GetCurrentUnixTime());
    }

    public bool IsLocationActive() => locMgr.IsWaitAfterPlayStartLevel();

    /// <summary>After a won level the button makes its entrance with the new number.</summary>
    void RunBtnPlay(float delta)
    {
        if (interactiveState != InteractiveState.start || BtnPlayFilter.First is not { wait: false } entrance) return;
        entrance.curtmwait += delta;
        if (entrance.curtmwait < entrance.tmwait) return;
        if (!entrance.init)
        {
            PlayButton.Part<Animator>("Container").Play("ButtonPlayActivate");
            entrance.init = true;
            return;
        }
        entrance.curtmmove += delta;
        if (!entrance.init_text && (entrance.curtmmove > PlaySoundSeconds || entrance.curtmmove >= entrance.tmmove))
        {
            soundMgr.SendWwiseEvent(WwiseName.button_play);
            entrance.init_text = true;
        }
        if (entrance.curtmmove >= entrance.tmmove) wndMgr.ClearMaunPanelPlayBtn();
    }
}
