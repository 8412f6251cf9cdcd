/*
 * A window that lets the level checker's robot play on a background thread and shows its progress
 * and report. StartBotProgress makes a BotRun and hands it to the thread; OnUpdate polls it, and
 * once ThreadComplete is set OnThreadComplete saves and shows the result. The thread never touches
 * the window, only its own BotRun. The field run is null while nothing is going on, and stopping
 * just lets go of the run, so late results reach nobody.
 */
namespace AIMGUI;

/// <summary>Sends the robot through levels while the game goes on, and shows the workshop's report.</summary>
public sealed class AIMGUIBotConsole : AIMGUIBaseWindow<AIMGUIBotConsole>
{
    const float Width = 500f, Height = 260f;
    const int Plays = 100; // games a level
    const int LinesShown = 24;
    const int LastLevel = 9999; // that a file's name has room for

    /// <summary>One run. Once it is stopped its results are ignored, however long its thread takes.</summary>
    sealed class BotRun
    {
        public readonly LevelCheckHelper LevelCheck = new();
        public readonly double StartVal = App.Clock.Real;
        /// <summary>
        /// Volatile, because one thread writes them and another reads them.
        /// </summary>
        public volatile bool ThreadComplete, Stopped;
        public volatile string Failure = "";
    }

    BotRun? run;
    string resultStr = "", levelsStr = "", botResultCountStr = $"{Plays}";
    Vector2 scroll;

    public override void OnWndInit() => (name, scaled) = ("Bot", false);

    /// <summary>
    /// The window isn't scaled, so it is centred in plain pixels: on 1280 by 720 it begins at 390,
    /// 230. It then stays where it was dragged until the screen's size changes.
    /// </summary>
    public override void CreateRect()
    {
        if (!IsNewScreen()) return;
        var screen = AIMGUIManager.PlainScreen;
        base_rect = new((screen.X - Width) / 2f, (screen.Y - Height) / 2f, Width, Height);
    }

    public override void WindowDraw(int windowId)
    {
        scroll = Gui.BeginScroll(scroll);
        Gui.Text(resultStr, style: GuiStyle.Label with { WordWrap = true });
        Gui.EndScrollColumn();
        Gui.BeginRow();
        Gui.Text("level's", 55f);
        levelsStr = Gui.Field(levelsStr, 150f);
        Gui.Text("bot loop", 65f);
        botResultCountStr = Gui.Field(botResultCountStr, 80f);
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
        // Doesn't look at enabled: a run is followed even while the window is hidden.
        if (run is null) return;
        var tool = run.LevelCheck;
        resultStr = $"{tool.GetBotCurFile()} [{tool.GetBotCurrentCount()}/{tool.GetBotTotalCount()}]";
        if (run.ThreadComplete) OnThreadComplete(run);
    }

    public void StartBotProgress()
    {
        // A second start does nothing until the run has ended or was stopped.
        if (run is not null) return;
        // The thread's lambda holds this local and not the field, which may be null or belong to a
        // newer run by the time it is read.
        var started = run = new();
        var tool = started.LevelCheck;
        GetLevels(tool);
        tool.bot_result_count = GetBotResultCount();
        tool.level_report_backup_count = 0;
        new Thread(() =>
        {
            if (started.Stopped) return; // before the thread had begun
            // An exception that left the thread would end the whole process, so its message
            // becomes the report. Failure is assigned before ThreadComplete, so whoever sees the
            // run complete also sees why it failed.
            try { tool.StartBotActThread(() => started.ThreadComplete = true, 0); }
            catch (Exception error) { (started.Failure, started.ThreadComplete) = (error.Message, true); }
        }) { Name = "Bot", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
    }

    public void StopThread()
    {
        // Stopped catches a thread that hasn't begun yet, LevelCheck.StopThread one that is
        // already at work.
        run?.Stopped = true;
        run?.LevelCheck.StopThread();
        run = null;
    }

    void OnThreadComplete(BotRun done)
    {
        // Cleared before saving, so an error while saving isn't repeated at each update and a new
        // run can start.
        run = null;
        var report = done.Failure.Length > 0 ? done.Failure : done.LevelCheck.SaveBotResultToCsv(App.Clock.Real - done.StartVal, 0);
        // the first levels can be read here, all of them in the file
        if (File.Exists(done.LevelCheck.GetBotReportPath())) report = string.Join("\r\n", [report, .. File.ReadLines(done.LevelCheck.GetBotReportPath()).Take(LinesShown)]);
        resultStr = $"{resultStr}\r\n{new string('-', 24)}\r\n{report}";
    }

    /// <summary>"7", "3-5" or "7,9"; anything else means all levels.</summary>
    void GetLevels(LevelCheckHelper tool)
    {
        tool.ClearBotLevels();
        if (levelsStr is "" or "0") return;
        if (levelsStr.Contains('-'))
        {
            // Needs exactly two parts: "3-" and "1-2-3" add no level.
            if (levelsStr.Split('-', StringSplitOptions.RemoveEmptyEntries) is not [var first, var last]) return;
            if (!int.TryParse(first, out var a) || !int.TryParse(last, out var b)) return;
            // "3-5" adds 3, 4 and 5. An end above 9999 is cut to it, and "5-3" adds nothing.
            for (var level = Math.Max(a, 0); level <= Math.Clamp(b, 0, LastLevel); level++) tool.AddBotCheckLevel(level);
        }
        else if (levelsStr.Contains(','))
        {
            // Added from the last to the first: "7,9" adds 9, then 7. Parts that aren't numbers
            // are skipped.
            foreach (var part in levelsStr.Split(',', StringSplitOptions.RemoveEmptyEntries).Reverse())
                if (int.TryParse(part, out var level)) tool.AddBotCheckLevel(level);
        }
        else if (int.TryParse(levelsStr, out var level) && level >= 0) tool.AddBotCheckLevel(level);
    }

    int GetBotResultCount()
    {
        // A text that isn't a whole number is replaced by 100, in the field as well, so the user
        // sees what is really played.
        if (int.TryParse(botResultCountStr, out var count)) return count;
        botResultCountStr = $"{Plays}";
        return Plays;
    }
}
