/// <summary>The templates of a level: what asks for them, and where they stand once they are there.</summary>
public sealed class GameResComponent
{
    public LoadActComponent? act_cardobj, act_cardshadow_obj, act_cardshade_obj, act_wild_cardobj, act_jackpot_cardobj, act_carrot_cardobj;
    public LoadActComponent? act_rabbit_cardobj, act_surprice_cardobj, act_flycoinobj, act_pluscard, act_bombsplinter, act_flypluscard;
    public LoadActComponent? act_flywildcard, act_flyjackpotcard, act_icesplinter, act_coinssplinter, act_chipssplinter, act_colorice_black_splinter;
    public LoadActComponent? act_colorice_red_splinter, act_colorice_splinter, act_bomb_splinter, act_hit01_splinter, act_tips_select, act_tips_select_noarrow;
    public LoadActComponent? act_tips_back, act_tips_baloon, act_tips_arrow, act_tips_hand_left, act_tips_hand_right, act_pair_1;
    public LoadActComponent? act_pair_2, act_pair_complete, act_botclick, act_card_coins, act_piggi;

    public Template? cardobj, cardshadow_obj, cardshade_obj, wild_cardobj, jackpot_cardobj, carrot_cardobj;
    public Template? rabbit_cardobj, surprice_cardobj, flycoinobj, pluscardobj, bombsplinterobj, flypluscardobj;
    public Template? flywildcardobj, flyjackpotcardobj, icesplinersobj, coinssplinersobj, chipssplinersobj, colorice_black_splinterobj;
    public Template? colorice_red_splinterobj, colorice_splinterobj, bomb_splinterobj, hit01_splinterobj, tips_selectobj, tips_select_noarrow_obj;
    public Template? tips_backobj, tips_baloonobj, tips_arrowobj, tips_hand_left_obj, tips_hand_right_obj, fly_pair_1_obj;
    public Template? fly_pair_2_obj, fly_pair_complete, bot_clickobj, card_coins_obj, card_piggi;

    // what lies on cards, in the order of its rows
    readonly LoadActComponent?[] actBadges = new LoadActComponent?[Badge.All.Length];
    readonly Template?[] badges = new Template?[Badge.All.Length];

    public delegate ref T Field<T>(GameResComponent record);

    public sealed record Entry(string Path, Field<LoadActComponent?> Act, Field<Template?> Obj);

    public static readonly Entry[] Entries =
    [
        new("Field/Card/Card", static r => ref r.act_cardobj, static r => ref r.cardobj),
        new("Field/Card/CardShadow", static r => ref r.act_cardshadow_obj, static r => ref r.cardshadow_obj),
        new("Field/Card/CardShade", static r => ref r.act_cardshade_obj, static r => ref r.cardshade_obj),
        new("Field/Card/Wild", static r => ref r.act_wild_cardobj, static r => ref r.wild_cardobj),
        new("Field/Card/JackPot", static r => ref r.act_jackpot_cardobj, static r => ref r.jackpot_cardobj),
        new("Field/Card/Pair2", static r => ref r.act_carrot_cardobj, static r => ref r.carrot_cardobj),
        new("Field/Card/Pair1", static r => ref r.act_rabbit_cardobj, static r => ref r.rabbit_cardobj),
        new("Field/Card/Changer", static r => ref r.act_surprice_cardobj, static r => ref r.surprice_cardobj),
        new("Windows/Element/MainPanel/FlyCoins_Coin", static r => ref r.act_flycoinobj, static r => ref r.flycoinobj),
        new("Field/Card/CardsPlus", static r => ref r.act_pluscard, static r => ref r.pluscardobj),
        new("Field/FX/BombSplinters", static r => ref r.act_bombsplinter, static r => ref r.bombsplinterobj),
        new("Field/CardFly/ComboCardPlus", static r => ref r.act_flypluscard, static r => ref r.flypluscardobj),
        new("Field/CardFly/ComboCardWild", static r => ref r.act_flywildcard, static r => ref r.flywildcardobj),
        new("Windows/Element/Jackpot/Jackpot", static r => ref r.act_flyjackpotcard, static r => ref r.flyjackpotcardobj),
        new("Field/FX/IceSplinters", static r => ref r.act_icesplinter, static r => ref r.icesplinersobj),
        new("Field/FX/CoinsBlast", static r => ref r.act_coinssplinter, static r => ref r.coinssplinersobj),
        new("Field/FX/ChipsBlast", static r => ref r.act_chipssplinter, static r => ref r.chipssplinersobj),
        new("Field/FX/CardIceBBlast", static r => ref r.act_colorice_black_splinter, static r => ref r.colorice_black_splinterobj),
        new("Field/FX/CardIceRBlast", static r => ref r.act_colorice_red_splinter, static r => ref r.colorice_red_splinterobj),
        new("Field/FX/CardIceRBBlast", static r => ref r.act_colorice_splinter, static r => ref r.colorice_splinterobj),
        new("Field/FX/BombBlast", static r => ref r.act_bomb_splinter, static r => ref r.bomb_splinterobj),
        new("Field/FX/Hit01", static r => ref r.act_hit01_splinter, static r => ref r.hit01_splinterobj),
        new("Field/Childs/Select", static r => ref r.act_tips_select, static r => ref r.tips_selectobj),
        new("Field/Childs/Select2", static r => ref r.act_tips_select_noarrow, static r => ref r.tips_select_noarrow_obj),
        new("Windows/Prefabs/TipsBack", static r => ref r.act_tips_back, static r => ref r.tips_backobj),
        new("Windows/Prefabs/TipsBaloon", static r => ref r.act_tips_baloon, static r => ref r.tips_baloonobj),
        new("Windows/Prefabs/TipsArrow", static r => ref r.act_tips_arrow, static r => ref r.tips_arrowobj),
        new("Windows/Prefabs/TipsFingerLeft", static r => ref r.act_tips_hand_left, static r => ref r.tips_hand_left_obj),
        new("Windows/Prefabs/TipsFingerRight", static r => ref r.act_tips_hand_right, static r => ref r.tips_hand_right_obj),
        new("Field/CardFly/CardPair1", static r => ref r.act_pair_1, static r => ref r.fly_pair_1_obj),
        new("Field/CardFly/CardPair2", static r => ref r.act_pair_2, static r => ref r.fly_pair_2_obj),
        new("Field/CardFly/CardPair12Center", static r => ref r.act_pair_complete, static r => ref r.fly_pair_complete),
        new("Field/FX/F_BotClick", static r => ref r.act_botclick, static r => ref r.bot_clickobj),
        new("Windows/Element/GameConsole/CoinsCard", static r => ref r.act_card_coins, static r => ref r.card_coins_obj),
        new("Field/Piggy/Piggy", static r => ref r.act_piggi, static r => ref r.card_piggi),
        .. Badge.All.Select(static (badge, row) => new Entry(badge.Template, r => ref r.actBadges[row], r => ref r.badges[row])),
    ];

    public Template? TemplateOf(CardModifier modifier) => Badge.Of(modifier) is { } badge ? badges[Array.IndexOf(Badge.All, badge)] : null;
}
