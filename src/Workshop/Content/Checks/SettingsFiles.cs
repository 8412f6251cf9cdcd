/*
 * Reads the JSON settings of the game and reports values that contradict each other, the price
 * list or the types that the game reads them into. Check hands each file to its own method through
 * Read, which turns a missing or malformed file into a fault, so that the other files are still
 * checked. The first two files are named here, while those of the builds are found by reflection
 * in OfBuilds.
 */
using System.Reflection;
using System.Text.Json;

namespace Mirelune.Workshop;

/// <summary>
/// Settings outside the tables: the piggy bank of each place, what the configuration service answers, and what differs between builds.
/// </summary>
static class SettingsFiles
{
    const int Places = 8;

    public static void Check(Faults faults)
    {
        Read("PiggiBankJsonConfig.json", CheckPiggyBank);
        Read("ServerProperties.json", CheckProperties);
        foreach (var settings in OfBuilds()) Read(settings.Name + ".json", (file, faults) => CheckBuild(file, settings.Record, faults));

        void Read(string file, Action<string, Faults> check)
        {
            try { check(file, faults); }
            catch (Exception failure) when (failure is RecordJsonException or JsonException or IOException) { faults.Add(file, failure.Message); }
        }
    }

    static void CheckPiggyBank(string file, Faults faults)
    {
        var banks = RecordJson.Read<PiggiBankJsonConfig>(Text(file)).data;
        // Counting per place finds both kinds of slip: 0 is a place without a bank, 2 a place with
        // two.
        for (var place = 1; place <= Places; place++)
            if (banks.Count(bank => bank.location_id == place) is var count && count != 1) faults.Add(file, $"location_id {place} appears {count} times");

        foreach (var bank in banks)
        {
            void Fault(string what) => faults.Add(file, $"location_id {bank.location_id}, {what}");
            // The range is tested first because location_id serves as an index below: place 1
            // reads OfPlace[0] and place 8 reads OfPlace[7]. If the place's factor were 2 and the
            // purchase gave 500 plain entries, a bank on sale from 999 coins would be a fault and
            // one from 1000 would not.
            if (bank.location_id is < 1 or > Places) Fault("there is no such place");
            else if (bank.min_enabled_to_buy < Curve.OfPlace[bank.location_id - 1] * Curve.PlainEntries(Products.Usd("piggybank")))
                Fault("min_enabled_to_buy: a player who opens it that early would get more plain coins for the same money");
            if (bank.min_enabled_to_buy <= 0 || bank.min_enabled_to_buy > bank.max_coins) Fault("min_enabled_to_buy: a bank must hold something before it is sold, and be sold before it overflows");
            if (bank.level_reward <= 0) Fault("level_reward: the bank never fills");
            if (bank.rewards_data.Count < 2) Fault("rewards_data: two sets are needed to take turns");
        }
    }

    static void CheckProperties(string file, Faults faults)
    {
        var server = new PVServerManager();
        // The free step of an offer has no row in the price list, so its name is added by hand.
        var packs = TableFile.Get("Tables/Offer2/Offer2_TierType").Column("tier_name").Append(Offer3.free_name).ToHashSet();
        using var answers = JsonDocument.Parse(Text(file));
        foreach (var property in answers.RootElement.GetProperty("properties").EnumerateObject())
        {
            // Array.Find returns the enum's zero value when nothing matches, which can't be told
            // from a real match. That is why the next line tests the keys again before the type is
            // used.
            var type = Array.Find(Enum.GetValues<PVServerPropertyType>(), type => KeysOf(type).Contains(property.Name));
            if (!KeysOf(type).Contains(property.Name)) faults.Add(file, $"{property.Name}: the game asks for no such property");
            else if (server.GetParsedPropData(type, property.Value.ToString()) is not { } value) faults.Add(file, $"{property.Name}: the game can't read \"{property.Value}\"");
            else if (value is Offer3SPackData offer)
                foreach (var step in new[] { offer.t1, offer.t2, offer.t3 })
                    if (!packs.Contains(step.tn)) faults.Add(file, $"{property.Name}: there is no pack \"{step.tn}\"");
        }
    }

    /// <summary>
    /// Collects the settings objects held in static fields of the assembly that declares
    /// IContentSettings, so a new field there has its file checked without a change here. Open
    /// generic types are left out because their static fields can't be read without type arguments,
    /// and OfType drops fields that are null.
    /// </summary>
    static IEnumerable<IContentSettings> OfBuilds() => typeof(IContentSettings).Assembly.GetTypes()
        .Where(static type => !type.ContainsGenericParameters)
        .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(static field => field.FieldType.IsAssignableTo(typeof(IContentSettings)))
        .Select(static field => field.GetValue(null)).OfType<IContentSettings>();

    /// <summary>The game keeps its defaults for what it can't read, so a slip would stay unseen.</summary>
    static void CheckBuild(string file, Type record, Faults faults)
    {
        (Activator.CreateInstance(record) as BaseData)?.FromJson(Text(file));
        // The record was filled only to let a malformed file throw. The names are now read again
        // as plain JSON, since the filled record doesn't tell which of them it had no field for.
        using var settings = JsonDocument.Parse(Text(file));
        foreach (var setting in settings.RootElement.EnumerateObject())
        {
            // GetField finds public fields only and minds the case, so a name must match exactly.
            // Braces are taken out before an address is tested, because they aren't allowed in
            // one: a placeholder {id} is tested as id.
            if (record.GetField(setting.Name) is null) faults.Add(file, $"{setting.Name}: the game knows no such setting");
            else if (setting.Value.ToString() is var value && value.Contains("://") && !Uri.IsWellFormedUriString(value.Replace("{", "").Replace("}", ""), UriKind.Absolute))
                faults.Add(file, $"{setting.Name}: {value} is not an address");
        }
    }

    /// <summary>
    /// A type whose name ends in an underscore stands for two properties: a name like Sale_ gives
    /// sale_a and sale_b. Other names are used as they are, with their case.
    /// </summary>
    static string[] KeysOf(PVServerPropertyType type) =>
        type.ToString() is var name && name.EndsWith('_') ? [name.ToLowerInvariant() + "a", name.ToLowerInvariant() + "b"] : [name];

    static string Text(string file) => File.ReadAllText(Path.Combine(Repository.Content, file));
}
