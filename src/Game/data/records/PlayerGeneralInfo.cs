// Each line is a saved value: the field carries its key in the save file, the property its name in the game.
// Keys, their order and odd spellings are fixed by the saves that players have.

/// <summary>How far the player has come, and many small flags and counters for what he was shown, has taken and has chosen.</summary>
public sealed class PlayerGeneralInfo : BaseData<PlayerGeneralInfo>
{
    /// <summary>
    /// RollOver looks at the number already stored, not at the new one. From 2147483637 a step of 1
    /// still stores 2147483638; the next assignment then stores 10, whatever it was given, even 0.
    /// The limit lies 9 below int.MaxValue, so a counter raised by at most 10 at a time never
    /// stores a wrapped number. Code that writes the field directly skips the check.
    /// </summary>
    public int ac; public int appstartcount { get => ac; set => ac = RollOver(ac, value); }
    /// <summary>
    /// Goes through RollOver although it is a moment and not a counter: once the stored time has
    /// reached the limit, the next time assigned is dropped and 10 is stored.
    /// </summary>
    [Moment(Moment.own)] public int ast; public int appstarttime { get => ast; set => ast = RollOver(ast, value); }
    public int apt; public int appplaytime { get => apt; set => apt = RollOver(apt, value); }
    [Moment(Moment.own)] public int dbd; public int dailybonusday { get => dbd; set => dbd = value; }
    /// <summary>
    /// Carries no Moment mark, while the server time below has one, so code that picks out moments
    /// by their mark passes this one by.
    /// </summary>
    public int dbct; public int dailybonus_chek_time { get => dbct; set => dbct = value; }
    [Moment(Moment.stays)] public int dbsct; public int dailybonus_chek_server_time { get => dbsct; set => dbsct = value; }
    public int dbcc; public int dailybonus_prew_check_time { get => dbcc; set => dbcc = value; }
    [Moment(Moment.stays)] public int dbscc; public int dailybonus_prew_check_server_time { get => dbscc; set => dbscc = value; }
    public int dbc; public int dailybonuscount { get => dbc; set => dbc = value; }
    /// <summary>
    /// Nothing here raises placement_cycle when this index starts over, so a caller has to change
    /// both. The same holds for extra_index and extra_cycle.
    /// </summary>
    public int cli; public int placement_index { get => cli; set => cli = value; }
    public int clc; public int placement_cycle { get => clc; set => clc = value; }
    /// <summary>
    /// Short keys don't follow the names: cl is play_location, cli the placement index and wll
    /// load_location. They also differ by class, as cli is play_level_index in PlayerTLEInfo, so
    /// look at the class before reading a key.
    /// </summary>
    public int cl; public int play_location { get => cl; set => cl = value; }
    public int ei; public int extra_index { get => ei; set => ei = value; }
    public int ec; public int extra_cycle { get => ec; set => ec = value; }
    public int wll; public int load_location { get => wll; set => wll = value; }
    /// <summary>
    /// In this class any number but 0 reads as true. PlayerStatisticInfo and PlayerTLEInfo take
    /// only 1 as true, so don't carry a getter over from one to the other.
    /// </summary>
    public int ruv; public bool rateusvote { get => ruv != 0; set => ruv = value ? 1 : 0; }
    public int rusc; public int rateusshowcount { get => rusc; set => rusc = value; }
    public int rud; public int rateusdayshow { get => rud; set => rud = value; }
    public int ftj; public bool fistteamjoined { get => ftj != 0; set => ftj = value ? 1 : 0; }
    /// <summary>
    /// PlayerTables.General hands out the first record of this table and creates one if there is
    /// none, so a new player starts with this empty string and not with null.
    /// </summary>
    public string pn = ""; public string playername { get => pn; set => pn = value; }
    public int cs; public bool ischatstarted { get => cs != 0; set => cs = value ? 1 : 0; }
    public int fcs; public bool isfreecoinsstarted { get => fcs != 0; set => fcs = value ? 1 : 0; }
    public int das; public bool is_diff_assisten_started { get => das != 0; set => das = value ? 1 : 0; }
    public int d2dti; public int d2dtutorilaId { get => d2dti; set => d2dti = value; }
    /// <summary>
    /// Unsigned, so ids up to 4294967295 fit. Cast to int, those above 2147483647 would come out
    /// negative.
    /// </summary>
    public uint lmid; public uint last_msg_id { get => lmid; set => lmid = value; }
    public int lec; public int level_extra_count { get => lec; set => lec = value; }
    public int fbl; public bool is_fb_login { get => fbl != 0; set => fbl = value ? 1 : 0; }
    public int xbt; public int xbt_number { get => xbt; set => xbt = value; }
    public int nct; public int next_chips_time { get => nct; set => nct = value; }
    public int nsct; public int next_server_chips_time { get => nsct; set => nsct = value; }
    public int nrct; public int next_real_chips_time { get => nrct; set => nrct = value; }
    public int t6t; public int tips_6_timer_sm { get => t6t; set => t6t = value; }
    public int lat; public int last_active_tips { get => lat; set => lat = value; }
    public int pxbt; public bool press_xbt { get => pxbt != 0; set => pxbt = value ? 1 : 0; }
    public string apv = ""; public string app_version { get => apv; set => apv = value; }
    public int tg; public int test_group { get => tg; set => tg = value; }
    public int oe; public bool is_offer_enabled { get => oe != 0; set => oe = value ? 1 : 0; }
    [Moment(Moment.date)] public int ost; public int offer_start_time { get => ost; set => ost = value; }
    /// <summary>
    /// Is cleared in the copy made for a save, unlike offer_start_time, so after a restart the
    /// start is known and the buy time is 0.
    /// </summary>
    [Moment(Moment.date)] public int obt; public int offer_buy_time { get => obt; set => obt = value; }
    public int fso; public bool is_offer_show { get => fso != 0; set => fso = value ? 1 : 0; }
    public int ssi; public int salon_seance_index { get => ssi; set => ssi = value; }
    public int ssc; public bool salon_seance_complete { get => ssc != 0; set => ssc = value ? 1 : 0; }
    public int ssso; public bool salon_seance_show_open { get => ssso != 0; set => ssso = value ? 1 : 0; }
    public int sssc; public bool salon_seance_show_complete { get => sssc != 0; set => sssc = value ? 1 : 0; }
    public int sli; public int salon_level_index { get => sli; set => sli = value; }
    public int sbi; public int salon_blitz_index { get => sbi; set => sbi = value; }
    public int lcs; public int last_crescent_show { get => lcs; set => lcs = value; }
    public int lnn; public int last_note_show { get => lnn; set => lnn = value; }
    public int pbt; public bool is_biggi_bank_tutorial { get => pbt != 0; set => pbt = value ? 1 : 0; }
    public int pl; public int player_level { get => pl; set => pl = value; }
    public int xt; public bool is_show_xbet2_tutor { get => xt != 0; set => xt = value ? 1 : 0; }
    public int xxt; public bool is_show_xbet4_tutor { get => xxt != 0; set => xxt = value ? 1 : 0; }
    public int scdt; public bool is_show_card_day_tutor { get => scdt != 0; set => scdt = value ? 1 : 0; }
    /// <summary>
    /// The field has the enum-like type itself, while paid_answer_item keeps an int and casts. A
    /// change to how SalonCardsPlayer is stored therefore touches this key directly.
    /// </summary>
    public SalonCardsPlayer ctp; public SalonCardsPlayer card_type_player { get => ctp; set => ctp = value; }
    public int ftps; public bool first_time_player_seance { get => ftps != 0; set => ftps = value ? 1 : 0; }
    /// <summary>
    /// Has the same Moment mark as day_card_time but passes through RollOver, which day_card_time
    /// doesn't.
    /// </summary>
    [Moment(Moment.unixGift)] public int clds; public int check_last_day_seance { get => clds; set => clds = RollOver(clds, value); }
    [Moment(Moment.unixGift)] public int codl; public int check_one_day_left { get => codl; set => codl = RollOver(codl, value); }
    public int ccc; public bool can_change_card { get => ccc != 0; set => ccc = value ? 1 : 0; }
    /// <summary>
    /// Independent of set_buff_active: assigning a time doesn't switch the buff on, nor does a
    /// passed time switch it off.
    /// </summary>
    public int sbt; public int set_buff_time { get => sbt; set => sbt = RollOver(sbt, value); }
    public int sba; public bool set_buff_active { get => sba != 0; set => sba = value ? 1 : 0; }
    public int pcdc; public int player_card_day_count { get => pcdc; set => pcdc = value; }
    /// <summary>
    /// The mark says that a number below zero is a legal value here, so don't read it as a damaged
    /// save.
    /// </summary>
    [MayBeNegative] public int op; public int offer_pack { get => op; set => op = value; }
    public int ftsop; public bool first_time_salon_open_session { get => ftsop != 0; set => ftsop = value ? 1 : 0; }
    /// <summary>
    /// Survives a save, while no_ads_offer_first_time_session, close to it in name, is cleared in
    /// the copy.
    /// </summary>
    public int ona; public bool offer_no_ads { get => ona != 0; set => ona = value ? 1 : 0; }
    public int ic; public int inter_count { get => ic; set => ic = value; }
    public int naofts; public bool no_ads_offer_first_time_session { get => naofts != 0; set => naofts = value ? 1 : 0; }
    public int ds; public bool discount_status { get => ds != 0; set => ds = value ? 1 : 0; }
    public int fds; public bool first_discount_session { get => fds != 0; set => fds = value ? 1 : 0; }
    public int lc; public bool level_complete { get => lc != 0; set => lc = value ? 1 : 0; }
    public int fttd; public bool first_time_tutor_daily { get => fttd != 0; set => fttd = value ? 1 : 0; }
    /// <summary>
    /// A number, not a flag, yet it is cleared with the flags of one run, so what it holds is gone
    /// after a restart.
    /// </summary>
    public int sar; public int star_after_reward { get => sar; set => sar = value; }
    [Moment(Moment.unixGift)] public int dct; public int day_card_time { get => dct; set => dct = value; }
    public string qa = ""; public string quiz_answers { get => qa; set => qa = value; }
    /// <summary>
    /// The cast isn't checked: a saved number that PlayerItemType doesn't name is passed on as it
    /// is. A new record holds 0, so the property gives whichever item has that number; look at
    /// paid_answer_count as well.
    /// </summary>
    public int pai; public PlayerItemType paid_answer_item { get => (PlayerItemType)pai; set => pai = (int)value; }
    public int pac; public int paid_answer_count { get => pac; set => pac = value; }

    /// <summary>Some flags last for one run of the game and aren't saved.</summary>
    public override PlayerGeneralInfo CreateCopy()
    {
        // The clearing must be done on the copy. PlayerTables.Copy calls this while play goes on,
        // and the live record has to keep its flags for the rest of the run.
        var copy = base.CreateCopy();
        // Assigns the fields and not the properties, since the chain needs one type and several of
        // the properties are bool. If discount_status is true during a save, the game still sees
        // true, but the copy holds 0 and reads as false. Add a field here to make it last for one
        // run only; leave it out and it is saved.
        copy.obt = copy.ftsop = copy.naofts = copy.ds = copy.fds = copy.lc = copy.sar = 0;
        return copy;
    }

    // a counter that would overflow starts again at 10
    static int RollOver(int stored, int value) => stored < 2147483638 ? value : 10;
}
