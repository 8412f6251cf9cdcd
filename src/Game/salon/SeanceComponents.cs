public enum CardFlightStage { begins, narrows, widens, straightens, flies, waits, ends }

/// <summary>A card turns over above the table, flies to its place, and waits there for the player.</summary>
public abstract class SeanceCardFlight : WaitMove
{
    public bool init;

    /// <summary>The player has tapped to go on: the reading takes the card over.</summary>
    public bool is_end_click;

    public CardFlightStage state;

    /// <summary>Its scale in the window that it comes from: in a low window everything is smaller.</summary>
    public float size = 1f;

    public Vector3 from_pos, from_angle, end_pos;
    public Rectangle? rec, parent_rec;

    /// <summary>Where it ends, within <see cref="parent_rec"/>.</summary>
    public Vector2? place;

    /// <summary>The picture on its face.</summary>
    public abstract string Face { get; }
}

/// <summary>A card of a client's reading.</summary>
public sealed class SeanceCardMoveComponent : SeanceCardFlight
{
    public SalonCards card_type;

    public override string Face => card_type.ToString();
}

/// <summary>A card of the player's own reading.</summary>
public sealed class SeanceCardPlayerMoveComponent : SeanceCardFlight
{
    public SalonCardsPlayer card_type_player;

    public override string Face => card_type_player.ToString();
}

/// <summary>Money or reputation flies to its counter in the lobby. Positions are in world space.</summary>
public sealed class SeanceItemMoveComponent : WaitMove
{
    public int salon_seance_index;
    public int count;
    public PlayerItemType item_type;
    public Node? rec;
    public Vector2 from, to;

    /// <summary>Its scale in the window that it comes from.</summary>
    public float size = 1f;
}

/// <summary>A client's portrait flies to the list of the lobby, once that is ready. Positions are on the canvas.</summary>
public sealed class SeancePersMoveComponent : WaitMove
{
    /// <summary>The target is known.</summary>
    public bool init;

    public string pers_name = "";
    public Rectangle? rec;
    public Vector2 from, to;
}

/// <summary>A window that counts and shows what flies to it.</summary>
public interface ISeanceReceiver
{
    void AddMoneyCounter(int salonSeanceIndex, float tmWait);

    void AddReputationCounter(int salonSeanceIndex, float tmWait);

    void ShowPersInWrap(string persName);
}

/// <summary>A reading, which takes the card that has come to its place.</summary>
public interface IFlyCardReceiver
{
    void SetFlyCard(Rectangle recCard);
}
