/// <summary>The result of a won level.</summary>
public sealed partial class LevelComplete : BaseWindow
{
    public void SetResults(int star, int real_star_count, int chips, int game_coins, int reward_coins,
        int cups, int wands, int sword, int pentacles, int crescent, int play_level_num) { }
}
