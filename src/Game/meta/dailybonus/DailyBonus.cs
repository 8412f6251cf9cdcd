using System.Collections;

/// <summary>
/// The chest of the day. What lies in it is the player's before the window shows anything; then the calendar rolls by, today's chest leaps out of
/// it and waits for a tap.
/// </summary>
public sealed partial class DailyBonus : BaseWindow
{
    const float FadeSeconds = .15f, GreatSeconds = .6f, ScrollSeconds = .5f, DarkSeconds = .25f, LeapSeconds = .667f;

    enum Chest { rolling, leaping, waiting, opening, giving, given }

    int curDailyBonusDay;
    int reached; // the day that the calendar had come to, which a missed day takes back
    Dictionary<PlayerItemType, int> goods = [];
    ChestStrip? strip;
    ChestStrip.ItemInfo? item; // today's, once it has left the row
    Chest state;
    Routine? scene; // what is seen now
    float idle;

    int Week => (curDailyBonusDay - 1) / ChestStrip.DaysOfWeek;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Take();
        strip = new(Part("Chests"), reached, curDailyBonusDay);
        RewardCell.Row(Part("Reward/Center/Grid/Item"), goods);
        ListenToDrags();
        Play(Present(strip));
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

    IEnumerator Present(ChestStrip row)
    {
        ShowWeeks(Week);
        row.Scroll = ChestStrip.PlaceOf(ChestStrip.Days);
        for (var day = 1; day <= ChestStrip.Days; day++) row[day].cg.Alpha = 0f;

        // the great chest first, then all that lie before it
        yield return new Seconds(.3f);
        soundMgr.SendWwiseEvent(WwiseName.daily_appears);
        var great = row[ChestStrip.Days];
        tweenMgr.CGAlpha(great.cg, 0f, 1f, FadeSeconds);
        tweenMgr.Scale(great.rec, new(.5f, .5f, 1f), Vector3.One, GreatSeconds).SetEase(Easing.Ease.EaseOutBack);
        yield return new Seconds(GreatSeconds);
        for (var day = 1; day < ChestStrip.Days; day++) tweenMgr.CGAlpha(row[day].cg, 0f, 1f, FadeSeconds);
        yield return new Seconds(FadeSeconds);

        foreach (var day in Stops(Week))
        {
            soundMgr.SendWwiseEvent(WwiseName.daily_slide);
            var (from, to) = (row.Scroll, ChestStrip.PlaceOf(day));
            for (var time = 0f; time < ScrollSeconds; time += App.Clock.Delta)
            {
                row.Scroll = float.Lerp(from, to, Easing.EaseInOutCubic(time / ScrollSeconds));
                yield return null;
            }
            row.Scroll = to;
        }

        // after a missed day the week begins anew
        for (; reached > curDailyBonusDay; reached--)
        {
            Renew(row, reached - 1);
            yield return new Seconds(.15f);
        }
        yield return new Seconds(.3f);
        Play(Leap(row));
    }

    static void Renew(ChestStrip row, int day) =>
        tweenMgr.Scale(row.Renew(day).rec.Part("Chest/Body"), new(0f, 0f, 1f), Vector3.One, .3f).SetEase(Easing.Ease.EaseOutBack);

    /// <summary>The player has seen the calendar roll often enough.</summary>
    void Jump(ChestStrip row)
    {
        LightWeek(Week);
        row.Scroll = ChestStrip.PlaceOf(Stops(Week)[^1]);
        for (; reached > curDailyBonusDay; reached--) Renew(row, reached - 1);
        for (var day = 1; day <= ChestStrip.Days; day++) Fade(row[day].cg, 1f);
        Play(Leap(row));
    }

    /// <summary>Where the row rests on its way from the great chest to the middle of this week.</summary>
    static int[] Stops(int week) => week switch { 0 => [18, 11, 4], 1 => [18, 11], 2 => [18], _ => [25] };

    IEnumerator Leap(ChestStrip row)
    {
        state = Chest.leaping;
        soundMgr.SendWwiseEvent(WwiseName.daily_get_present);
        item = row.TakeToday();
        item.anim.SetTrigger("Jump");
        var (from, place) = (item.rec.LocalPosition, row.Scroll);
        for (var time = 0f; time < LeapSeconds; time += App.Clock.Delta)
        {
            var way = Easing.EaseInOutQuad(time / LeapSeconds);
            row.StepBack(Math.Min(time / DarkSeconds, 1f));
            row.Scroll = float.Lerp(place, ChestStrip.PlaceOf(curDailyBonusDay), way);
            item.rec.LocalPosition = from * (1f - way);
            yield return null;
        }
        Land(item, row);
        yield return new Seconds(.25f);
        Fade(Part<Group>("Hint"), 1f);
        state = Chest.waiting;
    }

    void Land(ChestStrip.ItemInfo chest, ChestStrip row)
    {
        row.StepBack(1f);
        row.Scroll = ChestStrip.PlaceOf(curDailyBonusDay);
        chest.rec.LocalPosition = default;
    }

    protected override void OnUpdate()
    {
        if (state != Chest.waiting || item is null) return;
        idle += App.Clock.Delta;
        SetPulse(item, 1f + .05f * MathF.Sin(MathF.PI * idle));
    }

    /// <summary>A tap anywhere leads on: to today's chest, into it, and at the end to the map with what was in it.</summary>
    public void OnContinue()
    {
        CDebug.Log($"on continue click: {state}");
        if (state == Chest.given) CloseDaily();
        else if (strip is null) return;
        else if (state == Chest.rolling) Jump(strip);
        else if (state is Chest.leaping or Chest.waiting && item is not null) Play(Open(item, strip));
        else if (state == Chest.opening) Play(ShowGoods(strip));
    }

    IEnumerator Open(ChestStrip.ItemInfo chest, ChestStrip row)
    {
        if (state == Chest.leaping) Land(chest, row);
        state = Chest.opening;
        SetPulse(chest, 1f);
        chest.anim.SetTrigger("Open");
        Fade(Part<Group>("Hint"), 0f);
        soundMgr.SendWwiseEvent(curDailyBonusDay % ChestStrip.DaysOfWeek == 0 ? WwiseName.daily_open_present_2 : WwiseName.daily_open_present_1);
        yield return new Seconds(.3f);
        Part("Chests/ParticleDefault").Active = true;
        yield return new Seconds(.4f);
        Play(ShowGoods(row));
    }

    IEnumerator ShowGoods(ChestStrip row)
    {
        state = Chest.giving;
        LightWeek(Week);
        row.FadeOut(FadeSeconds);
        Fade(Part<Group>("Hint"), 0f);
        Fade(Part<Group>("Main"), 0f);
        var reward = Part<Group>("Reward");
        reward.Node.Active = true;
        yield return new Seconds(.3f);
        Fade(reward, 1f);
        yield return new Seconds(.5f); // however fast he taps, he sees it
        state = Chest.given;
    }

    /// <summary>Whoever leaves the chest shut still sees what he was given.</summary>
    public override bool BeforeCloseCheck()
    {
        if (state < Chest.giving && strip is not null) Play(ShowGoods(strip));
        return state == Chest.given;
    }

    /// <summary>The quests of the day may be explained now.</summary>
    public void CloseDaily() => CloseWindow();

    protected override void OnClose()
    {
        wndMgr.GetWindowObj<MainPanel>()?.CheckDailyTutor();
        base.OnClose();
    }

    static void SetPulse(ChestStrip.ItemInfo chest, float size) => chest.rec.Part("Chest/Body").LocalScale = new(size, size, 1f);

    static void Fade(Group group, float to) => tweenMgr.CGAlpha(group, group.Alpha, to, FadeSeconds, checkObj: true);

    void ListenToDrags()
    {
        var drags = Part("ButtonContinue").GetOrAdd<PointerTrigger>();
        Vector2 last = default;
        drags.On(PointerKind.BeginDrag, e => last = e.Place);
        drags.On(PointerKind.Drag, e =>
        {
            // the row belongs to the player once it has come to rest
            if (strip is null || state != Chest.waiting) return;
            var row = Part("Chests/Body");
            strip.Scroll -= row.ToLocal(e.Place).X - row.ToLocal(last).X;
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
