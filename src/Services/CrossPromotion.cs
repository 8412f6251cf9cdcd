/*
 * Advertises another game: hands out a list of banners, serves their pictures and a page about the
 * game, and adds up views and clicks. List gives each banner an id, which Count expects back with
 * the numbers. That id is a place in one array, which also decides the picture's file, hash and
 * route.
 */
using System.Security.Cryptography;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>Animated banners for another game, in both languages, and how often they were seen and clicked.</summary>
sealed class CrossPromotion(Database database, string pictures)
{
    const string Description = """
        <animfile><width>700</width><height>400</height><framesX>3</framesX><framesY>2</framesY><speed>45</speed><loop>1</loop></animfile>
        """;

    /// <summary>
    /// A new banner goes at the end, since rows already in the banner table refer to these places.
    /// </summary>
    static readonly string[] names = ["Lamplighter_EN", "Lamplighter_RU"]; // a banner's id is its place here, from 1

    /// <summary>
    /// Computed at the first List and then kept, so the pictures must be in place by then, and one
    /// replaced later keeps its old hash.
    /// </summary>
    readonly Lazy<string[]> hashes = new(() => [.. names.Select(name => Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(Path.Combine(pictures, name + ".jpg")))))]);

    public void Map(IEndpointRouteBuilder app)
    {
        app.MapGet("/external/api/crosspromo/get", List);
        app.MapPost("/external/api/crosspromo/stats", Count);
        app.MapGet("/banners/lamplighter", Tell);
        app.MapGet("/banners/lamplighter.xml", context => context.Response.WriteAsync(Description));
        // Only the listed names get a route, so nothing from the request becomes part of a path.
        foreach (var name in names) app.MapGet($"/banners/{name}.jpg", context => Results.File(Path.Combine(pictures, name + ".jpg"), "image/jpeg").ExecuteAsync(context));
    }

    Task List(HttpContext context)
    {
        var here = $"{context.Request.Scheme}://{context.Request.Host}/banners";
        return context.Response.WriteAsJsonAsync(names.Select((name, i) => new
        {
            id = i + 1, xml = $"{here}/lamplighter.xml", atlas = $"{here}/{name}.jpg", atlas_hash = hashes.Value[i], target = $"{here}/lamplighter",
        }));
    }

    async Task Count(HttpContext context)
    {
        var form = await context.ReadForm();
        if (Number("banner_id") is not (> 0 and var banner) || banner > names.Length) throw new BadHttpRequestException("There is no such banner.");
        // One row for each banner and device: 3 impressions and later 4 make 7. The values rely on
        // the column order of the banner table.
        database.Run($"""
            INSERT INTO banner VALUES ({banner}, {Accounts.Hash(form["device_id"].ToString())}, {Number("impressions")}, {Number("clicks")})
            ON CONFLICT DO UPDATE SET impressions = impressions + excluded.impressions, clicks = clicks + excluded.clicks
            """);

        // Missing, unreadable or out of range gives 0, so 10001 counts as nothing, not as 10000.
        int Number(string field) => int.TryParse(form[field], out var number) && number is >= 0 and <= 10_000 ? number : 0;
    }

    static Task Tell(HttpContext context) => Page.Write(context,
        "<h1>Lamplighter</h1><p>Otto lights the 212 lanterns of Mirelune, one after the other. So far this game is only an idea of ours; until it is more, you can meet him in Mirelune.</p>",
        "<h1>Фонарщик</h1><p>Отто зажигает 212 фонарей Мирелюна, один за другим. Пока эта игра только задумана, но самого Отто можно встретить в Мирелюне.</p>");
}
