// Small statistics for the reports. Lists come sorted.
public sealed partial class LevelCheckHelper
{
    /// <summary>A game with more moves than this counts as lost.</summary>
    const int MaxBotMoveCount = 200;

    static int[] Sorted(List<int> values) => [.. values.Order()];

    /// <summary>The median; 0 for a single value, which says nothing.</summary>
    public static int GetMeianaInt(int[] resultArr) => (int)GetMeianaDouble(resultArr); // sic

    public static double GetMeianaDouble(int[] resultArr)
    {
        if (resultArr.Length < 2) return 0;

        var middle = resultArr.Length / 2;
        return resultArr.Length % 2 != 0 ? resultArr[middle] : (resultArr[middle - 1] + resultArr[middle]) * .5;
    }

    /// <summary>Games that needed no more moves than the level gives; a negative number stands for any level.</summary>
    public static int GetWinCount(int[] resultArr, int levelMoveCount) =>
        resultArr.Count(v => v <= levelMoveCount || levelMoveCount < 0 && v < MaxBotMoveCount);

    public static int GetLoseCount(int[] resultArr, int levelMoveCount) =>
        resultArr.Count(v => v > levelMoveCount && (levelMoveCount >= 0 || v >= MaxBotMoveCount));

    /// <summary>Games that were lost by one extra pack of cards or less.</summary>
    public static int GetFUUUCount(int[] resultArr, int levelMoveCount) =>
        levelMoveCount < 0 ? 0 : resultArr.Count(v => v > levelMoveCount && v < levelMoveCount + 6);

    int GetMaxChainLengthCount() =>
        botActInfo.Where(e => e.user_chain_length.Count > 0).Select(e => e.user_chain_length[0].Length).DefaultIfEmpty().Max();

    int[] GetAppInfoValues() =>
        [.. botActInfo.Where(e => e.level_up_card_count.Count > 0).SelectMany(e => e.level_up_card_count[0]).Distinct().Order()];

    /// <summary>How often each value of the second list occurs in the first.</summary>
    static string GetAppInfoArr(int[] upArr, int[] maxArr) => string.Join(',', maxArr.Select(v => upArr.Count(u => u == v)));
}
