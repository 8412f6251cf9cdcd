/*
 * Finds the view that shows a card by its card id, in one table per kind of card, and passes
 * place, angle, scale, depth and side on to it and to what lies on it. The placing methods are
 * split: SetCardParam moves the card alone, and SetCardModParam and SetChangerParam move its
 * modifiers and its cover, so a caller that moves everything needs all three. SetSide, SetCardPose
 * and ShiftDepth reach several of these layers in one call. Modifiers are gathered through
 * GetCardModPool, which refills one shared list, so a loop over that list must not start another
 * such lookup.
 */
using static Motion;

/// <summary>What lies on the table: finds what shows a card, and moves all that belongs to it at once.</summary>
public sealed partial class TableCards(LevelScene scene)
{
    readonly lPoolInfoView<CardView> cardTable = scene.Table<CardView>();
    readonly lPoolInfoView<WildCardView> wildCardTable = scene.Table<WildCardView>();
    readonly lPoolInfoView<JackpotCardView> jackpotCardTable = scene.Table<JackpotCardView>();
    readonly lPoolInfoView<PlusCardView> plusCardTable = scene.Table<PlusCardView>();
    readonly lPoolInfoView<CardMoonView> moonCardTable = scene.Table<CardMoonView>();
    readonly lPoolInfoView<CardSunView> sunCardTable = scene.Table<CardSunView>();
    readonly lPoolInfoView<CardSurpriceChanger> surpriceChangerTable = scene.Table<CardSurpriceChanger>();
    readonly lPoolInfoView<CardTipsView> cardTipsTable = scene.Table<CardTipsView>();
    readonly GameFieldInfo fieldInfo = scene.FieldInfo;

    /// <summary>Reused by every lookup of a card's modifiers.</summary>
    readonly sPoolInfo<MoveView> tmpViewPool = new();

    /// <summary>
    /// Only the table that the type points to is searched, so a wrong type finds nothing even if
    /// the id has a view elsewhere. In these patterns "and" binds before "or": plus_3 lies between
    /// plus_2 and plus_4 and goes to the plus table. The ranges rest on the numeric order of
    /// CardType.
    /// </summary>
    public BaseCardView? GetCardView(CardType cardType, int cardId) => cardType switch
    {
        CardType.wild => wildCardTable.Find(cardId),
        CardType.jackpot or >= CardType.jackpot_1 and <= CardType.jackpot_3 => jackpotCardTable.Find(cardId),
        CardType.plus or >= CardType.plus_2 and <= CardType.plus_4 or >= CardType.plus_5 and <= CardType.plus_9 => plusCardTable.Find(cardId),
        CardType.sun => sunCardTable.Find(cardId),
        CardType.moon => moonCardTable.Find(cardId),
        _ => cardTable.Find(cardId),
    };

    /// <summary>
    /// Without a type the tables are asked one after another, wild cards first and plain cards
    /// last, and the first hit wins.
    /// </summary>
    public BaseCardView? GetCardView(int cardId) =>
        (BaseCardView?)wildCardTable.Find(cardId) ?? jackpotCardTable.Find(cardId) ?? (BaseCardView?)plusCardTable.Find(cardId)
        ?? moonCardTable.Find(cardId) ?? (BaseCardView?)sunCardTable.Find(cardId) ?? cardTable.Find(cardId);

    public CardSurpriceChanger? GetChangerView(int cardId) => surpriceChangerTable.Find(cardId);

    /// <summary>The mark that a lesson has put on the card.</summary>
    public CardTipsView? GetMark(int cardId) => cardTipsTable.Find(cardId);

    /// <summary>What lies on the card.</summary>
    public CardModifierView? GetBadge(int cardId)
    {
        // With several modifiers on one card, the order of modifierTables decides which one is
        // returned.
        foreach (var table in fieldInfo.modifierTables)
            if (table.Find(cardId) is CardModifierView badge) return badge;
        return null;
    }

    /// <summary>The same as a list, which serves until the next call.</summary>
    public sPoolInfo<MoveView> GetCardModPool(int cardId)
    {
        // A list kept from an earlier call loses its content here and then holds the modifiers of
        // another card.
        tmpViewPool.Clear();
        foreach (var table in fieldInfo.modifierTables)
            if (table.Find(cardId) is MoveView view) tmpViewPool.AddItem(view);
        return tmpViewPool;
    }

    // ---- placing; what isn't shown yet is left alone ----

    public void SetCardParam(CardType cardType, int cardId, float x, float y, float angle, int depth, bool isUp)
    {
        if (GetCardView(cardType, cardId) is { active: true, init: true } view) Place(view, x, y, angle, depth, isUp);
    }

    public void SetCardModParam(int cardId, float x, float y, float angle, int depth, bool isUp, bool isOpen)
    {
        foreach (var view in GetCardModPool(cardId).Items)
        {
            // A view without a node is passed over as a whole, so its is_open keeps the old value
            // too.
            if (view.tr is null) continue;
            Place(view, x, y, angle, depth, isUp);
            view.is_open = isOpen;
        }
    }

    public void SetChangerParam(CardChanger changer, int cardId, float x, float y, float angle, int depth, bool isUp)
    {
        // Only the surprice changer has a view to place; for other values the call does nothing.
        if (changer == CardChanger.surprice && GetChangerView(cardId) is { active: true, init: true } view) Place(view, x, y, angle, depth, isUp);
    }

    public void SetCardModDepth(int cardId, int depth)
    {
        foreach (var view in GetCardModPool(cardId).Items)
            if (view.tr is not null) view.SetDepth(depth);
    }

    public void SetCardModUp(int cardId, bool isUp)
    {
        foreach (var view in GetCardModPool(cardId).Items)
            if (view.tr is not null) view.SetUp(isUp, matchMgr);
    }

    /// <summary>The cover last: it hides or shows what lies below it.</summary>
    public void SetSide(BaseCardView card, int cardId, bool isUp)
    {
        card.SetUp(isUp, matchMgr);
        SetCardModUp(cardId, isUp);
        GetChangerView(cardId)?.SetUp(isUp, matchMgr);
    }

    public void SetCardPose(Node? card, int cardId, float angle, Vector3 scale)
    {
        SetCardAngle(card, cardId, angle);
        SetCardScale(card, cardId, scale);
    }

    public void SetCardAngle(Node? card, int cardId, float angle)
    {
        // The angle replaces the old rotation and isn't added to it, and the turn about x and y
        // goes back to 0. The card's node comes from the caller; when it is null, the modifiers
        // and the mark still turn.
        var angles = new Vector3(0f, 0f, angle);
        card?.LocalAngles = angles;
        foreach (var view in GetCardModPool(cardId).Items) view.tr?.LocalAngles = angles;
        if (GetMark(cardId) is { init: true } mark) mark.tr?.LocalAngles = angles;
    }

    public void SetCardScale(Node? card, int cardId, Vector3 scale)
    {
        card?.LocalScale = scale;
        foreach (var view in GetCardModPool(cardId).Items) view.tr?.LocalScale = scale;
        if (GetMark(cardId) is { init: true } mark) mark.tr?.LocalScale = scale;
    }

    /// <summary>Lifts a card with all that lies on it, or lays it down again.</summary>
    public void ShiftDepth(int cardId, int by)
    {
        // One depth, read from the card, is written to every layer. If the card stands at 12 and
        // by is 100, all get 112, and a call with -100 lays them down again. Without a card the
        // count starts from 0.
        var card = GetCardView(cardId);
        var depth = (card?.GetDepth() ?? 0) + by;
        card?.SetDepth(depth);
        SetCardModDepth(cardId, depth);
        GetChangerView(cardId)?.SetDepth(depth);
        GetMark(cardId)?.SetDepth(depth);
    }

    /// <summary>
    /// Checks nothing itself: callers first make sure that the view is active and initialised, or
    /// that it has a node.
    /// </summary>
    static void Place(MoveView view, float x, float y, float angle, int depth, bool isUp)
    {
        Put(view.tr, new(x, y), angle);
        view.SetDepth(depth);
        view.SetUp(isUp, matchMgr);
    }
}
