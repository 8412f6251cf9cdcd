namespace Mirelune.Stage;

/// <summary>A text that the player writes. A tap begins it; Enter or a tap elsewhere ends it, and Tab goes on in the next field.</summary>
public partial class InputField : Control, IPointerHandler, ILateUpdate
{
    const float TwiceSeconds = .4f; // two taps at one place within this time select a word

    readonly Writer writer = new();
    string text = "";
    int selecting = -1;
    long writtenIn; // the frame whose strokes it has taken
    double lastTap = -1f;

    /// <summary>The text has changed, by typing or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>The player has pressed Enter.</summary>
    public event Action<string>? Submitted;

    /// <summary>The field has lost the focus.</summary>
    public event Action<string>? Ended;

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            writer.Set(value);
            Take();
        }
    }

    /// <summary>The most letters; 0 = any number.</summary>
    public int Limit { get => writer.Limit; set => writer.Limit = value; }

    /// <summary>Shift and Enter begin a new line.</summary>
    public bool TakesLines { get => writer.TakesLines; set => writer.TakesLines = value; }

    /// <summary>Shows the text; without one, the part "Text".</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while there is no text; without one, the part "Hint" if there is any.</summary>
    public Node? Hint { get; set; }

    /// <summary>Gives the letter to insert for one that is typed; '\0' refuses it.</summary>
    public Func<char, char>? Validate { get => writer.Validate; set => writer.Validate = value; }

    public bool IsFocused { get; private set; }

    public void Focus()
    {
        if (IsFocused || !CanAct) return;
        IsFocused = true;
        App.Pointers.Pressing += OnPress;
    }

    public void Leave()
    {
        if (!IsFocused) return;
        IsFocused = false;
        selecting = -1;
        App.Pointers.Pressing -= OnPress;
        App.Input.Writing = null;
        if (caret.Exists()) ShowCaret();
        Ended?.Invoke(text);
    }

    public virtual bool Handles(PointerKind kind) =>
        kind is PointerKind.Down or PointerKind.Up or PointerKind.Click || IsFocused && kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag;

    public virtual void OnPointer(PointerEvent e)
    {
        if (!CanAct || FindLabel() is not { } label) return;
        var letter = label.LetterAt(label.Node.ToLocal(e.Place));
        switch (e.Kind)
        {
            case PointerKind.Down when IsFocused && App.Clock.Real - lastTap < TwiceSeconds && Math.Abs(letter - writer.Caret) < 2:
                writer.SelectWord(letter);
                break;
            case PointerKind.Click when !IsFocused:
                Focus();
                writer.Move(letter, selects: false);
                break;
            case PointerKind.Down when IsFocused:
                writer.Move(letter, selects: App.Input.IsHeld(Key.Shift));
                selecting = e.Touch;
                break;
            case PointerKind.Drag when selecting == e.Touch: writer.Move(letter, selects: true); break;
            case PointerKind.Up: selecting = -1; break;
        }
        if (e.Kind == PointerKind.Down && writer.Selected.Length == 0) lastTap = App.Clock.Real;
        blink = 0f;
    }

    public void LateUpdate()
    {
        if (IsFocused)
        {
            if (!CanAct) Leave();
            else if (writtenIn != App.Clock.Frame) TakeStrokes(0);
        }
        if (IsFocused) ShowCaret();
    }

    protected override void OnEnable() => ShowText();

    protected override void OnDisable() => Leave();

    void TakeStrokes(int first)
    {
        writtenIn = App.Clock.Frame;
        var strokes = App.Input.Strokes;
        for (var i = first; i < strokes.Count && IsFocused; i++)
        {
            if (strokes[i].Key is Key.Tab && Neighbour(strokes[i].Shift) is var next && next != this)
            {
                Leave();
                next.Focus();
                next.TakeStrokes(i + 1);
                next.ShowCaret(); // the system's text input stays open
            }
            else Take(strokes[i]);
        }
    }

    /// <summary>The next field of the same window, or with Shift the one before.</summary>
    InputField Neighbour(bool before)
    {
        var window = Node;
        while (window.Parent is { } parent && window.Get<Group>() is null) window = parent;
        var fields = window.All<InputField>().FindAll(static field => field.CanAct);
        return fields[(fields.IndexOf(this) + (before ? fields.Count - 1 : 1)) % fields.Count];
    }

    void Take(Stroke stroke)
    {
        blink = 0f;
        if (stroke.Key is Key.Enter && !(TakesLines && stroke.Shift))
        {
            Submitted?.Invoke(text);
            Leave();
            return;
        }
        if (stroke.Key is Key.Escape)
        {
            Leave();
            return;
        }
        writer.Take(stroke);
        if (writer.Text != text) Take();
    }

    void Take()
    {
        text = writer.Text;
        ShowText();
        Changed?.Invoke(text);
    }

    void OnPress(Graphic? hit)
    {
        for (var node = hit?.Node; node is not null; node = node.Parent)
            if (node == Node) return;
        Leave();
    }
}
