/// <summary>Keeps a layout in order while it is edited: what lies on what, and which layers can be seen.</summary>
public static class LayerTools
{
    public static Cell? GetTopIntersectCard(this CardTable field, Cell card) => field.GetTopIntersectCardExceptPool(card, null);

    public static Cell? GetTopIntersectCardExceptPool(this CardTable field, Cell card, cPoolInfo<Cell>? pool)
    {
        Cell? top = null;
        foreach (var other in field.cardArr.Items)
        {
            if (other.depth <= (top?.depth ?? -1) || other.card_id == card.card_id || !field.IsEnabledFieldCard(other)) continue;
            if (pool is not null && CardTable.IsPoolCardExists(other, pool)) continue;
            if (field.Intersects_2(card, other)) top = other;
        }
        return top;
    }

    /// <summary>The highest card that this one lies on.</summary>
    public static Cell? GetPrewIntersectCard(this CardTable field, Cell card)
    {
        Cell? top = null;
        foreach (var other in field.cardArr.Items)
        {
            if (other.depth > card.depth || other.card_id == card.card_id || !field.IsEnabledFieldCard(other)) continue;
            if (!field.Intersects_2(card, other)) continue;
            if (other.depth == card.depth)
                field.LogError?.Invoke($"intersect card depth ident check_card={card.card_id}, card={other.card_id}");
            else if (other.depth > (top?.depth ?? -1)) top = other;
        }
        return top;
    }

    /// <summary>The next depth above the card among those that touch it, -1 when nothing lies above.</summary>
    public static int GetIntersectCardsUpDepth(this CardTable field, Cell card)
    {
        var lowest = -1;
        foreach (var other in field.GetIntersectCards(card).Items)
            if (other.depth > card.depth && (lowest < 0 || other.depth < lowest)) lowest = other.depth;
        return lowest;
    }

    public static int GetTotalTopDepth(this CardTable field)
    {
        var top = -1;
        foreach (var card in field.cardArr.Items)
            if (card.depth > top && field.IsEnabledFieldCard(card)) top = card.depth;
        return top;
    }

    public static void ChackAllCardsUpView(this CardTable field) // sic
    {
        var changed = field.GetAllCardsUp();
        foreach (var card in changed.Items) field.ViewCardPos(card);
        field.cardPool.Recycle(changed);
    }

    /// <summary>Lifts whatever shares the card's depth and touches it, and so on upwards.</summary>
    public static void CheckCardDepthRecursive(this CardTable field, Cell card)
    {
        if (card.place != StartCardPlace.field) return;
        foreach (var other in field.cardArr.Items)
        {
            if (other.card_id == card.card_id || other.depth != card.depth || !field.Intersects_2(card, other)) continue;
            other.depth++;
            field.CheckCardDepthRecursive(other);
            field.ViewCardPos(other);
        }
    }

    /// <summary>Lets a card sink onto what lies below it.</summary>
    public static void CheckCardDepth(this CardTable field, Cell card)
    {
        var below = field.GetPrewIntersectCard(card);
        if (below is null) card.depth = 0;
        else if (card.depth >= below.depth + 2) card.depth = below.depth + 1;
    }

    public static void CheckAllCardDepth(this CardTable field)
    {
        field.cardArr.Sort(SortCardDepthUp.Instance);
        foreach (var card in field.cardArr.Items)
        {
            if (card.depth < 0 && card.place == StartCardPlace.field) field.LogError?.Invoke($"card depth <0 id={card.card_id}");
            if (card.depth != 0 && field.IsEnabledFieldCard(card)) field.CheckCardDepth(card);
        }
        foreach (var card in field.cardArr.Items)
            if (card.place == StartCardPlace.field) field.ViewCardPos(card); // the bottom row lies where the panel has room for it
    }

    /// <summary>Numbers the depths that occur on the field, from 0.</summary>
    public static int[] GetDepthNumArr(this CardTable field)
    {
        field.cardArr.Sort(SortCardDepthUp.Instance);
        var count = 0;
        int? last = null;
        foreach (var card in field.cardArr.Items)
        {
            if (card.place != StartCardPlace.field || card.depth == last) continue;
            last = card.depth;
            count++;
        }
        return [.. Enumerable.Range(0, count)];
    }

    public static int GetDepthNumberToVal(this CardTable field, int number)
    {
        var numbers = field.GetDepthNumArr();
        return number >= 0 && number < numbers.Length ? numbers[number] : -1;
    }

    /// <summary>Hides all cards above a depth from the editor; what was hidden before comes back.</summary>
    public static void SetSelectedDepth(this CardTable field, int number)
    {
        field.RaiseHiddenCards();
        field.disabledDepthCardArr.Clear();
        field.CheckAllCardDepth();

        field.ClearViewTable<CardSelectView>();
        field.ClearViewTable<CardSelectPosView>();
        foreach (var card in field.cardArr.Items)
        {
            if (card.place != StartCardPlace.field) continue;
            var hidden = number >= 0 && number < card.depth;
            if (hidden) field.disabledDepthCardArr.AddItem(card);
            field.AddView<CardDisabledDepthView>(card.card_id).is_desabled = hidden;
        }
        field.ChackAllCardsUpView();
    }
}
