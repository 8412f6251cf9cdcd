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
    /// <summary>A new record with the same values. A record that refers to other objects must override this and copy them, too.</summary>
    public virtual T CreateCopy() => (T)MemberwiseClone();
}

/// <summary>Marks a number that may be negative. All others in a player's records are counts.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MayBeNegativeAttribute : Attribute;

/// <summary>When this value is missing and unknown keys are there instead, the text is damaged or belongs to another kind of record.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MainValueAttribute : Attribute;

/// <summary>Keeps a public field out of the saved text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSavedAttribute : Attribute;
