// Each line is a saved value: the field carries its key in the save file, the property its name in the game.
// Keys, their order and odd spellings are fixed by the saves that players have.

/// <summary>How many of one kind of item the player holds, and how many he has ever got and spent.</summary>
public sealed class PlayerItemInfo : BaseData<PlayerItemInfo>
{
    /// <summary>
    /// A plain int with no cast to PlayerItemType, so callers convert it themselves. It tells the
    /// rows of the table apart, and a lookup through PlayerTables.Row has to compare it.
    /// </summary>
    public int pt; public int playerType { get => pt; set => pt = value; }
    /// <summary>
    /// The setter doesn't touch the totals. To give 3 items to a player who holds 5, a caller sets
    /// count to 8 and also adds 3 to total_get; spending 2 lowers count and raises total_spend by
    /// 2.
    /// </summary>
    [MainValue] public int c; public int count { get => c; set => c = value; }
    public int tg; public int total_get { get => tg; set => tg = value; }
    public int ts; public int total_spend { get => ts; set => ts = value; }
}

/// <summary>How far the levels of one type were played.</summary>
public sealed class PlayerLevelIndexInfo : BaseData<PlayerLevelIndexInfo>
{
    /// <summary>
    /// Serves as the key of the row: there is one index for a level type, and a type not met before
    /// starts at index 0 when PlayerTables.Row creates its row.
    /// </summary>
    public string lt = ""; public string level_type { get => lt; set => lt = value; }
    public int i; public int index { get => i; set => i = value; }
}

/// <summary>
/// Five counters that are stored independently. None is derived from another, so wincount and
/// main_wincount have to be raised separately.
/// </summary>
public sealed class PlayerTotalStat : BaseData<PlayerTotalStat>
{
    [MainValue] public int wc; public int wincount { get => wc; set => wc = value; }
    public int los; public int losecount { get => los; set => los = value; }
    public int mwc; public int main_wincount { get => mwc; set => mwc = value; }
    public int sc; public int total_start_count { get => sc; set => sc = value; }
    public int lsc; public int level_start_count { get => lsc; set => lsc = value; }
}

/// <summary>Paces the harder deck plans: b1 and b2 are the medium and the high plan, e0 and e1 levels without and with extra cards.</summary>
public sealed class PlayerLevelCounter : BaseData<PlayerLevelCounter>
{
    /// <summary>
    /// The four plan and level pairs have separate numbers, so pacing one pair doesn't move the
    /// others. Each pair has three: next_count_start, current_count and next_count.
    /// </summary>
    public int nscb1e0; public int next_count_start_b1_e0 { get => nscb1e0; set => nscb1e0 = value; }
    public int nscb2e0; public int next_count_start_b2_e0 { get => nscb2e0; set => nscb2e0 = value; }
    public int nscb1e1; public int next_count_start_b1_e1 { get => nscb1e1; set => nscb1e1 = value; }
    public int nscb2e1; public int next_count_start_b2_e1 { get => nscb2e1; set => nscb2e1 = value; }
    public int cb1e0; public int current_count_b1_e0 { get => cb1e0; set => cb1e0 = value; }
    /// <summary>
    /// Mind the spelling: the e0 keys are nb1ce0 and nb2ce0, the e1 keys ncb1e1 and ncb2e1. Making
    /// them alike would lose the saved numbers.
    /// </summary>
    public int nb1ce0; public int next_count_b1_e0 { get => nb1ce0; set => nb1ce0 = value; }
    public int cb2e0; public int current_count_b2_e0 { get => cb2e0; set => cb2e0 = value; }
    public int nb2ce0; public int next_count_b2_e0 { get => nb2ce0; set => nb2ce0 = value; }
    public int cb1e1; public int current_count_b1_e1 { get => cb1e1; set => cb1e1 = value; }
    public int ncb1e1; public int next_count_b1_e1 { get => ncb1e1; set => ncb1e1 = value; }
    public int cb2e1; public int current_count_b2_e1 { get => cb2e1; set => cb2e1 = value; }
    public int ncb2e1; public int next_count_b2_e1 { get => ncb2e1; set => ncb2e1 = value; }
}

public sealed class PlayerStatisticInfo : BaseData<PlayerStatisticInfo>
{
    /// <summary>
    /// The only number in this record that doesn't start at 0, so a social_type of 0 means that it
    /// was assigned or read, not that the record is new.
    /// </summary>
    public int st = 5; public int social_type { get => st; set => st = value; }
    public string sid = ""; public string social_id { get => sid; set => sid = value; }
    public int gf; public int social_ingame_friend { get => gf; set => gf = value; }
    public int rs; public int chat_room_stus { get => rs; set => rs = value; }
    /// <summary>
    /// The unsigned fields from here on can't go below zero: in unchecked arithmetic, taking 1 from
    /// 0 gives 4294967295. Compare before subtracting.
    /// </summary>
    public uint crid; public uint chat_room_id { get => crid; set => crid = value; }
    public uint cmc; public uint chat_msg_count { get => cmc; set => cmc = value; }
    public uint chsc; public uint chat_help_send { get => chsc; set => chsc = value; }
    public uint chgc; public uint chat_help_get { get => chgc; set => chgc = value; }
    public uint gtp; public uint global_top_player { get => gtp; set => gtp = value; }
    public uint gtt; public uint global_top_team { get => gtt; set => gtt = value; }
    public uint sn; public uint session_number { get => sn; set => sn = value; }
    public int bw; public int buy_wild_count { get => bw; set => bw = value; }
    public int bu; public int buy_undo_count { get => bu; set => bu = value; }
    public int be; public int buy_extra_count { get => be; set => be = value; }
    /// <summary>
    /// Only 1 reads as true, so a stored 2 is false here, though it would be true for the flags
    /// tested with != 0.
    /// </summary>
    public int te; public bool is_tle_event { get => te == 1; set => te = value ? 1 : 0; }
}

/// <summary>
/// Has no flag or time: that a row with the id exists is all it can tell. Creating a row just to
/// look one up, as PlayerTables.Row does, would therefore record the achievement.
/// </summary>
public sealed class PlayerAchievInfo : BaseData<PlayerAchievInfo>
{
    public int id; public int achievId { get => id; set => id = value; }
}

/// <summary>What the player has reached in one run of the event.</summary>
public sealed class PlayerTLEInfo : BaseData<PlayerTLEInfo>
{
    public int t; public int tle_type { get => t; set => t = value; }
    public int cli; public int play_level_index { get => cli; set => cli = value; }
    [Moment(Moment.stays)] public int st; public int start_time { get => st; set => st = value; }
    /// <summary>
    /// Like is_talisman_upgrade_reward, true only for exactly 1.
    /// </summary>
    public int c; public bool is_complete { get => c == 1; set => c = value ? 1 : 0; }
    public int lec; public int level_extra_count { get => lec; set => lec = value; }
    /// <summary>
    /// Its Moment mark differs from that of start_time, so the two times aren't treated as one
    /// kind; keep the marks when moving the lines.
    /// </summary>
    [Moment(Moment.gift)] public int ltt; public int last_time_talisman { get => ltt; set => ltt = value; }
    public int tl; public int talisman_level { get => tl; set => tl = value; }
    public int tr; public bool is_talisman_upgrade_reward { get => tr == 1; set => tr = value ? 1 : 0; }
}

/// <summary>Stars put into one piece of a collected card.</summary>
public sealed class PlayerTarotData : BaseData<PlayerTarotData>
{
    /// <summary>
    /// The row is found by card_index and peace_index together. Stars for piece 1 of card 2 lie in
    /// the row with 2 and 1; a search by the card alone would return whichever piece comes first.
    /// </summary>
    public int ci; public int card_index { get => ci; set => ci = value; }
    public int pi; public int peace_index { get => pi; set => pi = value; }
    public int sc; public int star_count { get => sc; set => sc = value; }
}

/// <summary>
/// active and complete are set separately, so completing a tip doesn't make it inactive.
/// </summary>
public sealed class PlayerCustomTipsInfo : BaseData<PlayerCustomTipsInfo>
{
    public int id; public int tipsid { get => id; set => id = value; }
    public int act; public bool active { get => act != 0; set => act = value ? 1 : 0; }
    public int cmp; public bool complete { get => cmp != 0; set => cmp = value ? 1 : 0; }
}

/// <summary>Whether the lesson of a level mechanic was given.</summary>
public sealed class PlayerLevelTipsInfo : BaseData<PlayerLevelTipsInfo>
{
    /// <summary>
    /// An int key for the mechanic. A missing row and a row with complete false both mean that the
    /// lesson wasn't given, so creating the row on a first look changes nothing.
    /// </summary>
    public int gfm; public int field_modifier { get => gfm; set => gfm = value; }
    public int c; public bool complete { get => c != 0; set => c = value ? 1 : 0; }
}

/// <summary>State of a story dialogue, by its place in the list of dialogues.</summary>
public sealed class PlayerDialogInfo : BaseData<PlayerDialogInfo>
{
    /// <summary>
    /// Ties the state to a position, not to a name. If a dialogue were inserted at place 3, the
    /// state saved for the old one there would pass to the new one, so add dialogues at the end.
    /// </summary>
    public int i; public int index { get => i; set => i = value; }
    public int c; public bool is_complete { get => c != 0; set => c = value ? 1 : 0; }
    public int a; public bool is_activated { get => a != 0; set => a = value ? 1 : 0; }
}

/// <summary>
/// A row for one note number; show stays false until a caller sets it, also in a row that was just
/// created.
/// </summary>
public sealed class PlayerNoteShowInfo : BaseData<PlayerNoteShowInfo>
{
    public int n; public int note_number { get => n; set => n = value; }
    public int s; public bool show { get => s != 0; set => s = value ? 1 : 0; }
}

public sealed class PlayerSlotInfo : BaseData<PlayerSlotInfo>
{
    /// <summary>
    /// Neither this field nor cct has a property, so game code uses the key itself, and a new name
    /// would break both the callers and the saves.
    /// </summary>
    public int clt;
    public int cct;
    /// <summary>
    /// May be negative, yet starts at 0, so a new row already holds index 0. Check the range before
    /// using it to index an array.
    /// </summary>
    [MayBeNegative] public int si; public int reward_index { get => si; set => si = value; }
    /// <summary>
    /// Says something about reward_index but isn't updated with it, so set both when the reward
    /// changes.
    /// </summary>
    public int bi; public bool is_base_index { get => bi != 0; set => bi = value ? 1 : 0; }
    public int sn; public int slot_number { get => sn; set => sn = value; }
    public int sb; public bool is_buy { get => sb != 0; set => sb = value ? 1 : 0; }
    public int rl; public int reward_level { get => rl; set => rl = value; }
    [Moment(Moment.gift)] public int lrt; public int last_rewarded_show_time { get => lrt; set => lrt = value; }
}

public sealed class PlayerSlotItemsInfo : BaseData<PlayerSlotItemsInfo>
{
    /// <summary>
    /// The key is xbtn here but xbt in PlayerGeneralInfo, for the same property name; the two
    /// values are stored separately.
    /// </summary>
    public int xbtn; public int xbt_number { get => xbtn; set => xbtn = value; }
    public int rw; public int reward { get => rw; set => rw = value; }
    /// <summary>
    /// The keys rnn and rsn differ by one letter, and both are plain ints, so a mix-up would
    /// compile. Neither is checked against the slots that exist.
    /// </summary>
    public int rnn; public int next_slot_number { get => rnn; set => rnn = value; }
    public int rsn; public int restart_slot_number { get => rsn; set => rsn = value; }
}
