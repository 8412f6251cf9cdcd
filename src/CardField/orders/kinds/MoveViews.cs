// Cards on their way. Each order moves the object of its card's standing order.

public class ShowFieldMoveView : MoveView
{
    /// <summary>
    /// Times come in pairs: the tm value is the full length and the curtm value what has passed of
    /// it, counted up from zero.
    /// </summary>
    public float tmmove, curtmmove, tmwait, curtmwait, tmwait_sound, curtmwait_sound;
    public Vector2 from, to;
    public float start_angle_z, start_angle_y, start_angle_x, start_color, angle;
    public CardType card_type;
    public bool is_sound;
    public int move_depth;
    public bool enabled;
}

public class ShowDeckMoveView : MoveView
{
    public float tmmove, curtmmove, tmscale, curtmscale, tmwait, curtmwait;
    public Vector2 from, to;
    public float max_y, gravity, speed;
    public CardType card_type;
    public bool is_sound;

    /// <summary>
    /// Sets up a throw that ends at the height where it began: speed is what a body needs to be
    /// back after tmMove under this gravity. With tmMove .4 and gravity 1000, speed is 200; the
    /// peak is 20 units up, at .2.
    /// </summary>
    public void SetMove(float tmMove, float gravity)
    {
        this.tmmove = tmMove;
        this.gravity = gravity;
        // Restarts only the flight. The clocks for waiting and scaling keep their values.
        curtmmove = 0;
        speed = tmMove * gravity * .5f;
    }
}

public class MoveHandView : MoveView
{
    public CardType card_type;
    public float tmmove, curtmmove, tmshadow, curtmshadow, start_angle;
    public Vector2 from_pos, field_to_pos;
    public int total_field_card_count;
    public bool is_complete_card, is_combo_enabled;
}

/// <summary>A card flies and turns round once on the last part of its way.</summary>
public abstract class TurningCardView : MoveView
{
    public float tmmove, curtmmove, tmrotate, curtmrotate, card_angle;
    public Vector2 from_pos, field_to_pos;
}

/// <summary>
/// Adds no fields. It is a type of its own because orders are stored and looked up by type.
/// </summary>
public class MoveHandUndoView : TurningCardView;

public class MoveDeckHandView : MoveView
{
    public Vector3 shadow_pos;
    public StartCardPlace init_place;
    public CardType init_card;
    public SuitType init_suit;
    /// <summary>
    /// MoveDeckCardToHand2 derives tmupdown from the flight, as half of tmmove less .03, so a
    /// flight of .3 gives .12. A tmmove of .06 or less would leave nothing for it.
    /// </summary>
    public float tmwait, curtmwait, tmmove, curtmmove, tmupdown, curtmupdown, tmshadow, curtmshadow, start_angle;
    public bool is_down_pos;
    public Vector2 from_pos;
    public float move_dist;
    public Vector2 field_to_pos, view_from_pos, view_to_pos;
}

public class MoveDeckHandUndoView : MoveView
{
    public CardType init_card;
    public SuitType init_suit;
    /// <summary>
    /// The depth of this order can change while it runs: ClearCardMoveUndo rewrites it when the
    /// stock makes room.
    /// </summary>
    public float tmmove, curtmmove, tmupdown, curtmupdown, start_angle;
    public bool is_down_pos;
    public Vector2 from_pos;
    public float move_dist;
    public Vector2 field_to_pos, view_from_pos, view_to_pos;
}

public class MoveCardView : MoveView
{
    public CardType card_type;
    /// <summary>
    /// tmmove can be 0 with from equal to to, when CheckDeckDepth only puts the depth right, so
    /// don't divide by it unchecked.
    /// </summary>
    public float tmwait, curtmwait, tmmove, curtmmove;
    public Vector2 from, to;
    public int start_depth;
}

public class MoveHandDeckUpDown : MoveView
{
    public CardType card_type;
    public float tmwait, curtmwait, tmmove, curtmmove;
    /// <summary>
    /// MoveHandDeck swaps these two for the way back. The card's own x and y stay unchanged, as
    /// only the picture goes below the screen.
    /// </summary>
    public Vector2 from, to;
    public int start_depth;
    public bool is_down;
}

public class ExtraAddMoveCardView : MoveView
{
    public Vector2 from, to;
    public float tmwait, curtmwait, tmmove, curtmmove;
    public bool is_sound;
    public CardType card_type;
}

public class WildCardMoveView : MoveView
{
    public float tmwait, curtmwait, tmmove, curtmmove;
    public bool isdown;
    /// <summary>
    /// AddWildCard sets all three to the hand's place, so the order itself carries no distance.
    /// </summary>
    public Vector2 hand_pos, from, to;
}

/// <summary>A refused card shakes and settles back.</summary>
public class EmptyMoveView : MoveView
{
    public CardType card_type;
    public float init_x, init_y, init_angle, tmwait, tmmove, curtmmove;
    public float dir = 1, angle = 1, dist = 1, last_dist;
    public int count;
}

/// <summary>A card that an undo has returned pulses and swings out.</summary>
public class UndoCardEmptyMove : MoveView
{
    public CardType card_type;
    public float init_x, init_y, init_angle, tmmove, curtmmove, tmscale, curtmscale, scale_dir;
    public float dir = 1, angle = 1, dist = 1, last_dist;
    public int count;
}

public class MoveDestroyCardBack : MoveView
{
    public float tmmove, curtmmove, card_angle;
    public int card_depth;
    public float from_alpha, to_alpha, from_scale, to_scale;
}

public class MoveDestroyCardFromDeck : MoveView
{
    public float tmmove, curtmmove, from_alpha, to_alpha;
    public Vector2 from, to;
}

public class MoveDestroyCardToHandView : MoveView
{
    public float tmmove, curtmmove, from_alpha, to_alpha;
    public Vector2 from, to;
}

public class CardFallView : MoveView
{
    public CardType init_card;
    public SuitType init_suit;
    public float init_angle;
    public bool init_up, cur_up;
    /// <summary>
    /// DropCard sets one axis to 1 and the other to 0, dir to 1 or -1, and makes each field card
    /// wait .05 longer than the one before.
    /// </summary>
    public float tmwait, curtmwait, curtmmove, x_axis, y_axis, dir, speed, angle_speed, cur_angle;
    public readonly List<MoveView> mod_arr = []; // what lies on the card and falls with it
}

public class BotCardTapView : MoveView
{
    public Vector2 pos;
    public float tmmove, curtmmove;
}

public class BotTapWait : BaseView
{
    public float tmmove, curtmmove;
}
