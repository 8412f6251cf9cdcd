namespace Mirelune.Stage;

/// <summary>A colour with straight alpha, each channel 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1f, 1f, 1f), Black = new(0f, 0f, 0f), Clear = new(1f, 1f, 1f, 0f);

    /// <summary>For letters: it can be read on dark and on light.</summary>
    public static readonly Color Red = new(1f, .416f, .333f);

    public static Color Grey(float level, float alpha = 1f) => new(level, level, level, alpha);

    public static Color Lerp(in Color a, in Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(in Color a, in Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Reads #rgb, #rrggbb or #rrggbbaa, with or without the sign.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        text = text.TrimStart('#');
        if (!uint.TryParse(text, System.Globalization.NumberStyles.HexNumber, null, out var v)) return false;
        switch (text.Length)
        {
            case 3: color = new((v >> 8) / 15f, (v >> 4 & 15) / 15f, (v & 15) / 15f); return true;
            case 6: v = v << 8 | 255; break;
            case 8: break;
            default: return false;
        }
        color = new((v >> 24) / 255f, (v >> 16 & 255) / 255f, (v >> 8 & 255) / 255f, (v & 255) / 255f);
        return true;
    }
}
