// Ranks by plain chance and no tips, until the game plan and the tips are here. This file goes with them.
public sealed partial class GameFieldInfo
{
    void CreateGamePlan() { }
    void InitCardChain()
    {
        // Face-down cards are passed over and may stay without rank and suit; DropCard, for one,
        // fills them in when it needs them.
        foreach (var card in cardarr.Items)
            if (card.is_up) CreateRandomForCard(card);
    }
    void NextChain() { }
    void ClearZeroChain() { }
    int GetChainLength() => -1;
    /// <summary>
    /// Overwrites a rank that is already there and leaves the suit alone, unlike
    /// CreateRandomForCard.
    /// </summary>
    void CreateCardType(Cell card) => card.card = GetRandomCard();
    void CreateDeckCardType(Cell card) => card.card = GetRandomCard();
    /// <summary>
    /// Fills in only what is none, so a card keeps what the level gave it, and a second call
    /// changes nothing and draws nothing.
    /// </summary>
    void CreateRandomForCard(Cell card)
    {
        if (card.card == CardType.none) card.card = GetRandomCard();
        if (card.suit == SuitType.none) card.suit = GetRandomSuitType();
    }
    CardType GetRandomCard() => cardorder[random.Range(13)];
    SuitType GetRandomSuitType() => suitarr[random.Range(4)];
    /// <summary>
    /// The rank has no influence: each suit is as likely as for another card.
    /// </summary>
    SuitType GetRandomSuitType(CardType card) => GetRandomSuitType();
    SuitType GetRandomSuitType_2() => GetRandomSuitType();
    static bool IsTips() => false;
    static bool IsTipsActive() => false;
    static bool IsTipsActWait() => false;
    static bool IsBtnTips() => false;
    static bool IsBtnDefaultClickTips() => false;
    static bool IsCardTapTips() => false;
    static bool IsDefaultClickTips() => false;
    /// <summary>
    /// True only for ids below zero, such as −1, so no tip holds for a card with an id from 0 up.
    /// </summary>
    static bool IsCardTips(int card_id) => card_id < 0;
    void ShowNextTips(int step) => user_tips_index += step;
    void CompleteTips() { }
    void ShowTipsUndo() { }
    void ShowExtraUndo() { }
    void CreateCardTipsClick() { }
    void AddBaloonAnimation(string name, float wait) { }
    void ClearWaitTipsTimer() => ClearViewTable<TipsTimerView>();
    void CreateHideBaloonTipsOnClose() { }
    void StartBaloonSleepAnimation() { }
}
