namespace Korva.Utilites;

public sealed partial class AnalyticMgr
{
    public void D2DComboFU(int location, int placement, int level_id, int star_limit, int combo_combination, int combo, int step) { }

    public void D2DComboWildStape(int location, int placement, int level_id, int star_limit, int combo_combination,
        int combo_3, int combo_4, int combo_5, int combo_6, int combo_7, int combo_8, int field_card_count) { }
}
