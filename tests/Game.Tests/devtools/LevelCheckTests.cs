public sealed class LevelCheckTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static GameWrapData Level(params CellData[] cards) => new()
    {
        carr = [new CellData { id = 1, y = 100 }, new CellData { id = 2, pl = StartCardPlace.hand, y = -672 }, new CellData { id = 3, pl = StartCardPlace.add_deck, x = -218.75f, y = -672, d = 21 }, .. cards],
    };

    void Save(string name, GameWrapData level) => Assert.Equal("", LevelFile.Write(level, $"{folder}/Levels/{name}.json"));

    void Table(string name, string text)
    {
        Directory.CreateDirectory($"{folder}/Tables/Stage");
        File.WriteAllText($"{folder}/Tables/{name}.csv", text);
    }

    LevelCheckHelper Tool() => new(folder, folder) { level_report_backup_count = 0 };

    [Fact]
    public void Faults_are_named_by_level_and_an_unreadable_file_is_one()
    {
        Save("gl_0040", Level());
        Save("gl_0041", Level(new CellData { id = 4, x = 50, y = 100 }));
        File.WriteAllText($"{folder}/Levels/gl_0042.json", "{\"dt\":\"{\"}");
        File.WriteAllText($"{folder}/Levels/notes.txt", "");
        File.WriteAllText($"{folder}/Levels/gl_0040.json.meta", "");

        var tool = Tool();
        Assert.False(tool.CheckAllLevels());
        var errors = tool.GetMsgArr().Where(m => m.msgtype == LevelCheckHelper.MsgType.error).Select(m => $"{m.levelname} {m.msg}").ToArray();
        Assert.Collection(
            errors,
            e => Assert.Contains("notes.txt", e),
            e => Assert.StartsWith("gl_0041 number:2 есть перекрывающие карты одной глубины [", e),
            e => Assert.StartsWith("gl_0041 number:2 карты в доп колоде", e),
            e => Assert.Contains("gl_0042.json", e));
    }

    public static TheoryData<CellData[], bool, string, string, string> Types => new()
    {
        { [], false, "regular", "", "" },
        { [new() { c = CardType.c_5 }], false, "regular", "prepared", "" },
        { [new() { m = CardModifier.ice }, new() { m = CardModifier.bomb_8 }], true, "tutorial_bomb_ice", "bomb_8_ice_tutorial", "" },
        { [new() { c = CardType.sun }, new() { c = CardType.moon }], true, "tutorial_pair", "moon_sun_tutorial", "pair" },
        { [new() { m = CardModifier.coins }], false, "tutorial", "coins", "" },
        { [new() { c = CardType.wild, ch = CardChanger.surprice }], false, "surprice", "surprice_wild", "" },
        { [new() { m = CardModifier.c_down }, new() { c = CardType.plus_7 }], false, "raice_plus", "c_down_plus_7", "" },
    };

    [Fact]
    public void A_type_by_hand_is_one_cell_of_its_table() =>
        Assert.Equal("ice_curtain", LevelCheckHelper.GetLevelsTotalData(7, new GameWrapData { carr = [], tarr = [], st = "ice,curtain" }).field_info);

    [Theory]
    [MemberData(nameof(Types))]
    public void The_mechanics_of_a_level_make_its_type(CellData[] cards, bool teaches, string type, string words, string lesson)
    {
        var row = LevelCheckHelper.GetLevelsTotalData(7, new GameWrapData { carr = cards, tarr = teaches ? [new GameTipsWrapData()] : [] });
        Assert.Equal((type, words, lesson.Length > 0 ? lesson : "regular"), (row.field_info, row.card_info, row.tips.ToString()));
    }

    [Fact]
    public void Tables_follow_from_the_level_files_and_tell_when_they_are_old()
    {
        foreach (var number in new[] { 101, 201, 202, 901 }) Save(LevelFile.GetLevelName(number), Level(new CellData { id = 4, x = 400, y = 100, m = CardModifier.ice }));
        var lesson = Level();
        lesson.tarr = [new GameTipsWrapData { lk = "tip" }];
        Save("gl_0203", lesson);
        Table("Stage/_Stages", "bundle_name,level_table,ambience,reward\nLoc01,L001,,1\nLoc02,L002,,1\n");
        Table("Stage/L001", "id,level_name,level_type\n1,101,ice\n");
        Table("Stage/L002", "id,level_name,level_type,combo_len,crescent\n1,201,,\"4,5\",1\n2,203,ice,,\n3,0,ice,,\n4,202,tutorial_ice,,\n");
        Table("TLE1_Levels", "id,level_name\n1,901\n");

        var tool = Tool();
        tool.CreateLevelsTotalData();
        Assert.Equal(
            "id,field_info,card_info,tips\r\n101,ice,ice,\r\n201,ice,ice,\r\n202,ice,ice,\r\n203,tutorial,tutorial,\r\n901,tle_ice,ice,",
            File.ReadAllText($"{folder}/Tables/LevelsTotal.csv"));
        Assert.Equal("1,1,0,201,regular,\"4,5\",0,0,0,0,0,0,1", File.ReadAllLines($"{folder}/Tables/EndPlacement.csv")[1..].Single());
        Assert.Equal("", tool.GetLevelsTotalMatchResult());

        Save("gl_0101", Level());
        Assert.Equal("file id=101 not match", tool.GetLevelsTotalMatchResult());
    }

    [Fact]
    public void A_folder_without_levels_does_not_empty_the_tables()
    {
        Table("LevelsTotal", "id,field_info,card_info,tips\r\n1,ice,ice,");
        Assert.Throws<InvalidOperationException>(Tool().CreateLevelsTotalData);
        Assert.Contains("1,ice,ice,", File.ReadAllText($"{folder}/Tables/LevelsTotal.csv"));
    }

    [Fact]
    public void The_bot_reports_one_line_a_chosen_level()
    {
        Save("gl_0101", Levels.All.First(l => l.Name == "gl_0107").Data);
        Save("gl_0102", Levels.All.First(l => l.Name == "gl_0111").Data);
        var tool = Tool();
        tool.bot_result_count = 5;
        tool.AddBotCheckLevel(102);
        tool.AddBotCheckLevel(102);
        var told = false;
        tool.StartBotActThread(() => told = true, 0);
        Assert.Equal((true, 5, 5), (told, tool.GetBotTotalCount(), tool.GetBotCurrentCount()));

        tool.SaveBotResultToCsv(75, 0);
        var lines = File.ReadAllLines(tool.GetBotReportPath());
        Assert.Equal((3, "01:15"), (lines.Length, lines[0]));
        Assert.StartsWith("gl_0102,", lines[2]);
        Assert.Equal(lines[1].Split(',').Length + 1, lines[2].Split(',').Length);
    }

    [Fact]
    public async Task A_stop_keeps_the_games_that_are_over()
    {
        Save("gl_0101", Levels.All.First(l => l.Name == "gl_0107").Data);
        var tool = Tool();
        tool.bot_result_count = int.MaxValue;
        var run = Task.Run(() => tool.StartBotActThread(null, 0));
        Assert.True(SpinWait.SpinUntil(() => tool.GetBotCurrentCount() > 3, 30_000));
        tool.StopThread();
        await run.WaitAsync(TimeSpan.FromSeconds(30));
        Assert.Contains("Deck_Med", tool.ResultString());
    }

    [Theory]
    [InlineData(new int[0], 0, 0)]
    [InlineData(new[] { 3 }, 0, 0)]
    [InlineData(new[] { 1, 2 }, 1, 1.5)]
    [InlineData(new[] { 1, 2, 9 }, 2, 2)]
    public void The_median_of_one_game_says_nothing(int[] games, int whole, double exact) =>
        Assert.Equal((whole, exact), (LevelCheckHelper.GetMeianaInt(games), LevelCheckHelper.GetMeianaDouble(games)));
}
