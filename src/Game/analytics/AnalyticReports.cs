/*
 * Routes each game event to the services, with its values renamed for them. Send looks in the
 * table of reports first, then in the milestones, and leaves the rest to SendOther, whose default
 * case passes purchases on to SendPurchase. Every path ends in services.Send, which drops what is
 * meant for a service that hasn't started. The only state kept between calls is the last profile,
 * against which SendProfile compares the new one.
 */
using static Korva.Utilites.AnalyticEventType;

namespace Korva.Utilites;

/// <summary>Turns the game's events into what each service is told, under the names that it knows.</summary>
public sealed partial class AnalyticReports(AnalyticServices services)
{
    (string Name, object? Value)[] profile = []; // as it was last reported

    /// <summary>Reports one event. Kinds that no service asks for are dropped.</summary>
    public void Send(SenderAnalyticComponent act)
    {
        // The order matters: a kind that is in both tables goes out only as a report, and a case
        // in SendOther is reached only by kinds that are in neither.
        if (reports.TryGetValue(act.type, out var report)) SendReport(report, act.param);
        else if (milestones.TryGetValue(act.type, out var milestone)) SendMilestone(milestone.Name, milestone.Trace);
        else SendOther(act);
    }

    void SendOther(SenderAnalyticComponent act)
    {
        var values = act.param;
        switch (act.type)
        {
            case d2d_offer3:
                SendNamed("Cumulative_Offer", act);
                break;
            case d2d_offer4:
                SendNamed("Limited Offer", act); // sic
                break;
            case session_duration:
                // The seconds are sorted into a length that becomes part of the event's name: 90
                // gives "af_session_duration_2m". A missing value counts as 0 and so as "1m".
                var length = "af_session_duration_" + LengthOf(Convert.ToInt32(Value(values, 0)));
                SendMilestone(length, $" OnSessionDuration time={Value(values, 0)}, event:[{length}]");
                break;
            case complete_loc:
                var place = $"af_complete_loc_{Value(values, 0)}";
                SendMilestone(place, $" OnLocComplete time={Value(values, 0)}, event:[{place}]");
                break;
            case ореn_taro: // sic: three letters are Cyrillic, here and in the name
                SendMilestone($"af_ореn_taro_{Value(values, 0)}_{Value(values, 1)}", $" OnOpenTaro card_num={Value(values, 0)}, piece_num:[{Value(values, 1)}]");
                break;
            case tutorial:
                SendTutorial(Convert.ToInt32(values[AnalyticParam.item_id]));
                break;
            case d2d_levelup:
                services.Send(AnalyticType.dev2dev, "level_up", ("level", Value(values, 0)));
                break;
            case d2d_end_progression_event:
                services.Send(AnalyticType.dev2dev, "finish_progression", ("name", $"{Value(values, 0)}"));
                break;
            case d2d_set_user_profile:
                SendProfile();
                break;
            default:
                SendPurchase(act);
                break;
        }
    }

    void SendMilestone(string name, string trace)
    {
        // The trace is logged before the send, so it appears even while the service hasn't
        // started.
        CDebug.Log("Analytic: AppsFlyer_FB" + trace);
        services.Send(AnalyticType.appsflyer, name);
    }

    /// <summary>
    /// Values lists names split by '|'. A plain name takes the next slot, "name=param" reads that
    /// parameter and uses no slot, '$' in front sends the value as text, and "-" skips a slot. With
    /// "level|-|$place=item_id|score", level comes from slot 0, place from item_id as text, and
    /// score from slot 2.
    /// </summary>
    void SendReport(Report report, AnalyticMap values)
    {
        // Splitting an empty text would give one empty name, on which name[0] fails, so a report
        // without values gets an empty list.
        var names = report.Values.Length == 0 ? [] : report.Values.Split('|');
        var told = new List<(string, object?)>(names.Length);
        var slot = 0;
        for (var i = 0; i < names.Length; i++)
        {
            var name = names[i];
            var from = AnalyticParam.item_value + slot;
            if (name.IndexOf('=') is > 0 and var at)
            {
                from = Enum.Parse<AnalyticParam>(name[(at + 1)..]);
                name = name[..at];
            }
            else slot++;
            // This comes after slot++, so the skipped value still uses up its slot. It comes
            // before the lookup, so its absence isn't logged.
            if (name == "-") continue;

            var isText = name[0] == '$';
            if (isText) name = name[1..];
            if (!values.TryGetValue(from, out var value))
            {
                // The position in the list decides, "-" included. With required = 2, a gap in the
                // first two entries drops the whole event, while a later one is logged and sent as
                // 0 or as empty text.
                App.Log.Error(i < report.required ? $"[analytic] {report.Name} parameter is {from} null" : $"Analytic: can't find param {from}");
                if (i < report.required) return;
                value = isText ? "" : 0;
            }
            told.Add((name, isText ? $"{value}" : value));
        }
        services.Send(AnalyticType.dev2dev, report.Name, [.. told]);
    }

    void SendNamed(string name, SenderAnalyticComponent act)
    {
        var told = new (string, object?)[act.custom_field_pool.Count];
        for (var i = 0; i < told.Length; i++)
        {
            var field = act.custom_field_pool[i];
            // Numbers keep their type, so they stay numbers in the statistics; all else becomes
            // text, and null becomes empty.
            told[i] = (field.name, field.type is "int" or "double" ? field.value : $"{field.value}");
        }
        services.Send(AnalyticType.dev2dev, name, told);
    }

    /// <summary>The service marks the first step and the last with numbers of its own.</summary>
    void SendTutorial(int step)
    {
        // Step 1 sends -1 and then 1; step 34 sends 34 and then -2. Steps below 1 send nothing,
        // those between go out once.
        const int first = 1, last = 34, begun = -1, done = -2;

        if (step < first) return;
        if (step == first) Tell(begun);
        Tell(step);
        if (step == last) Tell(done);

        void Tell(int number) => services.Send(AnalyticType.dev2dev, "tutorial", ("step", number));
    }

    /// <summary>Reports the profile when it has changed; most saves don't change it.</summary>
    void SendProfile()
    {
        var before = profile;
        profile =
        [
            ("Coins_Balance", dataMgr.GetPlayerItemCount(PlayerItemType.coins)),
            ("WildCard", dataMgr.GetPlayerItemCount(PlayerItemType.wild)),
            ("Undo", dataMgr.GetPlayerItemCount(PlayerItemType.undo)),
            ("Extra_5_Cards", dataMgr.GetPlayerItemCount(PlayerItemType.extra)),
            ("Free_Ticket", dataMgr.GetPlayerItemCount(PlayerItemType.free)),
            ("Played_Levels", dataMgr.GetPlayerWinLevel()),
        ];
        // The pairs are compared in order by name and by boxed value, not by reference. The first
        // call compares with an empty array, so it always reports.
        if (!profile.SequenceEqual(before)) services.Send(AnalyticType.dev2dev, "profile", profile);
    }

    /// <summary>The limits belong to the shorter length: 60 seconds are still one minute.</summary>
    static string LengthOf(int seconds) => seconds switch
    {
        <= 60 => "1m",
        <= 120 => "2m",
        <= 300 => "5m",
        <= 600 => "10m",
        <= 1200 => "20m",
        _ => "20+m",
    };

    /// <summary>
    /// Slots count on from item_value in the enum's numeric order, so moving members of
    /// AnalyticParam changes what is read here and in SendReport. A gap is logged and read as 0.
    /// </summary>
    static object? Value(AnalyticMap values, int slot)
    {
        var from = AnalyticParam.item_value + slot;
        if (values.TryGetValue(from, out var value)) return value;
        App.Log.Error($"Analytic: can't find param {from}");
        return 0;
    }
}
