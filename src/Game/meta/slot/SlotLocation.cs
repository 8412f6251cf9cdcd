/// <summary>The hall with the slot machine. A spin is decided, paid and booked when it begins; the reels only show how it ends.</summary>
public sealed partial class SlotLocation : BaseLocation
{
    const string Background = "SlotMachineBack", Machine = "SlotMachine";
    const float AfterLoss = .15f, AfterWin = 2.2f;
    const float HalfMachine = 820f; // world units, from the middle to the edge of what must be seen

    SlotMachine Rewards => wndMgr.GetWindowObj<SlotMachine>() ?? throw new InvalidOperationException("The slot machine has no reward panel.");
    SlotMachineGame Panel => wndMgr.GetWindowObj<SlotMachineGame>() ?? throw new InvalidOperationException("The slot machine has no play panel.");

    Node? hall, machine;
    SlotSpin spin;
    int xbetNum = 1, chipsBefore;
    bool isFirst;

    // ---- life ----

    public override void SetSettings()
    {
        PrepareConsole<MainPanel>(hide: true);
        PrepareConsole<GameConsole>(hide: true);
        PrepareConsole<SlotMachine>(hide: true);
        PrepareConsole<SlotMachineGame>(hide: true);
        AddResInfo(LoadType.StreamingAssets, Background, ObjectType.Bundle, typeof(Node));
        AddResInfo(LoadType.StreamingAssets, Machine, ObjectType.Bundle, typeof(Node));
    }

    public override void Init()
    {
        CDebug.Log("slot location problem: init");
        hall = locMgr.GetResInfo(locId, Background, ObjectType.Bundle)?.obj as Node;
        hall?.SetParent(Node, keepWorld: false);
        machine = locMgr.GetResInfo(locId, Machine, ObjectType.Bundle)?.obj as Node;
        if (machine is not null) Build(machine);
        ScaleLocation();
        soundMgr.SendWwiseEvent(WwiseName.music_state_slotmachine);
    }

    void Build(Node machine)
    {
        machine.SetParent(Node, keepWorld: false);
        var symbols = machine.Part("Items");
        symbols.Active = false;
        var field = new Node("field", machine);
        var shown = GetPicture(SlotRewardType.none, App.Scatter);
        for (var i = 0; i < reels.Length; i++)
        {
            reels[i] = new(i, symbols, field);
            reels[i].Stop(shown[i]);
        }
        FindLights(machine);
        init = true;
    }

    /// <summary>In an upright window the machine has to be smaller to be seen whole.</summary>
    public static float MachineScale => wndMgr.GetCameraCmp()?.camera3d is { } camera
        ? Math.Min(camera.Size * App.Screen.Width / App.Screen.Height / HalfMachine, 1f)
        : 1f;

    public override void ScaleLocation()
    {
        var scale = GetLongScale();
        hall?.LocalScale = new(scale, scale, 1f);
        machine?.LocalScale = new(MachineScale, MachineScale, 1f);
        wndMgr.GetWindowObj<SlotMachineGame>()?.SetSlotFormScale();
    }

    public override void ShowPanel()
    {
        wndMgr.ShowWindow<SlotMachine>();
        wndMgr.ShowWindow<SlotMachineGame>();
        Panel.Node.SetFirst();
    }

    public override bool OnCurtainGone()
    {
        ShowPanel();
        wndMgr.Teach(LessonId.FirstSpin);
        TryStartShowBuy(AfterLoss);
        return true;
    }

    public override void OnUpdate()
    {
        if (!init) return;
        var delta = App.Clock.Delta;
        RunReels(delta);
        RunBuy(delta);
        RunLights(delta);
        RunLever(delta);
    }

    public override bool GoBack()
    {
        if (wndMgr.GetWindowObj<SlotMachine>() is { Interactive: InteractiveState.start } shown) shown.OnSlotClose();
        return true;
    }

    public override void OnUnload()
    {
        wndMgr.CloseWindow<SlotMachine>();
        wndMgr.CloseWindow<SlotMachineGame>();
        soundMgr.SendWwiseEvent(WwiseName.slot_win_x2_stop_loop);
        soundMgr.SendWwiseEvent(WwiseName.music_state_lobby);
    }

    // ---- what the panels ask for ----

    public void SetXBet(int num) => xbetNum = num;

    /// <summary>The reels are turning, or their prize is still flying: the panels wait.</summary>
    public bool IsPlay() => IsReelMoving || Rewards.IsRewardPlay();

    /// <summary>For a player who goes on while his prize is still flying: it lands at once.</summary>
    public void LandPrize()
    {
        if (!IsReelMoving) Rewards.LandReward();
    }

    /// <summary>Takes the chips, books the prize and lets the reels run. False when there are too few chips.</summary>
    public bool StartPlay()
    {
        (chipsBefore, isFirst) = (dataMgr.GetPlayerTotalChipsCount(), dataMgr.GetSlotTotalNumber() == 0);
        if (!init || IsPlay() || !dataMgr.SpinSlot(xbetNum, out spin)) return false;
        StartReels(spin.Reward);
        PullLever();
        return true;
    }

    void EndPlay()
    {
        soundMgr.SendWwiseEvent(WwiseName.slot_machine_fast_stop);
        Panel.SetChipsCount();
        Panel.CheckBet();
        TryStartShowBuy(spin.Count > 0 ? ShowPrize() : AfterLoss);
        Report();
    }

    /// <returns>The seconds that it takes.</returns>
    float ShowPrize()
    {
        winTime = WinSeconds;
        var first = 0f;
        if (spin.Reward == SlotRewardType.coins2)
        {
            wndMgr.CreateWindow<Jackpot>(WndType.tips).SetUserCoins(spin.Count);
            first = Jackpot.Seconds;
        }
        Rewards.OnReward(spin.Item, spin.Count, first);
        Rewards.StartRewardParticles(spin.Reward);
        return first + AfterWin;
    }

    /// <summary>Without chips the machine offers some: for a video, for money, or at a later level.</summary>
    public void TryStartShowBuy(float wait)
    {
        if (dataMgr.GetPlayerTotalChipsCount() > 0) return;
        if (Panel.IsRewardedAdsReady())
        {
            Panel.ShowRewarded();
            return;
        }
        Darken(wait);
        Panel.ShowBuy(wait);
    }

    void Report()
    {
        var level = dataMgr.GetLevelInfo();
        var place = level.loc_level_index + 1;
        if (spin.Item == PlayerItemType.coins)
            analyticMgr.D2DCoinsGet(place, level.level_table_id, level.level_num, 0, xbetNum, "Gift", "Gift_Slots", "none", spin.Count,
                dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        else if (spin.Count > 0)
            analyticMgr.D2DBonusGet(place, level.level_table_id, level.level_num, spin.Item, "Slots", "none", spin.Count, xbetNum,
                dataMgr.GetPlayerItemCount(spin.Item));
        analyticMgr.D2DChipsSpend(place, level.level_table_id, spin.Chips, xbetNum, chipsBefore, dataMgr.GetPlayerTotalChipsCount(), spin.Item, spin.Count);
        if (isFirst) analyticMgr.SlotFistSpin();
    }
}
