/// <summary>A tutorial tip that is running.</summary>
public sealed class CustomTipsComponent
{
    public int id;
}

/// <summary>A tutorial tip that opens later.</summary>
public sealed class CustomTipsWaitComponent
{
    public int id;
    public float tm_wait;
}

/// <summary>A tip points at a button of the level's panel and lifts it above the dimmed screen.</summary>
public class GCBtnTipsComponent : IEcsCleared
{
    public TipsGCBtnType btntype;
    public bool isup = true;

    /// <summary>The button has been lifted.</summary>
    public bool isdoneP;

    public bool isdoneL;

    /// <summary>The canvas and the click trigger are in place.</summary>
    public bool ready;

    public Canvas? canvasP;
    public PointerTrigger? triggerP;
    public Action<PointerEvent>? trigger_entry;

    public void Clear()
    {
        canvasP = null;
        triggerP = null;
        trigger_entry = null;
    }
}

/// <summary>A booster's button is shown above the dimmed screen.</summary>
public sealed class GCBtnBoosterComponent : GCBtnTipsComponent
{
    public int booster_index;
    public bool isshow;
    public bool is_move_top_panel;
    public float tmcountmove = .35f;
    public float curtmmove;
}

/// <summary>Removed with a level's other records; nothing makes one.</summary>
public sealed class LevelStartCondComponent
{
    public bool bytap_loc;
}
