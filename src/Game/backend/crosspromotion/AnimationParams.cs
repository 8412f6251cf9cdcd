using System.Globalization;
using System.Xml;
using System.Xml.Linq;

/// <summary>How the frames of a banner lie on their sheet, and how fast they follow each other.</summary>
/// <param name="width">Of a frame, in pixels, like the height.</param>
/// <param name="framesX">In a row.</param>
/// <param name="framesY">Rows.</param>
/// <param name="speed">Time of a frame in hundredths of a second.</param>
/// <param name="loops">0 plays them once, more without end, less not at all.</param>
public sealed record AnimationParams(int width, int height, int framesX, int framesY, float speed, int loops)
{
    /// <returns>none when it can't be read.</returns>
    public static AnimationParams? Read(string xml)
    {
        try
        {
            var file = XDocument.Parse(xml).Element("animfile");
            return new((int)Number("width"), (int)Number("height"), (int)Number("framesX"), (int)Number("framesY"), Number("speed"), (int)Number("loop"));

            float Number(string name) => float.Parse(file?.Element(name)?.Value ?? "", CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is XmlException or FormatException) { return null; }
    }
}
