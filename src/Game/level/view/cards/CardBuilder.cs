/// <summary>Makes the objects of cards and of what lies on them, from the level's templates.</summary>
public partial class ViewChildProcessing
{
    /// <summary>Brings the field's new cards, modifiers and marks on the screen, and sends its sounds.</summary>
    protected virtual void DoBaseView()
    {
        BuildCards();
        BuildModifiers();
        BuildCardTips();
        RunCorrectBottom();
        RunSoundEvent();
        RunVibrationEvent();
        RunLoopSoundEvent();
        BuildChangers();
    }

    void BuildCards()
    {
        Build(card_table, static (views, view) =>
        {
            view.sr_base = views.MakeCard(view, views.res.cardobj);
            view.sr_suit = view.tr?.Find("Body/Suit")?.Get<Sprite>();
            view.sr_number = view.tr?.Find("Body/Number")?.Get<Sprite>();
            view.SetShade(views.CreateFieldGO(views.res.cardshade_obj));
            views.PutBeside(view.shade_tr, view);
        });
        Build(wild_card_table, static (views, view) => view.sr_base = views.MakeCard(view, views.res.wild_cardobj));
        Build(jackpot_card_table, static (views, view) => view.sr_base = views.MakeCard(view, views.res.jackpot_cardobj));
        Build(plus_card_table, static (views, view) =>
        {
            view.sr_base = views.MakeCard(view, views.res.pluscardobj);
            view.sr_number = views.Dress(view, "Body/Number", MatchMgr.GetPlusCardNumberSpriteName(view.cardcount));
        });
        Build(carrot_card_table, static (views, view) =>
        {
            view.sr_base = views.MakeCard(view, views.res.carrot_cardobj);
            view.sr_icon = view.tr?.Find("Icon")?.Get<Sprite>();
        });
        Build(rabbit_card_table, static (views, view) =>
        {
            view.sr_base = views.MakeCard(view, views.res.rabbit_cardobj);
            view.sr_icon = view.tr?.Find("Icon")?.Get<Sprite>();
        });
    }

    void BuildModifiers()
    {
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
        view.tr = CreateFieldGO(res.TemplateOf(view.mod_type));
        PutAt(view.tr, view.init_x, view.init_y, view.init_angle);
        view.FindParts(view.tr, matchMgr);
        Finish(view);
    }

    // After the cards and modifiers, which a cover hides.
    void BuildChangers() => Build(surprice_changer_table, static (views, view) =>
    {
        view.tr = views.CreateFieldGO(views.res.surprice_cardobj);
        view.sr_base = view.tr.Find("Body")?.Get<Sprite>();
        views.PutAt(view.tr, view.init_x, view.init_y, view.init_angle);
        view.card_view = views.GetCardView(view.card_id);
        view.mod_view = views.GetCardModPool(view.card_id) is { Count: > 0 } mods ? mods[0] : null;
    });

    /// <summary>Makes what the table's new records show, then layers it and turns it to its face.</summary>
    void Build<T>(lPoolInfoView<T> table, Action<ViewChildProcessing, T> make) where T : MoveView, new()
    {
        if (!table.Changed) return;
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var view = table.Items[i];
            if (view.init || view.tr is not null || !view.active) continue;
            make(this, view);
            Finish(view);
        }
        table.Changed = false;
    }

    void Finish(MoveView view)
    {
        view.SetDepth(view.depth * MatchMgr.CardDeltaDepth());
        view.SetUp(view.is_up, matchMgr);
        view.init = true;
    }

    Sprite? MakeCard(BaseCardView view, Template? template)
    {
        view.tr = CreateFieldGO(template);
        PutBeside(view.tr, view);
        view.sr_rest = view.tr.Find("Shadow")?.Get<Sprite>();
        view.SetShadow(CreateFieldGO(res.cardshadow_obj));
        PutBeside(view.shadow_tr, view);
        return view.tr.Find("Body")?.Get<Sprite>();
    }

    Sprite? Dress(MoveView view, string part, string picture)
    {
        var sprite = view.tr?.Find(part)?.Get<Sprite>();
        if (sprite is not null) sprite.Picture = matchMgr.GetSpriteCashe(picture);
        return sprite;
    }

    void PutBeside(Node? node, BaseCardView card)
    {
        if (node is not null) PutAt(node, card.init_x, card.init_y, card.init_angle);
    }

    void PutAt(Node node, float x, float y, float angle)
    {
        node.LocalPosition = new(x, y, 0f);
        node.LocalAngles = new(0f, 0f, angle);
    }
}
