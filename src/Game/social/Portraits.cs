/// <summary>Players without a portrait of their own have the face of somebody in town, always the same one.</summary>
public static class Portraits
{
    const uint Faces = 48;

    // the faces of those who live here, by their numbers: Hettie, Ambrose, Birdie …
    static ReadOnlySpan<byte> Neighbours =>
    [
        39, 23, 17, 13, 46, 25, 44, 33, 6, 31, 4, 7, 30, 47, 20, 1, 10, 35, 5, 28, 32,
        29, 15, 45, 26, 9, 22, 37, 14, 40, 24, 21, 12, 41, 42, 16, 3, 8, 38, 48, 43, 27,
    ];

    public static Picture? Of(uint player) =>
        App.Resources.Picture($"Townsfolk/Face{(player > 0 && player <= Neighbours.Length ? Neighbours[(int)player - 1] : player % Faces + 1):00}");

    public static Picture? Of(string id) => Of(uint.TryParse(id, out var number) ? number : 0);
}
