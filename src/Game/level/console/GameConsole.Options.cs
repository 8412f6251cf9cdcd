// The column of switches at the side, with the way out of the level.
public sealed partial class GameConsole
{
    const float ShadeAlpha = .5f, ShadeInSeconds = .25f, ShadeOutSeconds = .4f, ItemSeconds = .2f, ItemDelay = .1f;

    /// <summary>
    /// Item is switched on and off as a whole; only the Button inside it is scaled by the tweens.
    /// </summary>
    sealed record OptionItem(Node Item, Node Button);

    OptionItem Vibration => field ??= FindOption("ButtonVibration");
    OptionItem Music => field ??= FindOption("ButtonMusic");
    OptionItem Sound => field ??= FindOption("ButtonSound");
    OptionItem EndGame => field ??= FindOption("ButtonEndGame");
    OptionItem FullScreen => field ??= FindOption("ButtonFullScreen");
    /// <summary>
    /// CloseOptions animates this same list, so what was opened is what folds away, even if a
    /// condition in PrepareBtnPool has changed meanwhile.
    /// </summary>
    readonly List<OptionItem> listed = []; // from top to bottom, while open
    BaseButton OptionsButton => field ??= Part<BaseButton>("Options/Container/ButtonOptions");
    Image OptionsBlack => field ??= Part<Image>("Options/Black");
    bool isOptions;
    /// <summary>
    /// Id of the pending wait from AfterOptions; 0 = none.
    /// </summary>
    uint optionsWait;

    void FindOptions()
    {
        OptionsButton.SetCallback(OnPause);
        Part("Options/Container/Grid/ButtonBot").Active = false;
        CloseOptionsNow();
    }

    OptionItem FindOption(string name) => new(Part("Options/Container/Grid/" + name), Part($"Options/Container/Grid/{name}/Button"));

    public bool IsOptions() => isOptions;

    /// <summary>Opens the options, or closes them.</summary>
    public void OnPause()
    {
        // Once the level is over this neither opens nor closes; OnCloseOptions has no such check
        // and still closes.
        if (!IsLevelOn) return;
        if (isOptions) CloseOptions();
        else OpenOptions();
        isOptions = !isOptions;
    }

    public void OnCloseOptions()
    {
        if (isOptions) CloseOptions();
        isOptions = false;
    }

    void PrepareBtnPool()
    {
        listed.Clear();
        if (App.Device.CanRumble()) listed.Add(Vibration);
        if (matchMgr.IsGameplayMusic()) listed.Add(Music);
        listed.Add(Sound);
        if (!dataMgr.IsCoreGameplay()) listed.Add(EndGame);
    }

    void OpenOptions()
    {
        PrepareBtnPool();
        OptionsButton.SetEnabled(false);
        OptionsBlack.Node.Active = true;
        OptionsBlack.Alpha = 0f;
        tweenMgr.UIAlpha(OptionsBlack, 0f, ShadeAlpha, ShadeInSeconds, checkObj: true);
        for (var i = 0; i < listed.Count; i++)
        {
            listed[i].Item.Active = true;
            // Set at once, because the tweens start one after another: without it the third button
            // would stand in full size for .2 s before its turn.
            listed[i].Button.LocalScale = gone;
            tweenMgr.Scale(listed[i].Button, gone, Vector3.One, ItemSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack).SetDelay(ItemDelay * i);
        }
        // Outlasts the last button: with 4 items that one starts at .3 s and lands at .5 s, and
        // the switch works again at .6 s.
        AfterOptions(ItemDelay * listed.Count + ItemSeconds, () => OptionsButton.SetEnabled(true));
    }

    void CloseOptions()
    {
        OptionsButton.SetEnabled(false);
        tweenMgr.UIAlpha(OptionsBlack, ShadeAlpha, 0f, ShadeOutSeconds, checkObj: true);
        // Counts from the end, so the lowest item folds first: with 4 items the indices are 3, 2,
        // 1, 0.
        for (var i = 0; i < listed.Count; i++)
            tweenMgr.Scale(listed[^(i + 1)].Button, Vector3.One, gone, ItemSeconds, checkObj: true).SetEase(Easing.Ease.EaseInBack).SetDelay(ItemDelay * i);
        AfterOptions(ItemDelay * listed.Count + ItemSeconds, CloseOptionsNow);
        wndMgr.CloseWindow<LevelQuit>();
    }

    // An opening that is cut short by a closing must not switch the button on in the middle of it.
    void AfterOptions(float seconds, Action call)
    {
        if (optionsWait != 0) tweenMgr.Kill(optionsWait);
        optionsWait = tweenMgr.Wait(seconds, Node, call).id;
    }

    /// <summary>
    /// The closed state without any motion: used at set-up, at a restart and as the last step of
    /// CloseOptions. It drops a pending wait, which could otherwise hide a list opened later.
    /// </summary>
    void CloseOptionsNow()
    {
        if (optionsWait != 0) tweenMgr.Kill(optionsWait);
        optionsWait = 0;
        OptionsBlack.Node.Active = isOptions = false;
        HideOptionItems();
        OptionsButton.SetEnabled(true);
    }

    void HideOptionItems()
    {
        // Takes all five rather than the listed ones, because at set-up the list is still empty.
        foreach (var option in (ReadOnlySpan<OptionItem>)[Vibration, Music, Sound, EndGame, FullScreen]) option.Item.Active = false;
    }

    /// <summary>The player wants to give up the level: asks first.</summary>
    public void OnGameExit()
    {
        if (!IsLevelOn || wndMgr.IsWndExistsOrAsked<LevelQuit>()) return;
        // Only the items go. The shade and isOptions stay, so the next OnPause takes the closing
        // path, which closes the question too.
        HideOptionItems();
        wndMgr.CreateWindow<LevelQuit>(WndType.dialog);
    }

    /// <summary>Lets the level play itself, fast.</summary>
    public void OnBot()
    {
        if (matchMgr.IsBot()) matchMgr.StopBot();
        else matchMgr.StartBot();
        // Asks for the state after the switch instead of assuming it, so the clock runs fast only
        // if the bot is really on.
        App.Clock.Scale = matchMgr.IsBot() ? 8f : 1f;
    }
}
