public sealed partial class Baloon
{
    [Sample("Windows/Prefabs/Baloon")]
    public static void Show(Node window) => Show(window, "d9_r2", listener: "Left");

    [Sample("Windows/Prefabs/Baloon", "Left")]
    public static void ShowLeft(Node window) => Show(window, "d9_r1", listener: "Right");

    /// <summary>
    /// The scene is set in its end state, with no moves or waits, so a line can be seen at once.
    /// The listener is the side that doesn't speak.
    /// </summary>
    static void Show(Node window, string line, string listener)
    {
        foreach (var (side, person) in (ReadOnlySpan<(string, string)>)[("Left", "CAT"), ("Right", "DANIEL")])
        {
            App.Resources.Template("Windows/Element/Baloon/" + person)?.Create(window.Part($"Bottom/Pers{side}/Pers"));
            window.Part<Label>($"Bottom/Back/Pers{side}Name/Text").Key = person;
        }
        window.Part($"Bottom/Back/Pers{listener}Name").Active = false;
        // Looked up after the loop, because the picture to be greyed is created under this node
        // there. Where no image is found, the tint is skipped.
        var quiet = window.Part($"Bottom/Pers{listener}/Pers");
        quiet.LocalScale = new(Listening, Listening, 1f);
        quiet.GetBelow<Image>()?.Color = Color.Grey(InTheShade);
        window.Part<Label>("Bottom/Back/Text").Key = line;
    }
}
