using AIMGUI;

/// <summary>The developers' console, as it is opened and closed.</summary>
public sealed class ConsoleTests
{
    [Fact]
    public void The_console_exists_only_in_development_builds_and_nothing_of_it_runs_while_closed()
    {
        using (var player = new Maker(developing: false))
        {
            player.Press(Key.M, Key.Control, Key.Shift);
            Assert.Null(Maker.Gui);
            Assert.Null(App.Scene.Lasting.GetBelow<AIMGUIManager>());
        }
        using var maker = new Maker();
        Assert.Null(App.Scene.Lasting.GetBelow<AIMGUIManager>());
        maker.Press(Key.M, Key.Control, Key.Shift);
        Assert.NotNull(Maker.Gui?.Find("Main Window"));
        maker.Press(Key.V, Key.Control, Key.Shift);
        Assert.Null(Maker.Gui);
        Assert.False(App.Scene.Lasting.GetBelow<AIMGUIManager>()?.Running);
    }

    [Fact]
    public void Bots_play_beside_the_game_and_can_be_stopped()
    {
        using var maker = new Maker();
        maker.Press(Key.M, Key.Control, Key.Shift);
        maker.Click("Windows");
        maker.Click("Bot");
        maker.Click("level's", right: 100);
        maker.Write("30-31");
        maker.Click("bot loop", right: 70);
        maker.Write("20");
        maker.Click("Start");
        var report = Path.Combine(App.Files.Save, "Bot", "bot_act.csv");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            maker.Session.Frames();
            return File.Exists(report);
        }, 20_000));
        Assert.Contains(File.ReadAllLines(report), static line => line.StartsWith("gl_0031"));
        maker.Shoot("report");

        File.Delete(report);
        maker.Click("level's", right: 100);
        maker.Write("all");
        maker.Click("Start");
        maker.Session.Frames(30);
        maker.Click("Stop");
        maker.Session.Frames(60);
        Assert.False(File.Exists(report));
        Assert.Equal(0, maker.Session.Errors);
    }

    [Fact]
    public void The_console_lists_what_the_game_waits_for()
    {
        using var maker = new Maker();
        maker.Press(Key.M, Key.Control, Key.Shift);
        maker.Click("Windows");
        maker.Click("Waits");
        Assert.True(locMgr.StartSalonLocation());
        maker.Session.Frames(20);
        maker.Shoot("journey");
        Assert.NotNull(Maker.Gui?.Find("journey"));
        Assert.NotNull(maker.Session.Until(static () => Maker.Gui?.Find("journey") is null, 10f));
        Assert.Equal(0, maker.Session.Errors);
    }

    [Fact]
    public void Quests_are_finished_and_cleared_by_a_click()
    {
        using var maker = new Maker();
        dataMgr.SetDailyQuest();
        Do("Finish quests");
        Assert.All(dataMgr.QuestSlots, static slot => Assert.Equal((true, slot.Count), (slot.IsActive, slot.Done)));
        Do("Clear quests");
        Assert.All(dataMgr.QuestSlots, static slot => Assert.Equal((false, 0), (slot.IsActive, slot.Done)));

        void Do(string deed)
        {
            maker.Press(Key.M, Key.Control, Key.Shift);
            maker.Click("Actions");
            maker.Click(deed);
            maker.Press(Key.V, Key.Control, Key.Shift);
            maker.Session.Frames(5);
        }
    }

    [Theory]
    [InlineData(1, "Store_Bundle1")]
    [InlineData(16, "card_day_title")]
    public void The_packs_of_the_shop_and_of_the_card_of_the_day_can_be_read(int table, string cell)
    {
        using var maker = new Maker();
        maker.Press(Key.M, Key.Control, Key.Shift);
        maker.Click("Windows");
        maker.Click("Table's View");
        AIMGUIManager.Instance.GetWindows().OfType<AIMGUITableView>().Single().ViewTable(table);
        maker.Session.Frames(2);
        maker.Shoot(cell);
        Assert.NotNull(Maker.Gui?.Find(cell));
    }

    [Fact]
    public void Two_fingers_open_and_close_the_console()
    {
        using var maker = new Maker();
        maker.MoveFingers(200f, 350f);
        Assert.Null(Maker.Gui);
        maker.MoveFingers(200f, 500f);
        Assert.NotNull(Maker.Gui?.Find("Main Window"));
        maker.MoveFingers(500f, 200f);
        Assert.Null(Maker.Gui);
    }

    [Fact]
    public void A_question_of_the_console_holds_the_game_until_it_is_answered()
    {
        using var maker = new Maker();
        var corner = new Vector2(2f, 2f); // beside the window
        maker.Press(Key.M, Key.Control, Key.Shift);
        AIMGUIManager.Instance.EnableWindowByIndex(AIMGUIManager.Instance.GetWindows().FindIndex(static window => window is AIMGUICancelPlayerProgress));
        maker.Session.Frames(2);
        Assert.True(AIMGUIManager.IsActiveInput() && AIMGUIManager.Instance.IsHover(corner));

        var coins = dataMgr.GetConstVal(ConstType.combo10Coins);
        var sent = new SyncData { v = GlobalUtilites.AppVersion, mval = $"path,data\nTables/Const,{$"id,amount\ncombo10Coins,{coins + 1}".EncodingToBase64()}".EncodingToBase64() };
        File.WriteAllText(Path.Combine(App.Files.Save, "mtsync.data"), LocalSaveData.Wrap(sent.ToJson(), compress: false, encrypt: false, 1).ToJson());
        dataMgr.StartLoadMainTableSyncData();
        Assert.NotNull(maker.Session.Until(() => dataMgr.GetConstVal(ConstType.combo10Coins) == coins + 1, 5f));
        maker.Click("Играть локальный прогресс");
        Assert.NotNull(maker.Session.Until(static () => Maker.Gui is null, 1f));
        Assert.False(AIMGUIManager.IsActiveInput());
        Assert.NotNull(maker.Session.Until(() => dataMgr.GetConstVal(ConstType.combo10Coins) == coins, 5f));
        Assert.Equal(0, maker.Session.Errors);
    }

    [Fact]
    public void An_advert_is_announced_while_the_console_is_open()
    {
        using var maker = new Maker();
        maker.Press(Key.M, Key.Control, Key.Shift);
        adsMgr.Sdk.Show(AdsSettings.Rewarded, "sofa", muted: true);
        maker.Session.Frames(2);
        Assert.NotNull(Maker.Gui?.Find($"Запустили рекламное окно: {AdsSettings.Rewarded}, sofa"));
        Assert.NotNull(maker.Session.Until(nameof(TestAdvert)));
    }

    [Theory]
    [InlineData(new[] { Key.Shift, Key.Control }, Key.F5, "Shift+Control+F5", new[] { Key.Shift, Key.Control, Key.F5 })]
    [InlineData(new[] { Key.Alt }, Key.B, "Alt+B", new[] { Key.Alt, (Key)0, Key.B })]
    [InlineData(new Key[0], Key.Home, "Home", new[] { (Key)0, (Key)0, Key.Home })]
    public void Keys_are_changed_by_pressing_them_and_kept_for_the_next_run(Key[] held, Key down, string text, Key[] stored)
    {
        using var maker = new Maker();
        maker.Press(Key.M, Key.Control, Key.Shift);
        maker.Click("Windows");
        AIMGUIManager.Instance.EnableWindowByIndex(AIMGUIManager.Instance.GetWindows().FindIndex(static window => window.name == "Keys"));
        maker.Session.Frames(2);
        maker.Click("Control+Z");
        maker.Press(down, held);
        Assert.NotNull(Maker.Gui?.Find(text));
        maker.Click("Save");
        var file = new KeyActionCfgFile();
        file.FromJson(File.ReadAllText(Path.Combine(App.Files.Save, "keymanager.cfg")));
        var undo = file.Items.Single(static item => item.act == KeyAction.editor_undo);
        Assert.Equal(stored, [(Key)undo.press_key_code_1, (Key)undo.press_key_code_2, (Key)undo.down_key_code]);
    }
}
