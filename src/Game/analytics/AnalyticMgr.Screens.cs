namespace Korva.Utilites;

/// <summary>Windows, settings, quests and events that the player looks at.</summary>
public sealed partial class AnalyticMgr
{
    public AnalyticMap WindowOpen(string wndName) =>
        SendNamed(AnalyticEventType.window_open, (AnalyticParam.item_name, wndName));

    /// <param name="action">The new state.</param>
    public void D2DSettings(int location, int placement, string type, string action) =>
        Send(AnalyticEventType.settings, location, placement, type, action);

    /// <param name="action">"Stars_" with their number, or "Close".</param>
    public AnalyticMap RateUs(string action) => Send(AnalyticEventType.rateus, action);

    public void D2DQuestCompleted(string id, int location) => Send(AnalyticEventType.d2d_quest_completed, id, location);

    public void D2DQuestStageCompleted(int stageNumber) => Send(AnalyticEventType.d2d_quest_stage_completed, stageNumber);

    /// <summary>The timed event is offered for the first time.</summary>
    public void D2DTLEActive(int location, int placement, int playerCoins) =>
        Send(AnalyticEventType.d2d_tle_active, location, placement, playerCoins);
}
