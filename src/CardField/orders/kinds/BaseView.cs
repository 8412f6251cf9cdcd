/// <summary>
/// An order to the screen: the base of everything that the card field tells it. The field never draws: it adds orders to its tables, and
/// the level on screen plays and drops them. Used orders are taken again, with their initial values. In the fields tm… is a duration
/// and curtm… the seconds of it that have passed.
/// </summary>
public class BaseView
{
    public bool active;
    public bool init; // set once the screen has found or made what the order drives
    public int card_id; // -1: belongs to no card

    /// <summary>What the order moves on the screen. No rule looks at it.</summary>
    public IHeld? held;

    public virtual void OnInit() { }

    public virtual void OnRemove() => held = null;

    public virtual void OnClearView()
    {
        held?.LetGo(this);
        held = null;
    }
}

/// <summary>What the screen holds for an order as long as it stands.</summary>
public interface IHeld
{
    void LetGo(BaseView order);
}

/// <summary>An order that drives one object on the screen.</summary>
public class MoveView : BaseView
{
    public int depth;
    public bool is_up;
    public bool is_open;
    public float alpha;
}

/// <summary>A standing order: how one card looks as long as it is there.</summary>
public class BaseCardView : MoveView
{
    public float init_x, init_y, init_angle;
    public SuitType init_suit;
    public CardType init_card;
    public CardChanger init_changer;
    public StartCardPlace init_place;
}
