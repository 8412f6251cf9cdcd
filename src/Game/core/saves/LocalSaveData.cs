/// <summary>The envelope around every saved record and every packed data file. The fields are the keys of its JSON.</summary>
public sealed class LocalSaveData : BaseData
{
    public enum Version { v_1_0 }

    public int v;
    public uint si;
    public int cmp;
    public int en;
    public string dt = "";

    public Version version => (Version)v;
    public uint saveiter { get => si; set => si = value; }
    public bool compressed { get => cmp != 0; set => cmp = value ? 1 : 0; }
    public bool encrypted { get => en != 0; set => en = value ? 1 : 0; }
    public string data { get => dt; set => dt = value; }

    public override void BeforeJson() => v = (int)Version.v_1_0;

    /// <summary>The payload without its compression.</summary>
    public string Unpack() => compressed ? TextPacker.Unpack(dt) : dt;

    /// <summary>The JSON of the record inside. Throws when the payload is damaged or missing.</summary>
    public string Open()
    {
        if (dt.Length == 0) throw new InvalidDataException("the payload is empty");

        var payload = Unpack();
        return encrypted ? TextCipher.OfSaves.Decrypt(payload) : payload;
    }

    /// <summary>The same for the text of a whole file.</summary>
    public static string Open(string file)
    {
        var envelope = new LocalSaveData();
        envelope.FromJson(file);
        return envelope.Open();
    }

    public static LocalSaveData Wrap(string json, bool compress, bool encrypt, uint saveIter)
    {
        if (encrypt) json = TextCipher.OfSaves.Encrypt(json); // before compressing: readers undo the steps in this order
        if (compress) json = TextPacker.Pack(json);
        return new LocalSaveData { data = json, compressed = compress, encrypted = encrypt, saveiter = saveIter };
    }
}
