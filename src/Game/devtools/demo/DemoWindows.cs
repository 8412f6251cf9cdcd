/// <summary>Fills windows whose rows are copies of a pattern, so that the gallery shows them as players see them.</summary>
public static class DemoWindows
{
    [Sample("Windows/Prefabs/Loading")]
    public static void ShowLoading(Node window) { } // as its template has it

    [Sample("Windows/Prefabs/Loading", "Login")]
    public static void ShowLogin(Node window)
    {
        // Takes away what belongs to the loading itself, to make room for the login buttons below.
        foreach (var part in (ReadOnlySpan<string>)["Title", "Slider", "Tip"]) window.Part("Body/Bottom/Container1/" + part).Active = false;
        // The buttons are known by their parent's name, but it is the button's own node that is
        // switched on.
        foreach (var button in window.All<Button>())
            if (button.Node.Parent?.Name is "Button_Login" or "Button_Guest") button.Node.Active = true;
    }

    [Sample("Windows/Prefabs/Loading", "NoInternet")]
    public static void ShowNoInternet(Node window) => (window.Part("NoInternet").Active, window.Part("Body").Active) = (true, false);

    [Sample("Windows/Prefabs/SalonBlitz")]
    public static void ShowQuiz(Node window)
    {
        window.Part("Progress/Grid/Item (3)").Active = true;
        window.Part("Progress/Grid/Item (3)/Check").Active = false;
    }

    [Sample("Windows/Prefabs/SalonProgress")]
    public static void ShowSalon(Node window)
    {
        var level = window.Part("Body/Decor/Scroll View/Viewport/Grid/Item1 (1)");
        (string? Decor, string? Guest)[] levels = [("salonlamp", "REDSWAN"), ("salonmask", null), ("salonlotos", "BENKING"), ("salongoodsmell", null)];
        for (var i = 0; i < levels.Length; i++)
            Copy(level, 620f * i - 930f).GetOrAdd<SalonProgressWrapItem>().SetData(i, new()
            {
                level_num = i + 4, is_complete = i < 3, back_sprite = Salon(levels[i].Decor), pers_sprite = Salon(levels[i].Guest),
            });
        // Hidden only now that the copies are made; they stand in all the places, so the pattern
        // would be one too many.
        level.Active = false;

        var note = window.Part("Body/Note/Scroll View/Viewport/Grid/Item (1)");
        for (var i = 0; i < 5; i++)
        {
            // Five notes from -1120 to 1120, with the third in the middle.
            var book = Copy(note, 560f * (i - 2));
            // The first three notes show the button, the last two "Book3" instead; only the third
            // has the alarm.
            book.Part("Button").Active = i < 3;
            book.Part("Book3").Active = i >= 3;
            book.Part("Alarm").Active = i == 2;
            book.Part<Image>("Button/Book1Num").Picture = App.Resources.Picture($"AtlasUISalon2/Book2Num{i + 4}");
        }
        note.Active = window.Part("NewLevel").Active = false;

        static Picture? Salon(string? name) => name is null ? null : App.Resources.Picture("SalonCardsAtlas/" + name);
    }

    [Sample("Windows/Prefabs/SalonLobby")]
    public static void ShowLobby(Node window)
    {
        var guest = window.Part("Aria/Top/Container/Clients/Viewport/Grid/Item (1)");
        var next = Copy(guest, 125f);
        next.Part<Image>("PersInactive").Picture = App.Resources.Picture("SalonCardsAtlas/BENKING_inactive");
        next.Part("PersActive").Active = false;
        // Guest and copy now stand 125 to the left and right of the middle. The copy has its place
        // from Copy, so moving the guest afterwards doesn't touch it.
        guest.LocalPosition = new(-125f, 0f, 0f);
    }

    /// <summary>A chest in which few kinds lie, as in most levels.</summary>
    [Sample("Windows/Prefabs/GameConsole")]
    public static void ShowPanel(Node window)
    {
        // The perks are found through their labels, and the label's parent is hidden, so the whole
        // perk goes with it.
        foreach (var label in window.All<Label>())
            if (label.Node.Parent?.Name is "Perk_1" or "Perk_2" or "Perk_3" or "Perk_4") label.Node.Parent.Active = false;
    }

    [Sample("Windows/Prefabs/Wipe")]
    public static void ShowWipe(Node window)
    {
        // The same word goes into the hint and the input field, so the window looks as if the
        // player had already typed what it asks for.
        var word = LocalizationUtility.Get("deletedata_controlword");
        window.Part<Label>("Wipe/Text2").Text = LocalizationUtility.GetFormatKey("deletedata_t2", word);
        window.Part<InputField>("Wipe/InputField").Text = word;
    }

    [Sample("Windows/Prefabs/Progress")]
    public static void ShowWay(Node window)
    {
        var pattern = window.Part("Body/Scroll View/Viewport/Grid/Item (1)");
        for (var stage = 0; stage < 5; stage++)
        {
            // Stages 0 and 1 get state 0, stage 2 gets 1, stages 3 and 4 get 2.
            var state = (StageState)(1 + MathF.Sign(stage - 2));
            // Gives -1182, -631, 0, 631 and 1182: neighbours are 551 apart, with 80 more on either
            // side of the middle one.
            Copy(pattern, (stage - 2) * 551f + MathF.Sign(stage - 2) * 80f).GetOrAdd<StageProgressWrapItem>()
                .SetData(stage, new(state, App.Resources.Picture("AtlasUI/" + StageProgressData.SpriteOf(state, stage + 1))));
        }
        pattern.Active = false;
    }

    [Sample("Windows/Prefabs/TipsBaloon")]
    public static void ShowWord(Node baloon)
    {
        if (baloon.GetBelow<Label>() is { } label) label.Text = LocalizationUtility.Get("tips008");
    }

    /// <summary>
    /// Puts a clone beside the pattern, under the same parent. Only x is chosen, y and z become 0
    /// whatever the pattern has. The copy is switched on, so a hidden pattern can be used too.
    /// </summary>
    static Node Copy(Node pattern, float x)
    {
        var copy = pattern.Clone(pattern.Parent);
        copy.LocalPosition = new(x, 0f, 0f);
        copy.Active = true;
        return copy;
    }
}
