/*
 * Joins nodes into a graph through named ports that know their partners.
 */
namespace Korva.Nodes;

/// <summary>Where a connection enters a node, or leaves it.</summary>
public sealed class NodePort(BaseNode node, string name, bool isOutput)
{
    readonly List<NodePort> connections = [];

    public BaseNode Node => node;

    public string Name => name;

    public bool IsOutput => isOutput;

    public IReadOnlyList<NodePort> Connections => connections;

    public void Connect(NodePort other)
    {
        // Entered on both sides, so one call makes a whole link.
        connections.Add(other);
        other.connections.Add(this);
    }
}
