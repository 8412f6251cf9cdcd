/// <summary>
/// A growable array of values, held in place so that a record can be changed where it lies.
/// It grows in steps of sixteen and never gives memory back; slots behind the last item hold the default value.
/// </summary>
public sealed class sPoolInfo<T>
{
    const int AddCount = 16;

    T[] arr;
    int count;

    public sPoolInfo() => arr = [];

    public sPoolInfo(int count) => arr = new T[count];

    public int Count => count;

    public int Capacity => arr.Length;

    /// <summary>The items themselves, for walks that neither add nor remove.</summary>
    public ReadOnlySpan<T> Items => arr.AsSpan(0, count);

    [MaybeNull]
    public T this[int index]
    {
        get => GetItem(index);
        set => SetItem(index, value);
    }

    public void AddItem(T t)
    {
        if (count >= arr.Length) Array.Resize(ref arr, arr.Length + AddCount);
        arr[count++] = t;
    }

    public void UpdateItem(int index, T t)
    {
        if (index >= 0 && index < count) arr[index] = t;
    }

    public void InsertItem(int index, T t)
    {
        if (index < 0) return;
        if (count == 0)
        {
            AddItem(t);
            return;
        }
        if (index > count) return;

        if (count >= arr.Length) Array.Resize(ref arr, arr.Length + AddCount);
        Array.Copy(arr, index, arr, index + 1, arr.Length - index - 1);
        arr[index] = t;
        count++;
    }

    public void RemoveItem(int index)
    {
        if (index < 0 || index >= count) return;
        Array.Copy(arr, index + 1, arr, index, arr.Length - index - 1);
        Array.Clear(arr, arr.Length - 1, 1);
        count--;
    }

    public T? GetItem(int index) => index >= count ? default : arr[index];

    /// <summary>The slot itself. Growing the pool moves its items: take the reference again after an addition.</summary>
    public ref T GetByRefItem(int index) => ref arr[index];

    /// <summary>Writes a slot and leaves the count alone, so a value behind the last item can't be read back.</summary>
    public void SetItem(int index, T val) => arr[index] = val;

    public void Clear()
    {
        Array.Clear(arr, 0, count);
        count = 0;
    }

    public void Sort(IComparer<T> comparer) => Array.Sort(arr, 0, count, comparer);

    public string GetString() => string.Join(",", arr.Take(count));

    public T[] GetArray() => Items.ToArray();
}
