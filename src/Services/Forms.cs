using Microsoft.AspNetCore.Http;
using Microsoft.Net.Http.Headers;

namespace Mirelune.Services;

static class Forms
{
    /// <returns>An empty form if it can't be read; the caller then finds everything missing.</returns>
    public static async Task<IFormCollection> ReadForm(this HttpContext context)
    {
        var isForm = MediaTypeHeaderValue.TryParse(context.Request.ContentType, out var type)
            && type.MediaType.Equals("application/x-www-form-urlencoded", StringComparison.OrdinalIgnoreCase);
        if (!isForm) return FormCollection.Empty;
        try { return await context.Request.ReadFormAsync(); }
        catch (InvalidDataException) { return FormCollection.Empty; }
    }
}
