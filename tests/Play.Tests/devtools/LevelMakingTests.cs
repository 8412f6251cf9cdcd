using AIMGUI;

/// <summary>Levels made by hand in the running game.</summary>
public sealed class LevelMakingTests
{
    static Cell[] FieldCards => [.. Maker.Field.GetFieldCards().Select(static id => Maker.Field.GetCard(id)).OfType<Cell>()];

    [Fact]
    public void A_level_made_from_nothing_is_checked_played_and_saved_like_all_others()
    {
        using var maker = new Maker();
        var coins = dataMgr.GetPlayerItemCount(PlayerItemType.coins);
        maker.OpenEditor();
        maker.Click("New");
        Assert.Equal(2, FieldCards.Length);
        Assert.Equal(4, Maker.Field.AddViewTable<FieldBoundsView>().Count);

        // the pair becomes a row of pairs
        maker.Drag(new(-300, -200), new(400, 200));
        maker.Drag(new(150, 0), new(-350, 100));
        for (var i = 0; i < 3; i++)
        {
            maker.Press(Key.C, Key.Control);
            var card = Maker.Field.GetSelectedCards().Items[^1];
            maker.Drag(new(card.x, card.y), new(card.x + 420, card.y + 100));
        }
        Assert.Equal(8, FieldCards.Length);
        maker.Press(Key.Delete);
        Assert.Equal(6, FieldCards.Length);
        maker.Press(Key.Z, Key.Control);
        maker.Press(Key.W, Key.Control); // does nothing here: it completes only a level in play
        Assert.Equal(8, FieldCards.Length);
        maker.Click("60+");

        // a check names the cards of a fault and marks them on the field
        maker.Drag(new(-500, 100), new(-500, 460));
        maker.Click("Check");
        maker.Click("Check Current");
        Assert.Null(Maker.Gui?.Find("Ошибок не найдено"));
        Assert.InRange(Assert.Single(Maker.Field.GetSelectedCards().Items.ToArray()).y, 450f, 465f);
        maker.Press(Key.Z, Key.Control);
        maker.Click("Check Current");
        Assert.NotNull(Maker.Gui?.Find("Ошибок не найдено"));

        maker.Click("Level");
        maker.Click("Save As", right: -90);
        maker.Write("9001");
        maker.Click("Save As");
        var file = Path.Combine(maker.Content, "Levels", "gl_9001.json");
        Assert.NotNull(maker.Session.Until(() => File.Exists(file), 5f));
        Assert.True(LevelFile.TryRead(file, out var saved, out var error), error);
        Assert.Equal(FieldCards.Length, saved.carr.Count(static card => card.pl == StartCardPlace.field));
        var tool = new LevelCheckHelper(maker.Content, maker.Content);
        Assert.True(tool.CheckAllLevels(), string.Join('\n', tool.GetMsgArr().Select(static message => message.msg)));
        Assert.Equal("", tool.GetLevelsTotalMatchResult());
        Assert.Equal([9001], LevelsByHand.Read(maker.Content)); // so that the workshop doesn't replace it

        maker.Click("Bot");
        Assert.NotNull(maker.Session.Until(static () => Maker.Field.GetHandCardFromFieldCount() > 1));
        maker.Shoot("played");
        Assert.True(AIMGUIManager.Instance.GetWindows().OfType<AIMGUIEditConsole>().Single().base_rect.Height < 100f, "the table is free while the level is played");
        maker.Click("Edit");
        maker.Session.Frames(30);
        Assert.Equal(GameEditorState.edit, matchMgr.GetEditorState());
        Assert.Equal(saved.carr.Count(static card => card.pl == StartCardPlace.field), FieldCards.Length);
        Assert.Equal(coins, dataMgr.GetPlayerItemCount(PlayerItemType.coins));

        maker.Click("Bot");
        maker.Press(Key.L, Key.Control, Key.Shift);
        Assert.Equal((GameEditorState.none, false), (matchMgr.GetEditorState(), matchMgr.IsBot()));
        Assert.Equal(0, maker.Session.Errors);
    }

    [Fact]
    public void A_picture_of_a_level_leaves_out_the_console_and_closing_the_editor_leaves_no_trace()
    {
        using var maker = new Maker();
        maker.OpenEditor();
        Assert.All(Maker.Field.AddViewTable<CardView>().Items.ToArray(), static seen => Assert.Equal(Maker.Field.GetCard(seen.card_id)?.y, seen.tr?.LocalPosition.Y));
        var card = FieldCards.First(static card => card.is_up);
        maker.Drag(new(card.x, card.y), new(card.x, card.y + 50f));
        Assert.Equal([(EditActType.moved, card.card_id)], Maker.Field.GetEditActions().Select(static edit => (edit.act_type, edit.card_id)));

        maker.Press(Key.D9, Key.Alt);
        Assert.NotNull(Maker.Gui?.Find("curtain(curtain)")); // the window shows what the key has laid on the card
        maker.Click("curtain(curtain)");
        var other = FieldCards.Last(other => other.is_up && other != card);
        maker.Drag(new(other.x, other.y), new(other.x, other.y));
        Assert.Equal(CardModifier.none, other.modifier); // a click beside a list chooses nothing

        maker.Click("Уровень", right: 60);
        maker.Write("../evil");
        maker.Press(Key.Enter);
        maker.Press(Key.P, Key.Control);
        Assert.NotNull(Maker.Gui?.Find("Test/../evil uploaded!"));
        Assert.Equal("Test_.._evil.png", Path.GetFileName(Assert.Single(Directory.GetFiles(Path.Combine(App.Files.Save, "Screenshots")))));

        matchMgr.ExitGame(ExitGameResult.pause);
        Assert.NotNull(maker.Session.Until(nameof(LevelLose)));
        maker.Press(Key.L, Key.Control, Key.Shift); // a level that is over can't be edited
        Assert.Null(Maker.Gui);
        Assert.Equal(GameEditorState.none, matchMgr.GetEditorState());
        Assert.Empty(Maker.Field.AddViewTable<FieldBoundsView>().Items.ToArray());
        Assert.Equal(0, maker.Session.Errors);
    }

    [Fact]
    public void A_won_level_can_not_be_edited()
    {
        using var maker = new Maker();
        matchMgr.ShowGame();
        Assert.NotNull(maker.Session.Until("level"));
        Maker.Field.SetEditLevelComplete();
        maker.Session.Frames(10);
        maker.Press(Key.L, Key.Control, Key.Shift);
        Assert.Equal(GameEditorState.none, matchMgr.GetEditorState());
        Assert.NotNull(maker.Session.Until(nameof(LevelComplete)));
    }

    [Fact]
    public void Loading_and_saving_a_lesson_loses_none_of_its_keys()
    {
        using var maker = new Maker();
        var source = Path.Combine(maker.Content, "Levels", "gl_0112.json");
        Assert.True(LevelFile.TryRead(source, out var level, out _));
        // a value in every field that the editor doesn't show
        var tip = level.tarr[0];
        (tip.num, tip.st, tip.rc, tip.pa, tip.bph, tip.banh, tip.a2ev, tip.a2pv, tip.a2av) = (3, TipsShowType.waitmoveend, 1, 1, new(4, 5), WndElAnchor.left, 1, new(6, 7), 8);
        Assert.Equal("", LevelFile.Write(level, source));

        maker.OpenEditor();
        maker.Click("Уровень", right: 60);
        maker.Write("112");
        maker.Click("Load");
        Assert.NotNull(maker.Session.Until(static () => Maker.Field.GetTipsArr().Length == 2, 5f));
        maker.Click("Tips");
        maker.Click("Show");
        maker.Click("Level");
        maker.Click("Save As", right: -90);
        maker.Write("lesson");
        maker.Click("Save As");
        var file = Path.Combine(maker.Content, "Levels", "Test", "lesson.json");
        Assert.NotNull(maker.Session.Until(() => File.Exists(file), 5f));
        Assert.True(LevelFile.TryRead(file, out var saved, out _));
        Assert.Equal(level.tarr.Select(static tip => tip.ToJson()), saved.tarr.Select(static tip => tip.ToJson()));

        // nothing is written outside of the levels' folder, and nothing by a name that leads there
        maker.Click("Save As", right: -90);
        maker.Write("../../../evil");
        maker.Click("Save As");
        maker.Session.Frames(60);
        Assert.Empty(Directory.GetFiles(Path.Combine(maker.Content, ".."), "evil*", SearchOption.AllDirectories));
        Assert.Equal(GameEditorState.edit, matchMgr.GetEditorState());

        // a tried level keeps its name, and a new one has none, so neither is saved over another level
        maker.Click("Уровень", right: 60);
        maker.Write("lesson");
        maker.Click("Load");
        maker.Session.Frames(30);
        maker.Click("Play");
        maker.Session.Frames(30);
        maker.Click("Edit");
        Assert.NotNull(Maker.Gui?.Find("lesson"));
        var levels = Directory.GetFiles(Path.Combine(maker.Content, "Levels")).ToDictionary(static file => file, File.GetLastWriteTimeUtc);
        maker.Click("New");
        maker.Click("Save");
        maker.Session.Frames(30);
        Assert.Equal(levels, Directory.GetFiles(Path.Combine(maker.Content, "Levels")).ToDictionary(static file => file, File.GetLastWriteTimeUtc));
    }

    [Fact]
    public void A_level_that_was_tried_can_be_played_again_from_the_map()
    {
        using var maker = new Maker();
        maker.OpenEditor();
        maker.Click("Уровень", right: 60);
        maker.Write("30");
        maker.Click("Load");
        maker.Session.Frames(30);
        maker.Click("Play");
        maker.Session.Frames(30);
        Assert.Null(maker.Session.Tap("stock"));
        maker.Session.Frames(60);
        var purse = Purse();
        Assert.Null(maker.Session.Tap("GameConsole/Bottom/Container/ButtonUndo"));
        maker.Session.Frames(60);
        Assert.Equal((1, purse), (Maker.Field.GetHandArr().Count, Purse())); // a trial costs nothing
        maker.Click("Edit");
        maker.Press(Key.L, Key.Control, Key.Shift);
        matchMgr.ExitGame(ExitGameResult.silent_exit);
        Assert.NotNull(maker.Session.Until("map"));

        maker.Press(Key.M, Key.Control, Key.Shift);
        AIMGUIManager.Instance.EnableWindowByIndex(AIMGUIManager.Instance.GetWindows().FindIndex(static window => window.name == "Replays"));
        maker.Session.Frames(10);
        maker.Click("->");
        Assert.NotNull(maker.Session.Until(static () => matchMgr.GetEditorState() == GameEditorState.play));
        Assert.Equal(30, matchMgr.GetGameStart()?.play_level_num);
        Assert.Equal(0, maker.Session.Errors);

        static (int, int) Purse() => (dataMgr.GetPlayerItemCount(PlayerItemType.coins), dataMgr.GetPlayerItemCount(PlayerItemType.undo));
    }

    [Fact]
    public void The_panels_of_a_lesson_show_all_values_and_take_cards_from_the_field()
    {
        using var maker = new Maker();
        maker.OpenEditor();
        maker.Click("Tips");
        maker.Click("Add Tips");
        maker.Click("All values");
        maker.Session.Frames(5);
        const string panel = "Canvas/EditTips/Scroll/Content/EditTipsPanel/Panel";
        var cards = FieldCards.Length;
        Maker.Field.SetSingleSelectCard(FieldCards[0].card_id);
        maker.TapPart(panel + "/LocPanel/InputField");
        maker.Session.Type("tip_wild_2");
        maker.Press(Key.Delete); // a letter, not the chosen card
        Assert.Equal(cards, FieldCards.Length);
        maker.TapPart(panel + "/Arrow2Hor/Toggle");
        maker.TapPart(panel + "/ShowPanel/Dropdown");
        maker.Shoot("list");
        maker.TapPart(panel + "/ShowPanel/Dropdown/OpenList", child: 1);
        maker.TapPart(panel + "/Text");

        // the card on the right, away from the panels
        var card = FieldCards.Where(static card => card.is_up).MaxBy(static card => card.x)!;
        maker.ClickSecond(new(card.x, card.y));
        maker.Shoot("menu");
        maker.TapPart("Canvas/EditorMenu/Menu/AddToTipsBtn");
        maker.Session.Frames(5);
        maker.TapPart(panel + "/ShowBtnPanel/Panel/ShowBtn");
        maker.Session.Frames(60);
        maker.Shoot("shown");
        maker.TapPart("Canvas/EditTips/Close");

        maker.Click("Show");
        var tip = Assert.Single(Maker.Field.GetTipsArr());
        Assert.Equal(("tip_wild_2", 1, TipsShowType.waitmoveend, card.card_id), (tip.lk, tip.a2eh, tip.st, Assert.Single(tip.cls).id));
        Assert.Equal(0, maker.Session.Errors);
    }
}
