using System.Security.Cryptography;
using System.Text;

namespace Korva.Utilites;

/// <summary>Keeps curious eyes out of save files and of what is said to the game server, which derives its key in the same way.</summary>
public sealed class TextCipher(string password, string salt)
{
    const string DefaultPassword = "velvet-moon-78";
    const string DefaultSalt = "ninecandle";
    const int Rounds = 100;

    static readonly UTF8Encoding strict = new(false, throwOnInvalidBytes: true);

    readonly byte[] key = Derive(password, salt, 16);
    readonly byte[] vector = Derive(password, salt, 8);

    /// <summary>
    /// Save files open only with the password and salt they were written with, so the defaults must never change. A custom
    /// build may set others.
    /// </summary>
    public static TextCipher OfSaves { get; } = new(
        Environment.GetEnvironmentVariable("MIRELUNE_SAVE_PASSWORD") ?? DefaultPassword,
        Environment.GetEnvironmentVariable("MIRELUNE_SAVE_SALT") ?? DefaultSalt);

    public string Encrypt(string plainText)
    {
        using var aes = CreateAes();
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), vector));
    }

    /// <summary>
    /// Throws on text that this cipher did not write. Bytes that are no text count too: that is how a damaged block in the
    /// middle of a file shows.
    /// </summary>
    public string Decrypt(string cipherText)
    {
        using var aes = CreateAes();
        return strict.GetString(aes.DecryptCbc(Convert.FromBase64String(cipherText), vector));
    }

    Aes CreateAes()
    {
        var aes = Aes.Create();
        aes.Key = key;
        return aes;
    }

    /// <summary>The digits of the derived bytes, not the bytes themselves, are the key.</summary>
    static byte[] Derive(string password, string salt, int length) => Encoding.ASCII.GetBytes(Convert.ToHexStringLower(
        Rfc2898DeriveBytes.Pbkdf2(password, Encoding.UTF8.GetBytes(salt), Rounds, HashAlgorithmName.SHA1, length)));
}
