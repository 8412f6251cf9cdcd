using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Mirelune.Services;

/// <summary>What a player agrees to before the first game, shown in his browser. A build with its own servers uses its own page.</summary>
static class TermsPage
{
    const string Title = "<h1>Terms of use and your data</h1>", RussianTitle = "<h1>Условия и ваши данные</h1>";

    const string Fun = """
        <p>Mirelune is yours to play for pleasure. Coins, stars and prizes are worth something only inside the game and can’t be turned into money.</p>
        """;

    const string RussianFun = """
        <p>Играйте в Мирелюн в своё удовольствие. Монеты, звёзды и призы чего-то стоят только в игре, обменять их на деньги нельзя.</p>
        """;

    const string AtHome = """
        <p>Your progress, your settings and notes about how the levels went lie in files on this computer. This edition sends them to nobody: the servers it talks to are part of the program and answer this computer alone.</p>
        <p>They are in the folder “Mirelune”, where your system keeps the data of its programs. Delete it, and everything the game knows about you is gone.</p>
        """;

    const string RussianAtHome = """
        <p>Ваш прогресс, настройки и записи о том, как прошли уровни, лежат в файлах на этом компьютере. Эта версия никому их не отправляет: её серверы работают внутри программы и отвечают только этому компьютеру.</p>
        <p>Это папка «Mirelune» там, где ваша система держит данные программ. Удалите её, и всё, что игра о вас знает, исчезнет.</p>
        """;

    const string Away = """
        <p>Your game plays on the server that this page comes from. It keeps a copy of your progress, the name you play under, your team and what you write there, so that you find them on your other devices too. Other players see your name, your stars, your team and what you write to it.</p>
        <p>Whoever gave you the server’s address runs it and answers for it. Ask there when you want your data deleted. Your settings and notes about how the levels went stay on your computer.</p>
        """;

    const string RussianAway = """
        <p>Ваша игра подключена к серверу, с которого открыта эта страница. На нём хранятся копия вашего прогресса, имя в игре, ваша команда и то, что вы ей пишете, чтобы всё это было с вами и на других устройствах. Другие игроки видят ваше имя, звёзды, команду и ваши сообщения в ней.</p>
        <p>За сервер отвечает тот, кто дал вам его адрес. К нему же обращайтесь, если захотите удалить свои данные. Настройки и записи о том, как прошли уровни, остаются на вашем компьютере.</p>
        """;

    /// <param name="alone">Whether the server is a program of its own, so that players' data leaves their computers.</param>
    public static void Map(IEndpointRouteBuilder app, bool alone) => app.MapGet("/terms", (HttpContext context) => alone
        ? Page.Write(context, Title + Fun + Away, RussianTitle + RussianFun + RussianAway)
        : Page.Write(context, Title + Fun + AtHome, RussianTitle + RussianFun + RussianAtHome));
}
