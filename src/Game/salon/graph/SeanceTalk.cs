using Korva.Nodes;
using Korva.Nodes.TextNodes;

/// <summary>Walks through a talk and turns each step into entries to show. Knows no window.</summary>
/// <param name="visit">Says what the good answers cost; without it they cost what the talk says.</param>
public sealed class SeanceTalk(TextGraph graph, CSVSalonSeanceData? visit)
{
    /// <summary>The card of this talk, once it was offered.</summary>
    public ActionNode? Card { get; private set; }

    /// <summary>The question that waits for an answer.</summary>
    public QuestionNode? Question => graph.GetNodeHistory() is [.., QuestionNode question] ? question : null;

    /// <param name="answer">Counts only when a question waits.</param>
    /// <param name="isLast">Nothing follows.</param>
    /// <returns>false when there is no way on.</returns>
    public bool TryGoOn(int answer, out NodeInfo[] shown, out bool isLast)
    {
        shown = [];
        while (graph.NextNode(out var node, out isLast, answer))
        {
            // one card is laid in a talk; a second one would wait for a tap that nobody can make
            if (node is ActionNode card && (Card ??= card) != card) continue;

            shown = NodeToInfo(node);
            return true;
        }
        return false;
    }

    /// <summary>All that was said so far, with the chosen answer in place of each question.</summary>
    public NodeInfo[] Retell()
    {
        var story = new List<NodeInfo>();
        foreach (var node in graph.GetNodeHistory())
            if (node is QuestionNode question) story.Add(UsedQuestionToInfo(question, graph.GetNodeHistoryPort(node)));
            else if (node is not ActionNode) story.AddRange(NodeToInfo(node));
        return [.. story];
    }

    public NodeInfo UsedQuestionToInfo(QuestionNode question, int portIndex) =>
        new() { type = TextGraph.NodeType.question_selected, key = question.questions[portIndex].key, question_index = portIndex };

    NodeInfo[] NodeToInfo(BaseNode node) => node switch
    {
        SpeechClientNode line => [new() { type = line.GetNodeType(), key = line.key, emotion = line.emotion }],
        ActionNode card => [new() { type = card.GetNodeType(), key = card.key, card_type = card.crad }],
        LineNode line => [new() { type = line.GetNodeType(), key = line.key }],
        QuestionNode question => [new() { type = question.GetNodeType(), is_select = true, key = "" }, .. question.questions.Select(Answer)],
        _ => [],
    };

    NodeInfo Answer(QuestionData answer, int index)
    {
        if (answer.item_pay != PlayerItemType.none && visit is not null) (answer.item_pay, answer.count_pay) = (visit.answer_perk, visit.answer_perk_count);
        return new()
        {
            type = TextGraph.NodeType.question, key = answer.key, question_index = index,
            item_pay = answer.item_pay, count_pay = answer.count_pay, item_reward = answer.item_reward, count_reward = answer.count_reward,
        };
    }
}
