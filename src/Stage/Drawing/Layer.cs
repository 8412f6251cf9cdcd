namespace Mirelune.Stage;

/// <summary>
/// What one camera sees, or what fades together, in the order in which it is drawn: by its order, then as it stands in the tree.
/// Kept from frame to frame, so that nothing is allocated.
/// </summary>
sealed class Layer
{
    public struct Entry
    {
        public Graphic? Graphic;

        /// <summary>Instead of a graphic: a group that fades as one.</summary>
        public Layer? Together;

        /// <summary>The number of its clip.</summary>
        public int Clip;

        /// <summary>What the groups above leave of it.</summary>
        public float Alpha;
    }

    // the order in the upper half, the place in the tree in the lower one
    long[] keys = new long[64];
    Entry[] items = new Entry[64];
    int count;
    bool sorted;

    public int Count => count;

    /// <summary>The lowest order in it.</summary>
    public int Order => (int)(keys[0] >> 32);

    public ref readonly Entry this[int index] => ref items[(int)keys[index]];

    public void Clear()
    {
        Array.Clear(items, 0, count);
        (count, sorted) = (0, true);
    }

    public ref Entry Add(int order)
    {
        if (count == keys.Length)
        {
            Array.Resize(ref keys, count * 2);
            Array.Resize(ref items, count * 2);
        }
        keys[count] = Key(order, count);
        if (count > 0 && keys[count] < keys[count - 1]) sorted = false;
        return ref items[count++];
    }

    /// <summary>Gives an item its order once that is known.</summary>
    public void Place(int item, int order)
    {
        keys[item] = Key(order, item);
        sorted = false;
    }

    public void Sort()
    {
        if (!sorted) keys.AsSpan(0, count).Sort();
        sorted = true;
    }

    static long Key(int order, int item) => (long)order << 32 | (uint)item;
}
