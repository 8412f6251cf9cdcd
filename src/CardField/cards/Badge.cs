/// <summary>What can lie on a card. Level files hold these numbers: values never change, and a new one goes to the end.</summary>
public enum CardModifier
{
    none, ice, coins, c_up, c_down, color_ice_black, color_ice_red, color_ice, bomb_9, bomb_8, bomb_7, chips, curtain,
    bsuit, cups, wands, sword, pentacles,
}

/// <summary>
/// What can lie on a card, one row for each kind, in the order in which the level editor offers them. The rules, the screen and the editor all read
/// this table. A new kind needs
/// <list type="number">
/// <item>a value at the end of <see cref="CardModifier"/>, and a row here: <c>Sign&lt;CardModifierView&gt;("Bell", …)</c> lays a picture into the card's corner;</item>
/// <item>that picture, drawn and named in Art/Cards/Badges.cs;</item>
/// <item>its rule in CardField/play/GameFieldInfo.Modifiers.cs: CollectModifier tells what it gives and takes it down by ClearCardModView,
/// ChangeUpDownMod what it does at every move. It pays by PayCoins and MoveCoinsBreak, as coins do there (ChangeUserCoinsCount alone would pay again
/// after every undo), and gives cards for the stock by GiveStockCards;</item>
/// <item>a level that has it, and a lesson for a text about it: Workshop/Levels/README.md tells how.</item>
/// </list>
/// <c>check</c> names what is missing, <c>gallery</c> with the picture's name shows it on a card, and BadgeTests and UndoTests play it. Whatever
/// shows more than a picture has a template of its own, whose sprites lie above the card's face from order="3" on. What moves by itself has a view
/// of its own, too.
/// </summary>
/// <param name="Tag">
/// The type of level that it makes; the map picks levels by type. It is <c>regular</c> for what changes no type, and <c>tutorial</c> for what lies
/// only in lessons, or in other levels with a fixed place.
/// </param>
/// <param name="Mechanic">Its name in reports on layouts; empty when it doesn't change how a level plays.</param>
public sealed record Badge(string Template, GameFieldModifier Tag, string Mechanic, Func<GameFieldInfo, int, CardModifierView> Add, params CardModifier[] Modifiers)
{
    public static readonly Badge[] All =
    [
        Of<CardIceModifierView>("Field/Childs/Ice", GameFieldModifier.ice, "ice", CardModifier.ice) with { Appears = WwiseName.cards_ice_appears },
        Of<CardCoinsModifierView>("Field/Childs/Coins", GameFieldModifier.tutorial, "coins", CardModifier.coins) with { Appears = WwiseName.coin_card_appears },
        Sign<CardUpDownModifierView>("CountPlus", GameFieldModifier.raice, "race", CardModifier.c_up),
        Sign<CardUpDownModifierView>("CountMinus", GameFieldModifier.raice, "race", CardModifier.c_down),
        Of<CardColorIceModifierView>("Field/Childs/CardIceRB", GameFieldModifier.bcolor, "block_color", CardModifier.color_ice),
        Of<CardColorIceModifierView>("Field/Childs/CardIceRB", GameFieldModifier.bcolor, "block_color", CardModifier.color_ice_black) with { Picture = "CardIceB" },
        Of<CardColorIceModifierView>("Field/Childs/CardIceRB", GameFieldModifier.bcolor, "block_color", CardModifier.color_ice_red) with { Picture = "CardIceR" },
        Of<CardBombModifierView>("Field/Childs/Bomb", GameFieldModifier.bomb, "bomb", CardModifier.bomb_7, CardModifier.bomb_8, CardModifier.bomb_9),
        Of<CardChipsModifierView>("Field/Childs/Chips", GameFieldModifier.tutorial, "chips", CardModifier.chips),
        Of<CardCurtainModifierView>("Field/Card/CardCurtain", GameFieldModifier.curtain, "curtain", CardModifier.curtain) with { Turns = WwiseName.cards_curtain_reveal },
        Of<CardSuitIceModifierView>("Field/Childs/SuitBlock", GameFieldModifier.bsuit, "block_suit", CardModifier.bsuit) with { Turns = WwiseName.cards_bsuit_reveal },
        Of<CardCupsModifierView>("Field/Childs/Perk3", GameFieldModifier.regular, "", CardModifier.cups),
        Of<CardWandsModifierView>("Field/Childs/Perk4", GameFieldModifier.regular, "", CardModifier.wands),
        Of<CardSwordsModifierView>("Field/Childs/Perk2", GameFieldModifier.regular, "", CardModifier.sword),
        Of<CardPentaclesModifierView>("Field/Childs/Perk1", GameFieldModifier.regular, "", CardModifier.pentacles),
    ];

    /// <summary>A picture of the field that replaces the one in its template.</summary>
    public string Picture { get; init; } = "";

    /// <summary>Heard when its card turns face up, beside the card's own sound.</summary>
    public WwiseName Appears { get; init; }

    /// <summary>The sound that its card makes when it turns face up.</summary>
    public WwiseName Turns { get; init; } = WwiseName.cards_reveal;

    /// <summary>Null for a card that carries nothing.</summary>
    public static Badge? Of(CardModifier modifier)
    {
        if (modifier != CardModifier.none)
            foreach (var badge in All)
                if (Array.IndexOf(badge.Modifiers, modifier) >= 0) return badge;
        return null;
    }

    /// <summary>A single picture in the corner of its card.</summary>
    static Badge Sign<T>(string picture, GameFieldModifier tag, string mechanic, CardModifier modifier) where T : CardModifierView, new() =>
        Of<T>("Field/Childs/CountPlus", tag, mechanic, modifier) with { Picture = picture };

    static Badge Of<T>(string template, GameFieldModifier tag, string mechanic, params CardModifier[] modifiers) where T : CardModifierView, new() =>
        new(template, tag, mechanic, static (field, cardId) => field.AddView<T>(cardId), modifiers);
}
