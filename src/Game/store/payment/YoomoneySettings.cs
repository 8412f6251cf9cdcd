using System.Security.Cryptography;
using System.Text;

namespace Yoomoney;

/// <summary>How the payment server knows this build. Without an address of its own, the services beside the game sell.</summary>
public static class YoomoneySettings
{
    const int SaltLength = 38;

    public sealed class Record : BaseData
    {
        public string[] api = [];
        public string salt = "";
        public int game_id, provider_id;
        public bool sandbox;

        /// <summary>For the payment service's own form on a phone.</summary>
        public string client_key = "", shop_id = "", auth_id = "", return_url = "";
    }

    static readonly ContentSettings<Record> settings = new(nameof(YoomoneySettings));

    public static Record Values => settings.Value;

    /// <summary>In the order in which they are tried.</summary>
    public static string[] Api =>
        Values.api.Length > 0 ? Values.api : ServiceHosts.Embedded is { } host ? [host.GetLeftPart(UriPartial.Authority) + "/api/ymoney"] : [];

    /// <summary>Known to the game and the payment server; it never travels.</summary>
    public static string Salt => Values.salt.Length > 0 || ServiceHosts.Embedded is not { } host
        ? Values.salt
        : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(host.Fragment.TrimStart('#').Split('.')[0])))[..SaltLength];
}
