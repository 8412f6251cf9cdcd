/*
 * Lists colour names; none comes first, so an unset value is none.
 */
namespace Korva.Utilites;

public enum LogColor
{
    none,
    aqua,
    black,
    blue,
    brown,
    cyan,
    darkblue,
    fuchsia,
    green,
    grey,
    lightblue,
    lime,
    magenta,
    maroon,
    navy,
    olive,
    orange,
    purple,
    red,
    silver,
    teal,
    white,
    yellow,
}
