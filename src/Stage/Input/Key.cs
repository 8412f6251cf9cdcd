namespace Mirelune.Stage;

/// <summary>The keys. Their numbers are stored in files; those of letters and signs are their character codes.</summary>
public enum Key
{
    Backspace = 8, Tab, Enter = 13, Escape = 27, Space = 32,
    Comma = ',', Minus, Period, Slash, D0, D1, D2, D3, D4, D5, D6, D7, D8, D9, Semicolon = ';', Equals = '=',
    LeftBracket = '[', Backslash, RightBracket, Backquote = '`',
    A = 'a', B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete = 127, Up = 273, Down, Right, Left, Insert, Home, End, PageUp, PageDown,
    F1 = 282, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Shift = 304, Control = 306, Alt = 308,
}
