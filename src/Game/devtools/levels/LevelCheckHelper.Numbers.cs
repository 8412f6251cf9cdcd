using Korva.Utilites;

// Small statistics for the reports. Lists come sorted.
public sealed partial class LevelCheckHelper
{
    /// <summary>A game with more moves than this counts as lost.</summary>
    const int max_bot_move_count = 200;

    static int[] Sorted(List<int> values) => [.. values.Order()];

    /// <summary>The median; 0 for a single value, which says nothing.</summary>
    public static int GetMeianaInt(int[] result_arr) => (int)GetMeianaDouble(result_arr); // sic

    public static double GetMeianaDouble(int[] result_arr)
    {
        if (result_arr.Length < 2) return 0;

        var middle = result_arr.Length / 2;
        return result_arr.Length % 2 != 0 ? result_arr[middle] : (result_arr[middle - 1] + result_arr[middle]) * .5;
    }

    /// <summary>Games that needed no more moves than the level gives; a negative number stands for any level.</summary>
    public static int GetWinCount(int[] result_arr, int level_move_count) =>
        result_arr.Count(v => v <= level_move_count || level_move_count < 0 && v < max_bot_move_count);

    public static int GetLoseCount(int[] result_arr, int level_move_count) =>
        result_arr.Count(v => v > level_move_count && (level_move_count >= 0 || v >= max_bot_move_count));

    /// <summary>Games that were lost by one extra pack of cards or less.</summary>
    public static int GetFUUUCount(int[] result_arr, int level_move_count) =>
        level_move_count < 0 ? 0 : result_arr.Count(v => v > level_move_count && v < level_move_count + 6);

    int GetMaxChainLengthCount() =>
        bot_act_info.Where(e => e.user_chain_length.Count > 0).Select(e => e.user_chain_length[0].Length).DefaultIfEmpty().Max();

    int[] GetAppInfoValues() =>
        [.. bot_act_info.Where(e => e.level_up_card_count.Count > 0).SelectMany(e => e.level_up_card_count[0]).Distinct().Order()];

    /// <summary>How often each value of the second list occurs in the first.</summary>
    static string GetAppInfoArr(int[] up_arr, int[] max_arr) => string.Join(',', max_arr.Select(v => up_arr.Count(u => u == v)));
}
