// Orders that take effect on the frame in which they are played.

public class SetCardPosView : BaseView
{
    public float x, y, angle;
    public int depth;
    public bool is_up, is_open;
    public CardType card_type;
    public StartCardPlace init_place;
    public CardChanger changer;
}

public class SetCardDepthView : BaseView
{
    public int depth;
    public bool is_up;
    public CardType card_type;
}

public class SetCardUpView : BaseView
{
    public bool is_up;
    public CardType card_type;
    public SuitType suit_type;
}

public class SetCardAlphaView : MoveView
{
    /// <summary>
    /// Holds two alpha values and a time to go between them, so this order describes a fade and not
    /// a single step.
    /// </summary>
    public float tm_wait, from_alpha, to_alpha, tm_move, cur_tm_move;
}

/// <summary>
/// Carries no data: that the order is there is the whole message.
/// </summary>
public class CorrectBottomView : BaseView;

public class FieldBoundsView : MoveView
{
    public Vector2 start, end;
}

public class CardSelectView : MoveView
{
    public SelectType select_type;
    /// <summary>
    /// The corners are kept one by one, so the outline need not lie parallel to the axes.
    /// </summary>
    public Vector2 up_left_corner, up_right_corner, down_right_corner, down_left_corner;
    public float x, y, angle;
    public bool is_top;
}

public class CardSelectPosView : MoveView
{
    public Vector2 up_left_corner, up_right_corner, down_right_corner, down_left_corner;
    public float x, y, angle;
}

public class BoxSelectView : MoveView
{
    public Vector2 up_left_corner, up_right_corner, down_rigth_corner, down_left_corner; // sic
}

public class BoxSelectPosView : MoveView
{
    /// <summary>
    /// Spelled as in BoxSelectView, while the card selection orders have down_right_corner. Code
    /// shared between the two kinds must use both spellings, and a rename has to cover each user of
    /// the field.
    /// </summary>
    public Vector2 up_left_corner, up_right_corner, down_rigth_corner, down_left_corner;
}

public class CardDisabledDepthView : BaseView
{
    public bool is_desabled;
}

public class EditorModSuitColor : BaseView
{
    public CardType card_type;
    public CardModifier mod_type;
}

public class EditorUpdateInfoView : BaseView;
