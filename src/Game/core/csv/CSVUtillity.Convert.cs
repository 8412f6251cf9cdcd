/*
 * Converts loosely typed values, such as table cells, to the types of record fields. Most
 * converters first turn the value into text under GameCulture.Numbers and parse that, so boxed
 * numbers and strings take the same path. Numbers that can't be read become 0 instead of raising
 * an error.
 */
using System.Globalization;

namespace Korva.Utilites;

partial class CSVUtillity
{
    /// <summary>
    /// Thousands are allowed, but the group separator is the narrow no-break space: "1,234" fails
    /// and gives 0.
    /// </summary>
    const NumberStyles Fraction = NumberStyles.Float | NumberStyles.AllowThousands;

    /// <summary>
    /// Null gives empty text, which the number converters then read as 0.
    /// </summary>
    public static string ObjectToStr(object? value) => string.Format(GameCulture.Numbers, "{0}", value);

    /// <summary>
    /// Takes whole numbers within the range of int: "2.5" and "3000000000" both give 0.
    /// </summary>
    public static int ObjectToInt(object? value) =>
        int.TryParse(ObjectToStr(value), NumberStyles.Integer, GameCulture.Numbers, out var number) ? number : 0;

    public static float ObjectToFloat(object? value) =>
        float.TryParse(ObjectToStr(value), Fraction, GameCulture.Numbers, out var number) ? number : 0f;

    public static double ObjectToDouble(object? value) =>
        double.TryParse(ObjectToStr(value), Fraction, GameCulture.Numbers, out var number) ? number : 0d;

    /// <summary>True for the word, in any letter case, and for 1.</summary>
    public static bool ObjectToBool(object? value) =>
        bool.TryParse(ObjectToStr(value), out var word) ? word : ObjectToInt(value) == 1;

    /// <summary>The only converter that throws, on text that is no date.</summary>
    public static DateTime ObjectToDateTime(object? value) =>
        value is DateTime date ? date : DateTime.Parse(ObjectToStr(value), GameCulture.Numbers);

    /// <summary>Takes «(1.5, 2, 3)» as well as «1.5 2 3»; the zero vector when a number is missing.</summary>
    public static Vector3 ObjectToVector3(object? value) => value switch
    {
        Vector3 place => place,
        _ when Pieces(value) is [var x, var y, var z, ..] => new Vector3(ObjectToFloat(x), ObjectToFloat(y), ObjectToFloat(z)),
        _ => Vector3.Zero,
    };

    /// <summary>
    /// Further pieces are ignored, so "(1, 2, 3)" gives (1, 2); an unreadable piece turns only its
    /// own part into 0.
    /// </summary>
    public static Vector2 ObjectToVector2(object? value) => value switch
    {
        Vector2 place => place,
        _ when Pieces(value) is [var x, var y, ..] => new Vector2(ObjectToFloat(x), ObjectToFloat(y)),
        _ => Vector2.Zero,
    };

    public static int BoolToInt(bool value) => value ? 1 : 0;

    /// <summary>
    /// Only 1 is true; 2 and -1 are false, as in ObjectToBool.
    /// </summary>
    public static bool IntToBool(int value) => value == 1;

    /// <summary>
    /// Commas separate here, so decimals need a point: "1,5" makes two pieces.
    /// </summary>
    static string[] Pieces(object? value) => ObjectToStr(value).Split(['(', ',', ' ', ')'], StringSplitOptions.RemoveEmptyEntries);
}
