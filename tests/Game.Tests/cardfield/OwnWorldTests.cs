/*
 * Reads the compiled code of the whole assembly that holds GameFieldInfo and fails if a field or
 * method there uses something from the assembly of App. Uses walks the instructions of a method
 * and yields the members they name, IsForeign judges them, and the test lists the offenders by
 * name. Log, Color and any member called get_Log are allowed.
 */
using System.Reflection;
using System.Reflection.Emit;

public class OwnWorldTests
{
    const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Two-byte codes have a negative short as their value, so the cast to ushort is needed to
    /// match the key built from the bytes, such as 0xFE01.
    /// </summary>
    static readonly Dictionary<ushort, OpCode> codes = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => field.GetValue(null)).OfType<OpCode>().ToDictionary(code => (ushort)code.Value);

    /// <summary>Robots play thousands of fields at once, on any thread and faster than any clock.</summary>
    [Fact]
    public void The_rules_of_a_field_know_no_scene_and_no_clock()
    {
        var faults =
            from type in typeof(GameFieldInfo).Assembly.GetTypes()
            from member in type.GetMembers(All)
            from used in member is FieldInfo field ? [field.FieldType] : member is MethodBase method ? Uses(method) : []
            where IsForeign(used)
            select $"{type.Name}.{member.Name} uses {used.DeclaringType?.Name}.{used.Name}";
        Assert.Empty(faults.Distinct());
    }

    /// <summary>Of the stage they may use the log and colours.</summary>
    static bool IsForeign(MemberInfo used)
    {
        // A type is judged by itself, any other member by the type that declares it.
        var owner = used as Type ?? used.DeclaringType;
        return owner?.Assembly == typeof(App).Assembly && owner != typeof(Log) && owner != typeof(Color) && used.Name != "get_Log";
    }

    static IEnumerable<MemberInfo> Uses(MethodBase method)
    {
        // Abstract methods have no body and yield nothing.
        var il = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var i = 0; i < il.Length;)
        {
            var code = codes[il[i] == 0xFE ? (ushort)(0xFE00 | il[i + 1]) : il[i]];
            i += code.Size;
            // The operand is a four-byte token. It may refer to type parameters, so the generic
            // arguments of type and method are needed to resolve it.
            if (code.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok
                && method.Module.ResolveMember(BitConverter.ToInt32(il, i), method.DeclaringType?.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null) is { } used)
                yield return used;

            // The step must match the operand exactly, or the next operand byte would be read as
            // an instruction. A switch holds a count and then that many four-byte targets, so
            // three targets take 16 bytes.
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
