// What combos show in the row above the hand.
public sealed partial class GameFieldInfo
{
    void AddComboPointView(ComboInfo combo, SuitType suit, float start_pos_x, float start_pos_y, float tmwait)
    {
        var point = AddView<ComboPointView>(-1);
        point.combo_id = combo.id;
        point.combo_type = combo.type;
        point.combo_count = combo.card_count;
        point.point_count = combos.user_combo_card_count;
        point.suit_type = suit;
        point.tmwait = tmwait + .5f;

        var flight = AddView<FlyComboSuitView>(-1);
        flight.suit_type = suit;
        flight.field_pos = new(start_pos_x, start_pos_y);
        flight.combo_count = combo.card_count;
        flight.point_count = combos.user_combo_card_count;
        flight.tmwait = tmwait;
        flight.tmmove = .5f;

        CreateSoundEvent(tmwait, GetSoundMatch(combos.user_combo_card_count), -1);
    }

    /// <summary>A suit of the tarot flies from its card into the combo.</summary>
    public void AddComboPerkView(int combo_id, int combo_count, int point_count, ComboType combo_type, CardModifier perk_type,
        float start_pos_x, float start_pos_y, float tmwait)
    {
        var point = AddView<ComboPerkView>(-1);
        point.combo_id = combo_id;
        point.combo_type = combo_type;
        point.combo_count = combo_count;
        point.point_count = point_count;
        point.mod_type = perk_type;
        point.tmwait = tmwait + .35f;

        var flight = AddView<FlyComboPerkView>(-1);
        flight.perk_type = perk_type;
        flight.field_pos = new(start_pos_x, start_pos_y);
        flight.combo_count = combo_count;
        flight.point_count = point_count;
        flight.tmwait = tmwait;
        flight.tmmove = .35f;
    }

    void CreateViewNextCombo(float tmwait, float tmmove, bool play_sound)
    {
        var combo = GetComboInfo();
        var view = AddView<ComboNextView>(-1);
        view.combo_id = combo.id;
        view.combo_type = combo.type;
        view.combo_count = combo.card_count;
        view.point_count = combos.user_combo_card_count;
        view.tmwait = tmwait;
        view.tmmove = tmmove;
        view.play_sound = play_sound;
    }

    /// <summary>Puts the combo of an earlier move back, with what it had collected.</summary>
    void CreateViewNextComboUndo(float tmwait)
    {
        var combo = GetComboInfo();
        ClearViewTable<ComboNextView>();
        ClearViewTable<ComboNextUndoView>(); // of a move taken back just before: only the last state counts
        var view = AddView<ComboNextUndoView>(-1);
        view.combo_id = combo.id;
        view.combo_type = combo.type;
        view.combo_count = combo.card_count;
        view.point_count = view.user_point_count = combos.user_combo_card_count;
        view.tmwait = tmwait;
        view.tmmove = .15f;
        LevelCombos.Copy(combos.user_combo_card_suit_table, view.suit_arr);
        LevelCombos.Copy(combos.user_combo_card_mod_table, view.mod_arr);
    }

    /// <summary>A card leaves its combo before all that it sent there has arrived. What other cards have sent goes on.</summary>
    void ClearComboPoint(ComboInfo combo, int point)
    {
        RemoveViews<ComboPointView>(light => light.combo_id == combo.id && light.point_count == point);
        RemoveViews<ComboPerkView>(mark => mark.combo_id == combo.id && mark.point_count == point);
        RemoveViews<FlyComboSuitView>(sign => sign.combo_count == combo.card_count && sign.point_count == point);
        RemoveViews<FlyComboPerkView>(sign => sign.combo_count == combo.card_count && sign.point_count == point);
    }
}
