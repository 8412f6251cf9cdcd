/// <summary>
/// What can lie on a card, one row for each kind: the field adds its record, the level loads its template, the screen builds it, the editor offers
/// it in this order, and it leaves with its card. A new one needs a value of <see cref="CardModifier"/>, its row here, its template with a picture,
/// and what it gives beside the other modifiers in CollectModifier. Without a show of its own it takes <see cref="CardModifierView"/> as its record.
/// </summary>
public sealed record Badge(string Template, Func<GameFieldInfo, int, CardModifierView> Add, params CardModifier[] Modifiers)
{
    public static readonly Badge[] All =
    [
        Of<CardIceModifierView>("Field/Childs/Ice", CardModifier.ice) with { Appears = WwiseName.cards_ice_appears },
        Of<CardCoinsModifierView>("Field/Childs/Coins", CardModifier.coins) with { Appears = WwiseName.coin_card_appears },
        Of<CardUpDownModifierView>("Field/Childs/CountPlus", CardModifier.c_up, CardModifier.c_down),
        Of<CardColorIceModifierView>("Field/Childs/CardIceRB", CardModifier.color_ice, CardModifier.color_ice_black, CardModifier.color_ice_red),
        Of<CardBombModifierView>("Field/Childs/Bomb", CardModifier.bomb_7, CardModifier.bomb_8, CardModifier.bomb_9),
        Of<CardChipsModifierView>("Field/Childs/Chips", CardModifier.chips),
        Of<CardCurtainModifierView>("Field/Card/CardCurtain", CardModifier.curtain) with { Turns = WwiseName.cards_curtain_reveal },
        Of<CardSuitIceModifierView>("Field/Childs/SuitBlock", CardModifier.bsuit) with { Turns = WwiseName.cards_bsuit_reveal },
        Of<CardCupsModifierView>("Field/Childs/Perk3", CardModifier.cups),
        Of<CardWandsModifierView>("Field/Childs/Perk4", CardModifier.wands),
        Of<CardSwordsModifierView>("Field/Childs/Perk2", CardModifier.sword),
        Of<CardPentaclesModifierView>("Field/Childs/Perk1", CardModifier.pentacles),
    ];

    /// <summary>Heard when its card turns face up, beside the card's own sound.</summary>
    public WwiseName Appears { get; init; }

    /// <summary>The sound of its card when that turns face up.</summary>
    public WwiseName Turns { get; init; } = WwiseName.cards_reveal;

    /// <summary>Nothing for a card without one.</summary>
    public static Badge? Of(CardModifier modifier)
    {
        if (modifier != CardModifier.none)
            foreach (var badge in All)
                if (Array.IndexOf(badge.Modifiers, modifier) >= 0) return badge;
        return null;
    }

    static Badge Of<T>(string template, params CardModifier[] modifiers) where T : CardModifierView, new() =>
        new(template, static (field, card_id) => field.AddView<T>(card_id), modifiers);
}
