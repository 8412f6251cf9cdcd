using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>Tells callers which country they are in. They are on this machine, so its locale decides.</summary>
static class CountryService
{
    const string Unknown = "US";

    public static void Map(IEndpointRouteBuilder app)
    {
        app.MapGet("/line/", Answer);
        app.MapGet("/game/api/common/country_code_by_ip/", Answer);
    }

    static Task Answer(HttpContext context) => context.Response.WriteAsync(Country(Environment.GetEnvironmentVariable("LANG") ?? ""));

    /// <summary>From a locale as systems write it: "pt_BR.UTF-8".</summary>
    static string Country(string locale) =>
        locale.Split('.')[0].Split('_') is [_, { Length: 2 } country] && country.All(char.IsAsciiLetterUpper) ? country : Unknown;
}
