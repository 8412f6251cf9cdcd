namespace Mirelune.Workshop.Levels;

/// <summary>The tables that only the collection knows; those that follow from the level files are written by the level tools.</summary>
static class RoadTables
{
    public static string Location(IEnumerable<Slot> slots) => Lines(slots
        .Select(s => $"{s.Id},0,0,{s.Level},0,{s.Type},\"{string.Join(',', s.Dial.Combos)}\",{s.Dial.Stars},{s.Jackpot},{s.Coins},{s.Chips},{s.Dial.Plus},{s.Wild},{s.Crescents}")
        .Prepend("id,extra_count,parent_placement,level_name,level_name_tips,level_type,combo_len,star_limit,jackpot,coins,chips,cardplus,wild,crescent"));

    public static string Event(Collection all) => Lines(all.Event
        .Select(e => $"{e.Id},0,{e.Level},{e.Explained},{e.Type},{EventPlan.Prediction(e, all.Event.Count)},{(EventPlan.RaisesTalisman(e.Id) ? 1 : 0)}")
        .Prepend("id,extra_count,level_name,level_name_tips,level_type,prediction,talisman"));

    public static string Luck() => Lines(DealSchedule.Rows
        .Select((r, i) => $"{i + 1},{(r.Again ? "true" : "false")},0,{r.Luck}")
        .Prepend("id,cycle,extra_count,fuu"));

    static string Lines(IEnumerable<string> lines) => string.Join('\n', lines) + "\n";
}
