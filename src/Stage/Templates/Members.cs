using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Mirelune.Stage;

/// <summary>A public field or property that templates set and that is copied with its owner.</summary>
sealed class Member(Type type, Func<object, object?> get, Action<object, object?>? set)
{
    readonly Type? item = Plain.ItemOf(type);
    readonly bool holdsRecords = Plain.ItemOf(type) is { } held && Members.IsRecord(held);

    public Type Type => type;

    public object? Get(object owner) => get(owner);

    /// <summary>The value for another owner: lists and their records are copied, so that no two share one.</summary>
    public object? CopyOf(object owner)
    {
        var value = get(owner);
        if (value is not IList list || item is null) return value;
        if (holdsRecords) list = list.Cast<object?>().Select(record => record is null ? null : Members.Of(item).Copy(record)).ToList();
        return Plain.MakeList(type, item, list);
    }

    public void Set(object owner, object? value)
    {
        if (set is not null) { set(owner, value); return; }
        // its owner made the list and keeps it; only its contents change
        if (get(owner) is not IList list || value is not IEnumerable items) return;
        list.Clear();
        foreach (var item in items) list.Add(item);
    }
}

/// <summary>The plain members of a type: values, pictures, and references to parts of the same tree.</summary>
sealed class Members
{
    static readonly ConcurrentDictionary<Type, Members> known = [];

    readonly Dictionary<string, Member> byName = new(StringComparer.OrdinalIgnoreCase);
    readonly Type type;
    readonly ConstructorInfo? constructor;
    readonly object?[] neutral = [];

    public static Members Of(Type type) => known.GetOrAdd(type, static t => new(t));

    /// <summary>All but the links.</summary>
    public Member[] Values { get; }

    /// <summary>References to nodes and behaviours.</summary>
    public Member[] Links { get; }

    public object New() =>
        (constructor is null ? Activator.CreateInstance(type) : constructor.Invoke(neutral)) ?? throw new MissingMethodException(type.Name);

    public object Copy(object from)
    {
        var copy = New();
        foreach (var member in Values) member.Set(copy, member.CopyOf(from));
        return copy;
    }

    public Member? Find(string name) => byName.GetValueOrDefault(name);

    Members(Type type)
    {
        this.type = type;
        if (IsRecord(type) && type.GetConstructor(Type.EmptyTypes) is null && type.GetConstructors() is [var only, ..])
            (constructor, neutral) = (only, [.. only.GetParameters().Select(static p => p.ParameterType == typeof(string) ? "" : null)]);
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (!field.IsInitOnly && Fits(field.FieldType))
                byName.TryAdd(field.Name, new(field.FieldType, field.GetValue, field.SetValue));
        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            if (property.GetMethod is not { IsPublic: true } || property.GetIndexParameters().Length > 0) continue;
            var settable = property.SetMethod is { IsPublic: true };
            if (!Fits(property.PropertyType) || !settable && !property.PropertyType.IsGenericType) continue;
            if (!settable && Plain.ItemOf(property.PropertyType) is null) continue;
            byName.TryAdd(property.Name, new(property.PropertyType, property.GetValue, settable ? property.SetValue : null));
        }
        Values = [.. byName.Values.Where(static m => !IsLink(m.Type))];
        Links = [.. byName.Values.Where(static m => IsLink(m.Type))];
    }

    static bool Fits(Type type) =>
        Plain.Knows(type) || type == typeof(Picture) || IsLink(type) || Plain.ItemOf(type) is { } item && IsRecord(item);

    /// <summary>Whether values of this type are parts of the tree, or lists of them, given by their paths.</summary>
    public static bool IsLink(Type type) =>
        type == typeof(Node) || typeof(Behaviour).IsAssignableFrom(type) || Plain.ItemOf(type) is { } item && IsLink(item);

    /// <summary>A small class of plain values, as lists of a behaviour hold them.</summary>
    public static bool IsRecord(Type type) =>
        type.IsClass && type != typeof(string) && !IsLink(type) && !typeof(Delegate).IsAssignableFrom(type)
        && !typeof(IEnumerable).IsAssignableFrom(type)
        && type.GetConstructors().Any(static c => c.GetParameters().All(static p => Plain.Knows(p.ParameterType)));
}
