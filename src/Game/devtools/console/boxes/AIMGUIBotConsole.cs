namespace AIMGUI;

/// <summary>Sends the robot through levels while the game goes on, and shows the workshop's report.</summary>
public sealed class AIMGUIBotConsole : AIMGUIBaseWindow<AIMGUIBotConsole>
{
    const float width = 500f, height = 260f;
    const int Plays = 100; // games a level
    const int LinesShown = 24;
    const int LastLevel = 9999; // that a file's name has room for

    /// <summary>One run. A run that was stopped has no say any more, however long its thread takes.</summary>
    sealed class BotRun
    {
        public readonly LevelCheckHelper level_check = new();
        public readonly double start_val = App.Clock.Real;
        public volatile bool thread_complete, stopped;
        public volatile string failure = "";
    }

    BotRun? run;
    string result_str = "", levels_str = "", bot_result_count_str = $"{Plays}";
    Vector2 scroll;

    public override void OnWndInit() => (name, scaled) = ("Bot", false);

    public override void CreateRect()
    {
        if (!IsNewScreen()) return;
        var screen = AIMGUIManager.PlainScreen;
        base_rect = new((screen.X - width) / 2f, (screen.Y - height) / 2f, width, height);
    }

    public override void WindowDraw(int window_id)
    {
        scroll = Gui.BeginScroll(scroll);
        Gui.Text(result_str, style: GuiStyle.Label with { WordWrap = true });
        Gui.EndScrollColumn();
        Gui.BeginRow();
        Gui.Text("level's", 55f);
        levels_str = Gui.Field(levels_str, 150f);
        Gui.Text("bot loop", 65f);
        bot_result_count_str = Gui.Field(bot_result_count_str, 80f);
        Gui.EndGroup();
        Gui.BeginRow();
        if (Gui.Button("Start", height: 30f)) StartBotProgress();
        if (Gui.Button("Stop", height: 30f)) StopThread();
        if (Gui.Button("x", 40f, 30f))
        {
            StopThread();
            enabled = false;
        }
        Gui.EndGroup();
    }

    public override void OnUpdate(float dtTime)
    {
        base.OnUpdate(dtTime);
        if (run is null) return;
        var tool = run.level_check;
        result_str = $"{tool.GetBotCurFile()} [{tool.GetBotCurrentCount()}/{tool.GetBotTotalCount()}]";
        if (run.thread_complete) OnThreadComplete(run);
    }

    public void StartBotProgress()
    {
        if (run is not null) return;
        var started = run = new();
        var tool = started.level_check;
        GetLevels(tool);
        tool.bot_result_count = GetBotResultCount();
        tool.level_report_backup_count = 0;
        new Thread(() =>
        {
            if (started.stopped) return; // before the thread had begun
            try { tool.StartBotActThread(() => started.thread_complete = true, 0); }
            catch (Exception error) { (started.failure, started.thread_complete) = (error.Message, true); }
        }) { Name = "Bot", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
    }

    public void StopThread()
    {
        run?.stopped = true;
        run?.level_check.StopThread();
        run = null;
    }

    void OnThreadComplete(BotRun done)
    {
        run = null;
        var report = done.failure.Length > 0 ? done.failure : done.level_check.SaveBotResultToCsv(App.Clock.Real - done.start_val, 0);
        // the first levels can be read here, all of them in the file
        if (File.Exists(done.level_check.GetBotReportPath())) report = string.Join("\r\n", [report, .. File.ReadLines(done.level_check.GetBotReportPath()).Take(LinesShown)]);
        result_str = $"{result_str}\r\n{new string('-', 24)}\r\n{report}";
    }

    /// <summary>"7", "3-5" or "7,9"; anything else means all levels.</summary>
    void GetLevels(LevelCheckHelper tool)
    {
        tool.ClearBotLevels();
        if (levels_str is "" or "0") return;
        if (levels_str.Contains('-'))
        {
            if (levels_str.Split('-', StringSplitOptions.RemoveEmptyEntries) is not [var first, var last]) return;
            if (!int.TryParse(first, out var a) || !int.TryParse(last, out var b)) return;
            for (var level = Math.Max(a, 0); level <= Math.Clamp(b, 0, LastLevel); level++) tool.AddBotCheckLevel(level);
        }
        else if (levels_str.Contains(','))
        {
            foreach (var part in levels_str.Split(',', StringSplitOptions.RemoveEmptyEntries).Reverse())
                if (int.TryParse(part, out var level)) tool.AddBotCheckLevel(level);
        }
        else if (int.TryParse(levels_str, out var level) && level >= 0) tool.AddBotCheckLevel(level);
    }

    int GetBotResultCount()
    {
        if (int.TryParse(bot_result_count_str, out var count)) return count;
        bot_result_count_str = $"{Plays}";
        return Plays;
    }
}
