// Combos, the special cards that pay out, and the coins and chips that fly for them.

public class ShowCombo : BaseView
{
    public ComboType combo_type;
    public int combo_id;
    public float tmmove, curtmmove;
    public bool play_sound;
}

public class ComboNextView : BaseView
{
    public int combo_id;
    public ComboType combo_type;
    public int combo_count, point_count;
    public float tmwait, curtmwait, tmmove, curtmmove;
    public bool play_sound, combo_cell_show, show_combo;
}

public class ComboNextUndoView : BaseView
{
    public int combo_id;
    public ComboType combo_type;
    public int combo_count, point_count, user_point_count;
    public float tmwait, curtmwait, tmmove, curtmmove;
    public bool play_sound, combo_cell_show;
    public readonly sPoolInfo<SuitType> suit_arr = new();
    public readonly sPoolInfo<CardModifier> mod_arr = new();
}

public class ComboPointView : BaseView
{
    public int combo_id;
    public ComboType combo_type;
    public SuitType suit_type;
    public int combo_count, point_count;
    public float tmwait, curtmwait, tmmove, curtmmove;
}

public class ComboPointUndoView : BaseView
{
    public int combo_id;
    public ComboType combo_type;
    public SuitType suit_type;
    public int combo_count, point_count;
    public float tmwait, curtmwait, tmmove, curtmmove;
}

/// <summary>The sign of a card flies into its light on the combo strip, or back with the card.</summary>
public abstract class ComboSignView : MoveView
{
    public Vector2 field_pos, from, to;
    public int combo_count, point_count;
    public float tmwait, curtmwait, tmmove, curtmmove;
    public bool iswait_end;
}

public class FlyComboSuitView : ComboSignView
{
    public SuitType suit_type;
}

public class FlyComboSuitUndoView : ComboSignView
{
    public SuitType suit_type;
}

public class ComboPerkView : BaseView
{
    public int combo_id;
    public ComboType combo_type;
    public CardModifier mod_type;
    public int combo_count, point_count;
    public float tmwait, curtmwait, tmmove, curtmmove;
}

public class FlyComboPerkView : ComboSignView
{
    public CardModifier perk_type;
}

public class FlyComboPerkUndoView : ComboSignView
{
    public CardModifier mod_type;
}

public class ComboPerkPointView : BaseView
{
    public int combo_id;
    public CardModifier mod_type;
    public int combo_count, point_count;
    public float tmwait, curtmwait;
}

public enum WildStage { comes, rests, gives, drops }

/// <summary>A won wild card shows itself and flies into the stock.</summary>
public class ShowWildCardView : MoveView
{
    public int field_card_id; // -1: from a combo
    public CardType card;
    public WildStage state;
    public float tmstartangle, curtmstartangle, tmwaitmove, curtmwaitmove, tmmove, curtmmove, start_angle;
    public Vector2 from, to, card_pos;
    public int card_depth;
    public bool move_from_top, isdown, disable_deck_card;
}

public enum PlusStage { comes, gives, leaves }

/// <summary>A plus card shows itself and hands its new cards to the stock.</summary>
public class ShowPlusCardView : MoveView
{
    public PlusStage state;
    public int[] create_card_arr = []; // ids of the new cards
    public int curcount;
    public float tmwaitmove, curtmwaitmove, tmmove, curtmmove, tmstartangle, curtmstartangle, start_angle;
    public Vector2 from, to;
    public bool move_from_top;
    public int field_card_id; // -1: from a combo
    public bool disable_deck_card;

    /// <summary>Its new cards are still to come into the stock.</summary>
    public bool HoldsCards => state == PlusStage.comes;
}

public class ShowJackpotCardView : MoveView
{
    public const int Staying = 2, Fading = 3; // states: while it is seen, and afterwards

    public int field_card_id, coins_count, state;
    public float tmwaitmove, curtmwaitmove, tmstartangle, curtmstartangle, tmmove, curtmmove, start_angle;
    public Vector2 from, to, card_pos;
    public bool move_from_top, isdown;
}

public enum EntranceStage { comes, rests, flies }

public class StartJackpotShowView : MoveView
{
    public Vector2 from, to, field_center, field_top;
    public float angle, tmwait, tmmove, curtmmove, tmscale, curtmscale, tmflyangle, curtmflyangle, tmangle, curtmangle, flyangle;
    public EntranceStage state;
    public bool enabled, is_end_angle;
}

public class AddComboDeckCardView : MoveView
{
    public CardType card;
    public Vector2 from, to, card_pos;
    public bool isdown;
    public float tmwait, curtmwait, tmmove, curtmmove, tmscale, curtmscale;
    public bool wait_action;
    public int field_card_id;
}

/// <summary>Points at the wild booster when it would finish a combo.</summary>
public class WildCardComboMove : BaseView
{
    public float tmwait, curtmwait;
}

/// <summary>A coin or a chip: it grows where it begins, then flies, and turns all the way.</summary>
public abstract class CoinFlightView : MoveView
{
    public float tmcoins, curtmcoins, tmwait, curtmwait, tmmove, curtmmove, tmscale, curtmscale;

    // its flight on the canvas, as the screen lays it out
    public Vector2 from, to;
    public float size, full_size = 1f; // when it begins to grow, and when it flies
    public int frame; // of its turn, 1 and up
    public CoinWay way;
}

/// <summary>Straight into a counter, with a dip on the way there, or back to where it was won.</summary>
public enum CoinWay { straight, dip, back }

public class CoinsMoveComboView : CoinFlightView
{
    public int coins_index;
    public Vector3 start_scale, start_pos;
    public Vector2 offset_pos;
    public Vector3 to_pos;
    public bool is_start_move, is_star1_move, is_star2_move, is_star3_move, custom_move;
}

public class CoinsMoveComboUndoView : CoinFlightView
{
    public int coins_index;
    public Vector3 start_scale, start_pos;
    public Vector2 offset_pos;
    public Vector3 to_pos;
    public bool is_sound, is_start_move, is_star1_move, is_star2_move, is_star3_move;
}

public class CoinsMoveComboWndView : CoinFlightView
{
    public int coins_index;
    public Vector2 start_scale, start_pos, to_pos;
}

public class CoinsMoveUndoWndView : CoinFlightView
{
    public int coins_index;
    public Vector2 start_scale, start_pos, to_pos;
    public float init_angle, init_x, init_y;
}

public class ChipsMoveComboView : CoinFlightView
{
    public int index;
    public Vector3 start_scale, start_pos;
    public Vector2 offset_pos;
    public Vector3 to_pos;
}

public class ChipsMoveUndoWndView : CoinFlightView
{
    public int index;
    public Vector2 start_scale, start_pos, to_pos;
    public float init_angle, init_x, init_y;
}

public class AddJackpotComboView : MoveView
{
    public float tmwait, curtmwait, tmmove, curtmmove;
    public Vector2 from, to;
    public int coins_count;
    public bool iswnd_wait;
}
