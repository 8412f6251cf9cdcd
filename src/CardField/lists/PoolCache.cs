/// <summary>Lends objects for short computations. It never resets them: empty what you take.</summary>
public sealed class PoolCache<T> where T : class, new()
{
    public struct Info
    {
        public T item;
        public bool used;
    }

    Info[] items;

    public PoolCache(int capacity)
    {
        items = new Info[capacity];
        for (var i = 0; i < capacity; i++) items[i].item = new T();
    }

    /// <summary>A free object, or a new one that joins the cache only when it is given back.</summary>
    public T Get() => GetNotUsed(out var t) ? t : new T();

    public int GetPoolLength() => items.Length;

    public int GetItemsLength() => items.Length;

    public bool GetPoolItem(int index, out T t)
    {
        t = items[index].item;
        return items[index].used;
    }

    public void Recycle(T? item)
    {
        if (item is null)
        {
            App.Log.Trace($"PoolCache Recycle item is null type={typeof(T).Name}");
            return;
        }
        if (BackUsed(item)) return;

        Array.Resize(ref items, items.Length + 1);
        items[^1].item = item;
    }

    /// <summary>Frees every object, for a moment in which nobody holds one.</summary>
    public void Recycle()
    {
        for (var i = 0; i < items.Length; i++) items[i].used = false;
    }

    public bool BackUsed(T t)
    {
        for (var i = 0; i < items.Length; i++)
        {
            if (!ReferenceEquals(items[i].item, t)) continue;
            items[i].used = false;
            return true;
        }
        return false;
    }

    public bool GetNotUsed([NotNullWhen(true)] out T? t)
    {
        for (var i = 0; i < items.Length; i++)
        {
            if (items[i].used) continue;
            items[i].used = true;
            t = items[i].item;
            return true;
        }
        t = null;
        return false;
    }
}
