/// <summary>What the level's maker does with chosen cards.</summary>
public sealed class EditorToolsTests
{
    readonly GameFieldInfo layout = new(7);

    public EditorToolsTests() => Lay(new() { id = 1, x = 300, y = 50, a = 10 }, new() { id = 2, x = 380, y = 50, d = 1 }, new() { id = 3, x = -500, y = 100 });

    void Lay(params CellData[] cards) => layout.CreateField(new() { carr = cards }, FieldMode.edit);

    Cell this[int id] => layout.Find(id);

    int Cards => layout.GetFieldCardCount();

    [Theory]
    [InlineData(-900, 400, 500, -400)]
    [InlineData(500, -400, -900, 400)]
    [InlineData(-900, -400, 500, 400)]
    public void A_box_chooses_what_it_touches_whichever_way_it_is_drawn(float x1, float y1, float x2, float y2)
    {
        layout.AddSelectBoxPosView(x1, y1, x2, y2, 0);
        Assert.Equal([1, 3, 2], Ids());
        layout.AddSelectBoxPosView(x1, y1, x1, y1, 0);
        Assert.Empty(Ids());
    }

    [Fact]
    public void A_card_that_touched_nothing_slides_over_what_it_crosses_and_another_stays_under()
    {
        layout.SetSingleSelectCard(3);
        layout.AddSelectedMoveTop();
        layout.SetNewCardDeltaPosHover(850, -50);
        Assert.Equal(2, this[3].depth);

        Lay(new() { id = 1, x = 0, y = 0 }, new() { id = 2, x = 80, y = 0, d = 1 }, new() { id = 3, x = -400, y = 0 });
        layout.SetSingleSelectCard(1);
        layout.AddSelectedMoveTop();
        layout.SetNewCardDeltaPosHover(-350, 0);
        Assert.Equal((0, 1), (this[1].depth, this[3].depth));
    }

    [Fact]
    public void A_level_saved_with_hidden_layers_has_them_on_top()
    {
        Lay(new() { id = 1 }, new() { id = 2, x = 20, d = 1 }, new() { id = 3, x = -500 }, new() { id = 4, x = 40, d = 2 });
        layout.SetSelectedDepth(1);
        layout.SetSingleSelectCard(3);
        layout.AddSelectedMoveTop();
        layout.SetNewCardDeltaPosHover(500, 0);
        Assert.Equal([0, 1, 2, 3], layout.GetData().carr.Where(static card => card.pl == StartCardPlace.field).OrderBy(static card => card.id).Select(static card => card.d));
    }

    [Fact]
    public void A_layout_that_moves_as_a_whole_keeps_its_layers() => Assert.All(Levels.All, static level =>
    {
        var layout = new GameFieldInfo(7);
        layout.CreateField(level.Data, FieldMode.edit);
        var before = Layers(layout);
        layout.AddSelectCard([.. before.Keys]);
        layout.SetNewCardDeltaPosHover(-300, -60); // as far as a quick hand comes in a frame
        layout.SetAllCardCenter();
        Assert.Equal(before, Layers(layout));

        static Dictionary<int, int> Layers(GameFieldInfo layout) => layout.GetFieldCards().ToDictionary(static id => id, id => layout.Find(id).depth);
    });

    [Fact]
    public void One_card_turns_all_the_way_and_a_group_keeps_its_cards_upright()
    {
        layout.SetSingleSelectCard(3);
        for (var i = 0; i < 40; i++) layout.SetSelectedSingleCardDeltaAngle(2.5f);
        Assert.Equal(100f, this[3].angle, .01f);

        layout.ClearCardSelected();
        layout.AddSelectCard([1, 2, 2]);
        for (var i = 0; i < 72; i++)
        {
            layout.SetSelectedCardDeltaAngle(2.5f);
            Assert.InRange(this[1].angle, -90.01f, 90.01f);
        }
        Assert.True(this[2].x < this[1].x, "half a turn brings each to the other side");
    }

    [Fact]
    public void Mirrored_halves_and_copies_lie_on_top_with_all_their_values()
    {
        layout.SetEditCardMod(1, CardModifier.bsuit);
        layout.SetEditCardModSuit(1, 2, SuitType.clubs);
        layout.SetSingleSelectCard(1);
        layout.RotateByHorizont();
        var twin = Assert.Single(layout.GetSelectedCards().Items.ToArray());
        Assert.Equal((-300f, 50f, -10f), (twin.x, twin.y, twin.angle));
        Assert.Equal((CardModifier.bsuit, SuitType.clubs), (twin.modifier, twin.modifier_suit_2));
        Assert.Equal((300f, 10f, 4), (this[1].x, this[1].angle, Cards));

        layout.RotateByVerticalCenterNoCopy();
        Assert.Equal((4, 10f), (Cards, twin.angle));
        layout.SetSingleSelectCard(2);
        layout.CopySelectedLocal();
        Assert.True(layout.GetSelectedCards().Items[0].depth > this[2].depth);
    }

    [Fact]
    public void A_new_edit_after_steps_back_forgets_what_was_taken_back()
    {
        for (var i = 0; i < 4; i++) Move(10);
        layout.EditorUndo();
        layout.EditorUndo();
        Assert.Equal(-480f, this[3].x);
        Move(100);
        layout.EditorRedo();
        Assert.Equal(-380f, this[3].x);
        layout.EditorUndo();
        Assert.Equal(-490f, this[3].x); // the state that was shown goes with them
        layout.SetSpecilaType("boss");
        for (var i = 0; i < 5; i++) layout.EditorUndo();
        Assert.Equal((-500f, "boss"), (this[3].x, layout.GetSpecialType())); // what is written about the level stays

        void Move(float way)
        {
            layout.SetSingleSelectCard(3);
            layout.SetNewCardDeltaPosHover(way, 0);
            layout.AddEditorUndo();
            layout.AddEditorUndo(); // nothing has changed since
        }
    }

    [Fact]
    public void Chips_lie_only_where_they_were_put_also_after_a_step_back()
    {
        layout.SetEditCardMod(1, CardModifier.chips);
        layout.SetEditCardType(2, CardType.c_5);
        layout.EditorUndo();
        Assert.Equal([1], layout.cardArr.Items.ToArray().Where(static card => card.modifier == CardModifier.chips).Select(static card => card.card_id));
    }

    [Fact]
    public void The_card_on_which_a_level_begins_has_no_copy_and_outlives_the_deletion_of_all()
    {
        var first = Assert.Single(layout.cardArr.Items.ToArray(), static card => card.place == StartCardPlace.hand);
        ChooseAll();
        layout.CopySelectedLocal();
        ChooseAll();
        layout.RemoveSelectedCards();
        Assert.Equal([first], layout.cardArr.Items.ToArray());

        void ChooseAll() => layout.AddSelectCard([.. layout.cardArr.Items.ToArray().Select(static card => card.card_id)]);
    }

    [Fact]
    public void A_run_that_was_asked_for_is_dealt_whatever_the_level_had_planned()
    {
        Assert.Equal(0, TakenAfterADraw(0));
        Assert.True(TakenAfterADraw(8) > 20 * 4);

        static int TakenAfterADraw(int run)
        {
            var taken = 0;
            for (var seed = 1u; seed <= 20; seed++)
            {
                var player = new LevelTrial(seed, casual: true);
                player.Field.SetConfig(BotGame.PlainConfig);
                player.Field.CreateField(Array.Find(Levels.All, static level => level.Name == "gl_0030").Data, FieldMode.play);
                player.Field.SetNextRun(run);
                PlayToADraw(player);
                var cards = player.Field.GetFieldCardCount();
                PlayToADraw(player);
                taken += cards - player.Field.GetFieldCardCount();
            }
            return taken;
        }

        static void PlayToADraw(LevelTrial player)
        {
            var stock = player.Field.GetDeckCardCount();
            while (player.Field.GetDeckCardCount() == stock && player.TakeStep()) { }
        }
    }

    int[] Ids() => [.. layout.GetSelectedCards().Items.ToArray().Select(static card => card.card_id)];
}
