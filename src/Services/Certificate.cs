using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Mirelune.Services;

/// <summary>Self-signed. Players get its fingerprint together with the address.</summary>
static class Certificate
{
    public static X509Certificate2 Of(Database database, TimeProvider clock) => X509CertificateLoader.LoadPkcs12(Convert.FromBase64String(database.Change(() =>
    {
        if (database.One($"SELECT value FROM meta WHERE name = 'certificate'", row => row.GetString(0)) is { } kept) return kept;
        var made = Make(clock.GetUtcNow());
        database.Run($"INSERT INTO meta VALUES ('certificate', {made})");
        return made;
    })), null);

    public static string Print(X509Certificate2 certificate) => certificate.GetCertHashString(HashAlgorithmName.SHA256).ToLowerInvariant();

    static string Make(DateTimeOffset now)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var certificate = new CertificateRequest("CN=Mirelune", key, HashAlgorithmName.SHA256).CreateSelfSigned(now.AddDays(-1), now.AddYears(50));
        return Convert.ToBase64String(certificate.Export(X509ContentType.Pkcs12));
    }
}
