using Microsoft.AspNetCore.Http;

namespace Mirelune.Services;

static class Forms
{
    /// <returns>An empty form when it cannot be read; then everything that it needs is missing.</returns>
    public static async Task<IFormCollection> ReadForm(this HttpContext context)
    {
        if (context.Request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase) != true) return FormCollection.Empty;
        try { return await context.Request.ReadFormAsync(); }
        catch (InvalidDataException) { return FormCollection.Empty; }
    }
}
