namespace Korva.Utilites;

/// <summary>The progress of a new player, in numbered steps; 0 where there is none.</summary>
public sealed partial class AnalyticMgr
{
    const int LastTutorialStep = 44, TutorialEnd = 32;

    bool isTutorialStarted;

    /// <summary>Once in a run of the game.</summary>
    public void TutorialStart()
    {
        if (isTutorialStarted) return;
        isTutorialStarted = true;
        Send(AnalyticEventType.tutorial_start);
    }

    /// <summary>Reports a step once, and no earlier ones after it.</summary>
    public void Tutorial(int id)
    {
        if (id < 1) return;
        if (id > LastTutorialStep) // if it were remembered, no real step of this player would be reported any more
        {
            App.Log.Error($"Analytic: Tutorial id {id} wrong id");
            return;
        }
        if (dataMgr.GetD2DTutorialId() >= id)
        {
            CDebug.LogFormat(LogColor.yellow, "Analytic: Tutorial id {0} alredy send", id); // sic
            return;
        }

        CreateAnalyticAct(AnalyticEventType.tutorial).Add(AnalyticParam.item_id, id);
        dataMgr.SetD2DTutorialId(id);
        if (id == TutorialEnd) TutorialComplete();
    }

    public AnalyticMap TutorialComplete() => Send(AnalyticEventType.tutorial_complete);

    public static int GetTutorialIdBaloonOpen(int dialogId) =>
        dialogId switch { 0 => 1, 1 => 5, 2 => 10, 3 => 13, 5 => 21, 8 => 33, _ => 0 };

    public static int GetTutorialIdBaloonClose(int dialogId) => dialogId switch { 0 => 2, 5 => 22, _ => 0 };

    /// <param name="key">Of the tip's text.</param>
    public static int GetTutorialIdTipsStart(string? key) =>
        key switch { "d5_r1" => 14, "tips008" => 15, "tips009" => 23, "tips010" => 25, "tips022" => 31, _ => 0 };

    public static int GetTutorialIdTipsClose(string? key) =>
        key switch { "tips008" => 16, "tips009" => 24, "tips010" => 26, "tips023" => 32, _ => 0 };

    public static int GetTutotialIdGameBeginStart(int playLevelNum) => playLevelNum == 9 ? 34 : 0; // sic, as those below

    public static int GetTutotialIdGameTaskStart(int playLevelNum) => playLevelNum switch { 2 => 6, 3 => 11, 4 => 27, 9 => 35, _ => 0 };

    public static int GetTutotialIdGameTaskComplete(int playLevelNum) => playLevelNum switch { 1 => 4, 2 => 9, 3 => 12, 4 => 28, 9 => 39, _ => 0 };

    public static int GetTutotialIdLevelCompleteStart(int playLevelNum) => playLevelNum == 4 ? 29 : 0;

    public static int GetTutotialIdLevelCompleteWndClose(int playLevelNum) => playLevelNum == 4 ? 30 : 0;
}
