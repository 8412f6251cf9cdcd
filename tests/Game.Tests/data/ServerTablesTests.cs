/// <summary>Tables that the game server sends.</summary>
[Collection("managers")]
public sealed class ServerTablesTests
{
    [Theory]
    [InlineData("Const", "costUndo1,0", "costUndo1,7", "")]
    [InlineData("Const", "", "\uFEFFid,amount\ncostUndo1,7", "")] // the others stay as they are
    [InlineData("Const", "slotBuyChips,10", "slotBuyChips,0", "row 39: who pays")]
    [InlineData("Const", "costPileCard,1", "costPileCard,1000000", "row 7: 1000000 coins")]
    [InlineData("Const", "id,amount", "id;amount", "no column id")]
    [InlineData("Const", "costUndo1,0", "costUndo1,free", "row 10: ")]
    [InlineData("Const", "costUndo1,0", "costUndo,0", "row 10: ")]
    [InlineData("Stage/_Levels", "cost_level", "cost", "no column cost_level")]
    [InlineData("Stage/_Levels", "\n1,0,250", "\n1,0,-250", "row 2: cost_level is -250")]
    [InlineData("Stage/_Levels", "\n1,0,250", "\n1,0,2000000000", "row 2: cost_level")]
    [InlineData("Stage/_Levels", "\n1,0,250", "\n1,0,25000", "row 2: a player without coins")]
    [InlineData("Stage/_Levels", "\n1,0,250", "\n5,0,250", "row 2: gs_level")]
    [InlineData("Stage/_Levels", "\n10,", "\n5,0,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1,1\n10,", "row 15: the store")]
    [InlineData("Stage/_Stages", "Loc03", "Loc99", "row 4: the place")]
    [InlineData("Stage/L002", "\n2,", "\n1,0,0,201,0,regular,3,2,0,3,0,0,1,1\n2,", "")]
    [InlineData("Stage/L002", "2,0,0,202", "2,0,0,9999", "row 3: there is no level 9999")]
    [InlineData("Stage/L002", "\"4,5\"", "\"4;5\"", "row 2: ")]
    [InlineData("TarotInfo", ",3,10,16,0,0", ",3,10,16,20,0", "row 2: ")]
    [InlineData("DailyBonus", "\"coins,350\"", "coins", "row 2: ")]
    [InlineData("DailyBonus", "coins,350", "cups,350", "row 2: ")] // no window has a picture of them
    [InlineData("DailyQuest", "collect_jack_cards", "collect_jokers", "row 2: ")]
    [InlineData("DailyQuest", "\n3,", "\n2,", "")]
    [InlineData("Offer4/Offer4", "halfhour1", "free", "row 2: there is no product free")]
    [InlineData("Offer2/Offer2_TierType", "pack1,1,", "pack,1,", "")]
    [InlineData("SlotMachine/Slot_Store", "0.99", "", "row 2: it has no price")]
    [InlineData("Offer2/Offer2Manager", "26_01_02", "02.01.2026", "row 2: ")]
    [InlineData("Download", "Loc04", "\"Loc04,Loc05\"", "")] // each build has its own
    public void Server_tables_that_would_harm_a_player_are_refused_as_a_whole(string name, string old, string changed, string fault)
    {
        using var game = DataGame.Loaded();
        var warnings = new List<string>();
        App.Log.Sink = (kind, line) => { if (kind == LogKind.Warning) warnings.Add(line); };
        var path = "Tables/" + name;
        var own = game.Data.GetCSVTable<CSVMain>();
        var text = MainTableUtillity.GetCSVStringFromMain(path, own);
        Assert.Contains(old, text);
        var main = own.Select(row => row.path != path ? row : new() { path = path, data = (old.Length > 0 ? text.Replace(old, changed) : changed).EncodingToBase64() }).ToArray();
        var tables = new GameTables();
        foreach (var table in MainTables.Parse(own)) tables.Add(table);
        var before = tables.TableOf(path);

        tables.Renew(MainTables.Parse(main, own));

        Assert.Equal(fault.Length > 0 || MainTables.IsShipped(path), before == tables.TableOf(path));
        Assert.Contains(tables.Get<CSVOffer2TierType>(), static row => row.tier_name == "pack1"); // the store sells it
        Assert.Contains(tables.Get<CSVDailyQuestData>(), static row => row.Tier == "3"); // the book has a page for each tier
        if (fault.Length == 0 && name == "Const") Assert.Equal((7, 1000), (tables.GetConst(ConstType.costUndo1), tables.GetConst(ConstType.costTeamCreate)));
        Assert.Equal(fault.Length > 0 ? [path] : [], warnings.Select(static line => line.Split('[', ']')[1]));
        Assert.All(warnings, line => Assert.Contains(fault, line));
    }

    [Fact]
    public void Server_tables_replace_the_games_own_as_far_as_players_progress_allows()
    {
        var tables = new GameTables();
        Add("Tables/DailyBonus", 2);
        Add("Tables/Stage/_Stages", 3);
        Add("Tables/TarotInfo", 3);
        Add("Tables/SalonLevel", 1);
        Add("Tables/DailyQuest", 4);
        tables.Add(new("Tables/SlotMachine/Slot_Store", typeof(CSVSlotData), new CSVSlotData[] { new() { id = "chips", label = "3,99 €", currency = "EUR", realcount = 3.99 } }));

        tables.Renew([
            Rows("Tables/DailyBonus", 5), Rows("Tables/Stage/_Stages", 4), Rows("Tables/TarotInfo", 3, "new"), Rows("Tables/SalonLevel", 2), Rows("Tables/DailyQuest", 0),
            new("Tables/SlotMachine/Slot_Store", typeof(CSVSlotData), new CSVSlotData[] { new() { id = "chips", chips = 30, usd = 4 }, new() { id = "more", usd = 8 } }),
        ]);

        Assert.Equal([5, 3, 3, 1, 4], new[] { "DailyBonus", "Stage/_Stages", "TarotInfo", "SalonLevel", "DailyQuest" }.Select(name => tables.Get<string>("Tables/" + name).Length));
        Assert.Equal("new", tables.Get<string>("Tables/TarotInfo")[0]);
        Assert.Equal([("chips", 30, "3,99 €", "EUR"), ("more", 0, "", "")], tables.Get<CSVSlotData>().Select(static row => (row.id, row.chips, row.label, row.currency)));

        tables.Renew([]); // on another evening the server has none of them any more
        Assert.Equal([2, 3, 3, 1, 4], new[] { "DailyBonus", "Stage/_Stages", "TarotInfo", "SalonLevel", "DailyQuest" }.Select(name => tables.Get<string>("Tables/" + name).Length));
        Assert.Equal(["old", "3,99 €"], [tables.Get<string>("Tables/TarotInfo")[0], tables.Get<CSVSlotData>().Single().label]);

        void Add(string path, int count) => tables.Add(Rows(path, count));
    }

    static TableInfo Rows(string path, int count, string row = "old") => new(path, typeof(string), Enumerable.Repeat(row, count).ToArray());
}
