/// <summary>
/// What can lie on a card, one row for each kind: the field gives its order, the level loads its template, the screen builds it, the editor offers
/// it in this order, and it leaves with its card. A new one needs a value of <see cref="CardModifier"/>, its row here, its template with a picture,
/// and what it gives beside the other modifiers in CollectModifier. Without a show of its own it takes <see cref="CardModifierView"/> as its order;
/// that lifts the template's sprite "Body" with the card, above whose face it lies from order="3" on. To be drawn into levels it needs a method
/// in Workshop/Levels/Drawing/Sketch.cs; a level that teaches it stands in Workshop/Levels/Patterns/Lessons.cs.
/// </summary>
/// <param name="Tag">
/// The type of level that it makes; the map picks levels by type. It is <c>regular</c> for what changes no type, and <c>tutorial</c> for what only
/// levels with a fixed place have in their files.
/// </param>
/// <param name="Mechanic">Its name in reports on layouts; none for what changes no play.</param>
public sealed record Badge(string Template, GameFieldModifier Tag, string Mechanic, Func<GameFieldInfo, int, CardModifierView> Add, params CardModifier[] Modifiers)
{
    public static readonly Badge[] All =
    [
        Of<CardIceModifierView>("Field/Childs/Ice", GameFieldModifier.ice, "ice", CardModifier.ice) with { Appears = WwiseName.cards_ice_appears },
        Of<CardCoinsModifierView>("Field/Childs/Coins", GameFieldModifier.tutorial, "coins", CardModifier.coins) with { Appears = WwiseName.coin_card_appears },
        Of<CardUpDownModifierView>("Field/Childs/CountPlus", GameFieldModifier.raice, "race", CardModifier.c_up, CardModifier.c_down),
        Of<CardColorIceModifierView>("Field/Childs/CardIceRB", GameFieldModifier.bcolor, "block_color", CardModifier.color_ice, CardModifier.color_ice_black, CardModifier.color_ice_red),
        Of<CardBombModifierView>("Field/Childs/Bomb", GameFieldModifier.bomb, "bomb", CardModifier.bomb_7, CardModifier.bomb_8, CardModifier.bomb_9),
        Of<CardChipsModifierView>("Field/Childs/Chips", GameFieldModifier.tutorial, "chips", CardModifier.chips),
        Of<CardCurtainModifierView>("Field/Card/CardCurtain", GameFieldModifier.curtain, "curtain", CardModifier.curtain) with { Turns = WwiseName.cards_curtain_reveal },
        Of<CardSuitIceModifierView>("Field/Childs/SuitBlock", GameFieldModifier.bsuit, "block_suit", CardModifier.bsuit) with { Turns = WwiseName.cards_bsuit_reveal },
        Of<CardCupsModifierView>("Field/Childs/Perk3", GameFieldModifier.regular, "", CardModifier.cups),
        Of<CardWandsModifierView>("Field/Childs/Perk4", GameFieldModifier.regular, "", CardModifier.wands),
        Of<CardSwordsModifierView>("Field/Childs/Perk2", GameFieldModifier.regular, "", CardModifier.sword),
        Of<CardPentaclesModifierView>("Field/Childs/Perk1", GameFieldModifier.regular, "", CardModifier.pentacles),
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

    static Badge Of<T>(string template, GameFieldModifier tag, string mechanic, params CardModifier[] modifiers) where T : CardModifierView, new() =>
        new(template, tag, mechanic, static (field, card_id) => field.AddView<T>(card_id), modifiers);
}
