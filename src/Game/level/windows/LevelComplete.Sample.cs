public sealed partial class LevelComplete
{
    [Sample("Windows/Prefabs/LevelComplete")]
    public static void Show(Node window) => window.Part("Center/Chest").Active = false;

    /// <summary>
    /// Repeats by hand what InitRows and HideDoubling do to a window without salon rewards or
    /// chips, with the title for one star. A change to that layout has to be made here too.
    /// </summary>
    [Sample("Windows/Prefabs/LevelComplete", "FirstWins")]
    public static void ShowFirst(Node window)
    {
        Show(window);
        foreach (var part in (ReadOnlySpan<string>)["Reward/Salon", "Reward/Solitaire/TextContent", "Reward/Solitaire/Grid/Chips", "ButtonsGroup/ButtonX2Rewards"])
            window.Part("Center/" + part).Active = false;
        window.Part("Center/Reward/Solitaire").LocalPosition += new Vector3(0f, SingleRowDrop, 0f);
        window.Part<Label>("Center/Title/TextTitle").Key = "t_congrat1";
    }
}
