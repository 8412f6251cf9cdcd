// Row formats of tables that the game has no content for.

public sealed class CSVAllEntity
{
    public LocType loctype;
    public int entity;
    public string tablename = "", pers0_xyop = "", pers0_zone = "";
    public int id;
    public string level = "";
    public PlayerItemType res_start;
    public int res_start_amount;
    public PlayerItemType res_complete;
    public int res_complete_amount;
    public string back = "", anim_win = "";
    public int diff, fine_happy;
}

public sealed class CSVBankBonus
{
    public LocType stage;
    /// <summary>
    /// Each holds names and counts as one text, which GetItem parses anew at every call.
    /// </summary>
    internal string item1 = "", item2 = "", item3 = "", item4 = "", item5 = "";

    /// <summary>
    /// Being a struct with open fields, it lets GetArr fill the entries of a new array in place
    /// through out.
    /// </summary>
    public struct ItemInfo
    {
        public PlayerItemType item;
        public int count;
    }

    /// <summary>
    /// Counts from 0, so 0 reads item1. Any index outside 0 to 3, a negative one too, reads item5.
    /// </summary>
    public ItemInfo[] GetItem(int index) => GetArr(index switch
    {
        0 => item1,
        1 => item2,
        2 => item3,
        3 => item4,
        _ => item5,
    });

    /// <summary>Reads "coins,100,wild,2"; a last name without a number counts 0.</summary>
    public static ItemInfo[] GetArr(string? text)
    {
        // Null and empty text both end in an empty array. Empty parts are dropped before the
        // pairing, so coins,,2 reads as coins with 2.
        var parts = (text ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        // Rounds up to keep a last name without a number: 3 parts give 2 items, as do 4.
        var items = new ItemInfo[(parts.Length + 1) / 2];
        for (var i = 0; i < items.Length; i++)
        {
            // A name that can't be parsed leaves the enum's value 0, and its entry stays in the
            // array.
            Enum.TryParse(parts[i * 2].Trim(), out items[i].item);
            // In coins,100,wild the second count would be at index 3 of 3 parts, so the read is
            // skipped.
            if (i * 2 + 1 < parts.Length) int.TryParse(parts[i * 2 + 1].Trim(), out items[i].count);
        }
        return items;
    }
}

public sealed class CSVGMMainData
{
    public string time_start = "", table1 = "", table2 = "", table3 = "";
    public int slot_chips;
}

public sealed class CSVLocLevels
{
    public int id, cost;
}

public sealed class CSVSlotTimesData
{
    public SlotRewardType reward;
    public int times, first_start, times2, first_start2, times3, first_start3;
}

public sealed class CSVSurpriceData
{
    public bool isCycle;
    public int coins;
    public PlayerItemType item1, item2, item3, item4, item5, item6, item7, prize1, prize2, prize3;
    public int item1a, item2a, item3a, item4a, item5a, item6a, item7a, prize1a, prize2a, prize3a;
}

public sealed class CSVTreasuresLevel
{
    public int levelnum;
    public string levelname = "";
    public int diff;
}
