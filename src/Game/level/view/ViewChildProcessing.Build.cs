/// <summary>Makes the objects of cards and of what lies on them, from the level's templates.</summary>
public partial class ViewChildProcessing
{
    /// <summary>Brings the field's new cards, modifiers and marks on the screen, and sends its sounds.</summary>
    protected virtual void DoBaseView()
    {
        // Cards come first because later steps look them up: BuildChangers asks for the card's
        // view and its modifiers, and flights accept a card only once it has been built.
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
        // The callbacks here are static and get the processing object as an argument. They capture
        // nothing, so calling this again and again creates no new closures.
        Build(card_table, static (views, view) =>
        {
            view.sr_base = views.MakeCard(view, views.res.cardobj);
            view.sr_suit = view.tr?.Find("Body/Suit")?.Get<Sprite>();
            view.sr_number = view.tr?.Find("Body/Number")?.Get<Sprite>();
            // The shade is a node beside the card under the field, not a child of it, so it needs
            // its own placing.
            view.SetShade(views.CreateFieldGO(views.res.cardshade_obj));
            views.PutBeside(view.shade_tr, view);
        });
        Build(wild_card_table, static (views, view) => view.sr_base = views.MakeCard(view, views.res.wild_cardobj));
        Build(jackpot_card_table, static (views, view) => view.sr_base = views.MakeCard(view, views.res.jackpot_cardobj));
        Build(plus_card_table, static (views, view) =>
        {
            view.sr_base = views.MakeCard(view, views.res.pluscardobj);
            // The number's picture is chosen once, from cardcount as it stands when the card is
            // built.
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
        Build(ice_mod_table, static (views, view) =>
        {
            views.MakeModifier(view, views.res.icemodobj);
            view.sr_base_2 = view.tr?.Find("Body/Body2")?.Get<Sprite>();
        });
        Build(coins_mod_table, static (views, view) => views.MakeModifier(view, views.res.coinsmodobj));
        Build(cups_mod_table, static (views, view) => views.MakeModifier(view, views.res.cupsmodobj));
        Build(wands_mod_table, static (views, view) => views.MakeModifier(view, views.res.wandsmodobj));
        Build(swords_mod_table, static (views, view) => views.MakeModifier(view, views.res.swordsmodobj));
        Build(pentacles_mod_table, static (views, view) => views.MakeModifier(view, views.res.pentaclesmodobj));
        Build(chips_mod_table, static (views, view) => views.MakeModifier(view, views.res.chipsmodobj));
        Build(updown_mod_table, static (views, view) =>
        {
            views.MakeModifier(view, views.res.updownmodobj);
            // Only c_up gets the plus; whatever other type is in this table gets the minus.
            views.Dress(view, "Body", view.mod_type == CardModifier.c_up ? "CountPlus" : "CountMinus");
        });
        Build(colorice_mod_table, static (views, view) =>
        {
            views.MakeModifier(view, views.res.coloricemodobj);
            // The last arm catches every type other than pure black and pure red.
            views.Dress(view, "Body", view.mod_type switch
            {
                CardModifier.color_ice_black => "CardIceB",
                CardModifier.color_ice_red => "CardIceR",
                _ => "CardIceRB",
            });
        });
        Build(bomb_mod_table, static (views, view) =>
        {
            views.MakeModifier(view, views.res.bombmodobj);
            // The picture follows from the modifier type in two steps: type to count, count to
            // sprite name. The sprite is kept in sr_number so that the number can be reached later
            // without another search.
            view.sr_number = views.Dress(view, "Body/Number", MatchMgr.GetBombCardSpriteName(MatchMgr.GetBombModCoint(view.mod_type)));
            view.sr_alarm = view.tr?.Find("Alarm")?.Get<Sprite>();
            view.anim = view.tr?.Get<Animator>();
        });
        Build(curtain_mod_table, static (views, view) =>
        {
            views.MakeModifier(view, views.res.card_curtain_obj);
            view.sr_top = view.tr?.Find("Body/Top")?.Get<Sprite>();
            view.sr_wire1 = view.tr?.Find("Body/Wire1")?.Get<Sprite>();
            view.sr_wire2 = view.tr?.Find("Body/Wire2")?.Get<Sprite>();
            view.sr_curtain = view.tr?.Find("Body/Curtain")?.Get<Sprite>();
            // This animator sits on the Body node, while those of the bomb and the suit ice sit on
            // the root.
            view.anim = view.tr?.Find("Body")?.Get<Animator>();
        });
        Build(suit_ice_mod_table, static (views, view) => views.MakeSuitIce(view));
    }

    void MakeSuitIce(CardSuitIceModifierView view)
    {
        MakeModifier(view, res.card_suit_ice_obj);
        // MakeModifier has just set tr, to an empty node if the template is missing, so the test
        // mainly gives a local that is known not to be null.
        if (view.tr is not { } tr) return;
        view.sr_chain_1 = tr.Find("Chain1")?.Get<Sprite>();
        view.sr_chain_2 = tr.Find("Chain2")?.Get<Sprite>();
        // The fields lag one behind the node names: Suit1 goes to sr_suit, Suit2 to sr_suit_1, and
        // so on up to Suit4 in sr_suit_3.
        view.sr_suit = tr.Find("Suit1")?.Get<Sprite>();
        view.sr_suit_1 = tr.Find("Suit2")?.Get<Sprite>();
        view.sr_suit_2 = tr.Find("Suit3")?.Get<Sprite>();
        view.sr_suit_3 = tr.Find("Suit4")?.Get<Sprite>();
        view.ps_chain_1 = tr.Find("Particle_Chain1")?.Get<Particles>();
        view.ps_chain_2 = tr.Find("Particle_Chain2")?.Get<Particles>();
        view.ps_suit_black = tr.Find("Particle_SuitBlack")?.Get<Particles>();
        view.ps_suit_red = tr.Find("Particle_SuitRed")?.Get<Particles>();
        view.anim = tr.Get<Animator>();
    }

    // After the cards and modifiers, which a cover hides.
    void BuildChangers() => Build(surprice_changer_table, static (views, view) =>
    {
        view.tr = views.CreateFieldGO(views.res.surprice_cardobj);
        view.sr_base = view.tr.Find("Body")?.Get<Sprite>();
        views.PutAt(view.tr, view.init_x, view.init_y, view.init_angle);
        // Both links are taken once, at this moment. A card without modifiers leaves mod_view
        // null, and of several modifiers just the first is kept.
        view.card_view = views.GetCardView(view.card_id);
        view.mod_view = views.GetCardModPool(view.card_id) is { Count: > 0 } mods ? mods[0] : null;
    });

    /// <summary>Makes what the table's new records show, then layers it and turns it to its face.</summary>
    void Build<T>(lPoolInfoView<T> table, Action<ViewChildProcessing, T> make) where T : MoveView, new()
    {
        // Changed spares the walk in frames without news. Whoever adds a record must see that it
        // is raised, or the record stays without an object.
        if (!table.Changed) return;
        for (var i = table.Count - 1; i >= 0; i--)
        {
            var view = table.Items[i];
            // Built records are skipped, so a second walk makes no second object. An inactive one
            // is skipped too, and Changed still falls below, so it has to wait for a walk after
            // Changed has been raised again.
            if (view.init || view.tr is not null || !view.active) continue;
            make(this, view);
            // Layer and face come after make, which has just set the node and sprites. The factor
            // is the one in DepthOrder, so a card built here and one that lands later get the same
            // order for the same depth.
            view.SetDepth(view.depth * MatchMgr.CardDeltaDepth());
            view.SetUp(view.is_up, matchMgr);
            // Raised last, because TryCard lets a flight take hold of a card only when init is
            // true.
            view.init = true;
        }
        table.Changed = false;
    }

    /// <summary>
    /// Does what all card types share and returns the Body sprite for the caller to keep; null if
    /// the template has no such part.
    /// </summary>
    Sprite? MakeCard(BaseCardView view, Template? template)
    {
        view.tr = CreateFieldGO(template);
        PutBeside(view.tr, view);
        // There are two shadows: sr_rest is part of the card and moves with it, while the one made
        // next is a separate node that each flight must place and show itself.
        view.sr_rest = view.tr.Find("Shadow")?.Get<Sprite>();
        view.SetShadow(CreateFieldGO(res.cardshadow_obj));
        PutBeside(view.shadow_tr, view);
        return view.tr.Find("Body")?.Get<Sprite>();
    }

    /// <summary>
    /// The modifier hangs under the field, not under its card, so moving the card's node doesn't
    /// carry it along.
    /// </summary>
    void MakeModifier(CardModifierView view, Template? template)
    {
        view.tr = CreateFieldGO(template);
        view.sr_base = view.tr.Find("Body")?.Get<Sprite>();
        PutAt(view.tr, view.init_x, view.init_y, view.init_angle);
    }

    /// <summary>
    /// If the part is missing, no picture is looked up and the result is null, which callers store
    /// as it is.
    /// </summary>
    Sprite? Dress(MoveView view, string part, string picture)
    {
        var sprite = view.tr?.Find(part)?.Get<Sprite>();
        if (sprite is not null) sprite.Picture = matchMgr.GetSpriteCashe(picture);
        return sprite;
    }

    /// <summary>
    /// Accepts null because the nodes for shade and shadow are optional on a card's view.
    /// </summary>
    void PutBeside(Node? node, BaseCardView card)
    {
        if (node is not null) PutAt(node, card.init_x, card.init_y, card.init_angle);
    }

    /// <summary>
    /// Sets place and turn outright, dropping any tilt about x or y, but leaves the scale alone.
    /// </summary>
    void PutAt(Node node, float x, float y, float angle)
    {
        node.LocalPosition = new(x, y, 0f);
        node.LocalAngles = new(0f, 0f, angle);
    }
}
