namespace Korva.Utilites;

/// <summary>By which plan a deck is dealt: now and then a medium or a high one, counted separately for decks with bought cards.</summary>
public enum LevelCounterPlan { main, medium_no_extra, heigth_no_extra, medium_extra, heigth_extra } // sic

/// <summary>Paces the harder plans: each comes once in a span of levels, at a random place in it.</summary>
/// <param name="draw">Draws a whole number, at least the first and below the second.</param>
public sealed class DeckPlans(PlayerTables records, GameTables tables, Func<int, int, int> draw)
{
    PlayerLevelCounter Counter => records.Single<PlayerLevelCounter>();

    /// <summary>The plan that is due for a deck.</summary>
    public LevelCounterPlan GetNext(int extraCount)
    {
        var (medium, high) = Of(extraCount);
        return IsDue(high) ? high : IsDue(medium) ? medium : LevelCounterPlan.main;
    }

    /// <summary>Counts an ended level for both harder plans, except for one that is due but had to give way to the other.</summary>
    public void OnLevelEnd(in LevelInfo info)
    {
        var (medium, high) = Of(info.extra_count);
        if (info.level_plan == (int)high) Count(high, medium);
        else if (info.level_plan == (int)medium) Count(medium, high);
        else
        {
            CurrentCount(medium)++;
            CurrentCount(high)++;
            BeginSpan(medium);
            BeginSpan(high);
        }
    }

    static (LevelCounterPlan Medium, LevelCounterPlan High) Of(int extraCount) => extraCount <= 0
        ? (LevelCounterPlan.medium_no_extra, LevelCounterPlan.heigth_no_extra)
        : (LevelCounterPlan.medium_extra, LevelCounterPlan.heigth_extra);

    bool IsDue(LevelCounterPlan plan) => NextStart(plan) == CurrentCount(plan);

    void Count(LevelCounterPlan played, LevelCounterPlan other)
    {
        CurrentCount(played)++;
        BeginSpan(played);
        if (IsDue(other)) return; // keeps its turn

        CurrentCount(other)++;
        BeginSpan(other);
    }

    /// <summary>Draws the plan's place in the next span of levels, once the last span is over.</summary>
    void BeginSpan(LevelCounterPlan plan)
    {
        ref var current = ref CurrentCount(plan);
        ref var next = ref NextCount(plan);
        if (current < next) return;

        current = next;
        next += tables.GetConst(plan switch
        {
            LevelCounterPlan.medium_no_extra => ConstType.levelBalance1extra0,
            LevelCounterPlan.heigth_no_extra => ConstType.levelBalance2extra0,
            LevelCounterPlan.medium_extra => ConstType.levelBalance1extra1,
            _ => ConstType.levelBalance2extra1,
        });
        NextStart(plan) = draw(current, next);

        var key = PlanKey(plan);
        CDebug.Log($"check level counter: current_count_{key}={current}, next_count_{key}={next}, next_count_start_{key}={NextStart(plan)}");
    }

    ref int CurrentCount(LevelCounterPlan plan) => ref Pick(plan, ref Counter.cb1e0, ref Counter.cb2e0, ref Counter.cb1e1, ref Counter.cb2e1);

    ref int NextCount(LevelCounterPlan plan) => ref Pick(plan, ref Counter.nb1ce0, ref Counter.nb2ce0, ref Counter.ncb1e1, ref Counter.ncb2e1);

    ref int NextStart(LevelCounterPlan plan) => ref Pick(plan, ref Counter.nscb1e0, ref Counter.nscb2e0, ref Counter.nscb1e1, ref Counter.nscb2e1);

    static ref int Pick(LevelCounterPlan plan, ref int mediumNoExtra, ref int heigthNoExtra, ref int mediumExtra, ref int heigthExtra)
    {
        switch (plan)
        {
            case LevelCounterPlan.medium_no_extra: return ref mediumNoExtra;
            case LevelCounterPlan.heigth_no_extra: return ref heigthNoExtra;
            case LevelCounterPlan.medium_extra: return ref mediumExtra;
            default: return ref heigthExtra;
        }
    }

    static string PlanKey(LevelCounterPlan plan) => plan switch
    {
        LevelCounterPlan.medium_no_extra => "b1_e0",
        LevelCounterPlan.heigth_no_extra => "b2_e0",
        LevelCounterPlan.medium_extra => "b1_e1",
        _ => "b2_e1",
    };
}
