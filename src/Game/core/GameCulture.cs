using System.Globalization;

namespace Korva.Utilites;

/// <summary>
/// How the game reads and writes numbers, whatever the machine's language: a point for decimals and a narrow no-break
/// space between groups, so that a comma is never part of a number.
/// </summary>
public static class GameCulture
{
    public static readonly CultureInfo Numbers = Create();

    /// <summary>Start-up calls this before any table is read: it holds for this thread and for all later ones.</summary>
    public static void MakeDefault()
    {
        CultureInfo.CurrentCulture = Numbers;
        CultureInfo.DefaultThreadCurrentCulture = Numbers;
    }

    static CultureInfo Create()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = "\u202F";
        return CultureInfo.ReadOnly(culture);
    }
}
