/// <summary>Asks the main screen to count a resource up; the data of its event.</summary>
public sealed class ShowResData
{
    public PlayerItemType restype;
    public int from, to;

    /// <summary>Seconds.</summary>
    public float tmMove;
}
