using System.Collections;

/// <summary>
/// The chest of the day. Its contents are booked before the window shows anything; then the calendar scrolls by, today's chest leaps out of it and
/// waits for a tap.
/// </summary>
public sealed partial class DailyBonus : BaseWindow
{
    const float FadeSeconds = .15f, GreatSeconds = 1f, ScrollSeconds = .8f, DarkSeconds = .25f, LeapSeconds = .667f;

    enum Chest { rolling, leaping, waiting, opening, giving, given }

    int curDailyBonusDay;
    int reached; // the day that the calendar would have come to without a missed one
    Dictionary<PlayerItemType, int> goods = [];
    Chest state;
    Routine? scene; // what is being shown
    float idle;

    int Week => (curDailyBonusDay - 1) / ChestStrip.DaysOfWeek;
    ChestStrip Row => field ??= new(Part("Chests"), reached, curDailyBonusDay);
    ChestStrip.ItemInfo Today => Row[curDailyBonusDay];

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Take();
        RewardCell.Row(Part("Reward/Center/Grid/Item"), goods);
        ListenToDrags();
        Play(Present());
    }

    void Take()
    {
        reached = dataMgr.GetDailyBonusCount() + 1;
        (curDailyBonusDay, goods) = dataMgr.TakeDailyBonus();
        Report();
    }

    void Play(IEnumerator steps)
    {
        scene?.Stop();
        scene = App.Routines.Start(Node, steps);
    }

    IEnumerator Present()
    {
        ShowWeeks(Week);
        Row.Scroll = ChestStrip.PlaceOf(ChestStrip.Days);
        for (var day = 1; day <= ChestStrip.Days; day++) Row[day].cg.Alpha = 0f;

        // the great chest first, then all those before it
        yield return new Seconds(.3f);
        soundMgr.SendWwiseEvent(WwiseName.daily_appears);
        var great = Row[ChestStrip.Days];
        tweenMgr.CGAlpha(great.cg, 0f, 1f, FadeSeconds);
        tweenMgr.Scale(great.rec, new(.5f, .5f, 1f), Vector3.One, GreatSeconds).SetEase(Easing.Ease.EaseOutBack);
        yield return new Seconds(GreatSeconds);
        for (var day = 1; day < ChestStrip.Days; day++) tweenMgr.CGAlpha(Row[day].cg, 0f, 1f, FadeSeconds);
        yield return new Seconds(FadeSeconds);

        foreach (var day in Stops)
        {
            soundMgr.SendWwiseEvent(WwiseName.daily_slide);
            var (from, to) = (Row.Scroll, ChestStrip.PlaceOf(day));
            for (var time = 0f; time < ScrollSeconds; time += App.Clock.Delta)
            {
                Row.Scroll = float.Lerp(from, to, Easing.EaseInOutCubic(time / ScrollSeconds));
                yield return null;
            }
            Row.Scroll = to;
        }

        // after a missed day the week starts over
        for (; reached > curDailyBonusDay; reached--)
        {
            Renew(reached - 1);
            yield return new Seconds(.15f);
        }
        yield return new Seconds(.3f);
        Play(Leap());
    }

    void Renew(int day) =>
        tweenMgr.Scale(Row.Renew(day).rec.Part("Chest/Body"), new(0f, 0f, 1f), Vector3.One, .3f).SetEase(Easing.Ease.EaseOutBack);

    /// <summary>Skips the scrolling, for a player who has seen it often enough.</summary>
    void Jump()
    {
        LightWeek(Week);
        Row.Scroll = ChestStrip.PlaceOf(Stops[^1]);
        for (; reached > curDailyBonusDay; reached--) Renew(reached - 1);
        for (var day = 1; day <= ChestStrip.Days; day++) Fade(Row[day].cg, 1f);
        Play(Leap());
    }

    /// <summary>Where the row rests on its way from the great chest to the middle of this week. On the last day that chest is today's.</summary>
    int[] Stops => Week switch { 0 => [18, 11, 4], 1 => [18, 11], 2 => [18], _ => [curDailyBonusDay == ChestStrip.Days ? ChestStrip.Days : 25] };

    IEnumerator Leap()
    {
        state = Chest.leaping;
        soundMgr.SendWwiseEvent(WwiseName.daily_get_present);
        Row.TakeToday();
        Today.anim.SetTrigger("Jump");
        var (from, place) = (Today.rec.LocalPosition, Row.Scroll);
        for (var time = 0f; time < LeapSeconds; time += App.Clock.Delta)
        {
            var way = Easing.EaseInOutQuad(time / LeapSeconds);
            Row.StepBack(Math.Min(time / DarkSeconds, 1f));
            Row.Scroll = float.Lerp(place, ChestStrip.PlaceOf(curDailyBonusDay), way);
            Today.rec.LocalPosition = from * (1f - way);
            yield return null;
        }
        Land();
        yield return new Seconds(.25f);
        Fade(Part<Group>("Hint"), 1f);
        state = Chest.waiting;
    }

    void Land()
    {
        Row.StepBack(1f);
        Row.Scroll = ChestStrip.PlaceOf(curDailyBonusDay);
        Today.rec.LocalPosition = default;
    }

    protected override void OnUpdate()
    {
        if (state != Chest.waiting) return;
        idle += App.Clock.Delta;
        SetPulse(1f + .05f * MathF.Sin(MathF.PI * idle));
    }

    /// <summary>A tap anywhere leads on: to today's chest, into it, and at the end to the map with what was in it.</summary>
    public void OnContinue()
    {
        CDebug.Log($"on continue click: {state}");
        switch (state)
        {
            case Chest.rolling: Jump(); break;
            case Chest.leaping or Chest.waiting: Play(Open()); break;
            case Chest.opening: Play(ShowGoods()); break;
            case Chest.given: CloseDaily(); break;
        }
    }

    IEnumerator Open()
    {
        if (state == Chest.leaping) Land();
        state = Chest.opening;
        SetPulse(1f);
        Today.anim.SetTrigger("Open");
        Fade(Part<Group>("Hint"), 0f);
        soundMgr.SendWwiseEvent(curDailyBonusDay % ChestStrip.DaysOfWeek == 0 ? WwiseName.daily_open_present_2 : WwiseName.daily_open_present_1);
        yield return new Seconds(.3f);
        Part("Chests/ParticleDefault").Active = true;
        yield return new Seconds(.3f);
        Play(ShowGoods());
    }

    IEnumerator ShowGoods()
    {
        state = Chest.giving;
        LightWeek(Week);
        Row.FadeOut(FadeSeconds);
        Fade(Part<Group>("Hint"), 0f);
        Fade(Part<Group>("Main"), 0f);
        var reward = Part<Group>("Reward");
        reward.Node.Active = true;
        yield return new Seconds(.3f);
        Fade(reward, 1f);
        yield return new Seconds(.5f); // long enough to be seen, however fast he taps
        state = Chest.given;
    }

    /// <summary>A player who leaves the chest shut still sees what he was given.</summary>
    public override bool BeforeCloseCheck()
    {
        if (state < Chest.giving) Play(ShowGoods());
        return state == Chest.given;
    }

    /// <summary>After this the quests of the day may be explained.</summary>
    public void CloseDaily() => CloseWindow();

    protected override void OnClose()
    {
        wndMgr.GetWindowObj<MainPanel>()?.CheckDailyTutor();
        base.OnClose();
    }

    void SetPulse(float size) => Today.rec.Part("Chest/Body").LocalScale = new(size, size, 1f);

    static void Fade(Group group, float to) => tweenMgr.CGAlpha(group, group.Alpha, to, FadeSeconds, checkObj: true);

    void ListenToDrags()
    {
        var drags = Part("ButtonContinue").GetOrAdd<PointerTrigger>();
        Vector2 last = default;
        drags.On(PointerKind.BeginDrag, e => last = e.Place);
        drags.On(PointerKind.Drag, e =>
        {
            // the player can move the row once it has come to rest
            if (state != Chest.waiting) return;
            var body = Part("Chests/Body");
            Row.Scroll -= body.ToLocal(e.Place).X - body.ToLocal(last).X;
            last = e.Place;
        });
    }

    void Report()
    {
        var level = dataMgr.GetLevelInfo();
        var coins = goods.GetValueOrDefault(PlayerItemType.coins);
        var (booster, count) = goods.LastOrDefault(static item => item.Key != PlayerItemType.coins);
        var balance = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
        analyticMgr.D2DDailyBonusGet(dataMgr.GetPlayerWinLevel() + 1, level.level_table_id, curDailyBonusDay, coins, booster, count, balance);
        analyticMgr.D2DCoinsGet(level.loc_level_index + 1, level.level_table_id, level.level_num, 0, dataMgr.GetXbt(),
            "Gift", "Gift_DailyBonus", "none", coins, balance);
        analyticMgr.D2DBonusGet(level.loc_level_index + 1, level.level_table_id, level.level_num, booster, "Daily_bonus", "none", count,
            dataMgr.GetXbt(), dataMgr.GetPlayerItemCount(booster));
    }
}
