// Undo of modifiers and of what a combo had counted.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Relies on the first pass of CardPlayUndo, which has already rebuilt cards destroyed by this
    /// move. If the card is missing, its modifier is skipped and the rest of the undo goes on.
    /// </summary>
    void UndoModInfo(UserActModInfo act)
    {
        if (GetCard(act.card_id) is { } card) RestoreModifier(card, act);
        else LogTrace?.Invoke($"undo problem can't get card for UndoModInfo id={act.card_id}");
    }

    /// <summary>
    /// There are two ways back. A change note also restores rank and suit and updates the view that
    /// is there; for other notes the modifier's views are built again. The fields are written first
    /// because the view methods read them from the card.
    /// </summary>
    void RestoreModifier(Cell card, UserActModInfo act)
    {
        card.modifier = act.modifier;
        card.modifier_suit = act.modifier_suit;
        card.modifier_suit_1 = act.modifier_suit_1;
        card.modifier_suit_2 = act.modifier_suit_2;
        card.modifier_suit_3 = act.modifier_suit_3;
        card.mod_count = act.mod_count;
        card.is_open = act.is_open;
        if (act.mod_act_type == CardActModType.change)
        {
            card.card = act.card_type;
            card.suit = act.suit_type;
            ShowChangedBack(card);
            return;
        }

        // Old views go first, or the card could end up with those of two modifiers.
        RemoveModifierViews(card.card_id);
        PrepareModifierView(card);
        if (CardRules.IsBomb(card.modifier)) ShowChangedBack(card);
        if (IsBlockCard(card.modifier)) MoveCardModUndo(card, .15f, .2f);
        else MoveCardModUndo(card, 0, card.modifier == CardModifier.coins ? .25f : .3f);
    }

    /// <summary>
    /// Expects a card whose old values are already restored, such as the rank passed on for c_up
    /// and c_down. Modifiers without a case here, other than bombs, need nothing shown.
    /// </summary>
    void ShowChangedBack(Cell card)
    {
        switch (card.modifier)
        {
            case CardModifier.c_up or CardModifier.c_down:
                CreateUpDownChangeView(card, card.card);
                break;
            case CardModifier.curtain:
                CreateCardCurtainChangeOpen(card, 0, false);
                break;
            case CardModifier.bsuit:
                RemoveModifierViews(card.card_id);
                PrepareModifierView(card);
                break;
            default:
                if (!CardRules.IsBomb(card.modifier)) break;
                CreateBombChangeCount(card);
                // The running fuse sound is ended before a new one starts, so that a bomb doesn't
                // burn with two loops.
                ClearSoundLoopEvent(WwiseName.bomb_fuse_loop, card.card_id);
                CreateSoundLoopEvent(WwiseName.bomb_fuse_loop, WwiseName.bomb_fuse_loop_stop, 0, card.card_id);
                break;
        }
    }

    /// <summary>
    /// Covers the tables in modifierTables; a table for a new modifier must be listed there, or its
    /// views will survive an undo.
    /// </summary>
    internal void RemoveModifierViews(int cardId)
    {
        foreach (var table in modifierTables)
        {
            table.ClearViewById(cardId);
            table.RemoveById(cardId);
        }
    }

    void UndoComboPointInfo(UserActComboInfo act)
    {
        // These three must be read before Restore overwrites the combo. A count of 3 now against 2
        // in the note means that the move completed a combo.
        var cur = combos.Current.id;
        var old = combos.user_combo_card_count;
        var completed = combos.user_combo_count != act.user_combo_count;
        combos.Restore(act);
        ChangeUserComboMusicInstance();

        // A drawn card had reset the combo and added nothing to it, so there is no point to take
        // away; the row is just shown again.
        if (act.act_type == ComboActType.reset_by_deck)
        {
            LogTrace?.Invoke("perk problem: undo 2");
            CreateViewNextComboUndo(0);
            return;
        }

        // Asked for after Restore, so it is the combo of the note and may differ from cur.
        var combo = GetComboInfo();
        LogTrace?.Invoke($"chest value problem: undo!!! add_field_card next_combo_info.id={combo.id}, cur_combo_info.id={cur}, old_user_combo_card_count={old}");
        // The note was taken before the card joined: with 2 cards noted, the point to clear is the
        // third.
        ClearComboPoint(combo, act.user_combo_card_count + 1);
        if (old > 0) ShowPointGoingBack(act, combo, old);
        if (!completed)
        {
            if (IsAnyView<ComboNextUndoView>()) CreateViewNextComboUndo(0); // a row that is still on its way back has one light less
            return;
        }

        CreateViewNextComboUndo(.15f);
        var wait = 0f;
        // Entries that are no perks are skipped without adding to the wait, yet keep their
        // position: perk, none, perk gives positions 1 and 3 with waits 0 and .05.
        for (var k = 0; k < act.view_mod_arr.Count; k++)
        {
            var perk = act.view_mod_arr[k];
            if (!CardRules.IsPerk(perk)) continue;
            CreateConsolePerkEnableView(perk, combo.id, combo.card_count, k + 1, wait);
            CreateConsoleUndoPerkView(perk, combo.card_count, k + 1, PerkCount(perk), wait);
            wait += .05f;
        }
        // Must follow the loop above, which shows the perk counts as they were before this
        // subtracts from them.
        if (act.combo_type == ComboType.star) TakePerksBack(act, combo);
    }

    /// <summary>
    /// Each perk that the combo had given is taken off once, so one that is listed twice loses 2.
    /// The later views start .05 apart.
    /// </summary>
    void TakePerksBack(UserActComboInfo act, ComboInfo combo)
    {
        var wait = 0f;
        for (var k = 0; k < act.add_mod_arr.Count; k++)
        {
            var perk = act.add_mod_arr[k];
            if (!CardRules.IsPerk(perk)) continue;
            LogTrace?.Invoke($"chest value problem: undo!!! mod={perk}");
            // A ref, so the new value goes into the game's own counter. It stops at 0 if the perk
            // has been used since.
            ref var count = ref PerkCount(perk);
            count = Math.Max(0, count - 1);
            CreateConsoleUndoPerkCountView(perk, combo.card_count, k + 1, count, wait);
            wait += .05f;
        }
    }

    /// <summary>
    /// Sends back the light, the suit and at most one perk, all for the same point. A negative
    /// card_id, or a card that isn't in the game, gives suit none.
    /// </summary>
    void ShowPointGoingBack(UserActComboInfo act, ComboInfo combo, int point)
    {
        var suit = act.card_id >= 0 && GetCard(act.card_id) is { } card ? card.suit : SuitType.none;
        var place = GetCardPos(act.card_id);
        var cell = AddView<ComboPointUndoView>(-1);
        cell.combo_id = combo.id;
        cell.combo_type = combo.type;
        cell.combo_count = combo.card_count;
        cell.point_count = point;
        cell.suit_type = suit;

        var flight = AddView<FlyComboSuitUndoView>(-1);
        flight.suit_type = suit;
        flight.field_pos = place;
        flight.combo_count = combo.card_count;
        flight.point_count = point;
        flight.tmmove = .5f;

        // Only the last perk added gets a badge; without any, the method ends with the suit's
        // flight.
        var perk = act.add_mod_arr.Count > 0 ? act.add_mod_arr[act.add_mod_arr.Count - 1] : CardModifier.none;
        if (!CardRules.IsPerk(perk)) return;
        var badge = AddView<FlyComboPerkUndoView>(-1);
        badge.mod_type = perk;
        badge.field_pos = place;
        badge.combo_count = combo.card_count;
        badge.point_count = point;
        // Shorter than the suit's .5, so the badge lands first.
        badge.tmmove = .35f;
    }
}
