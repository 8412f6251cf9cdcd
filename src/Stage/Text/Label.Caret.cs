namespace Mirelune.Stage;

/// <summary>Where the letters stand, for text fields.</summary>
public sealed partial class Label
{
    /// <summary>Shows tags as they are: a text that players write.</summary>
    public bool Plain { get => plain; set => Change(ref plain, value); }

    /// <summary>Lines are as long as they can be: evened out, they would jump while they are written.</summary>
    internal bool Steady { get => steady; set => Change(ref steady, value); }

    bool plain, steady;

    /// <summary>The height of a line.</summary>
    public float LineHeight => Block.LineHeight;

    /// <summary>The place before a letter, in the middle of its line; at the text's length, the place after the last one.</summary>
    public Vector2 PlaceOf(int letter)
    {
        var (block, origin) = (Block, Origin);
        var line = 0;
        var x = 0f;
        var foot = 0f;
        var pending = 0f; // blanks at the end of a line have a width but no place
        foreach (ref readonly var sign in block.Signs)
        {
            if (sign.Letter > letter) return Place(x + pending); // a line break, which has no sign
            var isPlaced = sign.Y != 0f;
            if (isPlaced && sign.Y != foot)
            {
                (line, foot) = (Math.Clamp((int)(-sign.Y / block.LineHeight), 0, block.Lines - 1), sign.Y);
                (x, pending) = (sign.Before, 0f);
            }
            if (sign.Letter == letter) return Place(isPlaced ? sign.Before : x + pending);
            if (isPlaced) (x, pending) = (sign.After, 0f);
            else pending += sign.After - sign.Before;
        }
        // after a break at the very end a new line begins
        if (text.Length > 0 && letter >= text.Length && text[^1] == '\n') (line, x, pending) = (line + 1, 0f, 0f);
        return Place(x + pending);

        Vector2 Place(float across) => new(origin.X + across, origin.Y - (line + .5f) * block.LineHeight);
    }

    /// <summary>The letter before which a touch at this place sets the caret.</summary>
    public int LetterAt(Vector2 place)
    {
        var (best, least) = (0, float.MaxValue);
        for (var letter = 0; letter <= text.Length; letter++)
        {
            var off = PlaceOf(letter) - place;
            // the nearest line first, then the nearest gap in it
            var far = MathF.Round(MathF.Abs(off.Y) / Block.LineHeight) * 1e5f + MathF.Abs(off.X);
            if (far < least) (best, least) = (letter, far);
        }
        return best;
    }
}
