using Microsoft.AspNetCore.Http;

namespace Mirelune.Services;

/// <summary>What players see of the services in a browser: the same in English and in Russian, one below the other.</summary>
static class Page
{
    const string Head = """
        <!doctype html>
        <html lang="en">
        <meta charset="utf-8">
        <meta name="viewport" content="width=device-width">
        <title>Mirelune</title>
        <style>
          body { margin: 0; background: #120c38; color: #f2ecff; font: 18px/1.6 system-ui, sans-serif }
          main { max-width: 38em; margin: 0 auto; padding: 2em 1.5em }
          h1 { color: #ffd98a; font-size: 1.5em }
          section + section { margin-top: 3em; border-top: 1px solid #4b3f8f }
          button { margin: 0 1em 1em 0; padding: .5em 1.5em; border: 0; border-radius: 2em; background: #ffd98a; color: #120c38; font: inherit; cursor: pointer }
        </style>
        <main>
        """;

    /// <param name="english">The inside of the page as HTML; nothing in it may come from a request.</param>
    public static Task Write(HttpContext context, string english, string russian)
    {
        context.Response.Headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'";
        context.Response.ContentType = "text/html; charset=utf-8";
        return context.Response.WriteAsync($"""{Head}<section>{english}</section><section lang="ru">{russian}</section></main></html>""");
    }
}
