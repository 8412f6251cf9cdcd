using System.Globalization;
using System.Text;

/// <summary>Says where in the text the trouble lies, so that a damaged file can be mended or dropped for its backup.</summary>
public sealed class RecordJsonException(string message) : FormatException(message);

/// <summary>Reads JSON text token by token. Every loop ends with the text, and nesting has a limit.</summary>
ref struct JsonText
{
    const int MaxNesting = 64;

    readonly ReadOnlySpan<char> text;
    int at;
    int nesting;

    /// <summary>A number that can't be true is put right by itself, and the rest of the record is kept.</summary>
    public readonly bool mends;

    public JsonText(ReadOnlySpan<char> text, bool mends)
    {
        this.text = text;
        this.mends = mends;
        if (text.Length > 0 && text[0] == '\uFEFF') at = 1;
    }

    /// <summary>The next character that isn't white space, '\0' at the end.</summary>
    public char Peek()
    {
        while (at < text.Length && text[at] is ' ' or '\n' or '\r' or '\t') at++;
        return at < text.Length ? text[at] : '\0';
    }

    /// <summary>Where the next character stands that isn't white space.</summary>
    public int Mark()
    {
        Peek();
        return at;
    }

    public readonly ReadOnlySpan<char> Since(int mark) => text[mark..at];

    public void Open(char bracket)
    {
        Expect(bracket);
        if (++nesting > MaxNesting) throw Error($"nested deeper than {MaxNesting}");
    }

    /// <summary>True while another entry follows; steps over the comma before it and over the closing bracket.</summary>
    public bool Next(char closing, ref bool first)
    {
        if (Peek() == closing)
        {
            at++;
            nesting--;
            return false;
        }
        if (!first) Expect(',');
        first = false;
        return true;
    }

    public void Expect(char wanted)
    {
        var found = Peek();
        if (found != wanted) throw Error(found == '\0' ? $"the text ends before '{wanted}'" : $"'{wanted}' expected, '{found}' found");
        at++;
    }

    public bool TryWord(string word)
    {
        if (Peek() != word[0] || !text[at..].StartsWith(word)) return false;
        at += word.Length;
        return true;
    }

    public ReadOnlySpan<char> Number()
    {
        Peek();
        var start = at;
        while (at < text.Length && (char.IsAsciiDigit(text[at]) || text[at] is '-' or '+' or '.' or 'e' or 'E')) at++;
        if (at == start) throw Error("a value is missing");
        return text[start..at];
    }

    /// <summary>A key or a text without escapes is a slice of the source; only the others are built anew.</summary>
    public ReadOnlySpan<char> Text()
    {
        Expect('"');
        var start = at;
        var length = text[at..].IndexOfAny('"', '\\');
        if (length < 0) throw Error("the text ends inside a string");
        at += length;
        if (text[at] == '"') return text[start..at++];

        var built = new StringBuilder().Append(text[start..at]);
        while (at < text.Length)
        {
            var c = text[at++];
            if (c == '"') return built.ToString();
            built.Append(c == '\\' ? Escaped() : c);
        }
        throw Error("the text ends inside a string");
    }

    char Escaped()
    {
        if (at >= text.Length) throw Error("the text ends inside a string");
        var c = text[at++];
        switch (c)
        {
            case 'n': return '\n';
            case 'r': return '\r';
            case 't': return '\t';
            case 'b': return '\b';
            case 'f': return '\f';
            case '"' or '\\' or '/': return c;
            case 'u' when at + 4 <= text.Length && ushort.TryParse(text.Slice(at, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var code):
                at += 4;
                return (char)code;
            default: throw Error($"unknown escape '\\{c}'");
        }
    }

    public void Skip()
    {
        var first = true;
        switch (Peek())
        {
            case '{':
                Open('{');
                while (Next('}', ref first))
                {
                    Text();
                    Expect(':');
                    Skip();
                }
                break;
            case '[':
                Open('[');
                while (Next(']', ref first)) Skip();
                break;
            case '"': Text(); break;
            default:
                if (!TryWord("null") && !TryWord("true") && !TryWord("false")) Number();
                break;
        }
    }

    public void End()
    {
        // files padded with zero bytes after a crash still hold a whole record
        while (at < text.Length && (text[at] == '\0' || char.IsWhiteSpace(text[at]))) at++;
        if (at < text.Length) throw Error("text after the end of the record");
    }

    public readonly RecordJsonException Error(string what) => new($"{what} at character {at}");
}
