/*
 * Finds the views that show a card by its id and gives place, angle, scale, depth and side to the
 * card and to what lies on it. Each kind of view has a pooled table of its own; modifiers are
 * spread over the field's modifier_tables, and GetCardModPool gathers them into one shared list.
 * The setters fetch that list, walk it at once and pass over views without a node. The next lookup
 * refills the list, so it must not be asked for again inside a loop over it.
 */
using static Motion;

/// <summary>What lies on the table: finds what shows a card, and moves all that belongs to it at once.</summary>
public sealed partial class TableCards(LevelScene scene)
{
    readonly lPoolInfoView<CardView> card_table = scene.Table<CardView>();
    readonly lPoolInfoView<WildCardView> wild_card_table = scene.Table<WildCardView>();
    readonly lPoolInfoView<JackpotCardView> jackpot_card_table = scene.Table<JackpotCardView>();
    readonly lPoolInfoView<PlusCardView> plus_card_table = scene.Table<PlusCardView>();
    readonly lPoolInfoView<CardMoonView> moon_card_table = scene.Table<CardMoonView>();
    readonly lPoolInfoView<CardSunView> sun_card_table = scene.Table<CardSunView>();
    readonly lPoolInfoView<CardSurpriceChanger> surprice_changer_table = scene.Table<CardSurpriceChanger>();
    readonly lPoolInfoView<CardTipsView> card_tips_table = scene.Table<CardTipsView>();
    readonly GameFieldInfo fieldinfo = scene.fieldinfo;

    /// <summary>Reused by every lookup of a card's modifiers.</summary>
    readonly sPoolInfo<MoveView> tmp_view_pool = new();

    /// <summary>
    /// The ranges rest on the numeric order of CardType: jackpot_2 lies between jackpot_1 and
    /// jackpot_3 and so goes to the jackpot table. A type that no arm names is looked up among the
    /// plain cards.
    /// </summary>
    public BaseCardView? GetCardView(CardType card_type, int card_id) => card_type switch
    {
        CardType.wild => wild_card_table.Find(card_id),
        CardType.jackpot or >= CardType.jackpot_1 and <= CardType.jackpot_3 => jackpot_card_table.Find(card_id),
        CardType.plus or >= CardType.plus_2 and <= CardType.plus_4 or >= CardType.plus_5 and <= CardType.plus_9 => plus_card_table.Find(card_id),
        CardType.sun => sun_card_table.Find(card_id),
        CardType.moon => moon_card_table.Find(card_id),
        _ => card_table.Find(card_id),
    };

    /// <summary>
    /// For callers that know just the id: the tables are asked one after the other, plain cards
    /// last, and the first hit wins. Null means that none of them has this id.
    /// </summary>
    public BaseCardView? GetCardView(int card_id) =>
        (BaseCardView?)wild_card_table.Find(card_id) ?? jackpot_card_table.Find(card_id) ?? (BaseCardView?)plus_card_table.Find(card_id)
        ?? moon_card_table.Find(card_id) ?? (BaseCardView?)sun_card_table.Find(card_id) ?? card_table.Find(card_id);

    public CardSurpriceChanger? GetChangerView(int card_id) => surprice_changer_table.Find(card_id);

    /// <summary>The mark that a lesson has put on the card.</summary>
    public CardTipsView? GetMark(int card_id) => card_tips_table.Find(card_id);

    /// <summary>What lies on the card.</summary>
    public CardModifierView? GetBadge(int card_id)
    {
        // The first table with a fitting view wins; a view of another class under the same id is
        // passed over and the search goes on.
        foreach (var table in fieldinfo.modifier_tables)
            if (table.Find(card_id) is CardModifierView badge) return badge;
        return null;
    }

    /// <summary>The same as a list, which serves until the next call.</summary>
    public sPoolInfo<MoveView> GetCardModPool(int card_id)
    {
        tmp_view_pool.Clear();
        foreach (var table in fieldinfo.modifier_tables)
            if (table.Find(card_id) is MoveView view) tmp_view_pool.AddItem(view);
        return tmp_view_pool;
    }

    // ---- placing; what isn't shown yet is left alone ----

    public void SetCardParam(CardType card_type, int card_id, float x, float y, float angle, int depth, bool is_up)
    {
        if (GetCardView(card_type, card_id) is { active: true, init: true } view) Place(view, x, y, angle, depth, is_up);
    }

    public void SetCardModParam(int card_id, float x, float y, float angle, int depth, bool is_up, bool is_open)
    {
        foreach (var view in GetCardModPool(card_id).Items)
        {
            if (view.tr is null) continue;
            Place(view, x, y, angle, depth, is_up);
            view.is_open = is_open;
        }
    }

    public void SetChangerParam(CardChanger changer, int card_id, float x, float y, float angle, int depth, bool is_up)
    {
        if (changer == CardChanger.surprice && GetChangerView(card_id) is { active: true, init: true } view) Place(view, x, y, angle, depth, is_up);
    }

    public void SetCardModDepth(int card_id, int depth)
    {
        foreach (var view in GetCardModPool(card_id).Items)
            if (view.tr is not null) view.SetDepth(depth);
    }

    public void SetCardModUp(int card_id, bool is_up)
    {
        foreach (var view in GetCardModPool(card_id).Items)
            if (view.tr is not null) view.SetUp(is_up, matchMgr);
    }

    /// <summary>The cover last: it hides or shows what lies below it.</summary>
    public void SetSide(BaseCardView card, int card_id, bool is_up)
    {
        card.SetUp(is_up, matchMgr);
        SetCardModUp(card_id, is_up);
        GetChangerView(card_id)?.SetUp(is_up, matchMgr);
    }

    public void SetCardPose(Node? card, int card_id, float angle, Vector3 scale)
    {
        SetCardAngle(card, card_id, angle);
        SetCardScale(card, card_id, scale);
    }

    /// <summary>
    /// The node comes from the caller and may be null; modifiers and mark are turned all the same.
    /// They are found by id and not through the card's node, so each has to be given the angle
    /// itself.
    /// </summary>
    public void SetCardAngle(Node? card, int card_id, float angle)
    {
        var angles = new Vector3(0f, 0f, angle);
        card?.LocalAngles = angles;
        foreach (var view in GetCardModPool(card_id).Items) view.tr?.LocalAngles = angles;
        if (GetMark(card_id) is { init: true } mark) mark.tr?.LocalAngles = angles;
    }

    public void SetCardScale(Node? card, int card_id, Vector3 scale)
    {
        card?.LocalScale = scale;
        foreach (var view in GetCardModPool(card_id).Items) view.tr?.LocalScale = scale;
        if (GetMark(card_id) is { init: true } mark) mark.tr?.LocalScale = scale;
    }

    /// <summary>Lifts a card with all that lies on it, or lays it down again.</summary>
    public void ShiftDepth(int card_id, int by)
    {
        // One absolute depth is worked out from the card and given to everything on it, so former
        // differences between them are lost. A card at 12 shifted by 100 puts itself, its
        // modifiers, changer and mark at 112, and a shift by -100 takes them all to 12. If no card
        // is found, the count starts from 0.
        var card = GetCardView(card_id);
        var depth = (card?.GetDepth() ?? 0) + by;
        card?.SetDepth(depth);
        SetCardModDepth(card_id, depth);
        GetChangerView(card_id)?.SetDepth(depth);
        GetMark(card_id)?.SetDepth(depth);
    }

    /// <summary>
    /// Nothing is tested here: callers check first that the view is ready to be placed.
    /// </summary>
    static void Place(MoveView view, float x, float y, float angle, int depth, bool is_up)
    {
        Put(view.tr, new(x, y), angle);
        view.SetDepth(depth);
        view.SetUp(is_up, matchMgr);
    }
}
