namespace Korva.Utilites;

/// <summary>Which copy of his progress the player goes on with.</summary>
public enum ProgressChoice
{
    /// <summary>The server has nothing that isn't here.</summary>
    ours,

    /// <summary>He has played only elsewhere.</summary>
    theirs,

    /// <summary>He has played on both since they were last equal, so he has to choose.</summary>
    ask,
}

/// <summary>
/// Tells whether a player goes on with the progress on this device or with the copy on the game server. It remembers two copies by what they hold: the last
/// that both sides had ("confirmed"), and the one sent after it, which may have arrived or not ("sent"). While the server has one of these, he hasn't
/// played elsewhere. When it has another and nothing has changed here, he has played only there. Otherwise he has played on both sides.
/// </summary>
public sealed class ServerCopyBook
{
    int takenBefore; // coins taken before the last copy was sent, which therefore lacks them

    public ServerCopyInfo Info { get; private set; } = new();

    /// <summary>What is remembered of the server that he played on last time, if it was another one.</summary>
    public ServerCopyInfo? Previous { get; private set; }

    /// <summary>
    /// Who plays with friends on one evening and alone on the next changes servers each time. Each has a copy of its own, and a number of its own for the
    /// account.
    /// </summary>
    /// <param name="server">Empty when the game runs without one.</param>
    public void Open(ServerCopyInfo saved, string server)
    {
        (Info, Previous) = (saved, null);
        AdoptOlder([saved, .. saved.others], server);
        if (server.Length == 0 || server == saved.server) return;
        if (saved.server.Length > 0)
        {
            Info = Array.Find(saved.others, other => other.server == server) ?? new();
            Info.others = [.. saved.others.Where(other => other != Info), saved];
            (Info.player, saved.others, Previous) = (saved.player, [], saved);
        }
        Info.server = server;
    }

    // Older versions named a server by its key alone, and before that not at all. The first server with that key is taken for it.
    static void AdoptOlder(ServerCopyInfo[] copies, string server)
    {
        if (server.Length == 0 || copies.Any(copy => copy.server == server)) return;
        var older = Array.Find(copies, copy => copy.server.Length == 0 ? copy.confirmed.Length > 0 : server.StartsWith($"{copy.server}.", StringComparison.Ordinal));
        if (older is not null) (older.server, older.knowsPlayer) = (server, true);
    }

    /// <summary>What is on this device no longer continues what the other servers have: they are compared anew.</summary>
    /// <param name="number">The local save up to which it does; 0 = none.</param>
    /// <returns>Whether there was anything to forget.</returns>
    public bool LoseOthers(uint number = 0) => Info.others.Where(other => other.number == 0 || other.number > number).Count(Lose) > 0;

    public ProgressChoice Compare(WrapData ours, WrapData theirs)
    {
        if (Info.wiped) return ProgressChoice.ours;
        var (here, there) = (MarkOf(ours), MarkOf(theirs));
        // the last copy may have arrived without our hearing of it, when the game ended too soon
        if (there == here || IsKnown(there, Info.confirmed) || IsKnown(there, Info.sent)) return ProgressChoice.ours;
        var wins = DataMgr.CompareWrapData(ours, theirs);
        return wins <= 0 && (IsKnown(here, Info.confirmed) || DataMgr.GetWrapDataPlayerWinCount(ours) <= 0) ? ProgressChoice.theirs : ProgressChoice.ask;
    }

    public bool IsSame(WrapData a, WrapData b) => MarkOf(a) == MarkOf(b);

    /// <param name="number">Of the save on this device.</param>
    public void Send(WrapData ours, uint number) => (Info.sent, Info.number, takenBefore) = (MarkOf(ours), number, Info.taken);

    /// <summary>What was sent last has arrived.</summary>
    public void Confirm() => (Info.confirmed, Info.wiped, Info.taken) = (Info.sent, false, Math.Max(Info.taken - takenBefore, 0));

    /// <summary>How many of the coins in the server's copy the player hasn't taken yet.</summary>
    public int NewCoins(int there) => Math.Max(there - Info.taken, 0);

    /// <summary>Our copy has arrived though the answer was lost. That is noted, since the next copy may never arrive.</summary>
    /// <returns>true when that is news.</returns>
    public bool Recognise(WrapData theirs)
    {
        var known = Info.confirmed;
        return (Info.confirmed = MarkOf(theirs)) != known;
    }

    /// <summary>The player has seen this copy and has chosen.</summary>
    /// <param name="number">Of the save that will hold his choice. If that is lost, he is asked again.</param>
    public void Settle(WrapData theirs, uint number)
    {
        Info.confirmed = Info.sent = MarkOf(theirs);
        Info.number = number;
    }

    /// <summary>The progress on this device, or its last part, is lost: what was sent before now exists only on the server.</summary>
    /// <returns>Whether there was anything to forget.</returns>
    public bool LoseOurs() => Lose(Info);

    // the accounts stay whose they are
    static bool Lose(ServerCopyInfo copy)
    {
        copy.taken = 0;
        if (copy.confirmed.Length + copy.sent.Length == 0) return false;
        (copy.confirmed, copy.sent, copy.home) = ("", "", 0);
        return true;
    }

    /// <summary>Whether this is another account than before.</summary>
    public bool IsOfAnother(int account) => account != 0 && Info.account != 0 && account != Info.account;

    /// <returns>true when that is news.</returns>
    public bool BelongTo(int account)
    {
        if (account == 0 || account == Info.account) return false;
        Info.account = account;
        return true;
    }

    /// <summary>Somebody has signed in. What is bought from now on is his, even if the server still takes him for whoever was here before.</summary>
    /// <returns>true when that is news.</returns>
    public bool SignIn(string person, PlayerPurchaseInfo[] purchases)
    {
        if (person == Info.person) return false;
        Info.person = person;
        if (Info is { personal: true, confirmed.Length: > 0 }) Info.earlierOrders = [.. purchases.Select(static purchase => purchase.orderid)];
        return true;
    }

    /// <summary>The server holds somebody else's copy now.</summary>
    /// <param name="ours">Is left to whoever had the account, if that has all that he paid for.</param>
    public void Forget(WrapData ours) => Info = new()
    {
        server = Info.server, knowsPlayer = Info.knowsPlayer, others = Info.others,
        person = Info.person, earlierOrders = Info.earlierOrders,
        home = Info.confirmed.Length == 0 ? Info.home : Info.personal && !Unconfirmed(ours.pp ?? []).Any(IsEarlier) ? Info.account : 0,
    };

    /// <summary>The progress on this device is somebody else's, and safe in his account.</summary>
    public bool IsForeign => Info is { confirmed: "", home: not 0 } && Info.home != Info.account;

    /// <summary>It was paid for while somebody else was signed in.</summary>
    public bool IsEarlier(PlayerPurchaseInfo purchase) => Info.earlierOrders.Contains(purchase.orderid);

    /// <summary>Purchases that the last confirmed copy lacks. New ones are always added at the end.</summary>
    PlayerPurchaseInfo[] Unconfirmed(PlayerPurchaseInfo[] purchases)
    {
        var (known, moments) = (purchases.Length, Info.confirmed.Split(' ')[^1]);
        while (known > 0 && $"{Moments(purchases[..known])}" != moments) known--;
        return purchases[known..];
    }

    /// <summary>
    /// What the player would miss, as a text to compare: wins, items, visits in the salon, cards of the day and purchases. What changes by itself,
    /// such as times, is left out.
    /// </summary>
    static string MarkOf(WrapData data)
    {
        var things = from item in data.pi ?? []
                     let count = item.count + CostOfTalk(data, item.playerType)
                     where count != 0
                     orderby item.playerType
                     select $"{item.playerType}:{count}";
        var (visits, cards) = data.pg is [var player, ..] ? (player.salon_seance_index, player.player_card_day_count) : (0, 0);
        var purchases = data.pp ?? [];
        return $"{Math.Max(DataMgr.GetWrapDataPlayerWinCount(data), 0)} {string.Join(' ', things)} {purchases.Length} {visits} {cards} {Moments(purchases)}";
    }

    // tells the same pack bought on two devices apart
    static long Moments(PlayerPurchaseInfo[] purchases) => purchases.Sum(static purchase => (long)purchase.datePurchase);

    // the price of an answer is given back when the game ends during the talk
    static int CostOfTalk(WrapData data, int item) => data.pg is [var player, ..] && (int)player.paid_answer_item == item ? player.paid_answer_count : 0;

    // older versions wrote shorter marks
    static bool IsKnown(string mark, string known) => $"{mark} ".StartsWith($"{known} ", StringComparison.Ordinal);
}
