// Small records of a running level. There is one of each at most.

/// <summary>A new field exists: the level's systems must take it before the next frame of play.</summary>
public sealed class InitGameFieldComponent;

/// <summary>A booster that waits for the next tap on the field.</summary>
public sealed class GameBoosterComponent
{
    public PlayerItemType booster;

    /// <summary>When it was armed.</summary>
    public double tmStart;

    /// <summary>Armed by a lesson; a tap doesn't take it.</summary>
    public bool istips;
}

/// <summary>Asks for the cards to leave the screen.</summary>
public sealed class HideGameFiled // sic
{
    public bool init;
}

/// <summary>The player tapped during the win: what is left of it ends at once.</summary>
public sealed class QuickGameCompleteComponent;

/// <summary>While one exists the level plays itself.</summary>
public sealed class BotComponent;

/// <summary>The finger on the field, from down to up.</summary>
public sealed class TouchComponent : IEcsCleared
{
    public int type;
    public Node? trdown, trlast;

    /// <summary>Pixels of the window.</summary>
    public Vector2 tapdownpos, taplastpos;

    public bool isalttap;

    /// <summary>A booster was armed when the finger came down.</summary>
    public bool is_enable_booster_exists;

    /// <summary>The finger holds a balloon or an arrow of a lesson that is being edited.</summary>
    public bool is_gui_tap;

    public void Clear() => trdown = trlast = null;
}
