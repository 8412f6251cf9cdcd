namespace Mirelune.Stage;

/// <summary>What can be switched off and greyed.</summary>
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
}

public partial class Button : Control, IPointerHandler
{
    public event Action? Clicked;

    /// <summary>Forgets all listeners but this one.</summary>
    public void OnlyOnClick(Action call) => Clicked = call;

    public virtual bool Handles(PointerKind kind) => kind is PointerKind.Click or PointerKind.Down or PointerKind.Up;

    public virtual void OnPointer(PointerEvent e)
    {
        if (e.Kind == PointerKind.Click && CanAct) Click();
    }

    public void Click() => Clicked?.Invoke();
}
