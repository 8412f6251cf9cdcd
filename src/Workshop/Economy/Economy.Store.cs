/*
 * Writes the shop and the tables of prices that go with it. WriteStore makes one table for each
 * step of the Curve, building its rows through the local functions Coins and Bundle, which both
 * end in Row. Shop rows carry a tier name and leave the price columns empty; WritePrices writes
 * prices and store ids by tier name from Products.
 */
using static Mirelune.Workshop.Curve;

namespace Mirelune.Workshop;

static partial class Economy
{
    /// <summary>The same shop at every stage of the game; only the coins grow with the entry.</summary>
    static void WriteStore()
    {
        for (var stage = 0; stage < Steps.Length; stage++)
        {
            var entry = Steps[stage].Entry;
            // The list starts empty for each stage, and Row numbers a pack by the rows already
            // there, so the order of the calls below is the numbering of the shop.
            var rows = new List<object[]>();
            Row("rewvideo", new Pack(0), "Store_Video", "");
            Bundle(1, "start", 1.35);
            Coins(1);
            Coins(2);
            Bundle(2, "help", 1.4);
            Coins(3);
            Coins(4);
            Bundle(3, "even", 1.5);
            Coins(5);
            Coins(6);
            TableWriter.Write($"Store/StoreGS{stage + 1}", "pack page one_off type coins free plus undo wild chips star texture flagsprite flagtext sale sale_inapp tier_name label " +
                "discount_base_label currency realcount usd androidstorid iosstorid wsastorid", rows);

            // The price fixes the number of entries, and the stage turns them into coins. A price
            // of 4.99 would give 23 entries: 5750 coins at an entry of 250, and 8050, rounded to
            // 8000, at 350.
            void Coins(int size) => Row("tier", new Pack(Nice(PlainEntries(Products.Usd($"pack{size}")) * entry)), $"Store_Coins{size}", $"pack{size}");

            // The gain rises with the size, from 1.35 to 1.5, and only the third bundle gets the
            // flag.
            void Bundle(int size, string mix, double gain) =>
                Row("bundle", Pack.Fill(PlainEntries(Products.Usd($"bundle{size}")) * gain, mix, entry), $"Store_Bundle{size}", $"bundle{size}", isBest: size == 3);

            void Row(string type, Pack pack, string texture, string tier, bool isBest = false) => rows.Add(
            [
                rows.Count + 1, 1, "false", type, pack.Coins, pack.Free, pack.Extra, pack.Undo, pack.Wild, 0, 0, texture,
                isBest ? "Store_Flag" : "", isBest ? "store_flag_value" : "", "", "", tier, "", "", "", "", "", "", "", "",
            ]);
        }
    }

    static void WritePrices()
    {
        TableWriter.Write("Offer2/Offer2_TierType", "tier_name tier_type androidstorid iosstorid wsastorid androidstorid_usd iosstorid_usd wsastorid_usd label currency realcount",
            Products.Tiers.Select(tier => (object[])[tier, Products.PriceClass(tier), Products.Id(tier), "", "", Products.Usd(tier), "", "", "", "", ""]));

        // who paid how much, and how long ago; the days must differ, since the first row that fits decides
        TableWriter.Write("Offer2/Offer2_UserType", "user_type user_category recently_time gross_min gross_max is_default",
        [
            ["guest", 1, 30, -1, 0, 1], ["supporter", 2, 60, 0, 10, 0], ["friend", 3, 61, 10, 50, 0], ["patron", 4, 62, 50, 1000000, 0], ["returning", 2, 36500, 0, 1000000, 0],
        ]);
        // GoldenChips also goes into the constants as slotBuyChips, so changing it there keeps
        // both tables in step.
        TableWriter.Write("SlotMachine/Slot_Store", "pack chips label currency realcount usd androidstorid iosstorid wsastorid",
            [[1, GoldenChips, "", "", "", Products.Usd("slotmachine1"), Products.Id("slotmachine1"), "", ""]]);
        // The two rows differ only in their pack number; goods and times are zero, and both point
        // to the same product.
        TableWriter.Write("DailyCard/DailyCard_offer", "pack active playercategory timeduration timedelay titletextkey coins1 free1 wild1 plus1 undo1 sale1 usd1 label1 realcount1 androidstorid1 iosstorid1 amazonstorid1 currency",
            Enumerable.Range(1, 2).Select(pack => (object[])[pack, 1, 0, 0, 0, "card_day_title", 0, 0, 0, 0, 0, 0, Products.Usd("daycard"), "", "", Products.Id("daycard"), "", "", ""]));
    }
}
