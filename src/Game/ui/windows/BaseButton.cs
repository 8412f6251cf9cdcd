/*
 * Turns presses and taps on a node into the one action that the template chose. OnStart hooks the
 * pointer events: a press only plays the sound, a tap goes to OnClick, which asks the window
 * manager, calls a method of the owning window by name, runs a callback or flips a setting. The
 * window must first hand over its id and itself through SetParam, which the close and send actions
 * rely on. The switches read their state from the managers and the screen and keep none here.
 */
namespace Korva.Utilites;

/// <summary>A tap on this node acts on its window, or flips one of the player's switches.</summary>
public sealed class BaseButton : Behaviour
{
    public enum ClickActionType
    {
        none, close, soundpause, musicpause, sendmes, cheatlc, sendmeswobj, callback_only, vabrationpause, fullscreen, sendint, // sic
    }

    // set in the template
    public ClickActionType clickActionType;
    /// <summary>
    /// With clickOnce, OnClick ignores every tap after the first.
    /// </summary>
    public bool playSound = true, clickOnce;
    /// <summary>
    /// Name of the window's method that the three send actions call.
    /// </summary>
    public string messName = "";
    /// <summary>
    /// Passed along by sendint only.
    /// </summary>
    public int index;

    BaseWindow? wndScr;
    Action? callback;
    uint wndId;
    bool clicked, btnEnabled = true;

    public void SetParam(uint id, BaseWindow obj) => (wndId, wndScr) = (id, obj);

    public void SetCallback(Action? action) => callback = action;

    /// <summary>For a button that takes only one tap: counts it as tapped.</summary>
    public void SetClicked() => clicked = true;

    /// <summary>
    /// Only callback_only heeds this; the other actions still work after SetEnabled(false).
    /// </summary>
    public void SetEnabled(bool enable) => btnEnabled = enable;

    protected override void OnStart()
    {
        var trigger = Node.GetOrAdd<PointerTrigger>();
        // A node without a Button counts as able to act. These checks guard the pointer only; a
        // direct call of OnClick skips them.
        trigger.On(PointerKind.Click, _ =>
        {
            // what it opened would lie below the lesson, and each would wait for the other
            if (Get<Button>() is not { CanAct: false } && !wndMgr.IsLessonComing()) OnClick();
        });
        trigger.On(PointerKind.Down, _ => OnDown());
    }

    /// <summary>
    /// Read anew each time, since the setting may have changed while the node was off.
    /// </summary>
    protected override void OnEnable() => CheckSoundState();

    // The sound comes with the press, before it is known to be a tap.
    public void OnDown()
    {
        if (playSound) soundMgr.SendWwiseEvent(WwiseName.button_click);
    }

    public void OnClick()
    {
        if (clickOnce && clicked) return;
        // Set before the action runs, so that with clickOnce a second call from inside the action
        // is refused too.
        clicked = true;
        switch (clickActionType)
        {
            case ClickActionType.none:
                App.Log.Warning($"{Node.Path} does nothing: its template says no click");
                break;
            case ClickActionType.close:
                wndMgr.CloseWindow(wndId);
                break;
            case ClickActionType.soundpause or ClickActionType.musicpause or ClickActionType.vabrationpause:
                Flip();
                break;
            case ClickActionType.sendmes or ClickActionType.sendmeswobj or ClickActionType.sendint:
                Tell();
                break;
            // When disabled it matches no case, and the tap passes without a log line.
            case ClickActionType.callback_only when btnEnabled:
                if (callback is null) App.Log.Warning($"{Node.Path} does nothing: nobody has given it a callback");
                callback?.Invoke();
                break;
            case ClickActionType.fullscreen:
                wndMgr.SwitchFullScreen();
                CheckSoundState();
                break;
        }
    }

    void Tell()
    {
        // The window may be missing or already destroyed.
        if (!wndScr.Exists())
        {
            CDebug.Log("base button on click clickOnce no wnd scr");
            return;
        }
        object? argument = clickActionType switch
        {
            ClickActionType.sendmeswobj => Node,
            ClickActionType.sendint => index,
            _ => null,
        };
        if (!WindowMethods.Call(wndScr, messName, argument)) App.Log.Error($"{wndScr.GetType().Name} has no method \"{messName}\" for {Node.Path}");
    }

    void Flip()
    {
        // Taken before the setters run, because the new state and the report below both derive
        // from it.
        var was = IsOn();
        var name = "";
        switch (clickActionType)
        {
            case ClickActionType.soundpause:
                // soundMgr applies the choice now; dataMgr takes the same value before
                // SaveSettings is called below.
                soundMgr.SetSoundEnable(!was);
                dataMgr.SetSoundEnable(!was);
                name = "Sounds";
                break;
            case ClickActionType.musicpause:
                soundMgr.SetMusicEnable(!was);
                dataMgr.SetMusicEnable(!was);
                name = "Music";
                break;
            case ClickActionType.vabrationpause:
                vibrationMgr.SetVibrationEnable(!was);
                dataMgr.SetVibrationEnable(!was);
                name = "Vibration";
                break;
        }
        CheckSoundState();
        dataMgr.SaveSettings();
        // Reports the state after the tap: music that was on gives "OFF".
        analyticMgr.D2DSettings(
            dataMgr.GetPlayerLoc() + 1, dataMgr.GetLevelInfo().level_table_id, name, was ? "OFF" : "On");
    }

    bool IsOn() => clickActionType switch
    {
        ClickActionType.soundpause => soundMgr.IsSoundEnable(),
        ClickActionType.musicpause => soundMgr.IsMusicEnable(),
        ClickActionType.vabrationpause => vibrationMgr.IsVibrationEnable(),
        ClickActionType.fullscreen => App.Screen.FullScreen,
        _ => true,
    };

    /// <summary>Shows what is switched off by the part "Disabled".</summary>
    public void CheckSoundState()
    {
        if (clickActionType is not (ClickActionType.soundpause or ClickActionType.musicpause
            or ClickActionType.vabrationpause or ClickActionType.fullscreen)) return;
        // The part shows while the switch is off. Only a fullscreen button may lack it without a
        // log line.
        if (Node.Find("Disabled") is { } off) off.Active = !IsOn();
        else if (clickActionType != ClickActionType.fullscreen) CDebug.Log("Disabled go is null");
    }
}
