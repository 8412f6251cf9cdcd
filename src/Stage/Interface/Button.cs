namespace Mirelune.Stage;

/// <summary>
/// Acts on a click. It gives way under the finger, rises under the mouse and turns grey when it is switched off; pictures for
/// these states take the place of the shades.
/// </summary>
public class Button : Control, IPointerHandler, ILateUpdate
{
    static readonly Color pressedShade = Color.Grey(.86f), offShade = new(.55f, .52f, .58f);

    enum Look { Plain, Over, Pressed, Off }

    Spring spring;
    Look look;
    Picture? plain, shown;
    bool pressed, over;

    public event Action? Clicked;

    /// <summary>Without one, the picture's variant "_Down".</summary>
    public Picture? PressedPicture { get; set; }

    /// <summary>Without one, the picture's variant "_Off".</summary>
    public Picture? OffPicture { get; set; }

    /// <summary>Grows a little under the mouse, shrinks under the finger and springs back.</summary>
    public bool Springy { get; set; } = true;

    /// <summary>Changes its brightness with its state.</summary>
    public bool Shaded { get; set; } = true;

    /// <summary>Forgets all listeners but this one.</summary>
    public void OnlyOnClick(Action call) => Clicked = call;

    public virtual bool Handles(PointerKind kind) =>
        kind is PointerKind.Click or PointerKind.Down or PointerKind.Up or PointerKind.Enter or PointerKind.Exit;

    public virtual void OnPointer(PointerEvent e)
    {
        switch (e.Kind)
        {
            case PointerKind.Click when CanAct: Click(); break;
            case PointerKind.Down: pressed = true; break;
            case PointerKind.Up: pressed = false; break;
            case PointerKind.Enter: over = true; break;
            case PointerKind.Exit: over = false; break;
        }
    }

    public virtual void Click()
    {
        if (Clicked is null && Node.Behaviours.All(b => b == this || b is not IPointerHandler other || !other.Handles(PointerKind.Click)))
            App.Log.Warning($"{Node.Path} does nothing: no code handles its clicks");
        Tell();
    }

    protected void Tell() => Clicked?.Invoke();

    public virtual void LateUpdate()
    {
        // a panel that is out of reach for a moment keeps its colours; only what is switched off itself turns grey
        var now = !Interactable ? Look.Off
            : !CanAct ? Look.Plain
            : pressed && over ? Look.Pressed
            : over && App.Input.Mouse is not null ? Look.Over
            : Look.Plain;
        if (now != look) Show(now);
        if (Springy) spring.Step(Node, now switch { Look.Pressed => .94f, Look.Over => 1.03f, _ => 1f });
    }

    protected override void OnDisable()
    {
        (pressed, over) = (false, false);
        spring.Rest(Node);
        if (look != Look.Plain) Show(Look.Plain);
    }

    void Show(Look now)
    {
        look = now;
        Picture? own = null;
        if (Get<Image>() is { } face)
        {
            if (face.Picture != shown) plain = face.Picture; // the game has given it another one
            own = now switch
            {
                Look.Pressed => PressedPicture ?? plain?.Variant("_Down"),
                Look.Off => OffPicture ?? plain?.Variant("_Off"),
                _ => null,
            };
            face.Picture = shown = own ?? plain;
        }
        if (!Shaded) return;
        Shade(Node, own is not null ? Color.White : now switch { Look.Pressed => pressedShade, Look.Off => offShade, _ => Color.White });
    }
}
