using Korva.Nodes;
using SalonWrapContent;

/// <summary>The talk of a reading. An entry is as high as its text needs.</summary>
public sealed class MainSalonWrapContent : SalonBaseWrapContent<NodeInfo, SalonWrapItem>
{
    const float Heading = 106f, Card = 218f, LineEdges = 78f, AnswerEdges = 90f, LeastWithPrice = 260f;

    // set in the template: the texts of the entries' patterns
    public Label? narrator_text, client_text, owner_text, answer_text;

    protected override float GetItemSize(NodeInfo data) => data.type switch
    {
        _ when data.is_select => Heading,
        TextGraph.NodeType.narrator => GetTextHeight(narrator_text, data.key) + LineEdges,
        TextGraph.NodeType.speech_client => GetTextHeight(client_text, data.key) + LineEdges,
        TextGraph.NodeType.speech_self or TextGraph.NodeType.question_selected => GetTextHeight(owner_text, data.key) + LineEdges,
        TextGraph.NodeType.question => Math.Max(GetTextHeight(answer_text, data.key) + AnswerEdges, data.item_pay == PlayerItemType.none ? 0f : LeastWithPrice),
        TextGraph.NodeType.action => Card,
        _ => 0f,
    };

    static float GetTextHeight(Label? text, string key) =>
        text?.Measure(LocalizationUtility.Get(key), text.Node.MakeRect().Width).Y ?? 0f;
}
