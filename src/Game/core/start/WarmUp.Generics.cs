using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

// Generic code is compiled anew for the types that it is used with, and only its callers tell which these are.
partial class WarmUp
{
    const int PlainMethod = 0x06; // the kind of token that names a method without types
    const int Deepest = 6; // generic code may call itself with ever longer types

    readonly Dictionary<short, OperandType> operands = typeof(OpCodes).GetFields().Select(static field => field.GetValue(null)).OfType<OpCode>()
        .ToDictionary(static code => code.Value, static code => code.OperandType);
    readonly HashSet<MethodBase> compiled = [];

    /// <summary>Compiles the generic methods that a method calls, and those that they call.</summary>
    void CompileCalled(MethodBase caller, int depth)
    {
        var code = caller.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < code.Length;)
        {
            short name = code[at++];
            if (name == 0xfe) name = (short)(name << 8 | code[at++]);
            var operand = operands[name];
            if (operand == OperandType.InlineMethod) CompileGeneric(caller, BitConverter.ToInt32(code, at), depth);
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    void CompileGeneric(MethodBase caller, int token, int depth)
    {
        if (token >> 24 == PlainMethod) return;
        var method = caller.Module.ResolveMethod(token, caller.DeclaringType?.GetGenericArguments(), caller.IsGenericMethod ? caller.GetGenericArguments() : null);
        if (method is not { IsAbstract: false, ContainsGenericParameters: false }) return;
        Type[] types = [.. method.DeclaringType?.GetGenericArguments() ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];
        // what all classes share came compiled with the framework
        if (!Array.Exists(types, static type => type.IsValueType) && method.DeclaringType?.Namespace?.StartsWith("System", StringComparison.Ordinal) == true) return;
        if (types.Length == 0 || !compiled.Add(method)) return;
        RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. types.Select(static type => type.TypeHandle)]);
        if (depth < Deepest) CompileCalled(method, depth + 1);
    }
}
