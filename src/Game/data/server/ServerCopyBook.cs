namespace Korva.Utilites;

/// <summary>Which copy of a player's progress goes on.</summary>
public enum ProgressChoice
{
    /// <summary>The server has nothing that isn't here.</summary>
    ours,

    /// <summary>He has played elsewhere only.</summary>
    theirs,

    /// <summary>He has played on both sides since they were last the same, so only he can tell.</summary>
    ask,
}

/// <summary>Compares the progress on this device with the copy on the game server, by what the player would miss.</summary>
public sealed class ServerCopyBook
{
    int takenBefore; // of the taken coins, those that the copy under way no longer holds

    public ServerCopyInfo Info { get; set; } = new();

    public ProgressChoice Compare(WrapData ours, WrapData theirs)
    {
        if (Info.wiped) return ProgressChoice.ours;
        var (here, there) = (MarkOf(ours), MarkOf(theirs));
        // of a copy that was sent when the game ended, nobody knows whether it has arrived
        if (there == here || IsKnown(there, Info.confirmed) || IsKnown(there, Info.sent)) return ProgressChoice.ours;
        var wins = DataMgr.CompareWrapData(ours, theirs);
        return wins <= 0 && (IsKnown(here, Info.confirmed) || DataMgr.GetWrapDataPlayerWinCount(ours) <= 0) ? ProgressChoice.theirs : ProgressChoice.ask;
    }

    public bool IsSame(WrapData a, WrapData b) => MarkOf(a) == MarkOf(b);

    /// <param name="number">Of the save on this device.</param>
    public void Send(WrapData ours, uint number) => (Info.sent, Info.number, takenBefore) = (MarkOf(ours), number, Info.taken);

    /// <summary>What was sent last has arrived.</summary>
    public void Confirm() => (Info.confirmed, Info.wiped, Info.taken) = (Info.sent, false, Math.Max(Info.taken - takenBefore, 0));

    /// <summary>Of the coins that lie in the server's copy, those that the player hasn't taken yet.</summary>
    public int NewCoins(int there) => Math.Max(there - Info.taken, 0);

    /// <summary>A copy of ours has arrived though the answer was lost. The next one is sent over it, and may be lost itself.</summary>
    /// <returns>true when that is news.</returns>
    public bool Recognise(WrapData theirs)
    {
        var known = Info.confirmed;
        return (Info.confirmed = MarkOf(theirs)) != known;
    }

    /// <summary>The player has seen this copy and has chosen.</summary>
    /// <param name="number">Of the save on this device that will hold his choice: without it he is asked again.</param>
    public void Settle(WrapData theirs, uint number)
    {
        Info.confirmed = Info.sent = MarkOf(theirs);
        Info.number = number;
    }

    /// <summary>The progress of this device is gone, or its last step: what it has sent before is no longer here, but only there.</summary>
    /// <returns>Whether there was anything to forget.</returns>
    public bool LoseOurs()
    {
        Info.taken = 0;
        if (Info.confirmed.Length + Info.sent.Length == 0) return false;
        (Info.confirmed, Info.sent, Info.home) = ("", "", 0);
        return true;
    }

    /// <summary>Whether somebody else than before has this account.</summary>
    public bool IsOfAnother(int account) => account != 0 && Info.account != 0 && account != Info.account;

    /// <returns>true when that is news.</returns>
    public bool BelongTo(int account)
    {
        if (account == 0 || account == Info.account) return false;
        Info.account = account;
        return true;
    }

    /// <summary>The server holds somebody else's copy now.</summary>
    public void Forget() => Info = new() { home = Info.confirmed.Length == 0 ? Info.home : Info.personal ? Info.account : 0 };

    /// <summary>The progress on this device is somebody else's, who finds it again in his own account.</summary>
    public bool IsForeign => Info is { confirmed: "", home: not 0 } && Info.home != Info.account;

    /// <summary>
    /// Wins, things, purchases, and what may give nothing: visits in the salon and cards of the day. What changes by itself, as times and counts of
    /// starts, doesn't matter.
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
        var moments = purchases.Sum(static purchase => (long)purchase.datePurchase); // the same pack may have been bought on either device
        return $"{Math.Max(DataMgr.GetWrapDataPlayerWinCount(data), 0)} {string.Join(' ', things)} {purchases.Length} {visits} {cards} {moments}";
    }

    // it comes back when the game ends in the middle of the talk
    static int CostOfTalk(WrapData data, int item) => data.pg is [var player, ..] && (int)player.paid_answer_item == item ? player.paid_answer_count : 0;

    // marks of older versions end earlier
    static bool IsKnown(string mark, string known) => $"{mark} ".StartsWith($"{known} ", StringComparison.Ordinal);
}
