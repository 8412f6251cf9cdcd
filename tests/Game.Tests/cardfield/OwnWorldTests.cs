using System.Reflection;
using System.Reflection.Emit;
using Mirelune.Stage;

public class OwnWorldTests
{
    const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static readonly Assembly game = typeof(GameFieldInfo).Assembly, stage = typeof(App).Assembly;

    static readonly Dictionary<ushort, OpCode> codes = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => field.GetValue(null)).OfType<OpCode>().ToDictionary(code => (ushort)code.Value);

    /// <summary>Robots play thousands of fields at once, on any thread and faster than any clock.</summary>
    [Fact]
    public void The_rules_of_a_field_reach_for_no_scene_clock_or_manager()
    {
        var faults =
            from type in Rooms()
            from method in type.GetMembers(All).OfType<MethodBase>()
            from used in Uses(method)
            where IsForeign(used)
            select $"{type.Name}.{method.Name} uses {used.DeclaringType?.Name}.{used.Name}";
        Assert.Empty(faults.Distinct());
    }

    /// <summary>The field with everything that it is made of. The records for the screen stay outside: the screen keeps its own things in them.</summary>
    static HashSet<Type> Rooms()
    {
        var rooms = new HashSet<Type>();
        Add(typeof(GameFieldInfo));
        Assert.Contains(typeof(RankChooser), rooms);
        return rooms;

        void Add(Type? type)
        {
            if (type is { IsGenericType: true }) type = type.GetGenericTypeDefinition();
            if (type is null || type.Assembly != game || type.IsSubclassOf(typeof(BaseView)) || !rooms.Add(type)) return;

            Add(type.BaseType);
            foreach (var part in type.GetNestedTypes(All)) Add(part);
            foreach (var field in type.GetFields(All)) Add(field.FieldType);
        }
    }

    static bool IsForeign(MemberInfo used)
    {
        var owner = used as Type ?? used.DeclaringType;
        if (owner?.Assembly == game) return owner.Name.EndsWith("Mgr") || owner == typeof(WorldModelLocator) || owner == typeof(EcsWorld);
        return owner?.Assembly == stage && owner != typeof(Log) && used.Name != "get_Log";
    }

    static IEnumerable<MemberInfo> Uses(MethodBase method)
    {
        var il = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var i = 0; i < il.Length;)
        {
            var code = codes[il[i] == 0xFE ? (ushort)(0xFE00 | il[i + 1]) : il[i]];
            i += code.Size;
            if (code.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok
                && method.Module.ResolveMember(BitConverter.ToInt32(il, i), method.DeclaringType?.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null) is { } used)
                yield return used;

            i += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(il, i),
                _ => 4,
            };
        }
    }
}
