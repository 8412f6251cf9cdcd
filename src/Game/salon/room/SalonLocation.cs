/// <summary>The fortune-teller's salon: a room that grows, the guest at its table, and the lobby over both.</summary>
public sealed partial class SalonLocation : BaseLocation
{
    const string CardsBundleName = "SalonCardsAtlas";
    const float OpeningZoom = 1.3f, OpeningSeconds = .45f, FirstLook = .2f, FirstSight = 1f;

    Node BackMainTr => field ??= new("back_main", Node);
    Node PersTr => field ??= new("pers_main", Node);
    Atlas? mainAtlas;
    SalonLobby? console;
    bool opening, opened;

    /// <summary>The lobby, once the room stands.</summary>
    SalonLobby Lobby => console ?? throw new InvalidOperationException("The salon has its lobby only once it is built.");

    static Camera? PersCamera => wndMgr.GetCameraCmp()?.salon_pers_camera;

    // ---- life ----

    public override void SetSettings()
    {
        PrepareConsole<MainPanel>(hide: true);
        PrepareConsole<GameConsole>(hide: true);
        var (visit, level) = (dataMgr.GetPlayerSalonSeanceIndex(), dataMgr.GetPlayerSalonLevelIndex());
        var room = GetBackNames(level);
        Array.ForEach(room.Back, Need);
        Array.ForEach(room.Pers, Need);
        if (GetCurNextBackNames(level) is { } change) // so that the room can grow without a wait
        {
            Array.ForEach(change.New.Back, Need);
            Array.ForEach(change.New.Pers, Need);
        }
        AddResInfo(LoadType.StreamingAssets, CardsBundleName, ObjectType.Bundle, typeof(Atlas));
        if (GetNewPersName(visit) is { Length: > 0 } guest) Need(guest);
        if (GetNextPersName(visit) is { Length: > 0 } next) Need(next);
    }

    public override void Init()
    {
        soundMgr.SendWwiseEvent(WwiseName.taro_state_workshop);
        soundMgr.SendWwiseEvent(WwiseName.music_state_salon);
        OpenEyes();
        CreateBlack();
        BuildRoom();
        BuildGuests();
        mainAtlas = locMgr.GetResInfo(locId, CardsBundleName, ObjectType.Bundle)?.obj as Atlas;
        console = PrepareConsole<SalonLobby>(hide: true);
        BackMainTr.LocalScale = PersTr.LocalScale = GetCoverScale() * OpeningZoom;
    }

    public override void AfterStart()
    {
        CheckEnd();
        dataMgr.OpenSalon();
        // whoever is here needs no lesson about the way, and what it leads to may be over when he comes back
        foreach (var way in (ReadOnlySpan<int>)[LessonId.Quiz, LessonId.DayCard])
        {
            if (!wndMgr.IsLessonWaiting(way)) continue;
            wndMgr.RemoveCustomTips(way);
            dataMgr.SetCustomTipsComplete(way);
        }
    }

    public override void OnUpdate()
    {
        var delta = App.Clock.Delta;
        RunBlack(delta);
        RunMoods(delta);
        RunLoads();
        if (!waitMgr.Holds(Held.salon | Held.lobby)) RunDefultWindowOnMeta(); // not before the player has seen who is there
    }

    // During a reading the guest stands beside the talk, which has to find its new place first.
    public override void ScaleLocation()
    {
        if (dark)
        {
            App.Routines.Start(Node, Follow());
            return;
        }
        Put(BackMainTr, Home(default));
        Put(PersTr, Home(PersHome));
    }

    System.Collections.IEnumerator Follow()
    {
        yield return null;
        if (dark) Lobby.FrameGuest();
    }

    public override bool GoBack()
    {
        if (console is { Interactive: InteractiveState.start }) console.OnSalonClose();
        return true;
    }

    public override void OnUnload()
    {
        wndMgr.CloseWindow<SalonLobby>();
        CloseEyes();
        soundMgr.SendWwiseEvent(WwiseName.music_state_lobby);
    }

    // ---- the first look into the room, while the curtain opens ----

    public override void OnCurtainOpens()
    {
        if (opening) return;
        opening = true;
        App.Routines.Start(Node, Open());
    }

    public override bool OnCurtainGone() => opened;

    System.Collections.IEnumerator Open()
    {
        yield return new Seconds(FirstLook);
        ScaleOutOnStart();
        yield return new Seconds(OpeningSeconds);
        if (dataMgr.GetDialogOnSeanceLocationStart(out var greeting))
        {
            // the room and whoever sits there are seen in full light before anybody speaks
            LendChair(false);
            yield return new Seconds(FirstSight);
            ShowBaloon(greeting);
            yield return new Seconds(OpeningSeconds);
        }
        wndMgr.ShowWindow<SalonLobby>();
        Lobby.Node.SetFirst();
        yield return new Seconds(OpeningSeconds);
        ScaleShowPersOnStart(0f);
        opened = true;
    }

    public void ScaleOutOnStart()
    {
        foreach (var layer in (ReadOnlySpan<Node>)[BackMainTr, PersTr])
            tweenMgr.Scale(layer, layer.LocalScale, GetCoverScale(), OpeningSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutCubic);
    }

    public void ScaleShowPersOnStart(float tmWait)
    {
        Lobby.CreatePersGrid(tmWait);
        if (FindPiece(GetNewPersName(dataMgr.GetPlayerSalonSeanceIndex())) is { } guest) Fade(guest, guest.GetOrAdd<Group>().Alpha, 1f, tmWait + FadeSeconds);
    }

    // ---- its pictures ----

    /// <summary>A picture of the salon by its name, or none.</summary>
    public Picture? GetSprite(string name) => name.Length == 0 ? null : mainAtlas?.Find(name);

    public Picture? GetCardSprite(string name) => GetSprite(name);

    public Picture? GetCardSprite(SalonCards card) => GetSprite(card.ToString());

    public Picture? GetCardSprite(SalonCardsPlayer card) => GetSprite(card.ToString());
}
