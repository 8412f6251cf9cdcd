/// <summary>One table inside the main table.</summary>
public sealed class CSVMain
{
    /// <summary>Such as "Tables/Const".</summary>
    public string path = "";

    /// <summary>The table's whole CSV text in Base64.</summary>
    public string data = "";
}

public sealed class CSVConstData
{
    public ConstType id;
    public int amount;
}

/// <summary>The content of one location, by its place in the table. The first row lists what is shipped with the game.</summary>
public sealed class CSVDownloadData
{
    public int stage;

    /// <summary>Names, checksums and sizes of the bundles: three lists in the same order, parted by commas.</summary>
    public string files = "";
    public string md5 = "";
    public string size = "";
}
