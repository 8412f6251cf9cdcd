/*
 * Plays the part of a payment service, both for the game, which sends signed JSON, and for the
 * browser, where a pending payment is settled. Requests from the game go through Answer, which
 * checks them and hands them to one of the methods that Map names. The state is a row in the
 * payment table: Begin inserts it, Decide or the passing of time settles it if it is pending, and
 * Consume marks it as delivered. The browser's pages carry no signature; they find the payment by
 * the random id in their address.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>
/// Test payments, without real money. The game's test form decides how one ends: its tokens begin with "ok.", "ask." or "no.", and "ask."
/// waits for an answer in the browser.
/// </summary>
sealed class Payments(Database database, Key key, string tables, TimeProvider clock, Action<string> log)
{
    /// <summary>
    /// Both stored in the table and sent to the game as they are, so a changed word would no longer
    /// fit the rows already there.
    /// </summary>
    const string Pending = "PENDING", Success = "SUCCESS", Canceled = "CANCELED";
    /// <summary>
    /// The prices in goods are in dollars: 0.99 becomes "89.10" roubles.
    /// </summary>
    const decimal RoublesPerDollar = 90m;

    /// <summary>
    /// No timer watches this; a payment that has waited too long is canceled when Find next looks
    /// for it.
    /// </summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    /// <summary>
    /// Read at the first request that needs it and then kept, so later changes to the table go
    /// unnoticed while this object lives.
    /// </summary>
    readonly Lazy<Dictionary<string, decimal>> goods = new(() => Goods.Read(tables));

    // named as the game sends them; which of them are set depends on the request
    sealed record Ask(string? request_id, long game_id, string? currency, string? user_id, string? item_id, string? payment_token, string? payment_id);

    public void Map(IEndpointRouteBuilder app)
    {
        const string root = "/api/ymoney";
        app.MapPost($"{root}/shop_items", context => Answer(context, ShopItems));
        app.MapPost($"{root}/payment/new", context => Answer(context, ask => Begin(ask, context.Request)));
        app.MapPost($"{root}/payment/status", context => Answer(context, Status));
        app.MapPost($"{root}/payment/my_nonconsumed", context => Answer(context, Waiting));
        app.MapPost($"{root}/payment/mark_consumed", context => Answer(context, Consume));
        app.MapGet("/pay/{id}", context => Show(context, Find(context)));
        app.MapPost("/pay/{id}", Decide);
    }

    /// <summary>
    /// The body is read as text first, because the signature is made over exactly that text and
    /// could not be checked against the parsed request.
    /// </summary>
    async Task Answer(HttpContext context, Func<Ask, object> work)
    {
        using var reader = new StreamReader(context.Request.Body, Encoding.UTF8);
        var body = await reader.ReadToEndAsync();
        Ask? ask;
        try { ask = JsonSerializer.Deserialize<Ask>(body); }
        catch (JsonException) { ask = null; }

        // The order matters: an error repeats the request's id, so that must be there first, and
        // work runs only after the signature has been checked. The methods behind it therefore
        // rely on request_id not being null. A body of just "null" also ends as 400.
        var answer = ask?.request_id is null ? Error("", 400, "The request cannot be read")
            : !IsSigned(body, ask.game_id, context.Request.Headers["PV_SIGN"].ToString()) ? Error(ask.request_id, 401, "The signature is wrong")
            : work(ask);
        log($"{context.Request.Path} {(answer is Refused refused ? refused.error_id : "done")}");
        // No HTTP status is set for a refusal; the game learns of it from the body alone.
        await context.Response.WriteAsJsonAsync(answer, answer.GetType());
    }

    object ShopItems(Ask ask) => ask.currency is "RUB" or "USD"
        ? new
        {
            ask.request_id,
            items = goods.Value.ToDictionary(item => item.Key, item => (item.Value * (ask.currency == "RUB" ? RoublesPerDollar : 1m)).ToString("0.00", CultureInfo.InvariantCulture))
                .ToDictionary(item => item.Key, item => new { name = item.Key, description = "", price = item.Value, no_tax_price = item.Value }),
        }
        : Error(ask.request_id!, 402, "There are no prices in this currency");

    object Begin(Ask ask, HttpRequest request)
    {
        if (ask.item_id is null || !goods.Value.ContainsKey(ask.item_id) || string.IsNullOrEmpty(ask.user_id)) return Error(ask.request_id!, 404, "There is nothing like that to buy");
        // Only the part before the first dot counts: "ask.17" waits for the browser, while a
        // missing or unknown token is canceled at once.
        var status = ask.payment_token?.Split('.')[0] switch { "ok" => Success, "ask" => Pending, _ => Canceled };
        var id = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16)); // so that nobody can guess the page where it is paid
        // The user's id is kept only as a hash, so each later search has to hash the id it is
        // given in the same way.
        database.Run($"INSERT INTO payment (id, device, item_id, status, created) VALUES ({id}, {Accounts.Hash(ask.user_id)}, {ask.item_id}, {status}, {clock.Now()})");
        // The address is built from the scheme and host by which the game reached the server, and
        // is empty when there is nothing left to confirm.
        return new { payment_id = id, status, confirm_url = status == Pending ? $"{request.Scheme}://{request.Host}/pay/{id}" : "", ask.request_id };
    }

    /// <summary>
    /// Somebody else's payment gets the same answer as one that doesn't exist.
    /// </summary>
    object Status(Ask ask) => Find(ask.payment_id) is { } payment && payment.Device.AsSpan().SequenceEqual(Accounts.Hash(ask.user_id ?? ""))
        ? new { payment_id = payment.Id, status = payment.Status, item_id = payment.Item, consumed = payment.Consumed, created_utc = Time(payment.Created), ask.request_id }
        : Error(ask.request_id!, 404, "There is no such payment");

    /// <summary>
    /// Pending payments are listed too, so the game has to look at the status before it hands
    /// anything over.
    /// </summary>
    object Waiting(Ask ask) => new
    {
        ask.request_id,
        payments = database.All($"SELECT id, item_id, status, created FROM payment WHERE device = {Accounts.Hash(ask.user_id ?? "")} AND status <> {Canceled} AND consumed = 0 ORDER BY created, id",
            row => new { payment_id = row.GetString(0), item_id = row.GetString(1), status = row.GetString(2), created_utc = Time(row.GetInt64(3)) }),
    };

    /// <summary>
    /// Owner and status are checked by the UPDATE itself, and one changed row means success. Since
    /// consumed isn't among the conditions, a repeated request succeeds again.
    /// </summary>
    object Consume(Ask ask) =>
        database.Run($"UPDATE payment SET consumed = 1 WHERE id = {ask.payment_id} AND device = {Accounts.Hash(ask.user_id ?? "")} AND status = {Success}") == 1
            ? new { ask.request_id }
            : Error(ask.request_id!, 404, "There is no such payment");

    sealed record Payment(string Id, byte[] Device, string Item, string Status, bool Consumed, long Created);

    Payment? Find(HttpContext context) => Find(context.GetRouteValue("id")?.ToString());

    /// <summary>
    /// Cancels first and reads afterwards, so no caller is given a pending payment that is past its
    /// time. One created at 1000 is still pending at 1599 and canceled at 1600.
    /// </summary>
    Payment? Find(string? id) => database.Change(() =>
    {
        // it is too late for an answer
        database.Run($"UPDATE payment SET status = {Canceled} WHERE id = {id} AND status = {Pending} AND created <= {clock.Now() - (long)patience.TotalSeconds}");
        return database.One($"SELECT id, device, item_id, status, consumed, created FROM payment WHERE id = {id}",
            row => new Payment(row.GetString(0), row.GetFieldValue<byte[]>(1), row.GetString(2), row.GetString(3), row.GetBoolean(4), row.GetInt64(5)));
    });

    async Task Decide(HttpContext context)
    {
        var form = await context.ReadForm();
        var payment = Find(context);
        // An answer counts only while the payment is pending, so reloading or going back can't
        // turn a refusal into a purchase. Anything but "yes" refuses.
        if (payment is { Status: Pending }) database.Run($"UPDATE payment SET status = {(form["pay"] == "yes" ? Success : Canceled)} WHERE id = {payment.Id}");
        // Reads the row again, so that the page shows what is stored and not what was clicked.
        await Show(context, Find(context));
    }

    static Task Show(HttpContext context, Payment? payment)
    {
        if (payment is null) context.Response.StatusCode = StatusCodes.Status404NotFound;
        return payment?.Status switch
        {
            Pending => Page.Write(context,
                """<h1>Test payment</h1><p>No real money changes hands here.</p><form method="post"><button name="pay" value="yes">Pay</button><button name="pay" value="no">Refuse</button></form>""",
                """<h1>Пробный платёж</h1><p>Настоящих денег здесь никто не берёт.</p><form method="post"><button name="pay" value="yes">Оплатить</button><button name="pay" value="no">Отказаться</button></form>"""),
            Success => Page.Write(context, "<h1>Paid</h1><p>You can go back to the game.</p>", "<h1>Оплачено</h1><p>Можно возвращаться в игру.</p>"),
            Canceled => Page.Write(context, "<h1>Not paid</h1><p>You can go back to the game.</p>", "<h1>Не оплачено</h1><p>Можно возвращаться в игру.</p>"),
            _ => Page.Write(context, "<h1>There is no such payment</h1>", "<h1>Такого платежа нет</h1>"),
        };
    }

    bool IsSigned(string body, long game, string sign)
    {
        // Two sums of 32 upper-case digits are joined, made lower-case and summed again. The
        // result is upper-case, and a signature in lower case does not match. A missing header
        // arrives as an empty text and fails as well.
        var expected = Sum((Sum(body) + Sum(game.ToString(CultureInfo.InvariantCulture) + key.PaymentSalt)).ToLowerInvariant());
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(sign), Encoding.UTF8.GetBytes(expected));
    }

    /// <summary>
    /// Characters outside ASCII count as "?", so another encoding would give other sums for bodies
    /// that contain them.
    /// </summary>
    static string Sum(string text) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(text)));

    /// <summary>
    /// T and Z are quoted to be written as they are; the time is already UTC.
    /// </summary>
    static string Time(long unix) => DateTimeOffset.FromUnixTimeSeconds(unix).ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture);

    // the game takes any reply that contains "error" for a failure, so no other reply may contain it
    sealed record Refused(string error, int error_id, string request_id);

    static Refused Error(string request, int id, string reason) => new(reason, id, request);
}
