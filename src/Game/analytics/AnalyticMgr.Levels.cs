namespace Korva.Utilites;

/// <summary>How levels are played, and what is paid and won there.</summary>
public sealed partial class AnalyticMgr
{
    public void LevelStart(int location, int location2, int placement, int level, int xbt, int player_coins, int player_stars,
        int player_chips, int buff_active) { }

    public void LevelWin(int location, int placement, int level, int xbt, int request_extra, int[] combo, int used_wild, int used_undo,
        int used_extra, int coins_reward, int player_coins, int stars_reward, int player_stars, int chips_reward, int player_chips,
        int cards, int cards_all, int cards_to_extra, int moons, int buff_active) { }

    public void LevelLose(int location, int placement, int level, int xbt, int request_extra, int[] combo, int used_wild, int used_undo,
        int used_extra, int coins_reward, int player_coins, int stars_reward, int player_stars, int chips_reward, int player_chips,
        int cards, int cards_all, int cards_to_extra, int buff_active) { }

    public void TLELevelStart(int location, int placement, int level, int player_coins, int player_chips) { }

    public void TLELevelWin(int location, int placement, int level, int request_extra, int used_wild, int used_undo, int used_extra,
        int coins_reward, int player_coins, int chips_reward, int player_chips) { }

    public void TLELevelLose(int location, int placement, int level, int request_extra, int used_wild, int used_undo, int used_extra,
        int coins_reward, int player_coins, int chips_reward, int player_chips) { }

    public void D2DLevelUp(int level) { }

    public void D2DStartProgressionEvent() { }

    public void D2DEndProgressionEvent(int level_num) { }

    public void D2DComboRate(int location, int placement, int level_id, int star_limit, int combo_combination, double combo_3, double combo_4,
        double combo_5, double combo_6, double combo_7, double combo_8) { }

    public void D2DComboWildRate(int location, int placement, int level_id, int star_limit, int combo_combination, double combo_3, double combo_4,
        double combo_5, double combo_6, double combo_7, double combo_8) { }

    public void AppsFlyerLevel10Win() { }

    public void AppsFlyerLevel18Win() { }

    public void AppsFlyerLevel32Win() { }

    public void D2DOpenStore(int location, int placement, int level, int level_tle, string Source_Type_General, string Source_Type_Detailed,
        int coins_balance, int taro_part, int star_balance, int user_category) { }

    public void D2DCoinsGet(int location, int placement, int level, int level_tle, int xbt, string Source_Type_General,
        string Source_Type_Detailed, string IAP_ID, int Amount, int player_coins) { }

    public void D2DCoinsSpend(int location, int placement, int level, int level_tle, int xbt, GameType game_type, string Spend_Type_General,
        string Spend_Type_Detailed, int Amount, int player_coins) { }

    public void D2DBonusSpend(int location, int placement, int level, int level_tle, int xbet, PlayerItemType booster, int amount,
        int player_balance) { }

    public void D2DChipsGet(int location, int placement, string source_type_general, string IAP_ID, int amount, int xbet, int player_balance) { }

    public void D2DMoonGet(int location, int placement, int amount, int player_amount) { }

    public void PerksGet(int location, int placement, PlayerItemType perk, int amount) { }
}
