namespace Mirelune.Stage;

public enum TextAlign { Left, Center, Right }

public enum TextAnchor { Top, Middle, Bottom }

/// <summary>Text in an interface rectangle.</summary>
public sealed partial class Label : Graphic
{
    string key = "", text = "", style = "text";
    float size = 42f, lineSpacing = 1f;
    TextAlign align = TextAlign.Center;
    bool wraps, tabular, capitals;
    int edition = -1;

    /// <summary>The text's key in <see cref="App.Words"/>; empty = the text is set by hand.</summary>
    public string Key
    {
        get => key;
        set
        {
            if (key == value) return;
            key = value;
            edition = -1;
            ReadKey();
        }
    }

    /// <summary>May hold <c>&lt;color=#rrggbb&gt;…&lt;/color&gt;</c> and <c>&lt;b&gt;…&lt;/b&gt;</c>.</summary>
    public string Text { get => text; set => Change(ref text, value ?? ""); }

    /// <summary>A named lettering: typeface, paint, outline, shadow.</summary>
    public string Style { get => style; set => Change(ref style, value); }

    /// <summary>The height: of the capitals for the game's own lettering, of the type for running text; canvas units.</summary>
    public float Size { get => size; set => Change(ref size, value); }

    public TextAlign Align { get => align; set => Change(ref align, value); }

    public TextAnchor Anchor { get; set; } = TextAnchor.Middle;

    /// <summary>Breaks lines at the rectangle's width; otherwise one line, made smaller when it is too long.</summary>
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }

    /// <summary>All digits are equally wide, so that a running counter stands still.</summary>
    public bool Tabular { get => tabular; set => Change(ref tabular, value); }

    /// <summary>Writes the game's own lettering in large capitals only: titles and buttons.</summary>
    public bool Capitals { get => capitals; set => Change(ref capitals, value); }

    public float LineSpacing { get => lineSpacing; set => Change(ref lineSpacing, value); }

    /// <summary>How many letters are shown; below zero = all.</summary>
    public int Visible { get; set; } = -1;

    protected override void OnEnable() => ReadKey();

    // Once for each language, so that a text that is set afterwards stays.
    internal void ReadKey()
    {
        if (key.Length == 0 || edition == App.Words.Edition) return;
        edition = App.Words.Edition;
        Text = App.Words.Find(key);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isSet = false;
    }
}
