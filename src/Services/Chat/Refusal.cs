namespace Mirelune.Services;

/// <summary>A rule says no, and nothing of the request happens. The text goes to the caller; the game looks for some of them.</summary>
sealed class Refusal(string text) : Exception(text);
