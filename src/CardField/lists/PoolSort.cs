/// <summary>
/// Sorts the short, nearly sorted lists of cards and orders. Unlike the framework's sort it allocates nothing
/// and keeps equal items in their order, so a replayed game takes the same turns.
/// </summary>
static class PoolSort
{
    public static void Sort<T>(Span<T> items, IComparer<T> comparer)
    {
        for (var i = 1; i < items.Length; i++)
        {
            var item = items[i];
            var place = i;
            while (place > 0 && comparer.Compare(items[place - 1], item) > 0)
            {
                items[place] = items[place - 1];
                place--;
            }
            items[place] = item;
        }
    }
}
