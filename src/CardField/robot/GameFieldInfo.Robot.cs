// The field plays itself.
public sealed partial class GameFieldInfo
{
    /// <summary>One step of the bot: at most one move, as a player would make it.</summary>
    public BotResult OnBotCardTap() => robot.OnBotCardTap();

    /// <summary>The field card that the bot would play now.</summary>
    public Cell? GetBotTapCard() => robot.GetBotTapCard();

    /// <summary>Every field card that can be played now. The caller gives the list back.</summary>
    public cPoolInfo<Cell> GetBotPutCardPool() => robot.GetBotPutCardPool();

    public int[] GetRealChainLength() => robot.GetRealChainLength();

    public int[] GetRealUpCardCount() => robot.GetRealUpCardCount();

    public int[] GetSameCardCount() => robot.GetSameCardCount();
}
