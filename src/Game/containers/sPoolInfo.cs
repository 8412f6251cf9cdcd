using System.Diagnostics.CodeAnalysis;

/// <summary>
/// A growable array of values, held in place so that a record can be changed where it lies.
/// It grows in steps of sixteen and never gives memory back; slots behind the last item hold the default value.
/// </summary>
public sealed class sPoolInfo<T>
{
    const int addcount = 16;

    T[] arr;
    int _count;

    public sPoolInfo() => arr = [];

    public sPoolInfo(int count) => arr = new T[count];

    public int Count => _count;

    public int Capacity => arr.Length;

    /// <summary>The items themselves, for walks that neither add nor remove.</summary>
    public ReadOnlySpan<T> Items => arr.AsSpan(0, _count);

    [MaybeNull]
    public T this[int index]
    {
        get => GetItem(index);
        set => SetItem(index, value);
    }

    public void AddItem(T t)
    {
        if (_count >= arr.Length) Array.Resize(ref arr, arr.Length + addcount);
        arr[_count++] = t;
    }

    public void UpdateItem(int index, T t)
    {
        if (index >= 0 && index < _count) arr[index] = t;
    }

    public void InsertItem(int index, T t)
    {
        if (index < 0) return;
        if (_count == 0)
        {
            AddItem(t);
            return;
        }
        if (index > _count) return;

        if (_count >= arr.Length) Array.Resize(ref arr, arr.Length + addcount);
        Array.Copy(arr, index, arr, index + 1, arr.Length - index - 1);
        arr[index] = t;
        _count++;
    }

    public void RemoveItem(int index)
    {
        if (index < 0 || index >= _count) return;
        Array.Copy(arr, index + 1, arr, index, arr.Length - index - 1);
        Array.Clear(arr, arr.Length - 1, 1);
        _count--;
    }

    public T? GetItem(int index) => index >= _count ? default : arr[index];

    /// <summary>The slot itself. Growing the pool moves its items: take the reference anew after an addition.</summary>
    public ref T GetByRefItem(int index) => ref arr[index];

    /// <summary>Writes a slot and leaves the count alone, so a value behind the last item can't be read back.</summary>
    public void SetItem(int index, T val) => arr[index] = val;

    public void Clear()
    {
        Array.Clear(arr, 0, _count);
        _count = 0;
    }

    public void Sort(IComparer<T> comparer) => Array.Sort(arr, 0, _count, comparer);

    public string GetString() => string.Join(",", arr.Take(_count));

    public T[] GetArray() => Items.ToArray();
}
