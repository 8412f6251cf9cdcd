namespace Korva.Utilites;

/// <summary>Combos of three to eight cards, and how often they come.</summary>
public sealed partial class AnalyticMgr
{
    public void D2DComboFU(int location, int placement, int level_id, int star_limit, int combo_combination, int combo, int step)
    {
        Send(AnalyticEventType.combo_fu, location, placement, level_id, star_limit, combo_combination,
            StepOf(3), StepOf(4), StepOf(5), StepOf(6), StepOf(7), StepOf(8));

        int StepOf(int length) => length == combo ? step : 0;
    }

    public void D2DComboRate(int location, int placement, int level_id, int star_limit, int combo_combination, double combo_3, double combo_4,
        double combo_5, double combo_6, double combo_7, double combo_8) =>
        Send(AnalyticEventType.combo_rate, location, placement, level_id, star_limit, combo_combination,
            combo_3, combo_4, combo_5, combo_6, combo_7, combo_8);

    public void D2DComboWildRate(int location, int placement, int level_id, int star_limit, int combo_combination, double combo_3,
        double combo_4, double combo_5, double combo_6, double combo_7, double combo_8) =>
        Send(AnalyticEventType.combo_wild_rate, location, placement, level_id, star_limit, combo_combination,
            combo_3, combo_4, combo_5, combo_6, combo_7, combo_8);

    public void D2DComboWildStape(int location, int placement, int level_id, int star_limit, int combo_combination, // sic
        int combo_3, int combo_4, int combo_5, int combo_6, int combo_7, int combo_8, int field_card_count) =>
        Send(AnalyticEventType.combo_wild_step, location, placement, level_id, star_limit, combo_combination,
            combo_3, combo_4, combo_5, combo_6, combo_7, combo_8, field_card_count);
}
