namespace Korva.Utilites;

/// <summary>
/// Short lists are kept as plain arrays: each change returns the array to store in place of the old one. Where there is
/// nothing to do the very same array comes back, and a missing one stays missing, so fields start as empty arrays.
/// </summary>
public static class ArrayTool
{
    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? AddToArray<T>(T[]? target, T item) => target is null ? null : [.. target, item];

    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? AddToArray<T>(T[]? target, T[] items) => target is null || items.Length == 0 ? target : [.. target, .. items];

    public static T[] InsertToArray<T>(T[] target, T item, int index)
    {
        if (index < 0 || index > target.Length) return target;
        return [.. target[..index], item, .. target[index..]];
    }

    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? InsertToArray<T>(T[]? target, T[] items, int index)
    {
        if (target is null || items.Length == 0) return target;
        return [.. target[..index], .. items, .. target[index..]];
    }

    /// <summary>Removes the first equal element only.</summary>
    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? RemoveFromArray<T>(T[]? target, T item) =>
        target is null ? null : RemoveFromArrayByIndex(target, IndexOf(target, item));

    /// <summary>An index of −1, as from a failed search, removes nothing.</summary>
    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? RemoveFromArrayByIndex<T>(T[]? target, int delIndex)
    {
        if (target is null || delIndex == -1) return target;
        return [.. target[..delIndex], .. target[(delIndex + 1)..]];
    }

    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? ClearArray<T>(T[]? target) => ResizeArray(target, 0);

    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? ResizeArray<T>(T[]? target, int size)
    {
        if (target is not null) Array.Resize(ref target, size);
        return target;
    }

    public static void SortArray<T>(T[]? target, IComparer<T>? comparer = null)
    {
        if (target is not null) Array.Sort(target, comparer);
    }

    [return: NotNullIfNotNull(nameof(target))]
    public static T[]? CopyArray<T>(T[]? target, T[]? orig)
    {
        if (orig is null || target is null) return target;

        var result = ResizeArray(target, orig.Length);
        orig.CopyTo(result, 0);
        return result;
    }

    public static int IndexOf<T>(T[] target, T val) => Array.IndexOf(target, val);

    public static T? Find<T>(T[] target, Predicate<T> match) => Array.Find(target, match);

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] T[]? array) => array is null || array.Length == 0;
}
