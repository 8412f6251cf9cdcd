/*
 * Puts together the packs sold in offers and the calendar of when they run. WriteOffers fills the
 * tables of Offer1 to Offer4, then calls WriteCalendar for the dates of the last three. Offer
 * turns the price of a tier into a pack by way of PlainEntries and a gain, while Variants repeats
 * a row builder over payer group, price class and variant, with mixes from tastes. The welcome
 * pack counts its coins at WelcomeEntry, packs from Offer at Dearest.
 */
using static Mirelune.Workshop.Curve;

namespace Mirelune.Workshop;

static partial class Economy
{
    const int WelcomeEntry = 500; // coins; the offer is seen on the first day

    /// <summary>What a payer group likes in its two variants. The worth for a dollar is the same for all.</summary>
    static readonly string[][] tastes = [["first steps", "second chances"], ["second chances", "bit of all"], ["jokers", "bit of all"], ["jokers", "first steps"]];

    static void WriteOffers()
    {
        // PlainEntries(.99) is 4, so the pack is worth 12 entries, or 6000 coins at WelcomeEntry.
        // The same .99 goes into Less and the usd column, and the three must agree.
        var welcome = Pack.Fill(PlainEntries(.99) * 3, "start", WelcomeEntry, 500);
        TableWriter.Write("Offer1", "pack coins free plus undo wild sale label currency realcount usd androidstorid iosstorid wsastorid",
            [[1, welcome.Coins, welcome.Free, welcome.Extra, welcome.Undo, welcome.Wild, welcome.Less(.99, WelcomeEntry), "", "", "", .99, Products.Id("offer.welcome"), "", ""]]);

        string[][] two = [["offertier1", "offertier3"], ["offertier3", "offertier5"], ["offertier5", "offertier9"], ["offertier9", "offertier16"]];
        TableWriter.Write("Offer2/Offer2", $"user_category tier_type variant tier1_name tier2_name discount1 sale1 coins1 discount2 sale2 coins2 {ItemColumns(1, 6)} {ItemColumns(2, 6)}",
            Variants(two, (tiers, _, left, right) =>
            {
                // In group 1, variant 1 gives the small pack "first steps" and the large one
                // "second chances"; variant 2 swaps them. The higher gain gives the dearer pack
                // more over its plain worth.
                var (small, large) = (Offer(tiers[0], 1.5, left), Offer(tiers[1], 1.6, right));
                return
                [
                    tiers[0], tiers[1], small.Less(Products.Usd(tiers[0])), 0, small.Coins, 0, large.More(Products.Usd(tiers[1])), large.Coins,
                    .. small.Items(6), .. large.Items(6),
                ];
            }));

        string[][] three = [["offertier2", "offertier4"], ["offertier4", "offertier7"], ["offertier7", "offertier11"], ["offertier7", "offertier11"]];
        TableWriter.Write("Offer3/Offer3", $"user_category tier_type variant tier1_name tier2_name tier3_name sale1 coins1 sale2 coins2 sale3 coins3 {ItemColumns(1, 4)} {ItemColumns(2, 4)} {ItemColumns(3, 4)}",
            Variants(three, (tiers, variant, left, right) =>
            {
                var gift = variant == 1 ? new Pack(500, Free: 1, Undo: 1) : new Pack(250, Extra: 1, Wild: 1);
                var (small, large) = (Offer(tiers[0], 1.5, left), Offer(tiers[1], 1.7, right));
                return
                [
                    "free", tiers[0], tiers[1], 0, gift.Coins, small.More(Products.Usd(tiers[0])), small.Coins, large.More(Products.Usd(tiers[1])), large.Coins,
                    .. gift.Items(4), .. small.Items(4), .. large.Items(4),
                ];
            }));

        TableWriter.Write("Offer4/Offer4", $"user_category variant tier_name coins {ItemColumns(1, 5)}",
            from category in Enumerable.Range(1, 4)
            from variant in Enumerable.Range(1, 2)
            let pack = Offer($"halfhour{category}", 1.8, tastes[category - 1][variant - 1])
            select (object[])[category, variant, $"halfhour{category}", pack.Coins, .. pack.Items(5)]);
        WriteCalendar();
    }

    /// <summary>Tickets take the place of the coins that rounding has left over.</summary>
    static Pack Offer(string tier, double gain, string mix)
    {
        var worth = PlainEntries(Products.Usd(tier)) * gain;
        var pack = Pack.Fill(worth, mix, Dearest);
        // Takes the coins, counted in entries, that exceed the share LeastCoins of the worth, and
        // divides them by the worth of a ticket. Rounding goes to the nearest, so 2.6 tickets
        // become 3 and the coins can end up to half a ticket below that share.
        var spare = (int)Math.Round(((double)pack.Coins / Dearest - Pack.LeastCoins * worth) / Pack.FreeWorth);
        // Each added ticket takes its worth out of the coins, so the total stays about the same
        // but for the rounding in Nice.
        return spare <= 0 ? pack : pack with { Free = pack.Free + spare, Coins = Nice(pack.Coins - spare * Pack.FreeWorth * Dearest) };
    }

    /// <summary>A row for each payer group, price class and variant. The second variant swaps the tastes.</summary>
    static IEnumerable<object[]> Variants(string[][] tiers, Func<string[], int, string, string, object[]> fill) =>
        from category in Enumerable.Range(1, 4)
        from type in Enumerable.Range(1, 4)
        from variant in Enumerable.Range(1, 2)
        let taste = tastes[category - 1]
        select (object[])[category, type, variant, .. fill(tiers[type - 1], variant, taste[variant - 1], taste[2 - variant])];

    /// <summary>From Friday to Sunday noon the first two offers take turns; the short one comes every other Wednesday.</summary>
    static void WriteCalendar()
    {
        // The position counts: lists 0, 1 and 2 become the managers of Offer2, Offer3 and Offer4.
        var calendars = new List<object[]>[] { [], [], [] };
        var end = new DateOnly(2030, 12, 31);
        var week = 0;
        for (var friday = new DateOnly(2026, 1, 2); friday <= end; friday = friday.AddDays(7), week++)
        {
            calendars[week % 2].Add([$"{friday:yy_MM_dd}", 172800]);
            // The Wednesday needs its own test: the last Friday falls in week 260, an even one,
            // and its Wednesday would lie a day past the end.
            if (week % 2 == 0 && friday.AddDays(5) <= end) calendars[2].Add([$"{friday.AddDays(5):yy_MM_dd}", 86400]);
        }
        for (var offer = 0; offer < calendars.Length; offer++)
            TableWriter.Write($"Offer{offer + 2}/Offer{offer + 2}Manager", "datestart timeduration", calendars[offer]);
    }

    /// <summary>
    /// The doubled braces leave {0} for Numbered to fill, so tier 1 passes on item1_{0}
    /// item1_{0}_count. The count must equal the one given to Items, or cells shift against the
    /// header.
    /// </summary>
    static string ItemColumns(int tier, int count) => TableWriter.Numbered($"item{tier}_{{0}} item{tier}_{{0}}_count", count);
}
