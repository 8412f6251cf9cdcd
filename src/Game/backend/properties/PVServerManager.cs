/*
 * Turns the text pairs of the configuration service into typed values and hands them out by
 * property. LoadServerProperties asks the service, ServerPropertiesCB keeps the answer, and
 * LoadProperties picks the keys for the player's test group and parses them into a cache. Readers
 * go through TryGetPropertyValue or GetPropertyValue, which look in that cache first and then
 * among the built-in values, so they may be called before an answer has come.
 */
using System.Globalization;

/// <summary>
/// The remote properties of the game, and the player's test group that picks among them. Until the service has answered, or
/// when it leaves a property out, each has a built-in value.
/// </summary>
public sealed partial class PVServerManager : Singleton<PVServerManager>
{
    const string TestGroupKey = "tg_save";

    /// <summary>
    /// The last good answer in full, with the keys of both groups, so that ChangeTestGroup can pick
    /// again without asking the service.
    /// </summary>
    Dictionary<string, string> allProperties = [];
    readonly Dictionary<PVServerPropertyType, string> loadedProperties = [];
    /// <summary>
    /// Holds parsed values only. Text that fails to parse is still in loadedProperties but never
    /// gets here.
    /// </summary>
    readonly Dictionary<PVServerPropertyType, object> cachedProperties = [];
    string tg = "";

    /// <summary>
    /// Each value must be boxed in the type that GetParsedPropData makes for the same property, or
    /// readers would succeed only before or only after an answer. cup_offer_ has no entry, so
    /// reading it fails until the service sends one.
    /// </summary>
    static readonly Dictionary<PVServerPropertyType, object> defaultValues = new()
    {
        [PVServerPropertyType.dailyrewards_logic_] = 1,
        [PVServerPropertyType.piggybank_activation_lvl_] = 15,
        [PVServerPropertyType.piggybank_duration_] = 7200, // minutes
        [PVServerPropertyType.piggybank_cooldown_] = 2880, // minutes
        [PVServerPropertyType.slot_machine_chips_] = 2,
        [PVServerPropertyType.x2_ads_level_rewards_] = 5,
        [PVServerPropertyType.addcard_rewarded_lvl_] = 20,
        [PVServerPropertyType.shop_rewarded_cooldown_] = 10, // minutes
        [PVServerPropertyType.gold_reward_] = 60, // minutes
        [PVServerPropertyType.starbuff_duration_] = 60, // minutes
        [PVServerPropertyType.interstitial_on_off_] = 1,
        [PVServerPropertyType.start_level_discount_new_] = 5,
        [PVServerPropertyType.percent_level_discount_] = 10,
        [PVServerPropertyType.day_card_logic_price_] = 1,
        [PVServerPropertyType.tutorial_logic_] = 0,
        [PVServerPropertyType.inter_lvl_] = 7,
        [PVServerPropertyType.inter_timeout_] = 300, // seconds
        [PVServerPropertyType.noads_pcs_show_] = 5,
        [PVServerPropertyType.level_discount_tier_] = 1,
        [PVServerPropertyType.level_discount_time_] = 600, // seconds
        [PVServerPropertyType.level_price_discount_] = 15,
        [PVServerPropertyType.Sale_time] = DateTime.MinValue,
    };

    public Dictionary<string, string> All_properties => allProperties;
    public Dictionary<PVServerPropertyType, object> Default_Values => defaultValues;
    public Dictionary<PVServerPropertyType, string> Loaded_properties => loadedProperties;
    public Dictionary<PVServerPropertyType, object> Cashed_converted_properties => cachedProperties;
    public string GameID => "501";
    public string StoreID => "629";

    /// <summary>"A" or "B", drawn once for each player.</summary>
    public string TestGroup
    {
        get
        {
            // The field stays empty until the first read, which takes the group from the
            // preferences. Anything stored other than "A" or "B" leads to a new draw, which is
            // saved at once.
            if (tg.Length == 0) tg = App.Preferences.GetText(TestGroupKey);
            if (tg is not ("A" or "B")) KeepTestGroup(App.Random.Next(2) == 0 ? "A" : "B");
            return tg;
        }
    }

    public void ChangeTestGroup()
    {
        // Reading TestGroup first draws a group if the player has none yet, and that one is then
        // swapped.
        KeepTestGroup(TestGroup == "A" ? "B" : "A");
        LoadProperties(allProperties);
    }

    public void LoadServerProperties() => MPVSDK.ServerProperties.Get(GameID, StoreID, ServerPropertiesCB);

    public void ServerPropertiesCB(Dictionary<string, string> properties, bool hasError)
    {
        // The count is read before the error check, so the dictionary must not be null even on
        // failure; ServerProperties.Get passes an empty one.
        CDebug.Log($"[ServerPropertiesCB] Load proprtties, count {properties.Count}");
        if (hasError)
        {
            App.Log.Error("PropertiesCB error!");
            return;
        }
        // A failed request returns before this point, so the earlier answer and its parsed values
        // stay in use.
        allProperties = new(properties);
        LoadProperties(properties);
    }

    /// <summary>A property that a later answer leaves out keeps its value.</summary>
    public void LoadProperties(Dictionary<string, string> properties)
    {
        // Promotions are asked for at each load, a change of group included. Their answer waits a
        // frame, so the loop below has finished by then.
        GetPromo();
        foreach (var type in Enum.GetValues<PVServerPropertyType>())
        {
            var name = type.ToString();
            // For group "A", piggybank_duration_ becomes "piggybank_duration_a", all in lower
            // case. Sale_time has no underscore at its end and is looked up exactly as written.
            var key = name.EndsWith('_') ? (name + TestGroup).ToLowerInvariant() : name;
            if (!properties.TryGetValue(key, out var raw))
            {
                CDebug.Log($"[ServerPropertiesCB] Can't find property value : {key}");
                continue;
            }
            loadedProperties[type] = raw;
            // A null from the parser leaves the cache alone, so an earlier good value, or else the
            // built-in one, still counts.
            if (GetParsedPropData(type, raw) is { } value) cachedProperties[type] = value;
        }
    }

    public object? GetParsedPropData(PVServerPropertyType type, string raw)
    {
        // This only logs. For a number or the date, the empty text then fails to parse below and
        // ends as null.
        if (raw.Length == 0) App.Log.Error($"property type: {type} is empty");
        try
        {
            return type switch
            {
                PVServerPropertyType.cup_offer_ => RecordJson.Read<Offer3SPackData>(raw),
                PVServerPropertyType.Sale_time => DateTime.ParseExact(raw, "dd.MM.yyyy HH:mm:ss", GameCulture.Numbers),
                _ => int.Parse(raw, NumberStyles.Integer, GameCulture.Numbers),
            };
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            App.Log.Error($"Error parsing property data for type {type}: {failure.Message}\nData: {raw}");
            return null;
        }
    }

    /// <summary>The value, or the built-in one. A value that came damaged counts as not sent.</summary>
    public bool TryGetPropertyValue<T>(PVServerPropertyType type, out T? result)
    {
        if (cachedProperties.TryGetValue(type, out var value) || defaultValues.TryGetValue(type, out value))
        {
            // The type must fit exactly, since a boxed int is not converted: asking for a long
            // gives false and 0.
            result = value is T fitting ? fitting : default;
            return value is T;
        }
        CDebug.Log($"Can't find property value: {type}");
        result = default;
        return false;
    }

    public T? GetPropertyValue<T>(PVServerPropertyType type)
    {
        // On failure the caller gets the default of T, such as 0 or null, and the log is the only
        // sign that it isn't a real value.
        if (!TryGetPropertyValue<T>(type, out var value)) App.Log.Error($"Can't get property name : {type} as type {typeof(T).Name}");
        return value;
    }

    void KeepTestGroup(string group)
    {
        tg = group;
        App.Preferences.Set(TestGroupKey, group);
        App.Preferences.Save();
    }
}
