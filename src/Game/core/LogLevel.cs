namespace Korva.Utilites;

/// <summary>Weight of a trace line, and the lightest one that is still written. From <see cref="level3"/> on nothing is.</summary>
public enum LogLevel
{
    level0,
    level1,
    level2,
    level3,
    nolog,
}
