/// <summary>Names and numbers for the lists of teams and players.</summary>
public static class DemoTeams
{
    const string PathToRows = "Scroll View";
    const int Badges = 25, BadgesInRow = 9;

    /// <summary>
    /// Place is both the number shown and the slot in the list, counted from 1. Badge 0 and an
    /// empty Prize mean that the pattern's own picture or text stays.
    /// </summary>
    readonly record struct Row(int Place, string Name, string Score, int Badge = 0, string Team = "", string Prize = "");

    static readonly Color AfterThird = new(247 / 255f, 220 / 255f, 149 / 255f);

    [Sample("Windows/PlayerTeam/MyTeam")]
    public static void ShowMembers(Node window)
    {
        // Place 4 is passed over, so its slot stays free between the copies at 3 and 5.
        foreach (var row in Fill(window.Part("MyTeam/" + PathToRows), 176f, new Row(2, "Old Tom", "574"), new Row(3, "Juniper", "498"), new Row(5, "Basil", "402")))
        {
            row.Part("Grid").Active = false; // the leader's crown
            // Fill names its copies by place, so this is Juniper's row, the only copy that shows
            // the button.
            row.Part("ButtonDelete").Active = row.Name == "row 3";
        }
    }

    [Sample("Windows/PlayerTeam/Teams")]
    public static void ShowTeams(Node window)
    {
        var list = window.Part("Teams/" + PathToRows);
        Fill(list, 185f, new Row(2, "Moonhares", "17/30", 13), new Row(3, "The Ravens", "30/30", 11), new Row(4, "Tide & Bell", "9/30", 23));
        // Has to come after Fill, which makes row 4 last; this moves row 3 behind it in the order
        // of siblings.
        list.Part("row 3").SetLast(); // its lock
    }

    [Sample("Windows/PlayerTeam/Gifts")]
    public static void ShowGifts(Node window) =>
        Fill(window.Part("Gifts/Gifts/" + PathToRows), 216f, new Row(2, "Juniper", ""), new Row(3, "Old Tom", ""), new Row(4, "Basil", ""));

    [Sample("Windows/PlayerTeam/Badges")]
    public static void ShowBadges(Node window)
    {
        const float step = 210f, rowStep = 236f;

        var grid = window.Part("Badges/Scroll View/Viewport/Grid");
        var pattern = grid.Part("Item 1");
        var chosen = grid.Part("Item 8");
        // The pattern stays in the grid as badge 1, and its place is the origin for the others.
        var first = pattern.LocalPosition;
        // Starts at 1, as the pattern is number 0. The rows hold 9, 9 and 7 badges.
        for (var i = 1; i < Badges; i++)
        {
            if (i == 7) continue; // it is there, with its light
            var (row, column) = (i / BadgesInRow, i % BadgesInRow);
            // Numbers 18 to 24 would fill columns 0 to 6; moved by one they take 1 to 7 and leave
            // a column free on either side.
            if (row == 2) column++; // the last row stands in the middle
            var item = pattern.Clone(grid);
            item.LocalPosition = first + new Vector3(column * step, -row * rowStep, 0f);
            item.Part<Image>("Badge").Picture = Badge(i + 1);
        }
        // Puts "Item 8" into column 7 of the first row, the slot which the loop left out.
        chosen.LocalPosition = first + new Vector3(7 * step, 0f, 0f);
    }

    [Sample("Windows/PlayerTop/Players")]
    public static void ShowBest(Node window)
    {
        var list = ListIn(window);
        var rows = Fill(list, 192f, new Row(2, "Corvin", "2 870", 11, "The Ravens"), new Row(3, "Tilda", "2 702", 13, "Moonhares"),
            new Row(5, "Marlow", "2 431", 23, "Tide & Bell"));
        // rows[0] is the copy for place 2, as Fill returns the copies in the order of its
        // arguments.
        rows[0].Part("score").Active = rows[0].Part("back/backCup").Active = false;
        list.Part("row 2").SetLast(); // the look at his team is in its place
    }

    [Sample("Windows/PlayerTop/Friends")]
    public static void ShowFriends(Node window)
    {
        var list = ListIn(window);
        Fill(list, 192f, new Row(2, "Mina Vale", "2 566", 1, "Night Owls"), new Row(3, "Jonas Reed", "1 918", 13, "Moonhares"));
        // Fill makes only rows 2 and 3 here, so row 4 is one that the template brings along. Its
        // clone goes one step of 192 lower.
        var invited = list.Part("row 4");
        var another = invited.Clone(list);
        another.LocalPosition = invited.LocalPosition - new Vector3(0f, 192f, 0f);
        another.Part<Label>("fullName").Text = "Peter Moss";
    }

    [Sample("Windows/Prefabs/PlayerTeamChest")]
    public static void ShowChest(Node window)
    {
        foreach (var row in Fill(ListIn(window), 175f, new Row(2, "Old Tom", "214"), new Row(4, "Juniper", "88"), new Row(5, "Basil", "0")))
            row.Part("ItemPlayer/Grid/Leader").Active = false;
    }

    /// <summary>
    /// The only list that gives prizes, and so the only one where Write changes a label named
    /// "Text".
    /// </summary>
    [Sample("Windows/Prefabs/PlayerTeamTournament")]
    public static void ShowTournament(Node window) => Fill(ListIn(window), 192f, new Row(2, "The Ravens", "4 870", 11, Prize: "3 000"),
        new Row(4, "Moonhares", "3 904", 13, Prize: "1 000"), new Row(5, "Tide & Bell", "3 377", 23, Prize: "500"));

    /// <summary>
    /// Finds the list by its scroll bar, whose parent holds the rows, and so needs no path for each
    /// window. First throws if there is no such image.
    /// </summary>
    static Node ListIn(Node window) => window.All<Image>().First(static i => i.Name == "ScrollBar").Node.Parent ?? window;

    /// <summary>
    /// Clones "row 1" once for each given row and leaves the pattern itself as the first place.
    /// Places may have gaps, since a copy is set by its number and not by its turn. Returns the
    /// copies for the callers' last touches.
    /// </summary>
    static List<Node> Fill(Node list, float step, params ReadOnlySpan<Row> rows)
    {
        var pattern = list.Part("row 1");
        List<Node> copies = [];
        foreach (var row in rows)
        {
            var copy = pattern.Clone(list);
            copy.Name = $"row {row.Place}";
            // With a step of 176, place 2 lies 176 below the pattern and place 5 lies 704 below
            // it.
            copy.LocalPosition = pattern.LocalPosition - new Vector3(0f, step * (row.Place - 1), 0f);
            foreach (var label in copy.All<Label>()) Write(label, row);
            foreach (var image in copy.All<Image>()) Paint(image, row);
            copies.Add(copy);
        }
        return copies;
    }

    static void Write(Label label, in Row row)
    {
        // Templates spell these names in different ways, so case is ignored; a label with another
        // name keeps its text.
        switch (label.Name.ToLowerInvariant())
        {
            case "textposition" or "position":
                label.Text = $"{row.Place}";
                if (row.Place > 3) label.Color = AfterThird;
                break;
            case "textname" or "textnameteam" or "fullname": label.Text = row.Name; break;
            case "textscore" or "score": label.Text = row.Score; break;
            case "team": label.Text = row.Team; break;
            case "text" when row.Prize.Length > 0: label.Text = row.Prize; break;
        }
    }

    static void Paint(Image image, in Row row)
    {
        if (image.Name is "Badge" or "badge" && row.Badge > 0) image.Picture = Badge(row.Badge);
        if (image.Name is not ("PosImage" or "posImage")) return;
        // Places from 4 on share the picture UI_Place4.
        image.Picture = App.Resources.Picture($"AtlasUI/UI_Place{Math.Min(row.Place, 4)}");
        // Scales the size that came with the clone. The pattern is never painted, so the factor
        // doesn't add up from row to row.
        image.Node.MakeRect().Size *= row.Place > 3 ? .78f : .95f;
    }

    static Picture? Badge(int number) => App.Resources.Picture($"AtlasUICompress/UI_Badge{number:000}");
}
