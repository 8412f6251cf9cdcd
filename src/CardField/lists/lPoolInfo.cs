public interface IlPool
{
    int Count { get; }
    bool Changed { get; set; }
    void Resize(int newCount);
    void Clear();
}

/// <summary>
/// A list that makes its own objects and never gives them up: a removed entry waits behind the used part and is
/// handed out again with its old values, so set all fields of an entry that you take.
/// </summary>
public class lPoolInfo<T> : IlPool where T : class, new()
{
    const int AddCount = 3;

    T[] arr = [];
    int count;

    public lPoolInfo() { }

    public lPoolInfo(int count) => Resize(count);

    /// <summary>A mark for the owner; the list itself never touches it.</summary>
    public bool Changed { get; set; }

    public int Count => count;

    public int Capacity => arr.Length;

    /// <summary>The entries themselves, for walks that neither add nor remove.</summary>
    public ReadOnlySpan<T> Items => arr.AsSpan(0, count);

    /// <summary>From the last entry to the first, for walks on which entries may leave.</summary>
    public BackwardsWalk Backwards => new(this);

    public T? this[int index] => GetItem(index);

    public T AddItem()
    {
        if (count < arr.Length) return arr[count++];

        var item = AddNew();
        count++;
        return item;
    }

    public T AddNew()
    {
        var first = arr.Length;
        Array.Resize(ref arr, first + AddCount);
        for (var i = first; i < arr.Length; i++) arr[i] = new T();
        return arr[first];
    }

    public void RemoveItem(int index)
    {
        if (index < 0 || index >= count) return;

        var item = arr[index];
        Array.Copy(arr, index + 1, arr, index, arr.Length - index - 1);
        arr[^1] = item;
        count--;
    }

    public void RemoveItem(T t)
    {
        for (var i = 0; i < count; i++)
        {
            if (!ReferenceEquals(arr[i], t)) continue;
            RemoveItem(i);
            return;
        }
    }

    public T? GetItem(int index)
    {
        if (index < count) return arr[index];

        App.Log.Error($"lPoolInfo index error index={index}, T={typeof(T).Name} count={count}");
        return null;
    }

    public void SetItem(int index, T val)
    {
        if (index >= count) App.Log.Error($"lPoolInfo SetItem error index={index}, t={typeof(T).Name}");
        arr[index] = val;
    }

    public void Resize(int newCount)
    {
        Clear();
        for (var i = 0; i < newCount; i++) AddItem();
    }

    public void Clear()
    {
        if (count == 0) return;

        // the order that removing the entries one by one would leave: the old spares first, then the entries backwards
        Array.Reverse(arr);
        Array.Reverse(arr, 0, arr.Length - count);
        count = 0;
    }

    public void Sort(IComparer<T> comparer) => PoolSort.Sort(arr.AsSpan(0, count), comparer);

    /// <summary>Looks through the spare objects too.</summary>
    public T[] FindAll(Predicate<T> match) => Array.FindAll(arr, match);

    public struct BackwardsWalk(lPoolInfo<T> list)
    {
        int index = list.count;

        public readonly T Current => list.arr[index];

        public readonly BackwardsWalk GetEnumerator() => this;

        public bool MoveNext()
        {
            index = Math.Min(index, list.count) - 1;
            return index >= 0;
        }
    }
}
