using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>Serves the files of the places. An interrupted download can go on where it stopped.</summary>
static class ContentHost
{
    public static void Map(IEndpointRouteBuilder app, string folder) =>
        app.MapGet("/bundles/zq/{version:int}/Android/{name}.assetbundle", (HttpContext context) =>
        {
            var name = Path.GetFileName(context.GetRouteValue("name")?.ToString() ?? ""); // never a path
            var path = Path.Combine(folder, name + ".assetbundle");
            return (File.Exists(path) ? Results.File(path, "application/octet-stream", enableRangeProcessing: true) : Results.NotFound()).ExecuteAsync(context);
        });
}
