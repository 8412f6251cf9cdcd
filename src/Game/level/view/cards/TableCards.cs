/// <summary>Finding what shows a card, and placing all that belongs to it at once.</summary>
public partial class ViewChildProcessing
{
    /// <summary>Reused by every lookup of a card's modifiers.</summary>
    protected readonly sPoolInfo<MoveView> tmp_view_pool = new();

    public static T? GetView<T>(lPoolInfoView<T> table, int card_id) where T : BaseView, new()
    {
        foreach (var view in table.Items)
            if (view.card_id == card_id) return view;
        return null;
    }

    public BaseCardView? GetCardView(CardType card_type, int card_id) => card_type switch
    {
        CardType.wild => GetView(wild_card_table, card_id),
        CardType.jackpot or >= CardType.jackpot_1 and <= CardType.jackpot_3 => GetView(jackpot_card_table, card_id),
        CardType.plus or >= CardType.plus_2 and <= CardType.plus_4 or >= CardType.plus_5 and <= CardType.plus_9 => GetView(plus_card_table, card_id),
        CardType.sun => GetView(rabbit_card_table, card_id),
        CardType.moon => GetView(carrot_card_table, card_id),
        _ => GetView(card_table, card_id),
    };

    public BaseCardView? GetCardView(int card_id) =>
        (BaseCardView?)GetView(wild_card_table, card_id) ?? GetView(jackpot_card_table, card_id) ?? (BaseCardView?)GetView(plus_card_table, card_id)
        ?? GetView(carrot_card_table, card_id) ?? (BaseCardView?)GetView(rabbit_card_table, card_id) ?? GetView(card_table, card_id);

    public CardSurpriceChanger? GetChangerView(int card_id) => GetView(surprice_changer_table, card_id);

    public CardSurpriceChanger? GetChangerView(CardChanger changer, int card_id) =>
        changer == CardChanger.surprice ? GetChangerView(card_id) : null;

    /// <summary>What lies on the card.</summary>
    public CardModifierView? GetBadge(int card_id)
    {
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
        if (GetChangerView(changer, card_id) is { active: true, init: true } view) Place(view, x, y, angle, depth, is_up);
    }

    public void SetCardModDepth(int card_id, int depth)
    {
        foreach (var view in GetCardModPool(card_id).Items)
            if (view.tr is not null) view.SetDepth(depth);
    }

    public void SetCardModScale(int card_id, Vector3 scale)
    {
        foreach (var view in GetCardModPool(card_id).Items)
            if (view.tr is { } tr) tr.LocalScale = scale;
    }

    public void SetCardModAngle(int card_id, Vector3 angle)
    {
        foreach (var view in GetCardModPool(card_id).Items)
            if (view.tr is { } tr) tr.LocalAngles = angle;
    }

    public void SetCardModUp(int card_id, bool is_up)
    {
        foreach (var view in GetCardModPool(card_id).Items)
            if (view.tr is not null) view.SetUp(is_up, matchMgr);
    }

    public void SetCardTipsScale(int card_id, Vector3 scale)
    {
        if (GetView(card_tips_table, card_id) is { init: true, tr: { } tr }) tr.LocalScale = scale;
    }

    public void SetCardTipsAngle(int card_id, Vector3 angle)
    {
        if (GetView(card_tips_table, card_id) is { init: true, tr: { } tr }) tr.LocalAngles = angle;
    }

    public void SetChangerUp(int card_id, bool is_up) => GetChangerView(card_id)?.SetUp(is_up, matchMgr);

    public void SetChangerScale(int card_id, Vector3 scale)
    {
        if (GetChangerView(card_id)?.tr is { } tr) tr.LocalScale = scale;
    }

    public void SetChangerDepth(int card_id, int depth) => GetChangerView(card_id)?.SetDepth(depth);

    void Place(MoveView view, float x, float y, float angle, int depth, bool is_up)
    {
        if (view.tr is { } tr)
        {
            tr.LocalPosition = new(x, y, 0f);
            tr.LocalAngles = new(0f, 0f, angle);
        }
        view.SetDepth(depth);
        view.SetUp(is_up, matchMgr);
    }
}
