using Korva.Nodes;

/// <summary>What the list of a reading shows in one entry.</summary>
public struct NodeInfo
{
    /// <summary>The heading over the answers of a question.</summary>
    public bool is_select;

    public TextGraph.NodeType type;
    public SalonCards card_type;
    public PlayerItemType item_pay, item_reward;
    public int count_pay, count_reward;
    public string key;
    public SalonEmotion emotion;

    /// <summary>The answer's place in its question, from 0.</summary>
    public int question_index;

    /// <summary>In which phase of the reading an answer was given.</summary>
    public int phase_index;
}
