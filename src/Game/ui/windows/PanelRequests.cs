namespace Korva.Utilites;

// What other parts of the game ask of the main screen. The panel plays them when it is there.

public enum TopOnStart { none, top_on_end }

public sealed class BlockMainPanelTweenComponent
{
    public TopOnStart top_on_start;
    public bool bank_on_start, chest_on_start;
}

public sealed class StartBtnPlayMainPanel
{
    public bool wait, init, init_text;
    public float tmwait, curtmwait, tmmove, curtmmove;
    public int start_level;
}

/// <summary>The main screen's top windows stay closed while there is one.</summary>
public sealed class InteractiveMainPanelComponent;

public sealed class StartInteractiveMainPanel;

/// <summary>Coins that fly from the play button to the counter.</summary>
public sealed class CoinsMainPanelComponent
{
    public bool init, complete, isstart_sound, issound, isplaybtn, isfreecoinsbtn;
    public float tmcountmove, curtmmove, coins_curtmmove, after_move_tw_wait;
    public int coins, coins_start, activate_custom_tips;
}

/// <summary>Stars that fly to the chest of the tarot cards.</summary>
public sealed class StarToMainPanelComponent
{
    public bool init, complete;
    public int init_star_count, player_star_count;
    public float curtmwait, tmcountwait, curtmmove, tmcountmove;
}

/// <summary>From the first place being there until the loading window closes.</summary>
public sealed class WaitLoadingCloseComponent;

/// <summary>The time-limited event's panel moves on after a won level.</summary>
public sealed class TLEWinMoveComponent
{
    public bool init;
    public float tm_wait;
    public int level_index;
}

/// <summary>A lesson that is open.</summary>
public sealed class CustomTipsComponent
{
    public int id;
}

/// <summary>A lesson that opens after a moment, unless a window comes first.</summary>
public sealed class CustomTipsWaitComponent
{
    public int id;
    public float tm_wait;
}
