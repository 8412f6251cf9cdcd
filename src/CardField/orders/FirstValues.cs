using System.Reflection;
using System.Reflection.Emit;

/// <summary>
/// Puts a used order back to the values of a new one. Orders come by the hundred in each level, so none is made for it: the first order of each
/// kind keeps the values, and a small method, compiled once, copies its fields. Lists stay with their order and are emptied.
/// </summary>
static class FirstValues<T> where T : BaseView, new()
{
    static readonly T first = new();
    static readonly Action<T, T> copy = Compile();

    public static void PutInto(T order) => copy(order, first);

    static Action<T, T> Compile()
    {
        var method = new DynamicMethod($"{typeof(T).Name}.PutBack", null, [typeof(T), typeof(T)], typeof(T).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var field in FieldsOf(typeof(T)))
        {
            code.Emit(OpCodes.Ldarg_0);
            if (field.IsInitOnly)
            {
                code.Emit(OpCodes.Ldfld, field);
                code.Emit(OpCodes.Callvirt, field.FieldType.GetMethod("Clear", []) ?? throw new InvalidOperationException($"{typeof(T).Name}.{field.Name} can't be emptied."));
                continue;
            }
            if (field.GetValue(first) is null)
            {
                code.Emit(OpCodes.Ldnull); // quicker than a copy, which the garbage collector has to be told of
            }
            else
            {
                code.Emit(OpCodes.Ldarg_1);
                code.Emit(OpCodes.Ldfld, field);
            }
            code.Emit(OpCodes.Stfld, field);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<T, T>>();
    }

    static IEnumerable<FieldInfo> FieldsOf(Type type)
    {
        for (var owner = type; owner is not null; owner = owner.BaseType)
            foreach (var field in owner.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                yield return field;
    }
}
