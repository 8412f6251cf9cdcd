/// <summary>What stands in windows whose rows are copies of a pattern, so that they can be judged as a whole.</summary>
public static class DemoWindows
{
    [Sample("Windows/Prefabs/SalonBlitz")]
    public static void ShowQuiz(Node window)
    {
        var answer = window.Part("Phase1/GridButtons/Item (1)");
        for (var i = 1; i < 4; i++) Copy(answer, 0f, -180f * i).Part<Label>("Button/Text").Key = "blitz_7_3" + "bacd"[i];
        window.Part("Progress/Grid/Item (3)").Active = true;
        window.Part("Progress/Grid/Item (3)/Check").Active = false;
    }

    [Sample("Windows/Prefabs/SalonProgress")]
    public static void ShowSalon(Node window)
    {
        var levels = window.Part("Body/Decor/Scroll View/Viewport/Grid");
        var before = Copy(levels.Part("Item1 (5)"), -1240f, 0f);
        before.Part<Image>("Single/Image").Picture = App.Resources.Picture("SalonCardsAtlas/REDSWAN");
        before.Part<Label>("HomeComplete/Text").Text = "4";
        var next = Copy(levels.Part("Item1 (7)"), 1240f, 0f);
        next.Part<Label>("HomeUncomplete/Text").Text = "8";

        var notes = window.Part("Body/Note/Scroll View/Viewport/Grid");
        for (var i = 1; i <= 2; i++)
        {
            var read = Copy(notes.Part("Item_5"), -560f * i, 0f);
            read.Part<Image>("Book1Num").Picture = App.Resources.Picture($"AtlasUISalon2/Book2Num{6 - i}");
            read.Part("Alarm").Active = false;
        }
        Copy(notes.Part("Item_6"), 1120f, 0f);
    }

    [Sample("Windows/Prefabs/SalonLobby")]
    public static void ShowLobby(Node window)
    {
        var guest = Copy(window.Part("Aria/Top/Container/Clients/Viewport/Grid/Item 2"), 250f, -6f);
        guest.Part<Image>("PersInactive").Picture = App.Resources.Picture("SalonCardsAtlas/BENKING_inactive");
    }

    /// <summary>A chest in which few kinds lie, as in most levels.</summary>
    [Sample("Windows/Prefabs/GameConsole")]
    public static void ShowPanel(Node window)
    {
        foreach (var label in window.All<Label>())
            if (label.Node.Parent?.Name is "Perk_1" or "Perk_2" or "Perk_3" or "Perk_4") label.Node.Parent.Active = false;
    }

    [Sample("Windows/Prefabs/Wipe")]
    public static void ShowWipe(Node window)
    {
        var word = LocalizationUtility.Get("deletedata_controlword");
        window.Part<Label>("Wipe/Text2").Text = LocalizationUtility.GetFormatKey("deletedata_t2", word);
        window.Part<InputField>("Wipe/InputField").Text = word;
    }

    [Sample("Windows/Prefabs/Progress")]
    public static void ShowWay(Node window)
    {
        var pattern = window.Part("Body/Scroll View/Viewport/Grid/Item (1)");
        for (var stage = 0; stage < 5; stage++)
            Copy(pattern, (stage - 2) * 551f + MathF.Sign(stage - 2) * 80f, 0f).GetOrAdd<StageProgressWrapItem>().SetData(stage, new((StageState)(1 + MathF.Sign(stage - 2)), stage + 1));
        pattern.Active = false;
    }

    [Sample("Windows/Prefabs/TipsBaloon")]
    public static void ShowWord(Node baloon)
    {
        if (baloon.GetBelow<Label>() is { } label) label.Text = LocalizationUtility.Get("tips008");
    }

    static Node Copy(Node pattern, float x, float y)
    {
        var copy = pattern.Clone(pattern.Parent);
        copy.LocalPosition = new(x, y, 0f);
        copy.Active = true;
        return copy;
    }
}
