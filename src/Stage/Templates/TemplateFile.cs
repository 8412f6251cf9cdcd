/*
 * Reads one template file into elements and keeps its time of change, by which a later look tells
 * whether the file on disk is another. XML and IO errors become a record without a root but with a
 * message.
 */
using System.Xml;
using System.Xml.Linq;

namespace Mirelune.Stage;

/// <summary>What stands in one file of templates, as it was when it was read.</summary>
sealed record TemplateFile(string File, DateTime Changed, Element? Root, string? Error)
{
    public bool IsOutdated => System.IO.File.GetLastWriteTimeUtc(File) != Changed;

    public static string Of(string path) => Path.Combine(App.Files.Content, path + ".xml");

    public static TemplateFile Read(string path)
    {
        var file = Of(path);
        // Taken before the reading, so that a change made meanwhile still shows as outdated.
        var changed = System.IO.File.GetLastWriteTimeUtc(file);
        try { return new(file, changed, Element.Read(Open(path, file).Root ?? new XElement("node"), path + ".xml"), null); }
        catch (XmlException e) { return new(file, changed, null, $"{path}.xml:{e.LineNumber}: {e.Message}"); }
        catch (IOException) { return new(file, changed, null, $"No template at \"{path}\"."); }
    }

    /// <summary>
    /// Bytes that arrived under this path go before the file on disk.
    /// </summary>
    static XDocument Open(string path, string file) => App.Resources.Arrived(path) is { } bytes
        ? XDocument.Load(new MemoryStream(bytes), LoadOptions.SetLineInfo)
        : XDocument.Load(file, LoadOptions.SetLineInfo);
}
