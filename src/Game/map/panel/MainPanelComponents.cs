// Times are seconds; "cur" is what has passed of them.

public enum TopOnStart { none, top_on_end }

/// <summary>Whether the panels are blocked while the camera moves.</summary>
public sealed class BlockMainPanelTweenComponent
{
    public TopOnStart top_on_start;
    public bool bank_on_start;
    public bool chest_on_start;
}

/// <summary>Coins fly to the panel's counter.</summary>
public sealed class CoinsMainPanelComponent
{
    public bool init;
    public bool complete;

    /// <summary>The label has been shown and the first sound played.</summary>
    public bool isstart_sound;

    public bool issound;
    public float tmcountmove = 3f;
    public float curtmmove;
    public float coins_curtmmove;

    /// <summary>The pause before what follows the flight.</summary>
    public float after_move_tw_wait = .5f;

    public int coins;

    /// <summary>Where the counter begins.</summary>
    public int coins_start;

    public bool isplaybtn = true;
    public bool isfreecoinsbtn;

    /// <summary>The tip to open after the flight; −1 for none.</summary>
    public int activate_custom_tips = -1;
}

/// <summary>Stars fly to the panel's counter.</summary>
public sealed class StarToMainPanelComponent
{
    public bool init;
    public bool complete;

    /// <summary>How many fly.</summary>
    public int init_star_count;

    /// <summary>What the counter shows until they arrive.</summary>
    public int player_star_count;

    public float curtmwait, tmcountwait;
    public float curtmmove, tmcountmove = 1.6f;
}

/// <summary>The play button makes its entrance.</summary>
public sealed class StartBtnPlayMainPanel
{
    public bool wait = true;
    public bool init;

    /// <summary>The sound has been played.</summary>
    public bool init_text;

    public float tmwait = .5f;
    public float curtmwait;
    public float tmmove = .6f;
    public float curtmmove;

    /// <summary>The level number on the button.</summary>
    public int start_level;
}

/// <summary>While one exists, the main panel takes no touches.</summary>
public sealed class InteractiveMainPanelComponent;

/// <summary>Asks the main panel to take touches again.</summary>
public sealed class StartInteractiveMainPanel;

public sealed class HideTaskMainPanel
{
    public float curtmwait, tmcountwait;
    public float curtmmove, tmcountmove;
    public Vector2 task_startpos, task_curpos = new(0f, 500f);
    public Vector2 top_startpos, top_curpos;
}

public sealed class ShowChatNotify
{
    public float curtmmove, tmcountmove;
    public float curtmwait, tmcountwait;
    public bool eneble; // sic
}

/// <summary>The event's next level waits for the camera.</summary>
public sealed class TLEWinMoveComponent
{
    public bool init;
    public float tm_wait;
    public int level_index;
}

public sealed class BankToMainPanelComponent
{
    public bool init;
    public float curtmwait, tmcountwait;
    public float curtmmove, tmcountmove;
}

/// <summary>Two pictures of a star, lit and unlit, on their way.</summary>
public sealed class FlyStarsComponent
{
    public float curtmmove, tmcountmove;
    public Node? tr_en, tr_dis;
}

/// <summary>Exists from when the first place is ready until the loading window closes.</summary>
public sealed class WaitLoadingCloseComponent;
