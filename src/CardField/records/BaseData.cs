using System.Text.Json;

/// <summary>Base of every saved record. Its public fields are what is saved.</summary>
public abstract class BaseData
{
    /// <summary>Keys that this version doesn't know, as they came: a later version finds them again.</summary>
    [NotSaved] internal Dictionary<string, JsonElement>? later;

    public virtual string ToJson()
    {
        BeforeJson();
        return RecordJson.Write(this);
    }

    /// <exception cref="RecordJsonException">The text is damaged; the record may be half filled.</exception>
    public virtual void FromJson(string json)
    {
        RecordJson.Fill(this, json);
        AfterJson();
    }

    public virtual void BeforeJson() { }

    public virtual void AfterJson() { }

    public int GetInt(int value) => value;

    public bool GetBool(int value) => value != 0;
}

/// <summary>A saved record that can be copied for the snapshot that a save is made of.</summary>
public abstract class BaseData<T> : BaseData where T : BaseData
{
    /// <summary>The same values in a new record; what a record only refers to, its copy must copy itself.</summary>
    public virtual T CreateCopy() => (T)MemberwiseClone();
}

/// <summary>A number of the player that has a meaning below 0; all others are counts.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MayBeNegativeAttribute : Attribute;

/// <summary>A record whose text has unknown keys in place of this value's is damaged, or another one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MainValueAttribute : Attribute;

/// <summary>Keeps a public field out of the saved text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSavedAttribute : Attribute;
