using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Mirelune.Art;
using Mirelune.Art.People;
using SkiaSharp;

namespace Mirelune.Services;

/// <summary>Nobody uploads a photo: each person gets a drawn face, chosen by his number. The game itself has the townspeople's.</summary>
static class Photos
{
    const int Size = 240, Faces = 512; // pixels
    const int InTown = 48; // faces that the game uses for townspeople

    public static string Address(HttpContext context, long person) => $"{context.Request.Scheme}://{context.Request.Host}/photo/{person}";

    public static Task Send(HttpContext context)
    {
        if (!long.TryParse(context.GetRouteValue("person")?.ToString(), out var person) || person < Accounts.FirstPlayer)
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }
        context.Response.ContentType = "image/png";
        return context.Response.Body.WriteAsync(Draw((int)(person % Faces) + InTown + 1)).AsTask();
    }

    static byte[] Draw(int face)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        surface.Canvas.Translate(Size / 2f, Size / 2f);
        surface.Canvas.Scale((float)(Size / Townsfolk.Size));
        Townsfolk.Portrait(new Painter(surface.Canvas), face);
        using var picture = surface.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
