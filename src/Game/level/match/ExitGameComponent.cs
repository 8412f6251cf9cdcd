public enum ExitGameResult
{
    /// <summary>Given up from the level's panel.</summary>
    pause,

    win, lose,

    /// <summary>Left without a result.</summary>
    silent_exit,
}

/// <summary>The steps of a level's end.</summary>
public enum ExitGameState
{
    hidegamepanel, waitgamepanel, starthidefield, hidefield, starthidegameback, hidegameback, showmainpanel, removecomponent,
    waitgamecomplete, showresfly, checkcore, next_game,
}

/// <summary>The level is over and on its way out.</summary>
public sealed class ExitGameComponent
{
    public ExitGameState exitstate;
    public float curTime;
    public ExitGameResult showlevelcomplete;
    public GameType showtype;
    public bool show_piggi_bank;
}
