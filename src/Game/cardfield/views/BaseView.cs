/// <summary>
/// Base of everything that the card field tells the screen. The field never draws: it adds such records to its
/// tables, and the level on screen plays and drops them. Records are recycled and begin with their first values.
/// In their fields tm… is a duration and curtm… the seconds of it that have passed.
/// </summary>
public class BaseView
{
    public bool active;
    public bool init; // set once the screen has found or made what the record drives
    public int card_id; // -1: belongs to no card

    public virtual void OnInit() { }

    public virtual void OnRemove() { }

    public virtual void OnClearView() { }
}

/// <summary>A record that drives one object on the screen.</summary>
public partial class MoveView : BaseView
{
    public int depth;
    public bool is_up;
    public bool is_open;
    public float alpha;
}

/// <summary>The standing view of one card.</summary>
public partial class BaseCardView : MoveView
{
    public float init_x, init_y, init_angle;
    public SuitType init_suit;
    public CardType init_card;
    public CardChanger init_changer;
    public StartCardPlace init_place;
}
