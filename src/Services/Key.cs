using System.Security.Cryptography;
using System.Text;

namespace Mirelune.Services;

/// <summary>
/// A secret that a server shares with all of its players. Since they all know it, it opens nobody's account; it only keeps strangers out.
/// </summary>
sealed class Key
{
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789"; // none that look alike
    const int Length = 24, PasswordLength = 14, PaymentSaltLength = 38;

    readonly byte[] cipherKey, cipherStart;

    public Key(string text)
    {
        Text = text;
        Password = text[..PasswordLength];
        Secret = text[PasswordLength..];
        PaymentSalt = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..PaymentSaltLength];
        // the game uses the hex digits themselves as key and initialisation vector, not the bytes that they stand for
        cipherKey = Digits(16);
        cipherStart = Digits(8);
    }

    public string Text { get; }

    /// <summary>The cipher's password. Encrypted, it signs what a game asks before it has signed in.</summary>
    public string Password { get; }

    /// <summary>The cipher's salt, which is also part of the hash in a login.</summary>
    public string Secret { get; }

    public string PaymentSalt { get; }

    public static Key New() => new(RandomNumberGenerator.GetString(Letters, Length));

    /// <summary>The key that players already have. Made on the first run.</summary>
    public static Key Of(Database database) => new(database.Change(() =>
    {
        if (database.One($"SELECT value FROM meta WHERE name = 'key'", row => row.GetString(0)) is { } kept) return kept;
        var made = New().Text;
        database.Run($"INSERT INTO meta VALUES ('key', {made})");
        return made;
    }));

    public string Encrypt(string text)
    {
        using var cipher = Cipher();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), cipherStart));
    }

    /// <returns>Null if it wasn't encrypted with this key.</returns>
    public string? Decrypt(string text)
    {
        using var cipher = Cipher();
        try { return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), cipherStart)); }
        catch (Exception e) when (e is FormatException or CryptographicException) { return null; }
    }

    Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = cipherKey;
        return cipher;
    }

    byte[] Digits(int bytes) => Encoding.UTF8.GetBytes(Convert.ToHexStringLower(
        Rfc2898DeriveBytes.Pbkdf2(Password, Encoding.UTF8.GetBytes(Secret), 100, HashAlgorithmName.SHA1, bytes)));
}
