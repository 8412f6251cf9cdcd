namespace AIMGUI;

/// <summary>What the game waits for now, and what can't go on meanwhile.</summary>
public sealed class WaitsBox : AIMGUICustomDataBox
{
    public override void OnWndInit()
    {
        base.OnWndInit();
        name = "Waits";
        SetColumns([new("Wait", 150f), new("Who", 190f), new("Until", 210f), new("Holds", 180f), new("s", 40f)]);
    }

    public override void OnUpdate(float dtTime)
    {
        base.OnUpdate(dtTime);
        if (!enabled) return;
        ClearData();
        foreach (var wait in waitMgr.List()) AddData([new(wait.Name), new(wait.Who), new(wait.Until), new(wait.Holds), new($"{wait.Seconds:0}")]);
    }
}
