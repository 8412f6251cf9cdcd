// What combos show in the row above the hand.
public sealed partial class GameFieldInfo
{
    void AddComboPointView(ComboInfo combo, SuitType suit, float startPosX, float startPosY, float tmWait)
    {
        var point = AddView<ComboPointView>(-1);
        point.combo_id = combo.id;
        point.combo_type = combo.type;
        point.combo_count = combo.card_count;
        point.point_count = combos.user_combo_card_count;
        point.suit_type = suit;
        point.tmwait = tmWait + .5f;

        var flight = AddView<FlyComboSuitView>(-1);
        flight.suit_type = suit;
        flight.field_pos = new(startPosX, startPosY);
        flight.combo_count = combo.card_count;
        flight.point_count = combos.user_combo_card_count;
        flight.tmwait = tmWait;
        flight.tmmove = .5f;

        CreateSoundEvent(tmWait, GetSoundMatch(combos.user_combo_card_count), -1);
    }

    /// <summary>A suit of the tarot flies from its card into the combo.</summary>
    public void AddComboPerkView(int comboId, int comboCount, int pointCount, ComboType comboType, CardModifier perkType,
        float startPosX, float startPosY, float tmWait)
    {
        var point = AddView<ComboPerkView>(-1);
        point.combo_id = comboId;
        point.combo_type = comboType;
        point.combo_count = comboCount;
        point.point_count = pointCount;
        point.mod_type = perkType;
        point.tmwait = tmWait + .35f;

        var flight = AddView<FlyComboPerkView>(-1);
        flight.perk_type = perkType;
        flight.field_pos = new(startPosX, startPosY);
        flight.combo_count = comboCount;
        flight.point_count = pointCount;
        flight.tmwait = tmWait;
        flight.tmmove = .35f;
    }

    void CreateViewNextCombo(float tmWait, float tmMove, bool playSound)
    {
        var combo = GetComboInfo();
        var view = AddView<ComboNextView>(-1);
        view.combo_id = combo.id;
        view.combo_type = combo.type;
        view.combo_count = combo.card_count;
        view.point_count = combos.user_combo_card_count;
        view.tmwait = tmWait;
        view.tmmove = tmMove;
        view.play_sound = playSound;
    }

    /// <summary>Puts the combo of an earlier move back, with what it had collected.</summary>
    void CreateViewNextComboUndo(float tmWait)
    {
        var combo = GetComboInfo();
        ClearViewTable<ComboNextView>();
        ClearViewTable<ComboNextUndoView>(); // of a move taken back just before: only the last state counts
        var view = AddView<ComboNextUndoView>(-1);
        view.combo_id = combo.id;
        view.combo_type = combo.type;
        view.combo_count = combo.card_count;
        view.point_count = view.user_point_count = combos.user_combo_card_count;
        view.tmwait = tmWait;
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
