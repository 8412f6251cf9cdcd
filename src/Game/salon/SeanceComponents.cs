/// <summary>A card of a reading turns, shows its face and moves to its place, step by step.</summary>
public sealed class SeanceCardMoveComponent
{
    public bool init;

    /// <summary>The player has closed the reading.</summary>
    public bool is_end_click;

    /// <summary>0 prepare, 1 narrow, 2 widen with the face, 3 turn upright, 4 move, 5 wait for the click, 6 end.</summary>
    public int state;

    public float tm_wait, tm_move, cur_tm_move;
    public Vector3 from_pos, from_angle, end_pos;
    public Rectangle? rec, parent_rec;
    public int card_type;
}

/// <summary>The same for the card of the player's own reading.</summary>
public sealed class SeanceCardPlayerMoveComponent
{
    public bool init;
    public bool is_end_click;
    public int state;
    public float tm_wait, tm_move, cur_tm_move;
    public Vector3 from_pos, from_angle, end_pos;
    public Rectangle? rec, parent_rec;
    public int card_type_player;
}

/// <summary>Money or reputation flies to its counter in the lobby.</summary>
public sealed class SeanceItemMoveComponent
{
    public int salon_seance_index;
    public int count;
    public PlayerItemType item_type;
    public Rectangle? rec;
    public Vector2 from, to;
    public float tm_wait, tm_move = 1f, cur_tm_move;
}

/// <summary>A client's portrait flies to the list of the lobby.</summary>
public sealed class SeancePersMoveComponent
{
    /// <summary>The target is known.</summary>
    public bool init;

    public string pers_name = "";
    public Rectangle? rec;
    public Vector2 from, to;
    public float tm_wait, tm_move = 1f, cur_tm_move;
}
