/*
 * Turns view records into scene objects: cards, their modifiers, the covers that hide them, and
 * tip marks. A view is built when it is active, has no node and isn't marked init; Finish then
 * applies depth and face and sets that mark. The card, modifier and cover builders skip a table
 * unless its Changed flag is set, and clear the flag when done. Covers look up their card and
 * badge while being built, so they come after both. Tips are walked on every call, because their
 * delay has to be counted.
 */
using static Motion;

/// <summary>Makes the objects of cards and of what lies on them, from the level's templates.</summary>
public sealed class CardBuilder(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    readonly lPoolInfoView<CardView> card_table = scene.Table<CardView>();
    readonly lPoolInfoView<WildCardView> wild_card_table = scene.Table<WildCardView>();
    readonly lPoolInfoView<JackpotCardView> jackpot_card_table = scene.Table<JackpotCardView>();
    readonly lPoolInfoView<PlusCardView> plus_card_table = scene.Table<PlusCardView>();
    readonly lPoolInfoView<CardMoonView> moon_card_table = scene.Table<CardMoonView>();
    readonly lPoolInfoView<CardSunView> sun_card_table = scene.Table<CardSunView>();
    readonly lPoolInfoView<CardSurpriceChanger> surprice_changer_table = scene.Table<CardSurpriceChanger>();
    readonly lPoolInfoView<CardTipsView> card_tips_table = scene.Table<CardTipsView>();
    readonly lPoolInfoView<MoveDeckHandView> move_deck_hand_table = scene.Table<MoveDeckHandView>();

    public void BuildCards()
    {
        Build(card_table, res.cardobj);
        Build(wild_card_table, res.wild_cardobj);
        Build(jackpot_card_table, res.jackpot_cardobj);
        Build(plus_card_table, res.pluscardobj);
        Build(moon_card_table, res.carrot_cardobj);
        Build(sun_card_table, res.rabbit_cardobj);
    }

    /// <summary>
    /// One path for all card types. Inactive views are passed over although the flag is cleared, so
    /// such a view is built only in a later call that finds Changed set again.
    /// </summary>
    void Build<T>(lPoolInfoView<T> table, Template? template) where T : BaseCardView, new()
    {
        if (!table.Changed) return;
        foreach (var view in table.Backwards)
        {
            if (view.init || view.tr is not null || !view.active) continue;
            view.tr = Create(template, view);
            view.SetShadow(Create(res.cardshadow_obj, view));
            // Only a CardView gets a shade; every type built here gets a shadow.
            if (view is CardView) view.SetShade(Create(res.cardshade_obj, view));
            // The parts must be found before Finish sets depth and face on the view.
            view.FindParts(view.tr, matchMgr);
            Finish(view);
        }
        table.Changed = false;
    }

    Node Create(Template? template, BaseCardView card)
    {
        var node = Scene.CreateFieldGO(template);
        Put(node, new(card.init_x, card.init_y), card.init_angle);
        return node;
    }

    public void BuildModifiers()
    {
        // The tables hold different modifier types, so each view is taken by index and matched
        // against the common base, and its template is chosen by mod_type.
        foreach (var table in fieldinfo.modifier_tables)
        {
            if (!table.Changed) continue;
            for (var i = table.Count - 1; i >= 0; i--)
                if (table.View(i) is CardModifierView { init: false, tr: null, active: true } view) Build(view);
            table.Changed = false;
        }
    }

    void Build(CardModifierView view)
    {
        view.tr = Scene.CreateFieldGO(res.TemplateOf(view.mod_type));
        Put(view.tr, new(view.init_x, view.init_y), view.init_angle);
        view.FindParts(view.tr, matchMgr);
        Finish(view);
    }

    /// <summary>After the cards and badges, which a cover hides.</summary>
    public void BuildChangers()
    {
        if (!surprice_changer_table.Changed) return;
        foreach (var view in surprice_changer_table.Backwards)
        {
            // The card and badge found below are stored on the cover, not looked up again on later
            // passes; either may be null if the card has none.
            if (view.init || view.tr is not null || !view.active) continue;
            view.tr = Scene.CreateFieldGO(res.surprice_cardobj);
            view.sr_base = view.Layer("Body");
            Put(view.tr, new(view.init_x, view.init_y), view.init_angle);
            (view.card_view, view.mod_view) = (cards.GetCardView(view.card_id), cards.GetBadge(view.card_id));
            Finish(view);
        }
        surprice_changer_table.Changed = false;
    }

    /// <summary>
    /// Shared last step. The depth stored in the view is a place in the pile and is turned into a
    /// drawing order here; init is set last, when the view is ready.
    /// </summary>
    static void Finish(MoveView view)
    {
        view.SetDepth(DepthOrder(view.depth));
        view.SetUp(view.is_up, matchMgr);
        view.init = true;
    }

    // A mark waits until its card has come from the stock.
    public void BuildCardTips()
    {
        foreach (var view in card_tips_table.Backwards)
        {
            if (!view.init) MakeCardTip(view);
            view.curtmwait += dtTime;
            // Only marks with a wait above .01 were hidden when made, so only those need showing.
            if (view.tmwait > .01f && view.curtmwait > view.tmwait && view.tr is { Active: false } tr) tr.Active = true;
        }
        card_tips_table.Changed = false;
    }

    void MakeCardTip(CardTipsView view)
    {
        if (move_deck_hand_table.Find(view.card_id) is { } move)
        {
            // What is left of the card's flight: its remaining wait plus its remaining travel.
            // With .1 of waiting and .5 of travel left, a mark without its own wait gets .1 + .5 +
            // .1 = .7 seconds. When the flight is practically over, the mark keeps the wait it
            // had.
            var left = move.tmwait - move.curtmwait + move.tmmove - move.curtmmove;
            var wait = view.tmwait + left + .1f;
            if (left > .001f && wait > view.tmwait) view.tmwait = wait;
        }
        view.tr = Scene.CreateFieldGO(view.is_arrow ? res.tips_selectobj : res.tips_select_noarrow_obj);
        view.sr_base = view.Layer("Body");
        view.sr_arrow = view.is_arrow ? view.Layer("Arrow/Body") : null;
        Put(view.tr, new(view.init_x, view.init_y), view.init_angle);
        view.SetDepth(view.depth); // given as an order, not as a card's place in the pile
        view.SetUp(view.is_up, matchMgr);
        // The same threshold as in BuildCardTips, which shows the mark again; the two have to
        // agree or a hidden mark would stay hidden.
        if (view.tmwait > .01f) view.tr.Active = false;
        view.init = true;
    }
}
