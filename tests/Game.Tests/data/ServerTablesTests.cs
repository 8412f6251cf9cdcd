/// <summary>Tables that the game server sends.</summary>
public sealed class ServerTablesTests
{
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
            new("Tables/SlotMachine/Slot_Store", typeof(CSVSlotData), new CSVSlotData[] { new() { id = "chips", chips = 30 }, new() { id = "more" } }),
        ]);

        Assert.Equal([5, 3, 3, 1, 4], new[] { "DailyBonus", "Stage/_Stages", "TarotInfo", "SalonLevel", "DailyQuest" }.Select(name => tables.Get<string>("Tables/" + name).Length));
        Assert.Equal("new", tables.Get<string>("Tables/TarotInfo")[0]);
        Assert.Equal([("chips", 30, "3,99 €", "EUR"), ("more", 0, "", "")], tables.Get<CSVSlotData>().Select(static row => (row.id, row.chips, row.label, row.currency)));

        void Add(string path, int count) => tables.Add(Rows(path, count));
    }

    static TableInfo Rows(string path, int count, string row = "old") => new(path, typeof(string), Enumerable.Repeat(row, count).ToArray());
}
