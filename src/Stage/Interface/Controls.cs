namespace Mirelune.Stage;

/// <summary>What can be switched off and greyed.</summary>
public abstract class Control : Behaviour
{
    public bool Interactable { get; set; } = true;
}

public partial class Button : Control, IPointerHandler
{
    public event Action? Clicked;

    /// <summary>Forgets all listeners but this one.</summary>
    public void OnlyOnClick(Action call) => Clicked = call;

    public virtual bool Handles(PointerKind kind) => kind is PointerKind.Click or PointerKind.Down or PointerKind.Up;

    public virtual void OnPointer(PointerEvent e)
    {
        if (Interactable && e.Kind == PointerKind.Click) Click();
    }

    public void Click() => Clicked?.Invoke();
}
