using System.Security.Cryptography;
using System.Text;

namespace Korva.Utilites;

// How texts travel between the game and its server.
partial class Backend
{
    // the order matters: the server expects "&amp;lt;" to end as "<"
    static readonly (char Character, string Entity)[] specialChars = [('&', "&amp;"), ('"', "&quot;"), ('\'', "&#039;"), ('<', "&lt;"), ('>', "&gt;")];

    public string Encrypt(string text) => cipher.Encrypt(text);

    public string Decrypt(string text) => cipher.Decrypt(text);

    public static string MD5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static string DecodeHtmlEntities(string text)
    {
        if (!text.Contains('&')) return text;
        foreach (var (character, entity) in specialChars) text = text.Replace(entity, character.ToString());
        return text;
    }
}
