namespace Mirelune.Services;

/// <summary>A rule forbids the request, and nothing of it happens. The text goes to the caller; the game looks for some of these texts.</summary>
sealed class Refusal(string text) : Exception(text);
