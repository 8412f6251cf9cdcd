/*
 * Converts values to JSON text and back through one converter object per type. JsonValue.Create
 * picks the converter from the type; lists and records ask RecordJson.Of for the converters of
 * their items and fields, so writing and reading recurse down the record. Writers append to one
 * StringBuilder. Readers share one JsonText passed by ref, so each has to consume exactly its own
 * value before the next one starts. A RecordJsonException gains an index or key at each level on
 * its way up.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;

/// <summary>How values of one type are written and read.</summary>
abstract class JsonValue
{
    public abstract void Write(StringBuilder text, object? value);

    /// <param name="current">The value to be replaced; a record is filled where it lies.</param>
    public abstract object Read(ref JsonText text, object? current);

    /// <summary>
    /// The vectors have to be tested before the general refusal and the plain record case, because
    /// their keys are formed differently: a field X is saved as "x".
    /// </summary>
    public static JsonValue Create(Type type)
    {
        if (type == typeof(string)) return new TextValue();
        if (type == typeof(bool)) return new BoolValue();
        if (type.IsEnum || type == typeof(int) || type == typeof(uint) || type == typeof(long) || type == typeof(short)
            || type == typeof(ushort) || type == typeof(byte)) return new WholeValue(type);
        if (type == typeof(float) || type == typeof(double)) return new FloatValue(type);
        if (type.IsArray) return new ArrayValue(type.GetElementType() ?? typeof(object));
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return new ListValue(type);
        if (type == typeof(Vector2) || type == typeof(Vector3)) return new RecordValue(type, name => name.ToLowerInvariant());
        // Catches primitives without a converter, such as char and ulong, and types directly in
        // System, such as DateTime, before their fields would be taken for a record's.
        if (type.IsPrimitive || type.IsAbstract || type.Namespace == "System")
            throw new NotSupportedException($"{type.Name} has no place in a saved record");
        return new RecordValue(type, name => name);
    }
}

sealed class TextValue : JsonValue
{
    public override void Write(StringBuilder text, object? value)
    {
        text.Append('"');
        // A null string is written as "", so it comes back as an empty string, not as null.
        foreach (var c in (string?)value ?? "")
        {
            switch (c)
            {
                case '"': text.Append("\\\""); break;
                case '\\': text.Append("\\\\"); break;
                case '\n': text.Append("\\n"); break;
                case '\r': text.Append("\\r"); break;
                case '\t': text.Append("\\t"); break;
                case < ' ': text.Append("\\u").Append(((int)c).ToString("x4", CultureInfo.InvariantCulture)); break;
                default: text.Append(c); break;
            }
        }
        text.Append('"');
    }

    /// <summary>
    /// Also takes bare true, false and numbers, so a string field can be filled from a value
    /// without quotes.
    /// </summary>
    public override object Read(ref JsonText text, object? current)
    {
        if (text.Peek() == '"') return text.Text().ToString();
        if (text.TryWord("true")) return "true";
        if (text.TryWord("false")) return "false";
        return text.Number().ToString();
    }
}

sealed class BoolValue : JsonValue
{
    public override void Write(StringBuilder text, object? value) => text.Append(value is true ? "true" : "false");

    public override object Read(ref JsonText text, object? current)
    {
        if (text.TryWord("true")) return true;
        if (text.TryWord("false")) return false;
        // The digits are compared as text: 0 gives false, 1 or 2 gives true.
        return text.Number() is not "0";
    }
}

/// <summary>Whole numbers and enumerations, which are saved as their numbers.</summary>
sealed class WholeValue(Type type) : JsonValue
{
    /// <summary>
    /// Convert.ChangeType can't produce an enumeration from a long, so the number is first fitted
    /// to the underlying type, which also sets the range that is checked.
    /// </summary>
    readonly Type number = type.IsEnum ? Enum.GetUnderlyingType(type) : type;
    readonly object?[] small = new object?[64]; // nearly all saved numbers are small: one object serves them all

    /// <summary>
    /// A boxed enumeration doesn't match the int pattern; Convert.ToInt64 turns it into its number.
    /// </summary>
    public override void Write(StringBuilder text, object? value) =>
        text.Append(value is int whole ? whole : Convert.ToInt64(value, CultureInfo.InvariantCulture));

    public override object Read(ref JsonText text, object? current)
    {
        if (text.TryWord("true")) return Whole(ref text, 1);
        if (text.TryWord("false")) return Whole(ref text, 0);

        var digits = text.Number();
        // Shortcut for a single digit: '7' - '0' is 7, without any parsing.
        if (digits.Length == 1 && char.IsAsciiDigit(digits[0])) return Whole(ref text, digits[0] - '0');
        // Only a sign is allowed here, so 3.0 or 2e3 fails and goes on to the double below.
        if (long.TryParse(digits, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole)) return Whole(ref text, whole);
        // The cast cuts towards zero: 2.9 gives 2 and -2.9 gives -2. Below 1e15 a double still
        // holds every whole number exactly, and the cast can't overflow.
        if (double.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var broken) && Math.Abs(broken) < 1e15)
            return Whole(ref text, (long)broken);
        // What is too large even for that becomes the limit of long by its sign, and Box then cuts
        // it to the limit of the type: 1e30 in an int field ends as 2147483647.
        if (text.mends) return Whole(ref text, digits[0] == '-' ? long.MinValue : long.MaxValue);
        throw text.Error($"'{digits}' is no whole number");
    }

    /// <summary>
    /// Sharing is possible because nobody changes a boxed number. Values from 0 to 63 fit every
    /// integer type, so a value that Box had to limit never lands in the cache.
    /// </summary>
    object Whole(ref JsonText text, long value)
    {
        if (value >= 0 && value < small.Length) return small[value] ??= Box(ref text, value);
        return Box(ref text, value);
    }

    object Box(ref JsonText text, long value)
    {
        try
        {
            var fitting = Convert.ChangeType(value, number, CultureInfo.InvariantCulture);
            return type.IsEnum ? Enum.ToObject(type, fitting) : fitting;
        }
        catch (OverflowException)
        {
            // The var pattern always matches and only names the limit, so mends alone decides. For
            // a byte, 300 becomes 255 and -5 becomes 0.
            if (text.mends && (value < 0 ? "MinValue" : "MaxValue") is var limit) return number.GetField(limit)?.GetValue(null) ?? 0;
            throw text.Error($"{value} doesn't fit into {type.Name}");
        }
    }
}

sealed class FloatValue(Type type) : JsonValue
{
    public override void Write(StringBuilder text, object? value)
    {
        // JSON has no form for NaN or infinity, so both become 0. "R" gives digits that read back
        // to the same value; 3 ends as 3.0, while 1E+20 stays as it is.
        var number = value switch
        {
            float f when float.IsFinite(f) => f.ToString("R", CultureInfo.InvariantCulture),
            double d when double.IsFinite(d) => d.ToString("R", CultureInfo.InvariantCulture),
            _ => "0",
        };
        text.Append(number);
        if (number.AsSpan().IndexOfAny('.', 'E') < 0) text.Append(".0"); // whole numbers keep a fraction part too
    }

    public override object Read(ref JsonText text, object? current)
    {
        var digits = text.Number();
        // An exponent such as 1e999 can parse to infinity, hence the second test.
        if (!double.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) || !double.IsFinite(value))
            throw text.Error($"'{digits}' is no number");
        if (type == typeof(double)) return value;
        // A finite double may still overflow a float: 1e39 does, as a float ends near 3.4e38. It
        // is refused even when mending.
        return float.IsFinite((float)value) ? (float)value : throw text.Error($"'{digits}' is too large");
    }
}

class ListValue(Type type) : JsonValue
{
    readonly Type item = type.IsGenericType ? type.GetGenericArguments()[0] : type;

    /// <summary>
    /// The item's converter is looked up at each call, not in the constructor, so that a type which
    /// contains itself through a list doesn't recurse endlessly while converters are created. A
    /// null list is written as [].
    /// </summary>
    public override void Write(StringBuilder text, object? value)
    {
        var kind = RecordJson.Of(item);
        text.Append('[');
        var first = true;
        foreach (var entry in (IEnumerable?)value ?? Array.Empty<object>())
        {
            if (!first) text.Append(',');
            first = false;
            kind.Write(text, entry);
        }
        text.Append(']');
    }

    /// <summary>
    /// Ignores the current list: a new one replaces it, so old entries don't mix with those read.
    /// </summary>
    public override object Read(ref JsonText text, object? current)
    {
        if (Activator.CreateInstance(type) is not IList list) throw new NotSupportedException($"{type.Name} can't be filled");
        ReadInto(list, ref text);
        return list;
    }

    /// <summary>
    /// A null entry becomes the empty value of the item type, such as "" or 0, so that later
    /// entries keep their index.
    /// </summary>
    protected void ReadInto(IList list, ref JsonText text)
    {
        var kind = RecordJson.Of(item);
        var first = true;
        text.Open('[');
        while (text.Next(']', ref first)) list.Add(text.TryWord("null") ? RecordJson.Empty(item) : Read(ref text, kind, list.Count));
    }

    /// <summary>
    /// Puts the zero-based index before the message. Together with the keys added by RecordValue,
    /// trouble in field x of the fourth entry of cards reads "cards: [3] x: ...".
    /// </summary>
    static object Read(ref JsonText text, JsonValue kind, int index)
    {
        try
        {
            return kind.Read(ref text, null);
        }
        catch (RecordJsonException e)
        {
            throw new RecordJsonException($"[{index}] {e.Message}");
        }
    }
}

sealed class ArrayValue(Type item) : ListValue(item)
{
    readonly Type item = item;

    /// <summary>
    /// The length is known only at the closing bracket, so entries are gathered first and then
    /// copied into an array of the item type.
    /// </summary>
    public override object Read(ref JsonText text, object? current)
    {
        var list = new ArrayList();
        ReadInto(list, ref text);
        return list.ToArray(item);
    }
}

sealed class RecordValue : JsonValue
{
    sealed class Member(FieldInfo info, string key)
    {
        JsonValue? kind;

        public readonly FieldInfo info = info;
        public readonly string key = key;
        public readonly bool mayBeNegative = info.IsDefined(typeof(MayBeNegativeAttribute));
        public readonly bool isMain = info.IsDefined(typeof(MainValueAttribute));

        // looked up late: a record may hold a list of its own kind
        public JsonValue Kind => kind ??= RecordJson.Of(info.FieldType);
    }

    readonly Type type;
    readonly Member[] members;
    /// <summary>
    /// Number of fields marked as main values; Read counts down from it.
    /// </summary>
    readonly int mains;

    public RecordValue(Type type, Func<string, string> keyOf)
    {
        this.type = type;
        // GetFields promises no order, so fields are sorted by the depth of the declaring class
        // and then by metadata token. With B derived from A, A has depth 2 and B has 3, so A's
        // fields come first.
        members = type.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => !field.IsInitOnly && !field.IsDefined(typeof(NotSavedAttribute)))
            .OrderBy(field => Ancestors(field.DeclaringType))
            .ThenBy(field => field.MetadataToken)
            .Select(field => new Member(field, keyOf(field.Name)))
            .ToArray();
        mains = members.Count(static member => member.isMain);
    }

    public override void Write(StringBuilder text, object? value)
    {
        if (value is null)
        {
            text.Append("null");
            return;
        }
        text.Append('{');
        for (var i = 0; i < members.Length; i++)
        {
            var member = members[i];
            if (i > 0) text.Append(',');
            text.Append('"').Append(member.key).Append("\":");
            member.Kind.Write(text, member.info.GetValue(value));
        }
        // Each kept entry brings its own leading comma, so none is added here.
        if (value is BaseData { later: var later }) text.Append(later);
        text.Append('}');
    }

    public override object Read(ref JsonText text, object? current)
    {
        var record = current ?? RecordJson.Empty(type);
        var first = true;
        // next is the place where Find expects the coming key; missing counts main values not yet
        // read.
        var (next, missing) = (0, mains);
        StringBuilder? later = null;
        text.Open('{');
        while (text.Next('}', ref first))
        {
            // Marked before the key, so that an unknown entry is kept whole: key, colon and value.
            var start = text.Mark();
            var key = text.Text();
            text.Expect(':');
            var member = Find(key, ref next);
            if (member is null)
            {
                text.Skip();
                (later ??= new()).Append(',').Append(text.Since(start));
            }
            else if (!text.TryWord("null"))
            {
                // Setting is needed even for a record filled in place: a struct such as Vector2 is
                // filled as a boxed copy. A null is consumed by TryWord and changes neither the
                // field nor the count.
                member.info.SetValue(record, Read(ref text, member, record));
                if (member.isMain) missing--;
            }
        }
        // A missing main value is refused only beside unknown keys, which suggest a text of
        // another shape. An empty {} passes and leaves the defaults.
        if (missing > 0 && later is not null) throw text.Error($"{type.Name} lacks a main value");
        if (record is BaseData saved) saved.later = later?.ToString() ?? "";
        return record;
    }

    static object Read(ref JsonText text, Member member, object record)
    {
        try
        {
            var value = member.Kind.Read(ref text, member.Kind is RecordValue ? member.info.GetValue(record) : null);
            // When mending, a boxed int below 0 is stored as 0 unless its field is marked: -3
            // becomes 0.
            return text.mends && value is < 0 && !member.mayBeNegative ? 0 : value;
        }
        catch (RecordJsonException e)
        {
            throw new RecordJsonException($"{member.key}: {e.Message}");
        }
    }

    /// <summary>Keys nearly always come in the order in which they were written.</summary>
    Member? Find(ReadOnlySpan<char> key, ref int next)
    {
        // Starts at the expected place and wraps around, so keys in written order need one
        // comparison each. With three members and next at 3, the search begins at 0 again. An
        // unknown key leaves next unchanged.
        for (var i = 0; i < members.Length; i++)
        {
            var place = (next + i) % members.Length;
            if (!key.SequenceEqual(members[place].key)) continue;
            next = place + 1;
            return members[place];
        }
        return null;
    }

    static int Ancestors(Type? type) => type is null ? 0 : 1 + Ancestors(type.BaseType);
}
