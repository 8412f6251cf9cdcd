/*
 * Checks that a view object which is used again carries nothing over from its last use. For each
 * concrete kind of BaseView the test orders one, overwrites all its fields, clears the table and
 * orders again until the same object comes back. It then compares the fields with those of a newly
 * made object. Reflection does this, so a new kind or field is covered without a change here.
 */
using System.Collections;
using System.Reflection;

public class ScreenOrderTests
{
    public static TheoryData<Type> Kinds => new(typeof(BaseView).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(BaseView)) && !type.IsAbstract));

    /// <summary>
    /// Private fields of a base class are not listed for the derived type, so the walk goes up type
    /// by type.
    /// </summary>
    static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null ? [] : [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly), .. FieldsOf(type.BaseType)];

    /// <summary>
    /// Gives a value unlike the usual default, so that a field left over can be told from a reset
    /// one. Other classes are made without running a constructor.
    /// </summary>
    static object Used(FieldInfo field)
    {
        var type = field.FieldType;
        if (type == typeof(string)) return "used";
        if (type == typeof(IHeld)) return new HeldObject();
        if (type == typeof(bool)) return true;
        if (type == typeof(Vector2)) return new Vector2(7);
        if (type == typeof(Vector3)) return new Vector3(7);
        if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 1);
        if (type.IsEnum) return Enum.ToObject(type, 7);
        return type.IsPrimitive ? Convert.ChangeType(7, type) : System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(type);
    }

    static void Fill(object list)
    {
        var add = list.GetType().GetMethod("Add") ?? list.GetType().GetMethod("AddItem") ?? throw new InvalidOperationException($"How is a {list.GetType()} filled?");
        // Reflection turns null into the default value if the list holds a value type.
        add.Invoke(list, [null]);
    }

    /// <summary>
    /// The result is -1 if no count can be found, which fails the comparison with 0 instead of
    /// passing unnoticed.
    /// </summary>
    static int CountOf(object? list) => list is ICollection known ? known.Count : (int)(list?.GetType().GetProperty("Count")?.GetValue(list) ?? -1);

    static object Order<T>(GameFieldInfo field, int card) where T : BaseView, new() => field.AddView<T>(card);

    static void Clear<T>(GameFieldInfo field) where T : BaseView, new() => field.AddViewTable<T>().Clear();

    [Theory]
    [MemberData(nameof(Kinds))]
    public void An_order_that_is_used_again_shows_nothing_of_the_last_one(Type kind)
    {
        // The kind is known only at run time, so the generic helpers are found by name and closed
        // over it here.
        object? Call(string name, params object[] values) =>
            typeof(ScreenOrderTests).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)?.MakeGenericMethod(kind).Invoke(null, values);

        var field = new GameFieldInfo();
        var order = Call(nameof(Order), field, 3);
        // Readonly fields are treated as lists and get an entry; the others are overwritten.
        foreach (var part in FieldsOf(kind))
            if (part.IsInitOnly) Fill(part.GetValue(order)!);
            else part.SetValue(order, Used(part));
        Call(nameof(Clear), field);

        object? again;
        // Goes on ordering until the table hands out the very same object. The card is now 4
        // instead of 3, so an old id would show.
        do again = Call(nameof(Order), field, 4); while (!ReferenceEquals(again, order));
        var first = Activator.CreateInstance(kind);
        foreach (var part in FieldsOf(kind))
        {
            var (now, then) = (part.GetValue(again), part.GetValue(first));
            // Only card_id and active may differ from a new object, since ordering sets them.
            if (part.IsInitOnly) Assert.Equal(0, CountOf(now));
            else Assert.Equal(part.Name switch { nameof(BaseView.card_id) => 4, nameof(BaseView.active) => true, _ => then }, now);
        }
    }
}
