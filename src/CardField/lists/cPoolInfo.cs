/// <summary>A growable list of references to objects that live elsewhere. Clearing it only forgets the count.</summary>
public sealed class cPoolInfo<T> where T : class
{
    const int AddCount = 8;

    T[] arr;
    int count;

    public cPoolInfo() : this(0) { }

    public cPoolInfo(int capacity) => arr = new T[capacity];

    public int Count => count;

    /// <summary>The items themselves, for walks that neither add nor remove.</summary>
    public ReadOnlySpan<T> Items => arr.AsSpan(0, count);

    public T? this[int index] => GetItem(index);

    public void AddItem(T t)
    {
        if (count >= arr.Length) Array.Resize(ref arr, arr.Length + AddCount);
        arr[count++] = t;
    }

    public void RemoveItem(int index)
    {
        if (index < 0 || index >= count) return;
        Array.Copy(arr, index + 1, arr, index, arr.Length - index - 1);
        Array.Clear(arr, arr.Length - 1, 1);
        count--;
    }

    public T? GetItem(int index) => index >= count ? null : arr[index];

    /// <summary>The first slot that holds this very object, -1 when there is none.</summary>
    public int GetIndex(T? val)
    {
        for (var i = 0; i < count; i++)
            if (ReferenceEquals(arr[i], val)) return i;
        return -1;
    }

    public void SetItem(int index, T val) => arr[index] = val;

    public void Clear() => count = 0;

    public void Sort(IComparer<T> comparer) => PoolSort.Sort(arr.AsSpan(0, count), comparer);
}
