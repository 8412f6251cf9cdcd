// Cards that turn over, and modifiers that change or break.

/// <summary>A card shows its other side.</summary>
public abstract class CardTurnView : MoveView
{
    public Vector3 shadow_pos;
    /// <summary>
    /// The wait has no counter here: CardChangeView adds curtmwait itself, and CardChangeDownView
    /// does without one.
    /// </summary>
    public float tmwait, tmmove, curtmmove;
    public SuitType init_suit;
    public CardType init_card;
    public int act_index;
}

public class CardChangeView : CardTurnView
{
    public float curtmwait;
    public CardModifier init_modifier;
    public bool is_sound, is_up_sound;
}

public class CardChangeDownView : CardTurnView
{
    public bool is_down_pos;
    public Vector2 start_pos, perped_pos; // sic
}

public class CardIceModifierBase2Move : MoveView
{
    public Color color;
    public float tmwait, curtmwait, tmmove, curtmmove;
}

public class CardUpDownChangeView : MoveView
{
    public CardModifier modifier;
    public CardType card_type;
    public float tmmove, curtmmove, start_size;
    public Vector2 start_pos;
}

public class CardSuitIceChangeView : MoveView
{
    public float tmmove;
    /// <summary>
    /// The same four locks as in CardSuitIceModifierView, where the first two hold one chain and
    /// the last two the other; a chain counts as long as either of its suits is not disabled.
    /// </summary>
    public SuitType modifier_suit, modifier_suit_1, modifier_suit_2, modifier_suit_3;
}

public class CardCurtainChangeOpen : BaseView
{
    public float tmwait;
    /// <summary>
    /// All three begin as false, so an order left untouched means a curtain that closes.
    /// </summary>
    public bool is_open, immedeantly, is_moved;
}

public class CardBombChangeCount : BaseView
{
    public float tmdel, curtmdel;
    public int new_count, card_mod_count;
}

public class CardBombModBreakView : MoveView
{
    public float tmmove, curtmmove;
    public Vector2 pos;
}

public class CardModUndoView : MoveView
{
    /// <summary>
    /// Both ends of the fade are stored in the order, so one kind can serve either direction, such
    /// as 0 to 1 or 1 to 0.
    /// </summary>
    public float from_alpha, to_alpha, tmmove, curtmmove, tmwait, curtmwait;
}

/// <summary>
/// The first value is what a new order begins with when nobody sets its state, so arrives has to
/// stay in front.
/// </summary>
public enum LockBreakStage { arrives, leaves }

/// <summary>The hand's top card flies onto a locked card, breaks its lock and leaves the screen.</summary>
public abstract class LockBreakView : TurningCardView
{
    public CardType hand_card_type;
    /// <summary>
    /// The locked card has its own field, apart from the inherited card_id, which holds whatever id
    /// was given to AddView.
    /// </summary>
    public int ice_card_id;
    public float tmwait, curtmwait, tmscale, to_angle;
    public LockBreakStage state;
}

/// <summary>
/// Adds no fields; the separate type gives plain ice its own table, apart from suit and colour
/// locks.
/// </summary>
public class MoveIceBreakCard : LockBreakView;

public class MoveSuitIceBreakCard : LockBreakView
{
    public SuitType hand_suit_type;
    public int break_index;
    public bool is_break_complete;
}

public class MoveColorIceBreakCard : LockBreakView
{
    public SuitType init_suit;
    public CardType init_card, ice_card_type;
    public CardModifier mod_type;
    /// <summary>
    /// The duration tmscale comes from LockBreakView, but its counter curtmscale is declared here,
    /// as the other lock kinds have none.
    /// </summary>
    public float field_angle, curtmscale, tmangle, curtmangle;
}

public class MoveCoinsBreakCard : MoveView
{
    public int coins_count;
    public float init_x, init_y, tmmove, curtmmove;
}

public class MoveChipsBreakCard : MoveView
{
    public int chips_count;
    public float init_x, init_y, tmmove, curtmmove;
}

public class MovePerkBreakCard : MoveView
{
    public CardModifier type;
    public int combo_id;
    public ComboType combo_type;
    public int combo_count, point_count;
    public float init_x, init_y, tmmove, curtmmove;
}

/// <summary>The sun or the moon on its way to the other.</summary>
public abstract class PairBreakView : MoveView
{
    public float tmwait, curtmwait, tmmove, curtmmove, angle;
    public Vector2 from, to;
    public PairStage stage;
    public int rabbit_card_id;
}

/// <summary>
/// A new order begins with straighten, the first value, unless its creator sets another stage.
/// </summary>
public enum PairStage { straighten, light_up, meet, glow }

public class MoveSunBreakView : PairBreakView;

public class MoveMoonBreakView : PairBreakView
{
    /// <summary>
    /// The sun's order has no such field, so code that needs the meeting point has to go through
    /// the moon's order.
    /// </summary>
    public Vector2 center; // where they meet
}

public class CardCoinsView : MoveView
{
    public int coins;
    public Vector3 pos;
    public float tmmove;
}
