using Korva.Utilites;

// Now and then a level is dealt by a harder plan: once in each window of so many levels, at a random place in it.
public sealed partial class LocationCheckHelper
{
    struct Window
    {
        public int current, next_start, next; // levels so far, the chosen place, and where the window ends
    }

    readonly FieldRandom random = new((uint)Random.Shared.Next());
    readonly Window[] windows = new Window[5]; // by plan; the main plan has none

    void ClearLevelCounters() => Array.Clear(windows);

    static (LevelCounterPlan Medium, LevelCounterPlan High) PlansFor(int extra_count) => extra_count >= 1
        ? (LevelCounterPlan.medium_extra, LevelCounterPlan.heigth_extra)
        : (LevelCounterPlan.medium_no_extra, LevelCounterPlan.heigth_no_extra);

    LevelCounterPlan GetPlan(int extra_count)
    {
        var (medium, high) = PlansFor(extra_count);
        return IsLevelCounter(high) ? high : IsLevelCounter(medium) ? medium : LevelCounterPlan.main;
    }

    bool IsLevelCounter(LevelCounterPlan plan) =>
        plan != LevelCounterPlan.main && windows[(int)plan].current == windows[(int)plan].next_start;

    void OnLevelCounter(LevelInfo level)
    {
        var (medium, high) = PlansFor(level.extra_count);
        var plan = (LevelCounterPlan)level.level_plan;
        if (plan != medium && plan != high)
        {
            windows[(int)medium].current++;
            windows[(int)high].current++;
            CheckLevelCounter(medium);
            CheckLevelCounter(high);
            return;
        }

        // a plan that is due but had to give way keeps its turn
        var other = plan == medium ? high : medium;
        AddLevelCounter(plan);
        if (!IsLevelCounter(other)) AddLevelCounter(other);
    }

    void AddLevelCounter(LevelCounterPlan plan)
    {
        windows[(int)plan].current++;
        CheckLevelCounter(plan);
    }

    void CheckLevelCounter(LevelCounterPlan plan)
    {
        ref var window = ref windows[(int)plan];
        if (window.current < window.next) return;

        var length = MainTableUtillity.GetConstVal(csvconst, plan switch
        {
            LevelCounterPlan.medium_no_extra => ConstType.levelBalance1extra0,
            LevelCounterPlan.heigth_no_extra => ConstType.levelBalance2extra0,
            LevelCounterPlan.medium_extra => ConstType.levelBalance1extra1,
            _ => ConstType.levelBalance2extra1,
        });
        window.current = window.next;
        window.next_start = window.next + random.Range(0, length);
        window.next += length;
    }

    GameFieldInfo.Config GetGameConfig(LevelInfo level)
    {
        int Const(ConstType type) => MainTableUtillity.GetConstVal(csvconst, type);
        var config = LevelConfig(level);
        config.score_card = config.coins_card = Const(ConstType.costPileCard);
        config.score_add_card = config.coins_add_card = Const(ConstType.costPileCardAdd);
        config.coins_deck_card = Const(ConstType.costSavedCard);
        config.coins_deck_card_add = Const(ConstType.costSavedCardAdd);
        config.coins_combo_add_gold_200 = Const(ConstType.combo10Coins);
        return config;
    }
}
