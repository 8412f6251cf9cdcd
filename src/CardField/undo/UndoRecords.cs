// What a move has changed, kept until the move is taken back.

public enum CardActType { face_up, to_hand, destroy_from_field, destroy_from_hand }

public enum CardActModType { change, destroy }

public enum ComboActType { add_field_card, reset_by_deck }

/// <summary>
/// Together with an id this is the key under which PaidCoins.Pay remembers a payment, so the same
/// card can pay once as card and again as coins_mod without one reducing the other.
/// </summary>
public enum CoinsActType { card, coins_mod, jekpot_card, combo, star_1, star_2, star_3, chain }

public enum PlusCardActType { card, combo }

/// <summary>
/// UndoJournal.Add stamps move_index with the current move, and Exists and TakeBack pass over notes
/// with another number. A note that is restamped would no longer be found by the undo of its own
/// move.
/// </summary>
public abstract class UserActInfo
{
    public int move_index; // the move that the note belongs to
}

public sealed class UserActCardInfo : UserActInfo
{
    public int card_id;
    public CardType card_type;
    public SuitType suit_type;
    public StartCardPlace card_place;
    public CardActType act_type;
    public int user_total_field_card_count;
    public bool is_up; // the face that the undo gives back
}

public sealed class UserActModInfo : UserActInfo
{
    public int card_id;
    public CardType card_type;
    public SuitType suit_type;
    public CardModifier modifier;
    public SuitType modifier_suit, modifier_suit_1, modifier_suit_2, modifier_suit_3;
    public CardActModType mod_act_type;
    public int mod_count;
    public bool is_open;
}

public sealed class UserActComboInfo : UserActInfo
{
    public ComboActType act_type;
    public int card_id, combo_id;
    public ComboType combo_type;
    public int user_combo_card_count, combo_card_count, user_combo_index, user_combo_count;
    /// <summary>
    /// The three lists belong to the note for good and can't be swapped. A note that is used again
    /// brings them along, so their contents have to be replaced, not added to.
    /// </summary>
    public readonly sPoolInfo<SuitType> suit_arr = new();
    public readonly sPoolInfo<CardModifier> view_mod_arr = new(); // before the card
    public readonly sPoolInfo<CardModifier> add_mod_arr = new(); // with the card
}

public sealed class UserActStarInfo : UserActInfo
{
    public int card_id, star_count;
}

/// <summary>Stays when its move is taken back.</summary>
public sealed class UserActCoinsInfo
{
    /// <summary>
    /// The most that was due so far for this source and id. After 50, a claim of 80 pays 30 and
    /// raises the count to 80; a later claim of 60 pays nothing.
    /// </summary>
    public int count, card_id;
    public CoinsActType coins_source_type;
}

public sealed class UserActChipsInfo : UserActInfo
{
    public int count, card_id;
}

public sealed class UserActPlusCardInfo : UserActInfo
{
    public int combo_id, from_card_id;
    /// <summary>
    /// Empty from the start, so a note that created no cards can be looped over without a null
    /// check.
    /// </summary>
    public int[] create_card_id_arr = [];
    public PlusCardActType card_source_type;
}

public sealed class UserActPlusWildCardInfo : UserActInfo
{
    public int from_card_id, create_card_id;
    public bool card_source_type; // true: not from a card of the field
}

public sealed class UserActChainCountInfo : UserActInfo
{
    public int user_chain_count, user_real_chain_count;
}

public sealed class UserActChainCardCountInfo : UserActInfo
{
    public int user_chain_card_count, chain_length, used_deck_card_count;
}
