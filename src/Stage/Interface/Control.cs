namespace Mirelune.Stage;

/// <summary>Anything that a player operates, and that can be switched off.</summary>
public abstract class Control : Behaviour
{
    public bool Interactable { get; set; } = true;

    /// <summary>Whether it reacts now: neither itself nor a group around it is switched off.</summary>
    public bool CanAct
    {
        get
        {
            if (!Interactable || !Running) return false;
            for (var node = Node; node is not null; node = node.Parent)
                if (node.Get<Group>() is { Interactable: false, Enabled: true }) return false;
            return true;
        }
    }

    /// <summary>Shades every graphic from this node down, except for controls within, which shade themselves.</summary>
    protected static void Shade(Node node, in Color shade)
    {
        var behaviours = node.Behaviours;
        for (var i = 0; i < behaviours.Count; i++)
            if (behaviours[i] is Graphic graphic) graphic.Shade = shade;
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Get<Control>() is null) Shade(children[i], shade);
    }
}
