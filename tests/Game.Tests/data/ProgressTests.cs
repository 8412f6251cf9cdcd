/*
 * Checks how the player moves on through the game: the map and its levels, entry costs, extra
 * cards, harder plans, salon visits and story dialogues. Win stands in for level play and makes
 * the same calls on DataMgr, so the position moves from slot to slot and place to place. Where
 * exact results matter, Tables puts a few CSV rows in the place of a loaded table and the test
 * sets the player's position by hand. The state lives in the game that is made anew for each test
 * case.
 */
using System.Text;

[Collection("managers")]
public sealed class ProgressTests : IDisposable
{
    readonly DataGame game = DataGame.Loaded();

    DataMgr Data => game.Data;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The path must be the one the game reads the table from, as the new rows take effect by
    /// replacing what is stored there.
    /// </summary>
    void Tables<T>(string path, string csv) where T : new() => Data.AddCSVTable(path, CSVUtillity.GetCSVArray<T>(csv));

    /// <summary>Wins the next level of the map as level play does, and moves on to the next place when this one is done.</summary>
    LevelInfo Win()
    {
        // Read before anything moves on, so the returned info describes the level that was won and
        // not the next one.
        var info = Data.GetPlayerLevelInfo();
        if (info.change_level_type_index) Data.AddPlayerLevelTypeIndex(info.level_num);
        Data.AddPlayerExtraIndex();
        Data.OnLevelCounter(info);
        Data.OnWinLevel();
        if (info.change_level_index) Data.AddPlayerLevelIndex();
        // Asked last, when the win is counted and the level index has moved.
        if (Data.IsEndPlacementSwitchToNext()) Data.SetPlayerPlayLoc(Data.GetPlayerLoc() + 1);
        return info;
    }

    [Fact]
    public void The_whole_map_can_be_won_and_its_road_never_ends()
    {
        // One win uses up one slot, so the rows of the eight places together say how many wins the
        // map takes.
        var slots = Enumerable.Range(0, 8).Sum(place => Data.GetLevelData(Data.GetStagePath(place)).Length);
        // ToArray plays the wins now and once. A lazy query would play them again each time it is
        // read.
        var onTheMap = Enumerable.Range(0, slots).Select(_ => Win()).ToArray();
        Assert.Equal(Enumerable.Range(0, 8), onTheMap.Select(info => info.loc_level_index).Distinct());
        // After the last slot the player stays in the last place, number 7, and goes on playing
        // from there.
        Assert.Equal(7, Data.GetPlayerLoc());

        var behind = Enumerable.Range(0, 1000).Select(_ => Win()).ToArray();
        Assert.All(behind, info => Assert.InRange(info.end_placement_loc_index, 0, 7));
        Assert.True(behind.Count(info => info.reset_level_index) >= 3);

        foreach (var info in onTheMap.Concat(behind))
        {
            // The number is filled up to four digits, so level 5 needs gl_0005.json.
            Assert.True(File.Exists(Path.Combine(App.Files.Content, "Levels", $"gl_{info.level_num:D4}.json")), $"level {info.level_num}");
            Assert.True(info.cost_level > 0 && info.reward_level > 0 && info.combo_len.Length > 0);
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Teams_open_with_the_eighth_win_and_for_saves_with_more()
    {
        // The filter plays a level for each number and keeps those after which OpenChat says yes.
        // The single 8 shows that it says so once and not again after wins 9 and 10.
        Assert.Equal([8], Enumerable.Range(1, 10).Where(_ =>
        {
            Win();
            return Data.OpenChat();
        }));

        // Makes the save look as if teams had never been opened, though it holds ten wins. Loading
        // it must open them because of those wins.
        Data.GetPlayerGeneralInfo().ischatstarted = false;
        var save = Data.GetCurrentWrapData(); // written before there were teams
        Data.ClearPlayerData();
        Data.SetCurrentWrapData(save);
        Assert.True(Data.IsChatStarted());
    }

    [Theory]
    [InlineData(0, 0, "5 ")]
    [InlineData(0, 1, "101 ")]
    [InlineData(0, 3, "103 ")]
    [InlineData(0, 4, "101 again")] // past the end only the slots without a fixed level come again
    [InlineData(1, 0, "101 ")]
    [InlineData(1, 1, "103 ")]
    [InlineData(1, 2, "101 again")]
    public void Fixed_levels_are_played_once(int cycle, int slot, string expected)
    {
        Tables<CSVLevelsTotalData>("Tables/LevelsTotal", "id,field_info\n5,tutorial_bomb\n7,ice\n101,regular\n103,bomb\n");
        // Slots 1 and 3 name a fixed level, slots 2 and 4 have 0 and take one from the totals: 101
        // for the slot without a type, 103 for the bomb slot. In cycle 1 just the two free slots
        // are left, so index 0 gives 101, index 1 gives 103 and index 2 starts again with 101.
        Tables<CSVPlacementData>("Tables/Stage/L001", "id,level_name,level_type\n1,5,tutorial_bomb\n2,0,\n3,7,ice\n4,0,bomb\n");
        Data.GetPlayerGeneralInfo().placement_cycle = cycle;
        Data.GetPlayerGeneralInfo().placement_index = slot;

        var info = Data.GetLevelInfo();

        Assert.Equal(expected, $"{info.level_num} {(info.reset_level_index ? "again" : "")}");
    }

    [Fact]
    public void A_lesson_keeps_the_field_free_of_prizes()
    {
        Tables<CSVLevelsTotalData>("Tables/LevelsTotal", "id,field_info\n5,tutorial_bomb\n");
        // The row asks for stars, a jackpot and prizes on purpose. As the level is a tutorial,
        // they must all be ignored: the star limit becomes 100 and the counts 0.
        Tables<CSVPlacementData>("Tables/Stage/L001", "id,level_name,level_type,star_limit,jackpot,coins,chips,cardplus,wild\n1,5,tutorial_bomb,2,3,4,5,6,7\n");

        var info = Data.GetPlayerLevelInfo();

        Assert.True(info is { is_tutorial_level: true, level_type: "tutorial", star_limit: 100, change_level_type_index: false });
        Assert.Equal(0, info.jackpot_size + info.coins_count + info.chips_count + info.plus_count + info.wild_count);
    }

    /// <summary>
    /// The level to be played is one more than those won, so 9 wins still pay 100 and 10 wins pay
    /// 333. Tiers 1 to 3 take off a quarter, a half and three quarters, rounded up: 333 at tier 3
    /// is 83.25 and costs 84. Tier 4 takes off nothing, and neither does a tier without the
    /// discount flag.
    /// </summary>
    [Theory]
    [InlineData(9, 0, false, 100)]
    [InlineData(10, 0, false, 333)]
    [InlineData(10, 1, true, 250)]
    [InlineData(10, 2, true, 167)]
    [InlineData(10, 3, true, 84)]
    [InlineData(10, 4, true, 333)]
    [InlineData(10, 2, false, 333)]
    public void An_entry_costs_what_the_players_level_says_less_the_discount(int won, int tier, bool discount, int cost)
    {
        Tables<CSVStageLevelData>("Tables/Stage/_Levels", "gs_level,cost_level\n1,100\n11,333\n21,900\n");
        PVServerManager.Instance.Cashed_converted_properties[PVServerPropertyType.level_discount_tier_] = tier;
        Data.SetPlayerWinLevel(won);

        Assert.Equal(cost, Data.GetLevelCost(discount));
    }

    [Fact]
    public void After_the_last_row_of_extra_cards_one_level_has_none()
    {
        // Rows 1, 2 and 3 are used in turn, then comes one level with 0. After that only the rows
        // with cycle set return, so the counts run 1 2 3 0 2 3 0 2.
        Tables<CSVExtra>("Tables/Stage/Extra", "id,cycle,extra_count,fuu\n1,false,1,0\n2,true,2,0\n3,true,3,0\n");

        var counts = new StringBuilder();
        for (var level = 0; level < 8; level++)
        {
            Data.GetExtra(out var count, out _);
            counts.Append(count);
            Data.AddPlayerExtraIndex();
        }

        Assert.Equal("12302302", counts.ToString());
    }

    [Fact]
    public void Each_harder_plan_comes_once_in_its_span_of_levels()
    {
        var starts = new List<int>();
        for (var level = 0; level < 100; level++)
        {
            var counter = Data.GetPlayerLevelCounter();
            // The harder plan is due when the running count reaches the start drawn for this span.
            // OnLevelCounter is then told which plan was played and moves the counters on.
            var plan = counter.next_count_start_b2_e0 == counter.current_count_b2_e0 ? LevelCounterPlan.heigth_no_extra : LevelCounterPlan.main;
            if (plan != LevelCounterPlan.main) starts.Add(level);
            Data.OnLevelCounter(new LevelInfo { level_plan = (int)plan });
        }

        Assert.InRange(starts.Count, 10, 13); // every nine levels
        // The start may fall on any of nine levels. Two starts are thus 1 apart if the last level
        // of a span meets the first of the next, and 17 apart the other way round.
        Assert.All(starts.Zip(starts.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 1, 17));
    }

    [Fact]
    public void A_salon_visit_follows_the_other_until_the_last_stays()
    {
        var visits = new List<string>();
        while (!Data.IsPlayerSalonSeanceComplete())
        {
            Assert.True(Data.TryGetSalonSeanceData(out var visit));
            visits.Add($"{visit.type} {visit.id}");
            Data.AddPlayerSalonSeanceIndex();
        }

        // Type and id together name a visit. As many different ones as the table has rows means
        // that none was left out.
        Assert.Equal(Data.GetCSVTable<CSVSalonSeanceData>().Length, visits.Distinct().Count());
        Assert.Equal("BEATRIX", Data.GetSalonMainPanelSpriteName());
        Assert.Equal(10, Data.GetLastSalonLevel());
    }

    [Fact]
    public void A_story_dialogue_is_told_once()
    {
        Assert.True(Data.GetDialogBeforeLevelStart(1, out var hello));
        Data.SetDialogActive(hello);
        // Being shown is not enough: an active dialogue is still offered until it is marked
        // complete.
        Assert.True(Data.GetDialogBeforeLevelStart(1, out _));
        Data.SetDialogComplete(hello);

        Assert.False(Data.GetDialogBeforeLevelStart(1, out var again));
        // A finished dialogue is still handed out along with false, whereas a level without one
        // gives null. Callers have to go by the result and not by the out value.
        Assert.Same(hello, again);
        Assert.False(Data.GetDialogBeforeLevelStart(99, out var none));
        Assert.Null(none);
    }
}
