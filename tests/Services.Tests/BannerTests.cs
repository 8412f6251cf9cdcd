/*
 * Asks the service for its banners as a game would, follows the links in the answer and reports
 * views of a banner. The pictures are put into the town's folder first, and the list is expected
 * to have one banner for each.
 */
using System.Net;
using System.Net.Http.Json;
using System.Text.Json;

namespace Mirelune.Services.Tests;

public sealed class BannerTests
{
    [Fact]
    public async Task Banners_come_with_all_files_that_they_name()
    {
        using var town = new Town();
        // Each picture holds its own name as text, so the download below shows which file a link
        // leads to.
        foreach (var name in new[] { "Lamplighter_EN", "Lamplighter_RU" }) File.WriteAllText(town.File($"pictures/{name}.jpg"), name);
        using var web = new HttpClient { BaseAddress = town.Address };
        var banners = (await web.GetFromJsonAsync<JsonElement>("/external/api/crosspromo/get?game_id=331&provider_id=629&device_id=x")).EnumerateArray().ToList();
        Assert.Equal(2, banners.Count);
        Assert.Equal("Lamplighter_RU", await web.GetStringAsync(banners[1].GetProperty("atlas").GetString()));
        Assert.StartsWith("<animfile>", await web.GetStringAsync(banners[1].GetProperty("xml").GetString()));
        Assert.Contains("Lamplighter", await web.GetStringAsync(banners[1].GetProperty("target").GetString()));

        Assert.Equal(HttpStatusCode.OK, await Report("2"));
        // With two banners in the list, a report for number 2 is taken and one for number 3 is
        // refused.
        Assert.Equal(HttpStatusCode.BadRequest, await Report("3"));

        async Task<HttpStatusCode> Report(string banner)
        {
            using var answer = await web.PostAsync("/external/api/crosspromo/stats?", new FormUrlEncodedContent([new("banner_id", banner), new("game_id", "331"), new("impressions", "5"), new("device_id", "x")]));
            return answer.StatusCode;
        }
    }
}
