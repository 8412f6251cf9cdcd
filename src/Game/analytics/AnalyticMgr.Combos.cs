/*
 * Reports combos by length, with one value for each length from three to eight. The values go to
 * Send by position, after the same five that tell the level and its setting, so the order of the
 * six lengths must stay as it is.
 */
namespace Korva.Utilites;

/// <summary>Combos of three to eight cards, and how often they come.</summary>
public sealed partial class AnalyticMgr
{
    /// <summary>
    /// Only the slot of the given length carries the step: combo 5 with step 12 sends 0, 0, 12, 0,
    /// 0, 0. A length outside three to eight sends six zeros, and the event still goes out.
    /// </summary>
    public void D2DComboFU(int location, int placement, int levelId, int starLimit, int comboCombination, int combo, int step)
    {
        Send(AnalyticEventType.combo_fu, location, placement, levelId, starLimit, comboCombination,
            StepOf(3), StepOf(4), StepOf(5), StepOf(6), StepOf(7), StepOf(8));

        int StepOf(int length) => length == combo ? step : 0;
    }

    public void D2DComboRate(int location, int placement, int levelId, int starLimit, int comboCombination, double combo3, double combo4,
        double combo5, double combo6, double combo7, double combo8) =>
        Send(AnalyticEventType.combo_rate, location, placement, levelId, starLimit, comboCombination,
            combo3, combo4, combo5, combo6, combo7, combo8);

    public void D2DComboWildRate(int location, int placement, int levelId, int starLimit, int comboCombination, double combo3,
        double combo4, double combo5, double combo6, double combo7, double combo8) =>
        Send(AnalyticEventType.combo_wild_rate, location, placement, levelId, starLimit, comboCombination,
            combo3, combo4, combo5, combo6, combo7, combo8);

    /// <summary>
    /// Whole numbers here, not rates, and the count of field cards follows as a last value.
    /// </summary>
    public void D2DComboWildStape(int location, int placement, int levelId, int starLimit, int comboCombination, // sic
        int combo3, int combo4, int combo5, int combo6, int combo7, int combo8, int fieldCardCount) =>
        Send(AnalyticEventType.combo_wild_step, location, placement, levelId, starLimit, comboCombination,
            combo3, combo4, combo5, combo6, combo7, combo8, fieldCardCount);
}
