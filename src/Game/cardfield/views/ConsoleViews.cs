// Counters and boosters of the console below the field.

public partial class ConsoleCoinsChainView : BaseView
{
    /// <summary>
    /// A recycled record begins again with its first values, so value is 0 until whoever adds the
    /// record sets it.
    /// </summary>
    public int value;
    public float tmwait, curtmwait;
}

public partial class ConsoleCoinsChainUndoView : BaseView
{
    /// <summary>
    /// The same fields as in ConsoleCoinsChainView, yet neither class derives from the other: a
    /// search for one type does not find the other.
    /// </summary>
    public int value;
    public float tmwait, curtmwait;
}

public partial class ConsoleChipsChainView : BaseView
{
    public int value;
    public float tmwait, curtmwait;
}

public partial class ConsoleChipsChainUndoView : BaseView
{
    public int value;
    public float tmwait, curtmwait;
}

public partial class ConsoleChipsChainSyncView : BaseView
{
    public int value;
}

public partial class ConsoleStarChainSyncView : BaseView
{
    public int value;
}

public partial class ConsoleStarChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    public int value, star_index;
    /// <summary>
    /// Each duration has its own counter, so waiting, moving and the star run separately. With
    /// tmmove 0.5 and curtmmove 0.25 the move is half done; that share needs a duration above 0.
    /// </summary>
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

public partial class ConsoleUndoStarChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    public int value, star_index;
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

public partial class ConsolePerkChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    /// <summary>
    /// The enum by which Badge.Of finds a card's row; for none it returns null.
    /// </summary>
    public CardModifier mod_type;
    public int combo_count, point_count, value, index;
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

public partial class ConsoleUndoPerkChainView : MoveView
{
    public Vector2 start_pos, to_pos;
    public CardModifier mod_type;
    public int combo_count, point_count, value, index;
    public float tmwait, curtmwait, tmmove, curtmmove, tmstar, curtmstar;
}

public partial class ConsoleUndoPerkChainCountView : MoveView
{
    public CardModifier mod_type;
    public int combo_count, point_count, value, index;
    public float tmwait, curtmwait;
}

public partial class ConsoleScoreChainView : MoveView
{
    public int value;
    public float tmwait, curtmwait;
}

public partial class ConsoleCoinsChainSyncView : BaseView
{
    public int value;
}

public partial class ConsoleChestAnimView : BaseView
{
    public float tmwait, curtmwait;
}

public partial class ConsoleBottomMoveToEndView : BaseView
{
    /// <summary>
    /// No counter of passed seconds stands beside this duration, unlike the tmwait pairs above.
    /// </summary>
    public float tm_wait;
}

public partial class EnableBoosterView : BaseView
{
    public PlayerItemType booster_type;
    /// <summary>
    /// False in a fresh record, so one that should switch the booster on has to set it.
    /// </summary>
    public bool enable;
    public float tmmove;
}

public partial class UpdateBoosterLabelView : BaseView
{
    /// <summary>
    /// Names only the booster; the record brings no number for the label.
    /// </summary>
    public PlayerItemType booster_type;
}
