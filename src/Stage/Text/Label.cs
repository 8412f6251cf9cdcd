namespace Mirelune.Stage;

public enum TextAlign { Left, Center, Right }

public enum TextAnchor { Top, Middle, Bottom }

/// <summary>Text in an interface rectangle.</summary>
public sealed partial class Label : Graphic
{
    string key = "";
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
    public string Text { get; set; } = "";

    /// <summary>A named lettering: typeface, paint, outline, shadow.</summary>
    public string Style { get; set; } = "text";

    /// <summary>The height: of the capitals for the game's own lettering, of the type for running text; canvas units.</summary>
    public float Size { get; set; } = 42f;

    public TextAlign Align { get; set; } = TextAlign.Center;

    public TextAnchor Anchor { get; set; } = TextAnchor.Middle;

    /// <summary>Breaks lines at the rectangle's width; otherwise one line, made smaller when it is too long.</summary>
    public bool Wraps { get; set; }

    public float LineSpacing { get; set; } = 1f;

    /// <summary>How many letters are shown; below zero = all.</summary>
    public int Visible { get; set; } = -1;

    protected override void OnEnable() => ReadKey();

    internal void ReadKey()
    {
        if (key.Length == 0 || edition == App.Words.Edition) return;
        edition = App.Words.Edition;
        Text = App.Words.Find(key);
    }
}
