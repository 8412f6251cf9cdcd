// What the reels show for a reward. The reward is given already, so this chance decides nothing.
public sealed partial class SlotLocation
{
    public enum SlotType { coins, coins_many, free, plus, undo, wild, star, suit_heart, suit_diamonds, suit_spades, suit_clubs, chips }

    static readonly SlotType[] noRewardTypesArr = [SlotType.free, SlotType.plus, SlotType.undo, SlotType.wild];

    /// <summary>The symbol's name among the machine's items.</summary>
    public static string TemplateOf(SlotType type) => type switch
    {
        SlotType.coins => "coins1",
        SlotType.coins_many => "coins2",
        SlotType.suit_heart => "suit1",
        SlotType.suit_clubs => "suit2",
        SlotType.suit_diamonds => "suit3",
        SlotType.suit_spades => "suit4",
        _ => type.ToString(),
    };

    /// <summary>Three of a kind for the large prizes, one or two coins for the small ones, and never three of a kind for nothing.</summary>
    public static SlotType[] GetPicture(SlotRewardType reward, Random chance)
    {
        var (symbol, count) = reward switch
        {
            SlotRewardType.coins1 => (SlotType.coins, 3),
            SlotRewardType.coins2 => (SlotType.coins_many, 3),
            SlotRewardType.undo => (SlotType.undo, 3),
            SlotRewardType.plus => (SlotType.plus, 3),
            SlotRewardType.free => (SlotType.free, 3),
            SlotRewardType.wild => (SlotType.wild, 3),
            SlotRewardType.coins1_1 => (SlotType.coins, 1),
            SlotRewardType.coins1_2 => (SlotType.coins, 2),
            SlotRewardType.coins2_1 => (SlotType.coins_many, 1),
            SlotRewardType.coins2_2 => (SlotType.coins_many, 2),
            _ => (SlotType.coins, 0),
        };
        var reels = chance.GetItems(noRewardTypesArr, 3);
        if (count == 0 && reels[0] == reels[1] && reels[1] == reels[2]) reels[chance.Next(3)] = GetNotMatchSlot(reels[0], chance);
        for (var first = chance.Next(3); count > 0; count--) reels[(first + count) % 3] = symbol;
        return reels;
    }

    static SlotType GetNotMatchSlot(SlotType type, Random chance)
    {
        var others = Array.FindAll(noRewardTypesArr, other => other != type);
        return others[chance.Next(others.Length)];
    }
}
