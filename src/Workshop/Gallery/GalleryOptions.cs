using System.Globalization;

namespace Mirelune.Workshop;

/// <summary>What follows the word <c>gallery</c>.</summary>
sealed class GalleryOptions
{
    public GalleryOptions(string[] words)
    {
        for (var i = 0; i < words.Length; i++)
            switch (words[i])
            {
                case "--size": (Width, Height) = Size(Next(words, ref i)); break;
                case "--lang": Language = Next(words, ref i).ToUpperInvariant(); break;
                case "--to": Folder = Next(words, ref i); break;
                case "--place": Place = int.TryParse(Next(words, ref i), out var place) ? place : throw new UsageException("--place needs a number from 1 to 8."); break;
                case "--film": Film = float.TryParse(Next(words, ref i), CultureInfo.InvariantCulture, out var film) ? film : throw new UsageException("--film needs seconds."); break;
                case "--play": Trigger = Next(words, ref i); break;
                case ['-', ..]: throw new UsageException($"gallery doesn't know '{words[i]}'.");
                default: Name = Name.Length == 0 ? words[i] : throw new UsageException("gallery takes one name."); break;
            }
    }

    /// <summary>A part of the template's path; a whole name shows that one alone.</summary>
    public string Name { get; } = "";

    public int Width { get; } = 1280;

    public int Height { get; } = 800;

    public string Language { get; } = "EN";

    /// <summary>The place of the map behind the windows.</summary>
    public int Place { get; } = 2;

    /// <summary>How many seconds to show in a row of pictures; 0 = one picture of what stands still in the end.</summary>
    public float Film { get; }

    /// <summary>What to ask of the template's animator first.</summary>
    public string Trigger { get; } = "";

    public string Folder { get; } = Path.Combine(Repository.Root, "baked", "gallery");

    public string Suffix => (Language == "EN" ? "" : "-" + Language.ToLowerInvariant()) + (Width == 1280 ? "" : $"-{Width}");

    public bool Wants(string template) =>
        Path.GetFileName(Name) == Name && File.Exists(Path.Combine(Repository.Root, "To_Resources", "Windows/Prefabs", Name + ".xml"))
            ? template == "Windows/Prefabs/" + Name
            : template.Contains(Name, StringComparison.OrdinalIgnoreCase);

    static string Next(string[] words, ref int i) => ++i < words.Length ? words[i] : throw new UsageException($"{words[i - 1]} needs a value.");

    static (int, int) Size(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out var w) && int.TryParse(height, out var h) && w > 0 && h > 0
            ? (w, h) : throw new UsageException($"'{text}' is not a size; write it as 1280x800.");
}
