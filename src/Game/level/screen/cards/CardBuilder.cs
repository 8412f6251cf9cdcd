/*
 * Gives nodes to views that the level has put into its tables without any. BuildCards,
 * BuildModifiers and BuildChangers work only on tables marked Changed, create a node from a
 * template at the view's starting place, and pass the view to Finish, which sets picture, order
 * and face. BuildChangers must come after the other two, because a cover looks up the card and
 * badge beneath it and switches them on or off. BuildCardTips goes through its table on every
 * call, since its marks also wait for their time.
 */
using static Motion;

/// <summary>Makes the objects of cards and of what lies on them, from the level's templates.</summary>
public sealed class CardBuilder(LevelScene scene, TableCards cards) : OrderPlayer(scene)
{
    readonly lPoolInfoView<CardView> cardTable = scene.Table<CardView>();
    readonly lPoolInfoView<WildCardView> wildCardTable = scene.Table<WildCardView>();
    readonly lPoolInfoView<JackpotCardView> jackpotCardTable = scene.Table<JackpotCardView>();
    readonly lPoolInfoView<PlusCardView> plusCardTable = scene.Table<PlusCardView>();
    readonly lPoolInfoView<CardMoonView> moonCardTable = scene.Table<CardMoonView>();
    readonly lPoolInfoView<CardSunView> sunCardTable = scene.Table<CardSunView>();
    readonly lPoolInfoView<CardSurpriceChanger> surpriceChangerTable = scene.Table<CardSurpriceChanger>();
    readonly lPoolInfoView<CardTipsView> cardTipsTable = scene.Table<CardTipsView>();
    readonly lPoolInfoView<MoveDeckHandView> moveDeckHandTable = scene.Table<MoveDeckHandView>();

    public void BuildCards()
    {
        Build(cardTable, Res.cardobj);
        Build(wildCardTable, Res.wild_cardobj);
        Build(jackpotCardTable, Res.jackpot_cardobj);
        Build(plusCardTable, Res.pluscardobj);
        Build(moonCardTable, Res.carrot_cardobj);
        Build(sunCardTable, Res.rabbit_cardobj);
    }

    void Build<T>(lPoolInfoView<T> table, Template? template) where T : BaseCardView, new()
    {
        // The flag spares a walk through an unchanged table. An inactive view is passed over, and
        // as the flag is cleared below, it is looked at again only once the table is marked anew.
        if (!table.Changed) return;
        foreach (var view in table.Backwards)
        {
            if (view.init || view.tr is not null || !view.active) continue;
            view.tr = Create(template, view);
            view.shadow_tr = Create(Res.cardshadow_obj, view);
            if (view is CardView) view.shade_tr = Create(Res.cardshade_obj, view);
            // Shadow and shade begin hidden; the flights switch the shadow on when a card lifts.
            view.shadow_tr?.Active = false;
            view.shade_tr?.Active = false;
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
        foreach (var table in FieldInfo.modifierTables)
        {
            if (!table.Changed) continue;
            // The tables hold different kinds of view, so the pattern picks out the modifiers that
            // are active and still without a node.
            for (var i = table.Count - 1; i >= 0; i--)
                if (table.View(i) is CardModifierView { init: false, tr: null, active: true } view) Build(view);
            table.Changed = false;
        }
    }

    void Build(CardModifierView view)
    {
        view.tr = Scene.CreateFieldGO(Res.TemplateOf(view.mod_type));
        Put(view.tr, new(view.init_x, view.init_y), view.init_angle);
        Finish(view);
    }

    /// <summary>After the cards and badges, which a cover hides.</summary>
    public void BuildChangers()
    {
        if (!surpriceChangerTable.Changed) return;
        foreach (var view in surpriceChangerTable.Backwards)
        {
            if (view.init || view.tr is not null || !view.active) continue;
            view.tr = Scene.CreateFieldGO(Res.surprice_cardobj);
            Put(view.tr, new(view.init_x, view.init_y), view.init_angle);
            (view.card_view, view.mod_view) = (cards.GetCardView(view.card_id), cards.GetBadge(view.card_id));
            // Finish calls SetUp, which shows the cover or what it covers, so card_view and
            // mod_view must be filled in first.
            Finish(view);
        }
        surpriceChangerTable.Changed = false;
    }

    /// <summary>
    /// The order of steps matters: SetUp draws a pair card whose side hasn't changed only while
    /// init is false, so init is set last.
    /// </summary>
    static void Finish(MoveView view)
    {
        view.Dress(matchMgr);
        view.SetDepth(DepthOrder(view.depth));
        view.SetUp(view.is_up, matchMgr);
        view.init = true;
    }

    // A mark waits until its card has come from the stock.
    public void BuildCardTips()
    {
        foreach (var view in cardTipsTable.Backwards)
        {
            if (!view.init) MakeCardTip(view);
            view.curtmwait += DtTime;
            // Marks with a wait of .01 or less were never hidden for waiting and are left alone
            // here.
            if (view.tmwait > .01f && view.curtmwait > view.tmwait && view.tr is { Active: false } tr) tr.Active = true;
        }
        cardTipsTable.Changed = false;
    }

    void MakeCardTip(CardTipsView view)
    {
        if (moveDeckHandTable.Find(view.card_id) is { } move)
        {
            // What is left of the card's wait and flight together. With .3 s still to wait and .4
            // s to fly, left is .7, and a mark without a wait of its own appears after .8 s. The
            // wait is only ever lengthened.
            var left = move.tmwait - move.curtmwait + move.tmmove - move.curtmmove;
            var wait = view.tmwait + left + .1f;
            if (left > .001f && wait > view.tmwait) view.tmwait = wait;
        }
        view.tr = Scene.CreateFieldGO(view.is_arrow ? Res.tips_selectobj : Res.tips_select_noarrow_obj);
        Put(view.tr, new(view.init_x, view.init_y), view.init_angle);
        view.SetDepth(view.depth); // given as an order, not as a card's place in the pile
        view.SetUp(view.is_up, matchMgr);
        // Comes after SetUp, which sets the node's visibility from is_up and would undo the
        // hiding.
        if (view.tmwait > .01f) view.tr?.Active = false;
        view.init = true;
    }
}
