// What a level is: its mechanics make its type, and the game picks levels by type.
public sealed partial class LevelCheckHelper
{
    /// <param name="levelNum">The number in the level's name.</param>
    public static CSVLevelsTotalData GetLevelsTotalData(int levelNum, GameWrapData levelData)
    {
        // Sorted sets make the type independent of the order of the cards, so levels with the same
        // mechanics get the same text.
        var tags = new SortedSet<GameFieldModifier>();
        var taught = new List<GameFieldModifier>();
        var words = new SortedSet<string>(StringComparer.Ordinal);
        var teaches = levelData.tarr.Length > 0;
        if (teaches)
        {
            tags.Add(GameFieldModifier.tutorial);
            words.Add("tutorial");
        }

        foreach (var cell in levelData.carr)
        {
            // Every rank card becomes the one word "prepared"; other types keep their own name.
            if (cell.c != CardType.none) words.Add(CardRules.IsRank(cell.c) ? "prepared" : cell.c.ToString());
            if (cell.m != CardModifier.none) words.Add(cell.m.ToString());
            if (cell.ch != CardChanger.none) words.Add(cell.ch.ToString());
            // Such a card has already added its words, but its type and modifier are skipped as
            // tags: only the surprise itself counts towards the level's type.
            if (cell.ch == CardChanger.surprice)
            {
                tags.Add(GameFieldModifier.surprice);
                continue;
            }

            AddTag(GetFieldModifier(cell.c));
            AddTag(GetFieldModifier(cell.m));
        }

        // Only logged: the row is still made, and its tips fall back to regular because no single
        // mechanic can be named.
        if (taught.Count > 1) App.Log.Error($"более одной механики на типсовом уровне {levelNum}, [{string.Join(',', taught)}]");
        // A non-empty st overrides the type built from the tags, with commas replaced so that it
        // stays one CSV cell. A lesson whose only other tag is wild gets wild as its tips.
        return new CSVLevelsTotalData
        {
            id = levelNum,
            field_info = levelData.st.Length > 0 ? levelData.st.Replace(',', '_') : tags.Count > 0 ? string.Join('_', tags) : nameof(GameFieldModifier.regular),
            card_info = string.Join('_', words),
            tips = taught.Count == 1 ? taught[0] : GameFieldModifier.regular,
        };

        // Regular means no mechanic and is dropped. Tutorial may be a tag but never counts as
        // taught, or a jackpot card in a lesson would pass for a second mechanic.
        void AddTag(GameFieldModifier tag)
        {
            if (tag == GameFieldModifier.regular) return;

            tags.Add(tag);
            if (teaches && tag != GameFieldModifier.tutorial && !taught.Contains(tag)) taught.Add(tag);
        }
    }

    /// <summary>
    /// Jackpot cards give the tutorial tag even in a level without tips. Types not named here are
    /// plus when they bring cards, else regular.
    /// </summary>
    static GameFieldModifier GetFieldModifier(CardType cardType) => cardType switch
    {
        CardType.wild => GameFieldModifier.wild,
        CardType.jackpot_1 or CardType.jackpot_2 or CardType.jackpot_3 => GameFieldModifier.tutorial,
        CardType.sun or CardType.moon => GameFieldModifier.pair,
        CardType.suit => GameFieldModifier.suit,
        _ => CardRules.GetPlusCardCount(cardType) > 0 ? GameFieldModifier.plus : GameFieldModifier.regular,
    };

    /// <summary>
    /// A modifier without a badge counts as regular, which AddTag ignores.
    /// </summary>
    public static GameFieldModifier GetFieldModifier(CardModifier cardModifier) => Badge.Of(cardModifier)?.Tag ?? GameFieldModifier.regular;
}
