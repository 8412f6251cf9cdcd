using System.Linq.Expressions;
using System.Reflection;

/// <summary>
/// Puts a used order back to the values of a new one. A level gives hundreds of orders, so this allocates nothing: each kind has a method
/// that sets all of its fields, built once from a new order. Lists stay with their order and are emptied.
/// </summary>
static class FirstValues<T> where T : BaseView, new()
{
    static readonly Action<T> putBack = Build();

    public static void PutInto(T order) => putBack(order);

    static Action<T> Build()
    {
        var first = new T();
        var order = Expression.Parameter(typeof(T));
        var lines = new List<Expression>();
        foreach (var info in FieldsOf(typeof(T)))
        {
            var field = Expression.Field(order, info);
            lines.Add(info.IsInitOnly
                ? Expression.Call(field, "Clear", typeArguments: null)
                : Expression.Assign(field, Expression.Constant(info.GetValue(first), info.FieldType)));
        }
        return Expression.Lambda<Action<T>>(Expression.Block(lines), order).Compile();
    }

    static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        for (var owner = type; owner is not null; owner = owner.BaseType)
            foreach (var field in owner.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                yield return field;
    }
}
