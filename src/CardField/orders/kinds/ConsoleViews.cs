// Counters and boosters of the console below the field.

public class ConsoleCoinsChainView : BaseView
{
    public int value;
    public float tmwait, curtmwait;
}

/// <summary>
/// The fields match ConsoleCoinsChainView, but tables are keyed by the exact type, so a separate
/// class lets undo orders be found and removed without touching the others.
/// </summary>
public class ConsoleCoinsChainUndoView : BaseView
{
    public int value;
    /// <summary>
    /// The creator sets tmwait alone; curtmwait begins at 0 again even in a used order, because
    /// AddView restores the initial values.
    /// </summary>
    public float tmwait, curtmwait;
}

public class ConsoleChipsChainView : BaseView
{
    public int value;
    public float tmwait, curtmwait;
}

public class ConsoleChipsChainUndoView : BaseView
{
    public int value;
    public float tmwait, curtmwait;
}

/// <summary>
/// There is no wait among its fields, so a delay can't be asked for through this order.
/// </summary>
public class ConsoleChipsChainSyncView : BaseView
{
    public int value;
}

public class ConsoleStarChainSyncView : BaseView
{
    public int value;
}

public class ConsoleStarChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    public int value, star_index;
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

/// <summary>
/// Repeats the fields of ConsoleStarChainView without a common base; a field that both directions
/// need has to be added twice.
/// </summary>
public class ConsoleUndoStarChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    public int value, star_index;
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

public class ConsolePerkChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    public CardModifier mod_type;
    public int combo_count, point_count, value, index;
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

public class ConsoleUndoPerkChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    public CardModifier mod_type;
    public int combo_count, point_count, value, index;
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

/// <summary>
/// Unlike ConsoleUndoPerkChainView it has no positions and no flight time, just a wait before the
/// count.
/// </summary>
public class ConsoleUndoPerkChainCountView : MoveView
{
    public CardModifier mod_type;
    public int combo_count, point_count, value, index;
    public float tmwait, curtmwait;
}

public class ConsoleScoreChainView : MoveView
{
    public int value;
    public float tmwait, curtmwait;
}

public class ConsoleCoinsChainSyncView : BaseView
{
    public int value;
}

public class ConsoleChestAnimView : BaseView
{
    public float tmwait, curtmwait;
}

public class ConsoleBottomMoveToEndView : BaseView
{
    public float tm_wait;
}

public class EnableBoosterView : BaseView
{
    public PlayerItemType booster_type;
    /// <summary>
    /// False unless the creator sets it, so an order left as it comes from AddView asks for the
    /// booster to be disabled.
    /// </summary>
    public bool enable;
    public float tmmove;
}

/// <summary>
/// Names the booster but carries no count or text; what the label shows has to come from elsewhere.
/// </summary>
public class UpdateBoosterLabelView : BaseView
{
    public PlayerItemType booster_type;
}
