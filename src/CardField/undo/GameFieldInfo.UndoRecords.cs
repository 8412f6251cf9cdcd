// Notes of what a move changes, taken before it changes.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Copies the values out of the card, so that later changes to it don't reach the note, and
    /// they suffice to rebuild a card that is destroyed.
    /// </summary>
    void AddCardActInfo(Cell card, CardActType actType)
    {
        var act = undo.Add<UserActCardInfo>();
        act.card_id = card.card_id;
        act.card_type = card.card;
        act.suit_type = card.suit;
        act.card_place = card.place;
        act.act_type = actType;
        act.user_total_field_card_count = userTotalFieldCardCount;
        // Stored reversed, because TurnDown writes it straight into the card.
        act.is_up = !card.is_up;
    }

    /// <summary>
    /// Must be called while the card still has its old modifier. RestoreModifier writes these
    /// fields back, so a new modifier field has to be added in both places.
    /// </summary>
    void AddModActInfo(Cell card, CardActModType modActType)
    {
        // A view from an earlier undo would still show the old modifier's return while the card
        // changes again.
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
        act.mod_act_type = modActType;
        act.mod_count = card.mod_count;
        act.is_open = card.is_open;
    }

    /// <summary>Notes the current combo. The caller adds the card that is about to join it.</summary>
    UserActComboInfo AddComboActInfo(int cardId, ComboActType actType)
    {
        var act = undo.Add<UserActComboInfo>();
        act.act_type = actType;
        act.card_id = cardId;
        combos.Note(act);
        return act;
    }

    /// <summary>
    /// The count is what the move adds and not the total; UndoChips subtracts it.
    /// </summary>
    void AddChipsActInfo(int cardId, int count)
    {
        var act = undo.Add<UserActChipsInfo>();
        act.count = count;
        act.card_id = cardId;
    }

    /// <summary>
    /// The array is kept as it is and not copied, so the caller must not change it afterwards.
    /// UndoPlusCardInfo finds the show by comboId and the cards by these ids.
    /// </summary>
    void AddPlusCardActInfo(int comboId, int fromCardId, int[] createCardArr, PlusCardActType cardSourceType)
    {
        var act = undo.Add<UserActPlusCardInfo>();
        act.combo_id = comboId;
        act.from_card_id = fromCardId;
        act.create_card_id_arr = createCardArr;
        act.card_source_type = cardSourceType;
    }

    /// <summary>
    /// The undo goes by createCardId alone, both for the show and for the card in the stock.
    /// </summary>
    void AddWildCardActInfo(int fromCardId, int createCardId, bool cardSourceType)
    {
        var act = undo.Add<UserActPlusWildCardInfo>();
        act.from_card_id = fromCardId;
        act.create_card_id = createCardId;
        act.card_source_type = cardSourceType;
    }

    /// <summary>
    /// Notes totals, so it must come before the move counts; a later call would make the undo
    /// restore the new values.
    /// </summary>
    void AddUserChainActInfo()
    {
        var act = undo.Add<UserActChainCountInfo>();
        act.user_chain_count = userChainCount;
        act.user_real_chain_count = userRealChainCount;
    }

    /// <summary>
    /// The first two values are for the dealer's plan, which takes the draw back itself; the stock
    /// count is restored by UndoUserChainPlan.
    /// </summary>
    void AddUserChainCardActInfo()
    {
        var act = undo.Add<UserActChainCardCountInfo>();
        act.user_chain_card_count = dealer.Plan.userChainCardCount;
        act.chain_length = dealer.Plan.GetChainLength();
        act.used_deck_card_count = usedDeckCardCount;
    }

    /// <summary>
    /// starCount is the gain of the move, and UndoStar passes it on with its sign turned.
    /// </summary>
    void AddUserStarActInfo(int cardId, int starCount)
    {
        var act = undo.Add<UserActStarInfo>();
        act.card_id = cardId;
        act.star_count = starCount;
    }
}
