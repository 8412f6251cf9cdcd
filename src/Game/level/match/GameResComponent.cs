/// <summary>The templates of a level, and the requests for them while they load.</summary>
public sealed class GameResComponent
{
    /// <summary>
    /// A template gets here through its row in Entries, whose function returns a reference to the
    /// field. A new field therefore needs a row there as well; without one, nothing in that table
    /// fills it and it stays null. Until its row is written to, a field is null, so users must
    /// expect that.
    /// </summary>
    public Template? cardobj, cardshadow_obj, cardshade_obj, wild_cardobj, jackpot_cardobj, carrot_cardobj;
    /// <summary>
    /// Names and paths don't match here: rabbit_cardobj holds "Field/Card/Pair1", carrot_cardobj on
    /// the line above holds "Field/Card/Pair2", and surprice_cardobj holds "Field/Card/Changer". Go
    /// by Entries when looking for the picture behind a field.
    /// </summary>
    public Template? rabbit_cardobj, surprice_cardobj, flycoinobj, pluscardobj, bombsplinterobj, flypluscardobj;
    public Template? flywildcardobj, flyjackpotcardobj, icesplinersobj, coinssplinersobj, chipssplinersobj, colorice_black_splinterobj;
    public Template? colorice_red_splinterobj, colorice_splinterobj, bomb_splinterobj, hit01_splinterobj, tips_selectobj, tips_select_noarrow_obj;
    public Template? tips_backobj, tips_baloonobj, tips_arrowobj, tips_hand_left_obj, tips_hand_right_obj, fly_pair_1_obj;
    public Template? fly_pair_2_obj, fly_pair_complete, bot_clickobj, card_coins_obj, card_piggi;

    // what lies on cards, in the order of its rows
    readonly Template?[] badges = new Template?[Badge.All.Length];

    /// <summary>The requests that load them, in the order of <see cref="Entries"/>.</summary>
    public LoadActComponent[] acts = [];

    /// <summary>
    /// Returns the field itself by reference, not its value, so one function serves both to read a
    /// template and to store it. It takes the record as an argument, which lets the static table
    /// work for any GameResComponent.
    /// </summary>
    public delegate ref Template? Place(GameResComponent record);

    /// <summary>The path of each template, and the field that holds it once it is loaded.</summary>
    public static readonly (string Path, Place Place)[] Entries =
    [
        ("Field/Card/Card", static r => ref r.cardobj),
        ("Field/Card/CardShadow", static r => ref r.cardshadow_obj),
        ("Field/Card/CardShade", static r => ref r.cardshade_obj),
        ("Field/Card/Wild", static r => ref r.wild_cardobj),
        ("Field/Card/JackPot", static r => ref r.jackpot_cardobj),
        ("Field/Card/Pair2", static r => ref r.carrot_cardobj),
        ("Field/Card/Pair1", static r => ref r.rabbit_cardobj),
        ("Field/Card/Changer", static r => ref r.surprice_cardobj),
        ("Windows/Element/MainPanel/FlyCoins_Coin", static r => ref r.flycoinobj),
        ("Field/Card/CardsPlus", static r => ref r.pluscardobj),
        ("Field/FX/BombSplinters", static r => ref r.bombsplinterobj),
        ("Field/CardFly/ComboCardPlus", static r => ref r.flypluscardobj),
        ("Field/CardFly/ComboCardWild", static r => ref r.flywildcardobj),
        ("Windows/Element/Jackpot/Jackpot", static r => ref r.flyjackpotcardobj),
        ("Field/FX/IceSplinters", static r => ref r.icesplinersobj),
        ("Field/FX/CoinsBlast", static r => ref r.coinssplinersobj),
        ("Field/FX/ChipsBlast", static r => ref r.chipssplinersobj),
        ("Field/FX/CardIceBBlast", static r => ref r.colorice_black_splinterobj),
        ("Field/FX/CardIceRBlast", static r => ref r.colorice_red_splinterobj),
        ("Field/FX/CardIceRBBlast", static r => ref r.colorice_splinterobj),
        ("Field/FX/BombBlast", static r => ref r.bomb_splinterobj),
        ("Field/FX/Hit01", static r => ref r.hit01_splinterobj),
        ("Field/Childs/Select", static r => ref r.tips_selectobj),
        ("Field/Childs/Select2", static r => ref r.tips_select_noarrow_obj),
        ("Windows/Prefabs/TipsBack", static r => ref r.tips_backobj),
        ("Windows/Prefabs/TipsBaloon", static r => ref r.tips_baloonobj),
        ("Windows/Prefabs/TipsArrow", static r => ref r.tips_arrowobj),
        ("Windows/Prefabs/TipsFingerLeft", static r => ref r.tips_hand_left_obj),
        ("Windows/Prefabs/TipsFingerRight", static r => ref r.tips_hand_right_obj),
        ("Field/CardFly/CardPair1", static r => ref r.fly_pair_1_obj),
        ("Field/CardFly/CardPair2", static r => ref r.fly_pair_2_obj),
        ("Field/CardFly/CardPair12Center", static r => ref r.fly_pair_complete),
        ("Field/FX/F_BotClick", static r => ref r.bot_clickobj),
        ("Windows/Element/GameConsole/CoinsCard", static r => ref r.card_coins_obj),
        ("Field/Piggy/Piggy", static r => ref r.card_piggi),
        .. Badge.All.Select(static (badge, row) => (badge.Template, (Place)(r => ref r.badges[row]))),
    ];

    /// <summary>
    /// Works because badges is indexed by the row in Badge.All, the same number under which the
    /// last part of Entries stores a badge's template. The badge in row 2, for example, is loaded
    /// by entry 37, as 35 fixed entries stand before the badges, and is read here from badges[2]. A
    /// modifier without a badge gives null, and so does a badge whose template isn't loaded.
    /// Badge.Of must return a member of Badge.All: for anything else IndexOf gives −1 and the
    /// access throws.
    /// </summary>
    public Template? TemplateOf(CardModifier modifier) => Badge.Of(modifier) is { } badge ? badges[Array.IndexOf(Badge.All, badge)] : null;
}
