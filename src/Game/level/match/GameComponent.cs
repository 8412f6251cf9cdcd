/// <summary>The level that is being played. There is one at most.</summary>
public sealed partial class GameComponent : IEcsCleared
{
    /// <summary>Coins in the piggy bank when the level was made.</summary>
    public int piggibank_coins;

    public int play_level_num;

    /// <summary>The bet that the player has chosen.</summary>
    public int play_level_xbt;

    /// <summary>By how much the bet multiplies what the level pays and what its boosters cost: 1, 2 or 4.</summary>
    public int Bet => play_level_xbt is 2 or 4 ? play_level_xbt : 1;

    public int play_level_cost, level_total_extra, level_user_coins;

    public GameFieldInfo fieldinfo = new() { Clock = static () => App.Clock.Real };

    public Camera? guicamera;

    /// <summary>The root of the cards.</summary>
    public Node? fieldtr;

    /// <summary>The same root: cards are placed by it.</summary>
    public Node? camera2dtr;

    public Node? canvastr;

    /// <summary>The window size for which the cards are laid out. The window may change while they are dealt.</summary>
    public int scrWidth, scrHeigth; // sic

    public bool starteditonly;
    public string editorlevel = "";

    /// <summary>Real time at which play began.</summary>
    public double tmStart;

    // the result, once it is booked
    public bool is_booked, is_piggy_bank_filled;
    public int level_complete_star, level_complete_chips, level_complete_crescent, player_complete_star;

    public int level_sale_percent_count;
    public LevelInfo level_info = new();
    public GameType showtype;

    public void Clear()
    {
        guicamera = null;
        fieldtr = camera2dtr = canvastr = null;
    }
}
