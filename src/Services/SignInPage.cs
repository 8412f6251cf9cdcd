using System.Text.Encodings.Web;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>The social network's own page: a player signs in to the network in his browser, and the game only learns who he is.</summary>
sealed class SignInPage(Visits visits, Social people, Callers callers, Action<string> log)
{
    const string Address = "/sign-in";

    public void Map(IEndpointRouteBuilder app)
    {
        app.MapPost(Address, Begin);
        app.MapPost(Address + "/drop", async context => visits.Drop((await context.ReadForm())["ticket"].ToString()));
        app.MapGet(Address + "/{key}", context => Show(context, Find(context)));
        app.MapPost(Address + "/{key}", Answer);
    }

    /// <summary>A game asks for a page. The ticket, which only the game may know, isn't in the address, since browsers remember those.</summary>
    async Task Begin(HttpContext context)
    {
        var language = (await context.ReadForm())["lang"] == "ru" ? "ru" : "en";
        if (!callers.MayTry(context) || visits.Begin() is not { } visit)
        {
            context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return;
        }
        await context.Response.WriteAsJsonAsync(new { page = $"{Address}/{visit.Key}?lang={language}&number={visit.Number}", ticket = visit.Ticket });
    }

    async Task Answer(HttpContext context)
    {
        var form = await context.ReadForm();
        var (visit, name) = (Find(context), form["name"].ToString());
        if (visit is not null)
        {
            var mayTry = callers.MayTry(context);
            var person = mayTry ? people.Recognise(name, form["word"].ToString()) : 0;
            log($"{Address} {(person == 0 ? "refused" : "done")}");
            if (person == 0 && visit.Person == 0)
            {
                context.Response.StatusCode = mayTry ? StatusCodes.Status403Forbidden : StatusCodes.Status429TooManyRequests;
                await Ask(context, visit, name);
                return;
            }
            if (!visits.Answer(visit, person)) visit = null; // somebody else has signed in to this game
        }
        await Show(context, visit);
    }

    Visits.Visit? Find(HttpContext context) => visits.Find(context.GetRouteValue("key")?.ToString());

    Task Show(HttpContext context, Visits.Visit? visit)
    {
        if (visit is { Person: 0 }) return Ask(context, visit);
        if (visit is not null)
        {
            var hosts = HtmlEncoder.Default.Encode(string.Join(", ", people.Hosts(visit.Person)));
            return Write(context,
                "<h1>You’re in</h1><p>Go back to the game.</p>" + (hosts.Length > 0 ? $"<p>You were invited by: <b>{hosts}</b></p>" : ""),
                "<h1>Вы вошли</h1><p>Возвращайтесь в игру.</p>" + (hosts.Length > 0 ? $"<p>Вас приглашали: <b>{hosts}</b></p>" : ""));
        }
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Write(context,
            "<h1>This page has done its work</h1><p>Would you like to log in? Press “Log in” in the game, and it opens a new one.</p>",
            "<h1>Эта страница своё отслужила</h1><p>Хотите войти? Нажмите в игре «Войти», и она откроет новую.</p>");
    }

    /// <param name="refused">The name that was refused.</param>
    static Task Ask(HttpContext context, Visits.Visit visit, string? refused = null)
    {
        var isOften = context.Response.StatusCode == StatusCodes.Status429TooManyRequests;
        return Write(context,
            Form("Test log-in", "Any name will do. The word proves on another device that it’s you, so remember it.",
                isOften ? "Too many tries. Wait a minute, then try again." : "That isn’t the word for this name. Try again or take another name.",
                $"The game shows the number <b>{visit.Number}</b>. If yours shows another one or none, close this page.", "Your name", "Your word (4 letters or more)", "Log in"),
            Form("Пробный вход", "Подойдёт любое имя. По слову вас узнают на другом устройстве, запомните его.",
                isOften ? "Слишком много попыток. Подождите минуту и попробуйте снова." : "У этого имени другое слово. Попробуйте ещё раз или возьмите другое имя.",
                $"В игре показан номер <b>{visit.Number}</b>. Если у вас другой номер или его нет, закройте эту страницу.", "Ваше имя", "Ваше слово (от 4 букв)", "Войти"));

        string Form(string title, string text, string wrong, string number, string name, string word, string enter) => $"""
            <h1>{title}</h1><p>{text}</p><p><small>{number}</small></p>{(refused is null ? "" : $"<p role=\"alert\">{wrong}</p>")}
            <form method="post">
            <label>{name}<input name="name" required maxlength="{Social.LongestName}" autocomplete="username" value="{HtmlEncoder.Default.Encode(refused ?? "")}"{(refused is null ? " autofocus" : "")}></label>
            <label>{word}<input name="word" type="password" required minlength="{Social.ShortestWord}" maxlength="{Social.LongestWord}" autocomplete="current-password"{(refused is null ? "" : " autofocus")}></label>
            <button>{enter}</button>
            </form>
            """;
    }

    static Task Write(HttpContext context, string english, string russian) =>
        context.Request.Query["lang"] == "ru" ? Page.WriteIn("ru", context, russian) : Page.WriteIn("en", context, english);
}
