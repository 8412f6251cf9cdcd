// The four weeks of the calendar: behind the player, now, or still to come.
public sealed partial class DailyBonus
{
    const int Weeks = 4;

    sealed record WeekInfo(Node number_go, Node select_go, Node check_go)
    {
        public static WeekInfo Find(Node weeks, int week) =>
            new(weeks.Part($"Number{week + 1}"), weeks.Part($"Select{week + 1}"), weeks.Part($"Check{week + 1}"));

        public void Show(int away) => (number_go.Active, select_go.Active, check_go.Active) = (away > 0, away == 0, away < 0);
    }

    WeekInfo[] weekArr = [];
    int lit = Weeks;

    /// <summary>Highlights the last week first and then one after another back to this one, as the row scrolls.</summary>
    void ShowWeeks(int now)
    {
        weekArr = [.. Enumerable.Range(0, Weeks).Select(week => WeekInfo.Find(Part("back/Week"), week))];
        LightWeek(Weeks - 1);
        for (var week = Weeks - 2; week >= now; week--)
        {
            var next = week;
            tweenMgr.Wait(.5f + ScrollSeconds * (Weeks - 1 - week), Node, () => LightWeek(next));
        }
    }

    void LightWeek(int now)
    {
        if (now >= lit) return; // the player has skipped ahead
        lit = now;
        for (var week = 0; week < Weeks; week++) weekArr[week].Show(week - lit);
    }

    [Sample("Windows/Prefabs/DailyBonus")]
    public static void Show(Node window)
    {
        const int today = 11;
        for (var week = 0; week < Weeks; week++) WeekInfo.Find(window.Part("back/Week"), week).Show(week - (today - 1) / ChestStrip.DaysOfWeek);
        ChestStrip strip = new(window.Part("Chests"), today, today) { Scroll = ChestStrip.PlaceOf(today) };
        var chest = strip.TakeToday();
        strip.StepBack(1f);
        chest.rec.LocalPosition = default;
        chest.anim.SetTrigger("Jump");
        window.Part<Group>("Hint").Alpha = 1f;
    }
}
