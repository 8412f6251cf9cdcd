// Notes of what a move changes, taken before it changes.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Rank and suit are copied because the card itself may be gone by the time of the undo;
    /// BringBackToHand makes it again from this note.
    /// </summary>
    void AddCardActInfo(Cell card, CardActType act_type)
    {
        var act = undo.Add<UserActCardInfo>();
        act.card_id = card.card_id;
        act.card_type = card.card;
        act.suit_type = card.suit;
        act.card_place = card.place;
        act.act_type = act_type;
        act.user_total_field_card_count = user_total_field_card_count;
        // Holds the opposite of the state at this moment, and TurnDown writes it back as it is:
        // noted while is_up is true, the card gets false on undo.
        act.is_up = !card.is_up;
    }

    /// <summary>
    /// Copies the whole state of the modifier, as one change can touch several of these values. A
    /// show of an earlier undo on this card is ended first, so it doesn't run into the new change.
    /// </summary>
    void AddModActInfo(Cell card, CardActModType mod_act_type)
    {
        RemoveView<CardModUndoView>(card.card_id);
        var act = undo.Add<UserActModInfo>();
        act.card_id = card.card_id;
        act.card_type = card.card;
        act.suit_type = card.suit;
        act.modifier = card.modifier;
        act.modifier_suit = card.modifier_suit;
        act.modifier_suit_1 = card.modifier_suit_1;
        act.modifier_suit_2 = card.modifier_suit_2;
        act.modifier_suit_3 = card.modifier_suit_3;
        act.mod_act_type = mod_act_type;
        act.mod_count = card.mod_count;
        act.is_open = card.is_open;
    }

    /// <summary>The combo as it stands. The card that is about to join it is added by the caller.</summary>
    UserActComboInfo AddComboActInfo(int card_id, ComboActType act_type)
    {
        var act = undo.Add<UserActComboInfo>();
        act.act_type = act_type;
        act.card_id = card_id;
        // The combo data is filled in by combos. The note is returned so that the caller can add
        // what isn't part of the combo yet.
        combos.Note(act);
        return act;
    }

    void AddChipsActInfo(int card_id, int count)
    {
        // Holds the amount won, not the total, because UndoChips subtracts it.
        var act = undo.Add<UserActChipsInfo>();
        act.count = count;
        act.card_id = card_id;
    }

    void AddPlusCardActInfo(int combo_id, int from_card_id, int[] create_card_arr, PlusCardActType card_source_type)
    {
        var act = undo.Add<UserActPlusCardInfo>();
        act.combo_id = combo_id;
        act.from_card_id = from_card_id;
        // The array itself is kept, not a copy, so the caller must not change it afterwards:
        // UndoPlusCardInfo removes the cards by these ids.
        act.create_card_id_arr = create_card_arr;
        act.card_source_type = card_source_type;
    }

    void AddWildCardActInfo(int from_card_id, int create_card_id, bool card_source_type)
    {
        var act = undo.Add<UserActPlusWildCardInfo>();
        act.from_card_id = from_card_id;
        // Serves twice on undo: it finds the running show and the card in the stock.
        act.create_card_id = create_card_id;
        act.card_source_type = card_source_type;
    }

    /// <summary>
    /// Both counts are noted as they stand, so this has to be called before the move changes them.
    /// </summary>
    void AddUserChainActInfo()
    {
        var act = undo.Add<UserActChainCountInfo>();
        act.user_chain_count = user_chain_count;
        act.user_real_chain_count = user_real_chain_count;
    }

    /// <summary>
    /// Call it before the plan goes on to its next run. Length and cards played must belong to the
    /// same run, since UndoUserChainPaln takes one from the other to find what was lost.
    /// </summary>
    void AddUserChainCardActInfo()
    {
        var act = undo.Add<UserActChainCardCountInfo>();
        act.user_chain_card_count = dealer.Plan.user_chain_card_count;
        act.chain_length = dealer.Plan.GetChainLength();
        act.used_deck_card_count = used_deck_card_count;
    }

    /// <summary>
    /// The stars that were added, not the new total; UndoStar takes exactly this number off again.
    /// </summary>
    void AddUserStarActInfo(int card_id, int star_count)
    {
        var act = undo.Add<UserActStarInfo>();
        act.card_id = card_id;
        act.star_count = star_count;
    }
}
