public enum GameType
{
    game,

    /// <summary>A level of the time-limited event.</summary>
    tle,
}

/// <summary>The steps of a level's start. Only those that <see cref="GameProcessing"/> names are ever taken.</summary>
public enum ShowGameState
{
    checkhappy, waithappy, closehappystartgame, closehappy, hidegamepanel, waitgamepanel, hidemainpanel, loaddata, waitloaddata,
    showlevelstart, completelevelstart, waitlevelstart, closelevelstart, loadres, startshowfield, showfield, showgamepanel, startgame,
    removecomponent, check_dialog, wait_dialog,
}

/// <summary>Asks for a level. While it exists, the level is on its way to the player.</summary>
public sealed class ShowGameComponent
{
    public GameType showtype;
    public ShowGameState state;

    /// <summary>Seconds in this step.</summary>
    public float curTime;

    public bool nolevelstart;

    /// <summary>For the level editor.</summary>
    public bool starteditonly;

    public int fast_play_level_num;

    /// <summary>The place's table is shown behind the cards.</summary>
    public bool show_game_back;

    /// <summary>The entry is to be paid.</summary>
    public bool checklife;

    // what was paid
    public int coins_spent, used_free;

    /// <summary>The bet: 1, 2 or 4.</summary>
    public int play_level_xbt;

    /// <summary>The lesson about bets: its free entries are shown, not taken.</summary>
    public bool is_xbt_tutor;

    /// <summary>−1 until the level is known.</summary>
    public int game_level_num;

    public bool piggy_bank_enable;

    /// <summary>Cards are still on their way to their places; the panel may come in meanwhile.</summary>
    public bool is_dealing;
}
