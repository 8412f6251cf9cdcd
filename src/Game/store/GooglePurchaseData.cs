/*
 * Unwraps a store receipt layer by layer and checks the store's RSA signature of the purchase
 * inside. The constructor does the parsing: receipt, then payload, then purchase. IsSignedWith
 * later works on the texts kept there, so it needs no second parse.
 */
using System.Security.Cryptography;
using System.Text;

/// <summary>The store's receipt: a payload around the purchase and the store's signature of it.</summary>
public sealed class GooglePurchaseData
{
    public sealed class GoogleJson : BaseData
    {
        public string orderId = "", packageName = "", productId = "", purchaseTime = "", purchaseState = "", developerPayload = "", purchaseToken = "";
    }

    public sealed class GooglePurchaseReceipt : BaseData
    {
        public string Payload = "";
    }

    public sealed class GooglePurchasePayload : BaseData
    {
        public string json = "", signature = "";
    }

    public GoogleJson json { get; } = new();
    public string baseJson { get; } = "";
    public string baseSignature { get; } = "";
    public bool parseResult { get; }

    public GooglePurchaseData(string receipt)
    {
        try
        {
            // Payload is JSON held as a string inside JSON, hence the two nested reads.
            var payload = RecordJson.Read<GooglePurchasePayload>(RecordJson.Read<GooglePurchaseReceipt>(receipt).Payload);
            (baseJson, baseSignature) = (payload.json, payload.signature);
            // The raw text is stored before this step. If only the purchase itself is unreadable,
            // parseResult stays false but baseJson and baseSignature are set.
            json.FromJson(baseJson);
            parseResult = true;
        }
        catch (RecordJsonException failure)
        {
            CDebug.Log($"Could not parse receipt: {failure.Message}"); // never the receipt itself: it is worth the purchase
        }
    }

    /// <param name="publicKey">Base64, as the store's console shows it.</param>
    public bool IsSignedWith(string publicKey)
    {
        try
        {
            using var key = RSA.Create();
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
            // The signature covers exact bytes, so the untouched baseJson is checked; json written
            // out again could differ in order or spacing and fail.
            return key.VerifyData(Encoding.UTF8.GetBytes(baseJson), Convert.FromBase64String(baseSignature), HashAlgorithmName.SHA1, RSASignaturePadding.Pkcs1);
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException)
        {
            // A key or signature that isn't valid Base64, or a key that can't be imported, counts
            // as unsigned.
            return false;
        }
    }
}
