/// <summary>Players without a portrait of their own have the face of somebody in town, always the same one.</summary>
public static class Portraits
{
    const int Faces = 48;

    public static Picture? Of(uint player) => App.Resources.Picture($"Townsfolk/Face{player % Faces + 1:00}");

    public static Picture? Of(string id) => Of(uint.TryParse(id, out var number) ? number : 0);
}
