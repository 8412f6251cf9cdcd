// The column of switches at the side, with the way out of the level.
public sealed partial class GameConsole
{
    const float ShadeAlpha = .5f, ShadeInSeconds = .25f, ShadeOutSeconds = .4f, ItemSeconds = .2f, ItemDelay = .1f;

    sealed record OptionItem(Node Item, Node Button);

    OptionItem vibration => field ??= FindOption("ButtonVibration");
    OptionItem music => field ??= FindOption("ButtonMusic");
    OptionItem sound => field ??= FindOption("ButtonSound");
    OptionItem end_game => field ??= FindOption("ButtonEndGame");
    OptionItem full_screen => field ??= FindOption("ButtonFullScreen");
    readonly List<OptionItem> listed = []; // from top to bottom, while open
    BaseButton options_button => field ??= Part<BaseButton>("Options/Container/ButtonOptions");
    Image options_black => field ??= Part<Image>("Options/Black");
    bool is_options, bot_enable;
    uint options_wait;

    void FindOptions()
    {
        options_button.SetCallback(OnPause);
        Part("Options/Container/Grid/ButtonBot").Active = false;
        CloseOptionsNow();
    }

    OptionItem FindOption(string name) => new(Part("Options/Container/Grid/" + name), Part($"Options/Container/Grid/{name}/Button"));

    public bool IsOptions() => is_options;

    /// <summary>Opens the options, or closes them.</summary>
    public void OnPause()
    {
        if (!IsLevelOn) return;
        if (is_options) CloseOptions();
        else OpenOptions();
        is_options = !is_options;
    }

    public void OnCloseOptions()
    {
        if (is_options) CloseOptions();
        is_options = false;
    }

    void PrepareBtnPool()
    {
        listed.Clear();
        if (App.Device.CanRumble()) listed.Add(vibration);
        if (matchMgr.IsGameplayMusic()) listed.Add(music);
        listed.Add(sound);
        if (!dataMgr.IsCoreGameplay()) listed.Add(end_game);
    }

    void OpenOptions()
    {
        PrepareBtnPool();
        options_button.SetEnabled(false);
        options_black.Node.Active = true;
        options_black.Alpha = 0f;
        tweenMgr.UIAlpha(options_black, 0f, ShadeAlpha, ShadeInSeconds, checkobj: true);
        for (var i = 0; i < listed.Count; i++)
        {
            listed[i].Item.Active = true;
            listed[i].Button.LocalScale = gone;
            tweenMgr.Scale(listed[i].Button, gone, Vector3.One, ItemSeconds, checkobj: true).SetEase(Easing.Ease.EaseOutBack).SetDelay(ItemDelay * i);
        }
        AfterOptions(ItemDelay * listed.Count + ItemSeconds, () => options_button.SetEnabled(true));
    }

    void CloseOptions()
    {
        options_button.SetEnabled(false);
        tweenMgr.UIAlpha(options_black, ShadeAlpha, 0f, ShadeOutSeconds, checkobj: true);
        for (var i = 0; i < listed.Count; i++)
            tweenMgr.Scale(listed[^(i + 1)].Button, Vector3.One, gone, ItemSeconds, checkobj: true).SetEase(Easing.Ease.EaseInBack).SetDelay(ItemDelay * i);
        AfterOptions(ItemDelay * listed.Count + ItemSeconds, CloseOptionsNow);
        wndMgr.CloseWindow<LevelQuit>();
    }

    // An opening that is cut short by a closing must not switch the button on in the middle of it.
    void AfterOptions(float seconds, Action call)
    {
        if (options_wait != 0) tweenMgr.Kill(options_wait);
        options_wait = tweenMgr.Wait(seconds, Node, call).id;
    }

    void CloseOptionsNow()
    {
        if (options_wait != 0) tweenMgr.Kill(options_wait);
        options_wait = 0;
        options_black.Node.Active = is_options = false;
        HideOptionItems();
        options_button.SetEnabled(true);
    }

    void HideOptionItems()
    {
        foreach (var option in (ReadOnlySpan<OptionItem>)[vibration, music, sound, end_game, full_screen]) option.Item.Active = false;
    }

    /// <summary>The level shall be given up: asks first.</summary>
    public void OnGameExit()
    {
        if (!IsLevelOn || wndMgr.IsWndExistsOrAsked<LevelQuit>()) return;
        HideOptionItems();
        wndMgr.CreateWindow<LevelQuit>(WndType.dialog);
    }

    /// <summary>Lets the level play itself, fast.</summary>
    public void OnBot()
    {
        bot_enable = !bot_enable;
        if (bot_enable) matchMgr.StartBot();
        else matchMgr.StopBot();
        App.Clock.Scale = bot_enable ? 8f : 1f;
    }
}
