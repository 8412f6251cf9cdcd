/*
 * Runs the payment endpoints under /api/ymoney against a Town, a local server with a folder and a
 * clock of its own. The constructor puts the price tables into that folder and opens a client.
 * Buy, Status and the tests themselves send JSON through Ask, which signs the body with a key
 * derived from the server's address. The payment token decides how a purchase goes: ok.1 succeeds,
 * no.1 is cancelled and ask.1 stays pending until its page is answered or ten minutes pass.
 */
using System.Net.Http.Json;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Mirelune.Services.Tests;

public sealed class PaymentTests : IDisposable
{
    /// <summary>
    /// The quoted "2,500" makes the reader respect quotes: split at every comma, the row would have
    /// five fields and the price would slip out of its column. The row "none" has no store id, so
    /// it must not become an item.
    /// </summary>
    const string Offer = "pack,coins,usd,androidstorid\n1,\"2,500\",0.99,store.welcome\n", Tiers = "tier_name,androidstorid,androidstorid_usd\npack1,store.pack1,1.99\nnone,,\n";

    readonly Town town = new();
    readonly HttpClient web;

    public PaymentTests()
    {
        // The outer table holds each inner one as Base64, which contains neither commas nor line
        // breaks and so fits into one field.
        File.WriteAllText(town.File("Tables/Main_Table.csv"), $"path,data\nTables/Offer1,{Packed(Offer)}\nTables/Offer2/Offer2_TierType,{Packed(Tiers)}\n");
        web = new() { BaseAddress = town.Address };

        static string Packed(string table) => Convert.ToBase64String(Encoding.UTF8.GetBytes(table));
    }

    public void Dispose()
    {
        web.Dispose();
        town.Dispose();
    }

    [Fact]
    public async Task Goods_cost_what_the_tables_say()
    {
        // The expected prices are the dollar prices times 90: 0.99 gives 89.10 and 1.99 gives
        // 179.10, as strings with two decimals. The count of two shows that the row without a
        // store id was left out.
        var items = (await Ask("shop_items", """{"request_id":"abc12","game_id":501,"provider_id":629,"lang":"RU","currency":"RUB"}""")).GetProperty("items");
        Assert.Equal("89.10", items.GetProperty("store.welcome").GetProperty("price").GetString());
        Assert.Equal("179.10", items.GetProperty("store.pack1").GetProperty("price").GetString());
        Assert.Equal(2, items.EnumerateObject().Count());
    }

    [Fact]
    public async Task A_paid_item_waits_for_its_device_until_it_is_handed_over()
    {
        Assert.Equal("CANCELED", (await Buy("no.1")).Status);
        var (id, status, _) = await Buy("ok.1");
        Assert.Equal(("SUCCESS", "SUCCESS"), (status, await Status(id)));

        // The payment has to outlive the server, so it is looked for after a restart, through a
        // client made from the address that is valid then.
        town.Restart();
        using var again = new HttpClient { BaseAddress = town.Address };
        // Single also proves that the cancelled purchase isn't waiting. The fixed creation time
        // holds only because the Town's clock, not the machine's, stamps the payment.
        var waiting = Assert.Single((await Ask("payment/my_nonconsumed", About(""), again)).GetProperty("payments").EnumerateArray());
        Assert.Equal((id, "2027-01-05T10:00:00Z"), (waiting.GetProperty("payment_id").GetString(), waiting.GetProperty("created_utc").GetString()));
        // Another device is refused and must leave the payment as it is, or the owner's call on
        // the next line would fail.
        Assert.True(IsError(await Ask("payment/mark_consumed", About(id, device: "another"), again)));
        Assert.False(IsError(await Ask("payment/mark_consumed", About(id), again)));
        Assert.Empty((await Ask("payment/my_nonconsumed", About(""), again)).GetProperty("payments").EnumerateArray());
    }

    [Theory]
    [InlineData("yes", "SUCCESS")]
    [InlineData("no", "CANCELED")]
    [InlineData(null, "CANCELED")] // nobody answers
    public async Task A_payment_may_ask_in_the_browser(string? answer, string end)
    {
        var (id, status, page) = await Buy("ask.1");
        Assert.Equal(("PENDING", "PENDING"), (status, await Status(id)));
        Assert.Contains("<form", await web.GetStringAsync(page));
        if (answer is null) town.Pass(TimeSpan.FromMinutes(10));
        else using (var paid = await web.PostAsync(page, new FormUrlEncodedContent([new("pay", answer)]))) Assert.DoesNotContain("<form", await paid.Content.ReadAsStringAsync());
        Assert.Equal(end, await Status(id));
    }

    [Fact]
    public async Task Only_signed_requests_count()
    {
        // Sent past Ask, so the PV_SIGN header is missing. The refusal still has to repeat the
        // request_id.
        using var unsigned = await web.PostAsync("/api/ymoney/shop_items", new StringContent("""{"request_id":"abc12","game_id":501,"currency":"RUB"}"""));
        var reply = await unsigned.Content.ReadFromJsonAsync<JsonElement>();
        Assert.Equal((true, "abc12"), (IsError(reply), reply.GetProperty("request_id").GetString()));
    }

    async Task<(string Id, string Status, string Page)> Buy(string token)
    {
        // With two dollar signs only doubled braces insert a value, so the single braces of the
        // JSON stay as they are. The reply must have a confirm_url property even for a payment
        // that asks nothing, as GetProperty throws when it is missing.
        var reply = await Ask("payment/new", $$"""{"request_id":"abc12","game_id":501,"currency":"RUB","user_id":"device","item_id":"store.pack1","payment_token":"{{token}}"}""");
        return (reply.GetProperty("payment_id").GetString()!, reply.GetProperty("status").GetString()!, reply.GetProperty("confirm_url").GetString()!);
    }

    async Task<string?> Status(string payment) => (await Ask("payment/status", About(payment))).GetProperty("status").GetString();

    static string About(string payment, string device = "device") => $$"""{"request_id":"abc12","game_id":501,"provider_id":629,"user_id":"{{device}}","payment_id":"{{payment}}"}""";

    /// <summary>
    /// Looks only for the property in the body; the HTTP status plays no part.
    /// </summary>
    static bool IsError(JsonElement reply) => reply.TryGetProperty("error", out _);

    async Task<JsonElement> Ask(string path, string body, HttpClient? by = null)
    {
        // The key is the address's fragment without its "#", hashed to 64 lower-case hex digits
        // and cut to the first 38.
        var salt = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(town.Address.Fragment[1..])))[..38];
        using var request = new HttpRequestMessage(HttpMethod.Post, $"/api/ymoney/{path}") { Content = new StringContent(body, Encoding.UTF8, "application/json") };
        // The body's sum and the sum of "501" plus the key are joined, lowered and summed again.
        // 501 is the game_id in the bodies, so a body for another game would need its own number
        // here. Sum returns upper-case digits, so leaving out the lowering would change the outer
        // sum.
        request.Headers.Add("PV_SIGN", Sum((Sum(body) + Sum("501" + salt)).ToLowerInvariant()));
        using var answer = await (by ?? web).SendAsync(request);
        return await answer.Content.ReadFromJsonAsync<JsonElement>();

        static string Sum(string text) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(text)));
    }
}
