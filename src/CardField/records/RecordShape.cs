/*
 * Works out by reflection which fields of a type are saved, in which order and under which key.
 * RecordReader and RecordWriter both get the shape through Of, so their keys agree, and the static
 * cache builds it once for later calls. They ask ItemOf first, because a List<T> would otherwise
 * pass as a record.
 */
using System.Collections.Concurrent;
using System.Reflection;

/// <summary>The fields of a record that are saved, those of its base first.</summary>
sealed class RecordShape
{
    static readonly ConcurrentDictionary<Type, RecordShape> shapes = new();

    public readonly SavedField[] fields;

    RecordShape(Type type)
    {
        var isPoint = type == typeof(Vector2) || type == typeof(Vector3);
        // Refuses types such as DateTime, whose public fields don't hold their value.
        if (!isPoint && (type.IsAbstract || type.Namespace == "System")) throw new NotSupportedException($"{type.Name} has no place in a saved record");

        // Sorted by depth of the declaring class, then metadata token, since GetFields promises no
        // order.
        fields = type.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => !field.IsInitOnly && !field.IsDefined(typeof(NotSavedAttribute)))
            .OrderBy(field => Ancestors(field.DeclaringType))
            .ThenBy(field => field.MetadataToken)
            .Select(field => new SavedField(field, isPoint ? field.Name.ToLowerInvariant() : field.Name))
            .ToArray();
    }

    public static RecordShape Of(Type type) => shapes.GetOrAdd(type, type => new(type));

    /// <summary>What a list or an array holds; null for everything else.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    static int Ancestors(Type? type) => type is null ? 0 : 1 + Ancestors(type.BaseType);
}

sealed class SavedField(FieldInfo info, string key)
{
    public readonly FieldInfo info = info;
    public readonly string key = key;
    public readonly bool mayBeNegative = info.IsDefined(typeof(MayBeNegativeAttribute));
    public readonly bool isMain = info.IsDefined(typeof(MainValueAttribute));
}
