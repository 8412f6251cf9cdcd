using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>What a player agrees to before the first game, for his browser. A build with servers of its own names a page of its own.</summary>
static class TermsPage
{
    const string Page = """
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
        </style>
        <main>
          <section>
            <h1>Terms of use and your data</h1>
            <p>Mirelune is yours to play for pleasure. Coins, stars and prizes are worth something only inside the game and can’t be turned into money.</p>
            <p>Your progress, your settings and notes about how the levels went lie in files on this computer. This edition sends them to nobody: the servers it talks to are part of the program and answer this computer alone.</p>
            <p>Delete the game’s folder, and everything it knows about you is gone.</p>
          </section>
          <section lang="ru">
            <h1>Условия и ваши данные</h1>
            <p>Играйте в Мирелуну в своё удовольствие. Монеты, звёзды и призы чего-то стоят только в игре, обменять их на деньги нельзя.</p>
            <p>Ваши успехи, настройки и записи о том, как прошли уровни, лежат в файлах на этом компьютере. Эта версия никому их не отправляет: её серверы работают внутри программы и отвечают только этому компьютеру.</p>
            <p>Удалите папку игры, и всё, что она о вас знает, исчезнет.</p>
          </section>
        </main>
        </html>
        """;

    public static void Map(IEndpointRouteBuilder app) =>
        app.MapGet("/terms", static (HttpContext context) => Results.Text(Page, "text/html").ExecuteAsync(context));
}
