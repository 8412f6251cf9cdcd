using System.Diagnostics.CodeAnalysis;

/// <summary>Lends objects for short computations. It never resets them: whoever takes one empties it first.</summary>
public sealed class PoolCache<T> where T : class, new()
{
    public struct Info
    {
        public T item;
        public bool used;
    }

    Info[] _items;

    public PoolCache(int capacity)
    {
        _items = new Info[capacity];
        for (var i = 0; i < capacity; i++) _items[i].item = new T();
    }

    /// <summary>A free object, or a new one that joins the cache only when it is given back.</summary>
    public T Get() => GetNotUsed(out var t) ? t : new T();

    public int GetPoolLength() => _items.Length;

    public int GetItemsLength() => _items.Length;

    public bool GetPoolItem(int index, out T t)
    {
        t = _items[index].item;
        return _items[index].used;
    }

    public void Recycle(T? item)
    {
        if (item is null)
        {
            CDebug.LogFormat("PoolCache Recycle item is null type={0}", typeof(T).Name);
            return;
        }
        if (BackUsed(item)) return;

        Array.Resize(ref _items, _items.Length + 1);
        _items[^1].item = item;
    }

    /// <summary>Frees every object, for a moment in which nobody holds one.</summary>
    public void Recycle()
    {
        for (var i = 0; i < _items.Length; i++) _items[i].used = false;
    }

    public bool BackUsed(T t)
    {
        for (var i = 0; i < _items.Length; i++)
        {
            if (!ReferenceEquals(_items[i].item, t)) continue;
            _items[i].used = false;
            return true;
        }
        return false;
    }

    public bool GetNotUsed([NotNullWhen(true)] out T? t)
    {
        for (var i = 0; i < _items.Length; i++)
        {
            if (_items[i].used) continue;
            _items[i].used = true;
            t = _items[i].item;
            return true;
        }
        t = null;
        return false;
    }
}
