using Korva.Nodes.TextNodes;

namespace Korva.Nodes;

/// <summary>The talk of a visit. It is walked one node at a time, and only forwards: a new walk needs a new graph.</summary>
public sealed class TextGraph(BaseNode[] nodes)
{
    /// <summary><c>question_selected</c> is no kind of node, but how a chosen answer is shown.</summary>
    public enum NodeType { start, speech_client, speech_self, question, action, end, narrator, question_selected }

    BaseNode[] nodeHistory = [];
    readonly Dictionary<BaseNode, int> portDic = [];
    BaseNode? curNode;

    /// <summary>The nodes that were visited, the first one first.</summary>
    public BaseNode[] GetNodeHistory() => nodeHistory;

    public BaseNode[] GetNodes() => [.. nodes];

    /// <summary>The answer that a question was given; -1 for a line that the talk has passed, 0 for one that it hasn't.</summary>
    public int GetNodeHistoryPort(BaseNode node) => portDic.GetValueOrDefault(node);

    /// <param name="isEndNode">Nothing follows. Always false right after an answer.</param>
    /// <param name="portIndex">The answer, if the talk is at a question.</param>
    /// <returns>false when there is no way on.</returns>
    public bool NextNode([NotNullWhen(true)] out BaseNode? node, out bool isEndNode, int portIndex)
    {
        isEndNode = true;
        var answer = curNode is QuestionNode ? portIndex : -1;
        if (!(curNode is null ? TryGetStartNode(out node) : TryGetOutputNode(curNode, answer, out node))) return false;

        portDic[curNode ?? node] = answer;
        curNode = node;
        nodeHistory = ArrayTool.AddToArray(nodeHistory, node);
        isEndNode = answer < 0 && !TryGetOutputNode(node, -1, out _);
        return true;
    }

    /// <summary>The first node with an input that nothing leads to.</summary>
    bool TryGetStartNode([NotNullWhen(true)] out BaseNode? start)
    {
        start = Array.Find(nodes, static node => node.Ports.Any(static port => port is { IsOutput: false, Connections.Count: 0 }));
        return start is not null;
    }

    static bool TryGetOutputNode(BaseNode node, int portIndex, [NotNullWhen(true)] out BaseNode? outNode)
    {
        outNode = null;
        if (portIndex < 0)
        {
            foreach (var port in node.Ports)
                if (port.IsOutput && GetConnectionNode(port, out outNode)) return true;
            return false;
        }
        var name = QuestionNode.PortOf(portIndex);
        if (node.Port(name) is { } answer) return GetConnectionNode(answer, out outNode);

        App.Log.Error($"can't find port=[{name}], aweleble port={string.Join(",", node.Ports.Select(static port => port.Name))}"); // sic
        return false;
    }

    static bool GetConnectionNode(NodePort port, [NotNullWhen(true)] out BaseNode? outNode)
    {
        outNode = port.Connections.Count > 0 ? port.Connections[0].Node : null;
        return outNode is not null;
    }
}
