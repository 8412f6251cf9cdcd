// Which card lies on which. A card is free when no other field card of its own depth or above touches it.
public sealed partial class GameFieldInfo
{
    internal int selected_depth = -1; // the editor hides everything above this depth; -1 hides nothing

    public bool IsDisabledDepthCard(Cell card) => disabled_depth_card_arr.Count > 0 && IsPoolCardExists(card, disabled_depth_card_arr);

    bool IsEnabledFieldCard(Cell card) => IsFieldCard(card) && !IsDisabledDepthCard(card);

    public bool IsCardDepthTop(Cell card) => card.place switch
    {
        StartCardPlace.hand => true,
        StartCardPlace.add_deck => card.in_hand,
        StartCardPlace.field => !IsCovered(card),
        _ => false,
    };

    bool IsCovered(Cell card)
    {
        // what covered the card last time mostly still does
        if (card.cover is { active: true } last && Covers(last, card)) return true;

        foreach (var other in cardarr.Items)
        {
            if (!Covers(other, card)) continue;
            card.cover = other;
            return true;
        }
        card.cover = null;
        return false;
    }

    bool Covers(Cell other, Cell card) =>
        other.depth >= card.depth && other.depth >= 0 && IsEnabledFieldCard(other)
        && other.card_id != card.card_id && Intersects_2(card, other);

    public Cell? GetTopIntersectCard(Cell card) => GetTopIntersectCardExceptPool(card, null);

    public Cell? GetTopIntersectCardExceptPool(Cell card, cPoolInfo<Cell>? pool)
    {
        Cell? top = null;
        foreach (var other in cardarr.Items)
        {
            if (other.depth <= (top?.depth ?? -1) || other.card_id == card.card_id || !IsEnabledFieldCard(other)) continue;
            if (pool != null && IsPoolCardExists(other, pool)) continue;
            if (Intersects_2(card, other)) top = other;
        }
        return top;
    }

    /// <summary>The highest card that this one lies on.</summary>
    public Cell? GetPrewIntersectCard(Cell card)
    {
        Cell? top = null;
        foreach (var other in cardarr.Items)
        {
            if (other.depth > card.depth || other.card_id == card.card_id || !IsEnabledFieldCard(other)) continue;
            if (!Intersects_2(card, other)) continue;
            if (other.depth == card.depth)
                LogError?.Invoke($"intersect card depth ident check_card={card.card_id}, card={other.card_id}");
            else if (other.depth > (top?.depth ?? -1)) top = other;
        }
        return top;
    }

    /// <summary>The next depth above the card among those that touch it, -1 when nothing lies above.</summary>
    public int GetIntersectCardsUpDepth(Cell card)
    {
        var lowest = -1;
        foreach (var other in GetIntersectCards(card).Items)
            if (other.depth > card.depth && (lowest < 0 || other.depth < lowest)) lowest = other.depth;
        return lowest;
    }

    public int GetTotalTopDepth()
    {
        var top = -1;
        foreach (var card in cardarr.Items)
            if (card.depth > top && IsEnabledFieldCard(card)) top = card.depth;
        return top;
    }

    /// <summary>Looks at every card anew and returns those that were covered or uncovered. Give the list back to the cache.</summary>
    public cPoolInfo<Cell> GetAllCardsUp()
    {
        var changed = card_pool.Get();
        changed.Clear();
        foreach (var card in cardarr.Items)
        {
            var up = IsCardDepthTop(card);
            if (up == card.is_up) continue;
            card.is_up = up;
            changed.AddItem(card);
        }
        return changed;
    }

    public void CheckAllCardsUp()
    {
        var changed = GetAllCardsUp();
        up_card_count = changed.Count;
        card_pool.Recycle(changed);
    }

    public void ChackAllCardsUpView() // sic: given name
    {
        var changed = GetAllCardsUp();
        foreach (var card in changed.Items) ViewCardPos(card);
        card_pool.Recycle(changed);
    }

    /// <summary>Lifts whatever shares the card's depth and touches it, and so on upwards.</summary>
    public void CheckCardDepthRecursive(Cell card)
    {
        if (card.place != StartCardPlace.field) return;
        foreach (var other in cardarr.Items)
        {
            if (other.card_id == card.card_id || other.depth != card.depth || !Intersects_2(card, other)) continue;
            other.depth++;
            CheckCardDepthRecursive(other);
            ViewCardPos(other);
        }
    }

    /// <summary>Lets a card sink onto what lies below it.</summary>
    public void CheckCardDepth(Cell card)
    {
        var below = GetPrewIntersectCard(card);
        if (below == null) card.depth = 0;
        else if (card.depth >= below.depth + 2) card.depth = below.depth + 1;
    }

    public void CheckAllCardDepth()
    {
        cardarr.Sort(SortCardDepthUp.Instance);
        foreach (var card in cardarr.Items)
        {
            if (card.depth < 0 && card.place == StartCardPlace.field) LogError?.Invoke($"card depth <0 id={card.card_id}");
            if (card.depth != 0 && IsEnabledFieldCard(card)) CheckCardDepth(card);
        }
        ViewAllCardPos();
    }

    /// <summary>Numbers the depths that occur on the field, from 0.</summary>
    public int[] GetDepthNumArr()
    {
        cardarr.Sort(SortCardDepthUp.Instance);
        var count = 0;
        int? last = null;
        foreach (var card in cardarr.Items)
        {
            if (card.place != StartCardPlace.field || card.depth == last) continue;
            last = card.depth;
            count++;
        }
        return [.. Enumerable.Range(0, count)];
    }

    public int GetDepthNumberToVal(int number)
    {
        var numbers = GetDepthNumArr();
        return number >= 0 && number < numbers.Length ? numbers[number] : -1;
    }

    /// <summary>Hides all cards above a depth from the editor; what was hidden before comes back on top of its work.</summary>
    public void SetSelectedDepth(int number)
    {
        selected_depth = number;
        CheckAllCardDepth();
        var above = GetTotalTopDepth() + 1;
        foreach (var card in disabled_depth_card_arr.Items) card.depth += above;
        disabled_depth_card_arr.Clear();
        CheckAllCardDepth();

        select_card_arr.Clear();
        ClearViewTable<CardSelectView>();
        ClearViewTable<CardSelectPosView>();
        foreach (var card in cardarr.Items)
        {
            if (card.place != StartCardPlace.field) continue;
            var hidden = number >= 0 && number < card.depth;
            if (hidden) disabled_depth_card_arr.AddItem(card);
            AddView<CardDisabledDepthView>(card.card_id).is_desabled = hidden;
        }
        ChackAllCardsUpView();
    }

    public void ViewCardPos(Cell card)
    {
        var view = AddView<SetCardPosView>(card.card_id);
        view.x = card.x;
        view.y = card.y;
        view.angle = card.angle;
        view.depth = card.depth;
        view.is_up = card.is_up;
        view.is_open = card.is_open;
        view.card_type = card.card;
        view.init_place = card.place;
        view.changer = card.changer;
    }

    public void ViewAllCardPos()
    {
        foreach (var card in cardarr.Items) ViewCardPos(card);
    }

    public void ViewCardAlpha(int card_id, float from_alpha, float to_alpha, float tm_move, float tm_wait)
    {
        var view = AddView<SetCardAlphaView>(card_id);
        view.tm_wait = tm_wait;
        view.from_alpha = from_alpha;
        view.to_alpha = to_alpha;
        view.tm_move = tm_move;
        view.cur_tm_move = 0;
    }
}
