using Korva.Nodes.TextNodes;

namespace Korva.Nodes;

/// <summary>The talk of a visit. It is walked one node at a time, and only forwards: a new walk needs a new graph.</summary>
public sealed class TextGraph(BaseNode[] nodes)
{
    /// <summary><c>question_selected</c> is no kind of node: an answer that was given is shown so.</summary>
    public enum NodeType { start, speech_client, speech_self, question, action, end, narrator, question_selected }

    BaseNode[] node_history = [];
    readonly Dictionary<BaseNode, int> port_dic = [];
    BaseNode? cur_node;

    /// <summary>The nodes that were visited, the first one first.</summary>
    public BaseNode[] GetNodeHistory() => node_history;

    public BaseNode[] GetNodes() => [.. nodes];

    /// <summary>The answer with which a question was left; -1 for a line that was left, 0 for what wasn't.</summary>
    public int GetNodeHistoryPort(BaseNode node) => port_dic.GetValueOrDefault(node);

    /// <param name="is_end_node">Nothing follows. After an answer that is not looked at.</param>
    /// <param name="port_index">The answer, if a question is left.</param>
    /// <returns>false when there is no way on.</returns>
    public bool NextNode([NotNullWhen(true)] out BaseNode? node, out bool is_end_node, int port_index)
    {
        is_end_node = true;
        var answer = cur_node is QuestionNode ? port_index : -1;
        if (!(cur_node is null ? TryGetStartNode(out node) : TryGetOutputNode(cur_node, answer, out node))) return false;

        port_dic[cur_node ?? node] = answer;
        cur_node = node;
        node_history = ArrayTool.AddToArray(node_history, node);
        is_end_node = answer < 0 && !TryGetOutputNode(node, -1, out _);
        return true;
    }

    /// <summary>The first one that could be led to and isn't.</summary>
    bool TryGetStartNode([NotNullWhen(true)] out BaseNode? start)
    {
        start = Array.Find(nodes, static node => node.Ports.Any(static port => port is { IsOutput: false, Connections.Count: 0 }));
        return start is not null;
    }

    static bool TryGetOutputNode(BaseNode node, int port_index, [NotNullWhen(true)] out BaseNode? out_node)
    {
        out_node = null;
        if (port_index < 0)
        {
            foreach (var port in node.Ports)
                if (port.IsOutput && GetConnectionNode(port, out out_node)) return true;
            return false;
        }
        var name = QuestionNode.PortOf(port_index);
        if (node.Port(name) is { } answer) return GetConnectionNode(answer, out out_node);

        App.Log.Error($"can't find port=[{name}], aweleble port={string.Join(",", node.Ports.Select(static port => port.Name))}"); // sic
        return false;
    }

    static bool GetConnectionNode(NodePort port, [NotNullWhen(true)] out BaseNode? out_node)
    {
        out_node = port.Connections.Count > 0 ? port.Connections[0].Node : null;
        return out_node is not null;
    }
}
