// What lies on cards and keeps them from being played: ice, and locks of up to four suits.
public abstract partial class CardTable
{
    /// <summary>Plain field cards that carry nothing yet. The list is the scratch list.</summary>
    public cPoolInfo<Cell> GetNoModCardPool()
    {
        tmpCardArr.Clear();
        foreach (var card in cardArr.Items)
            if (IsPlainCard(card)) tmpCardArr.AddItem(card);
        return tmpCardArr;
    }

    internal bool IsPlainCard(Cell card) =>
        card.modifier == CardModifier.none && (card.card == CardType.none || IsDefaultCard(card)) && IsFieldCard(card);

    public static bool IsBlockCard(CardModifier modifier) => modifier == CardModifier.ice || IsHideCard(modifier);

    /// <summary>Colour ice hides the card: it may have no rank yet.</summary>
    public static bool IsHideCard(CardModifier modifier) =>
        modifier is CardModifier.color_ice_black or CardModifier.color_ice_red or CardModifier.color_ice;

    public static bool IsModifierBlockCard(Cell card) => IsHideCard(card.modifier) || card.modifier == CardModifier.bsuit;

    public static bool IsModifierChain(Cell card) => !CardRules.IsBomb(card.modifier);

    public static bool IsOpenedCard(Cell card) => card.modifier == CardModifier.curtain;

    /// <summary>The suits of a lock that still hold.</summary>
    public static int GetSuitIceCount(Cell card) =>
        (card.modifier_suit != SuitType.disabled ? 1 : 0) + (card.modifier_suit_1 != SuitType.disabled ? 1 : 0)
        + (card.modifier_suit_2 != SuitType.disabled ? 1 : 0) + (card.modifier_suit_3 != SuitType.disabled ? 1 : 0);

    public static bool IsSuitIceExists(Cell card, Cell handCard)
    {
        var suit = handCard.suit;
        if (suit is SuitType.none or SuitType.disabled) return false;
        return card.modifier_suit == suit || card.modifier_suit_1 == suit || card.modifier_suit_2 == suit || card.modifier_suit_3 == suit;
    }

    public static bool IsSuitIceBreak(Cell card) => card.modifier == CardModifier.bsuit && GetSuitIceCount(card) == 0;

    /// <summary>Breaks one suit of a lock. True when none is left.</summary>
    internal static bool GetSuitIceBreak(Cell handCard, Cell card, out int index, out SuitType suit)
    {
        index = -1;
        suit = SuitType.none;
        var any = handCard.card == CardType.wild;
        for (var i = 0; i < 4; i++)
        {
            ref var held = ref ModifierSuit(card, i);
            if (held == SuitType.disabled || !any && held != handCard.suit) continue;
            index = i;
            suit = held;
            held = SuitType.disabled;
            break;
        }
        return GetSuitIceCount(card) == 0;
    }

    internal static ref SuitType ModifierSuit(Cell card, int index)
    {
        if (index == 0) return ref card.modifier_suit;
        if (index == 1) return ref card.modifier_suit_1;
        if (index == 2) return ref card.modifier_suit_2;
        return ref card.modifier_suit_3;
    }
}
