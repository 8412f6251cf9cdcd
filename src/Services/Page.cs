/*
 * Wraps pieces of HTML in one common frame and sends them as complete pages. Write and WriteIn
 * differ only in the sections they build; both end in Send, which sets the headers and then the
 * body. The status code is left as the caller has set it, so it has to be set before the call, as
 * Payments.Show does for an unknown payment.
 */
using Microsoft.AspNetCore.Http;

namespace Mirelune.Services;

/// <summary>The pages that players see in a browser.</summary>
static class Page
{
    /// <summary>
    /// Goes into each page as it is, because the policy set in Send lets a page load nothing else.
    /// Even the moon above the text is only the inner shadow of a round box. A picture, font or
    /// script added here would stay blocked until that policy allows it.
    /// </summary>
    const string Style = """
        <meta charset="utf-8">
        <meta name="viewport" content="width=device-width">
        <title>Mirelune</title>
        <style>
          html { min-height: 100%; background: #120c38 radial-gradient(ellipse 60em 30em at 50% 0, #3b2a80, transparent) no-repeat; color: #f2ecff; font: 18px/1.6 system-ui, sans-serif }
          body { margin: 0; padding: 2em 1em }
          main { max-width: 34em; margin: 0 auto; padding: 2em; border: 2px solid #c99a4e; border-radius: 1.5em; background: #1c1450; box-shadow: 0 1em 3em #0a0624 }
          main::before { content: ""; display: block; width: 2.2em; height: 2.2em; margin-bottom: 1em; border-radius: 50%; box-shadow: inset .55em -.3em #ffd98a; rotate: 15deg }
          h1 { margin: 0 0 .5em; color: #ffd98a; font-size: 1.5em; line-height: 1.3 }
          p { margin: 0 0 1em; text-wrap: pretty }
          p:last-child { margin-bottom: 0 }
          section + section { margin-top: 2em; padding-top: 2em; border-top: 1px solid #4b3f8f }
          button { margin: .5em 1em .5em 0; padding: .5em 1.8em; border: 0; border-radius: 2em; background: linear-gradient(#ffe3a0, #f0b04c); color: #120c38; font: inherit; font-weight: 600; cursor: pointer }
          label { display: block; margin-bottom: 1em }
          input { display: block; box-sizing: border-box; width: 100%; padding: .5em .8em; border: 0; border-radius: .6em; background: #f2ecff; color: #120c38; font: inherit }
          :focus-visible { outline: 2px solid #ffd98a; outline-offset: 2px }
          small { display: block; margin-top: 1em; color: #c4b8ea; line-height: 1.45 }
          small b { color: #ffd98a; letter-spacing: .1em }
          [role=alert] { color: #ffb0a0 }
          @media (max-width: 30em) { body { padding: 0 } main { padding: 1.5em; border-width: 0 0 2px; border-radius: 0 0 1.5em 1.5em } }
        </style>
        """;

    /// <summary>The same in English and in Russian, one below the other.</summary>
    /// <param name="english">The page's content as HTML; whatever comes from a request must be encoded.</param>
    public static Task Write(HttpContext context, string english, string russian) =>
        Send(context, $"""<html lang="en">{Style}<main><section>{english}</section><section lang="ru">{russian}</section></main></html>""");

    /// <summary>In the language that the caller has asked for.</summary>
    /// <inheritdoc cref="Write(HttpContext, string, string)"/>
    public static Task WriteIn(string language, HttpContext context, string text) => Send(context, $"""<html lang="{language}">{Style}<main><section>{text}</section></main></html>""");

    /// <summary>
    /// The headers come before WriteAsync because the first write starts the response, after which
    /// they can no longer be changed.
    /// </summary>
    static Task Send(HttpContext context, string html)
    {
        var headers = context.Response.Headers;
        // Everything is forbidden except what the pages use: the style element needs
        // 'unsafe-inline', and the form of a test payment, which posts to its own address, needs
        // 'self'. No other site can show a page in a frame.
        headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'";
        headers.CacheControl = "no-store"; // some pages work only once, and their addresses contain a key
        // Keeps the page's address, with any key in it, from being passed on to wherever the
        // player goes next.
        headers["Referrer-Policy"] = "no-referrer";
        context.Response.ContentType = "text/html; charset=utf-8";
        // Without the doctype browsers would fall back to their quirks mode and lay out the page
        // by older rules.
        return context.Response.WriteAsync("<!doctype html>\n" + html);
    }
}
