/// <summary>The place of the time-limited event: a tree full of wishes, which is lit when the last of them has been made.</summary>
public sealed class TLELocation : BaseLocation
{
    const string BackName = "TLE1";
    const float FadeSeconds = .5f;
    const float Foot = -520f; // world units; in a wide window the tree is enlarged from here upwards, so that the button hides none of its levels

    /// <summary>
    /// They stay null until Init, and also after it if the bundle gave no node, so each later use
    /// checks for null.
    /// </summary>
    Node? backMainTr, back1Go, back2Go;

    public override void SetSettings()
    {
        PrepareConsole<MainPanel>(hide: true);
        PrepareConsole<GameConsole>(hide: true);
        PrepareConsole<TLEPanel>(hide: true, "TLE_Lobby");
        PrepareConsole<TLELevels>(hide: true, "TLE_Levels");
        // Init asks for this by the same name and type, so the two calls must be changed together.
        AddResInfo(LoadType.StreamingAssets, BackName, ObjectType.Bundle, typeof(Node));
    }

    public override void Init()
    {
        backMainTr = locMgr.GetResInfo(locId, BackName, ObjectType.Bundle)?.obj as Node;
        if (backMainTr is not null)
        {
            backMainTr.SetParent(Node, keepWorld: false);
            (back1Go, back2Go) = (backMainTr.Part("Back1"), backMainTr.Part("Back2"));
            // Just one of the two backs is shown: Back2 for a completed event, Back1 before that.
            back2Go.Active = dataMgr.IsTLE1Complete(TLEType.tle);
            back1Go.Active = !back2Go.Active;
        }
        ScaleLocation();
        init = true;
        soundMgr.SendWwiseEvent(WwiseName.music_state_newyear);
    }

    public override void AfterStart() => soundMgr.SendWwiseEvent(WwiseName.ambience_newyearevent);

    public override void ScaleLocation()
    {
        var scale = GetLongScale();
        // Keeps the point at Foot in place while the rest grows away from it. With scale 1.25 the
        // rise is -520 * -.25 = 130, and -520 * 1.25 + 130 is -520 again. In a tall window the
        // tree is scaled about its origin.
        var rise = App.Screen.Width > App.Screen.Height ? Foot * (1f - scale) : 0f;
        backMainTr?.LocalScale = new(scale, scale, 1f);
        backMainTr?.LocalPosition = new(0f, rise, 0f);
        // The levels are in a window and the tree is in the location, so scale and rise are both
        // multiplied by the place's factor to keep the two together.
        wndMgr.GetWindowObj<TLELevels>()?.SetPlace(scale * wndMgr.GetPlaceScaleFactor(), rise * wndMgr.GetPlaceScaleFactor());
    }

    public override void OnStartInteractive()
    {
        if (locMgr.IsCheckAftrePlay()) locMgr.ClearCheckAfterPlay();
    }

    public override void OnUpdate()
    {
        if (IsReadyToDefaultWnd()) ActivateCustomTips();
    }

    public override void ShowPanel()
    {
        wndMgr.ShowWindow<TLEPanel>();
        wndMgr.ShowWindow<TLELevels>();
        wndMgr.GetWindowObj<TLELevels>()?.Node.SetFirst(); // coins fly in front of the tree
        // Init has scaled already, but SetPlace does nothing for a window without a body. This
        // call places the levels once they are shown.
        ScaleLocation();
    }

    /// <summary>To be called when a level begins.</summary>
    public void HidePanel()
    {
        wndMgr.HideWindow<TLEPanel>();
        wndMgr.HideWindow<TLELevels>();
    }

    public void SetPanelsInteractable(bool interactable)
    {
        // Both windows change together, as they look like one screen. TLELevels gives them back
        // when a won level's turn comes.
        wndMgr.SetWndInteractable<TLEPanel>(interactable);
        wndMgr.SetWndInteractable<TLELevels>(interactable);
    }

    public override bool GoBack()
    {
        // An open prediction takes the step back before the panel does. The event is left only if
        // the panel is interactive and no win is waiting. The answer is true in each case, even
        // when nothing was done.
        if (wndMgr.GetWindowObj<TLELevels>() is { IsPredictionOpen: true } levels) levels.OnPredictionClose();
        else if (wndMgr.GetWindowObj<TLEPanel>() is { Interactive: InteractiveState.start } panel && !wndMgr.IsTLEWin()) panel.OnTLEClose();
        return true;
    }

    public override void OnUnload()
    {
        wndMgr.CloseWindow<TLEPanel>();
        wndMgr.CloseWindow<TLELevels>();
        soundMgr.SendWwiseEvent(WwiseName.music_state_lobby);
    }

    /// <summary>After the last level the tree lights up.</summary>
    public void ShowBackOnCompleteLTE()
    {
        // Does nothing if Init has already shown the lit tree, or once an earlier fade has
        // switched Back1 off.
        if (!dataMgr.IsTLE1Complete(TLEType.tle) || back1Go is not { Active: true } before || back2Go is null) return;
        // Back2 is there from the start of the fade, so the place is never empty while Back1's
        // sprites vanish.
        back2Go.Active = true;
        foreach (var sprite in before.All<Sprite>()) tweenMgr.SpriteAlpha(sprite, 1f, 0f, FadeSeconds, checkObj: true);
        // Waits as long as the sprites fade. Switching Back1 off sooner would cut the fade short.
        tweenMgr.Wait(FadeSeconds, before, () => before.Active = false);
    }
}
