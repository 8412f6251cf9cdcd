/*
 * Describes each lesson as one row: the window it belongs to, its text key, where the balloon and
 * pointer hang, its timings, and the paths it touches. GetTipsData calls Row, and
 * WindowMgr.OpenTips hands the result to the Tips window. A number without a row gives null and a
 * retired one gives a bare object; OpenTips opens neither, but marks the lesson complete and
 * removes its waiting entry. Rows join into chains through next_id, which may cross windows:
 * Quests on MainPanel leads to QuestPage and then QuestChest, both on DailyQuestBriefing.
 */
using static LessonId;

// Where lessons point, and how they follow each other. Places are in canvas units from what they point at.
public sealed partial class CustomTipsData
{
    /// <summary>
    /// Only the Guests and Portrait lessons use this path, both on SalonLobby, and the three item
    /// paths below are built from it. Guests lifts and expects the grid with its three items,
    /// points at the grid alone and switches off just the items. Portrait takes the second entry,
    /// Item_2, for everything. The paths are plain strings that the compiler can't check, so a node
    /// renamed in the window must be renamed here too.
    /// </summary>
    const string Queue = "Aria/Top/Container/Clients/Viewport/Grid";

    /// <summary>The three who wait after the first visit.</summary>
    static string[] Waiting => [Queue + "/Item_1", Queue + "/Item_2", Queue + "/Item_3"];

    /// <summary>
    /// Builds a new object on each call, so a caller's changes don't reach the next one. The
    /// constructor sets the path lists to empty arrays, the braces then set flags, and the chained
    /// calls fill the lists last. On puts one path into three lists; a second call for the same
    /// list replaces it, which is why SalonLevel, lifting two nodes but pointing at one, sets its
    /// lists separately. Bet and DrawCard have no text key but do name a window, so IsEmpty stays
    /// false for them. Sale and CheapStart keep empty lists, while the retired numbers leave theirs
    /// null.
    /// </summary>
    static CustomTipsData? Row(int id) => id switch
    {
        WonStars => new CustomTipsData(WonStars, "LevelComplete", "tips006", WndElAnchor.center, new(0f, 258f), new(-360f, 0f), 90f)
            { next_id = GoOn, enable_arrow = true }
            .Lift("Center/Reward/Stars").Point("Center/Reward/Stars"),
        GoOn => new CustomTipsData(GoOn, "LevelComplete", "tips007", WndElAnchor.bottom, new(-372f, -350f), new(-171f, -55f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("Center/ButtonContinueMain/ButtonContinue"),
        TarotPiece => new CustomTipsData(TarotPiece, "CollectionTarot", "tips008", WndElAnchor.bottom, new(0f, 291f), new(326f, -18f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, enable_cheers_anim = true, tm_wait_show = .2f }
            .On("Body/Tarot1/ButtonApply/Button"),
        TarotLeave => new CustomTipsData(TarotLeave, "CollectionTarot", "tips009", WndElAnchor.bottom, new(-698f, -346f), new(-142f, -74f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("back/TopRight/Container/ButtonX"),
        Tarot => new CustomTipsData(Tarot, "MainPanel", "tips010", WndElAnchor.bottom, new(0f, -396f), new(-75f, -30f), 180f)
            { isrequired = true, enable_dark_back = true, enable_finger_left = true, tm_wait_show = .4f }
            .On("TopRight/Container/CardsTarot"),
        SlotPlace => new CustomTipsData(SlotPlace, "MainPanel", "tips028", WndElAnchor.bottom, new(-637f, -325f), new(0f, -156f), 180f)
            { enable_dark_back = true, enable_arrow = true }
            .Lift("TopRight/Container/ButtonSlot/Button").Point("TopRight/Container/ButtonSlot/Button"),
        Slot => new CustomTipsData(Slot, "MainPanel", "tips022", WndElAnchor.bottom, new(-637f, -325f), new(-240f, -45f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("TopRight/Container/ButtonSlot/Button"),
        FirstSpin => new CustomTipsData(FirstSpin, "SlotMachineGame", "tips023", WndElAnchor.center, new(0f, 450f), new(310f, -41f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, tm_wait_show = .2f }
            .On("Center/ButtonPlay"),
        Play => new CustomTipsData(Play, "MainPanel", "tips011", WndElAnchor.bottom, new(80f, 399f), new(0f, 169f))
            { enable_dark_back = true, enable_arrow = true }
            .On("Bottom/Container/ButtonPlay"),
        StarsWaitBefore => new CustomTipsData(StarsWaitBefore, "MainPanel", "tips014", WndElAnchor.bottom, new(0f, -396f), default)
            { isrequired = true, enable_dark_back = true }
            .On("TopRight/Container/CardsTarot"),
        TarotDeck => new CustomTipsData(TarotDeck, "CollectionTarot", "d5_r1", WndElAnchor.bottom, new(0f, 10f), default)
            { next_id = TarotPiece, tm_wait_show = .5f }
            .Point("Body/Tarot1/ButtonApply/Button"),
        StarsWait => new CustomTipsData(StarsWait, "MainPanel", "tips014", WndElAnchor.bottom, new(0f, -396f), new(0f, -156f), 180f)
            { enable_dark_back = true }
            .On("TopRight/Container/CardsTarot"),
        Event => new CustomTipsData(Event, "MainPanel", "ui_tle_text", WndElAnchor.center, new(-637f, 300f), new(-245f, -45f))
            { enable_dark_back = true, enable_finger_left = true }
            .On("BottomRight/Container/Grid/ButtonTLE/Button"),
        Talisman => new CustomTipsData(Talisman, "TLEPanel", "tips1002", WndElAnchor.bottom, new(-651f, 405f), new(0f, 288f))
            { enable_dark_back = true, enable_arrow = true, tm_wait_show = .2f }
            .On("BottomRight/Container/Grid/ButtonTalisman/Button"),
        Seance => new CustomTipsData(Seance, "SalonLobby", "tips100", WndElAnchor.bottom, new(80f, 399f), new(343f, -65f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true }
            .On("SafeAria/Bottom/Container/ButtonPlay"),
        Reputation => new CustomTipsData(Reputation, "SalonLobby", "tips101", WndElAnchor.left, new(489f, -412f), new(0f, -115f), 180f)
            { enable_dark_back = true, enable_arrow = true }
            .On("SafeAria/TopLeft/Container/Reputation"),
        Guests => new CustomTipsData(Guests, "SalonLobby", "tips102", WndElAnchor.top, new(80f, -487f), new(0f, -95f), 180f)
            { enable_dark_back = true, enable_arrow = true, tm_wait_show = .5f }
            .Lift([Queue, .. Waiting]).Expect([Queue, .. Waiting]).Point(Queue).Disable(Waiting),
        Portrait => new CustomTipsData(Portrait, "SalonLobby", "tips103", WndElAnchor.top, new(80f, -426f), new(0f, -143f), 180f)
            { enable_dark_back = true, enable_arrow = true, tm_wait_show = .5f }
            .On(Waiting[1]),
        SalonLevel => new CustomTipsData(SalonLevel, "SalonLobby", "tips104", WndElAnchor.left, new(657f, -486f), new(207f, -156f), 215f)
            { next_id = Perks, enable_dark_back = true, enable_arrow = true }
            .Lift("SafeAria/TopLeft/Container/SalonLevel", "SafeAria/TopLeft/Container/Reputation").Point("SafeAria/TopLeft/Container/SalonLevel")
            .Expect("SafeAria/TopLeft/Container/SalonLevel").Disable("SafeAria/TopLeft/Container/SalonLevel"),
        Perks => new CustomTipsData(Perks, "SalonLobby", "tips105", WndElAnchor.left, new(1000f, 0f), new(240f, 0f), -90f)
            { enable_dark_back = true, enable_arrow = true, tm_wait_show = .5f }
            .Lift("SafeAria/TopLeft/Container/Perks").Point("SafeAria/TopLeft/Container/Perks"),
        Notes => new CustomTipsData(Notes, "SalonProgress", "tips106", WndElAnchor.top, default, default, 180f)
            { tm_wait_show = .8f }
            .Point("Body/Note").Expect("Body/Note"),
        Note => new CustomTipsData(Note, "SalonProgress", "tips107", WndElAnchor.top, new(1204f, 0f), new(200f, 0f))
            { isrequired = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = .45f }
            .Point("Body/Note/Scroll View/Viewport/Grid/Item_0/Button").Expect("Body/Note/Scroll View/Viewport/Grid/Item_0/Button"),
        NextSeance => new CustomTipsData(NextSeance, "SalonLobby", "", WndElAnchor.top, new(1204f, 0f), new(343f, -65f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = .25f }
            .On("SafeAria/Bottom/Container/ButtonPlay"),
        ToTheLevels => new CustomTipsData(ToTheLevels, "SalonLobby", "", WndElAnchor.top, new(1204f, 0f), new(-75f, 5f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = .25f }
            .On("SafeAria/Bottom/Container2/Grid/ButtonSolitaire"),
        Quiz => new CustomTipsData(Quiz, "MainPanel", "tips108", WndElAnchor.bottom, new(-637f, -325f), new(-240f, -45f))
            { enable_dark_back = true, enable_finger_left = true }
            .On("BottomRight/Container/Grid/ButtonSalon/Button"),
        LastSeance => new CustomTipsData(LastSeance, "SalonLobby", "", WndElAnchor.top, new(1204f, 0f), new(343f, -65f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = .25f }
            .On("SafeAria/Bottom/Container/ButtonPlay"),
        ReputationGrows => new CustomTipsData(ReputationGrows, "SalonLobby", "tips110", WndElAnchor.left, new(489f, -412f), new(0f, -115f), 180f)
            { enable_arrow = true }
            .On("SafeAria/TopLeft/Container/Reputation"),
        PiggyOpens => new CustomTipsData(PiggyOpens, "PiggiBank", "tips_piggy_1", WndElAnchor.left, new(-780f, -412f), new(139f, -67f), 180f)
            { enable_dark_back = true, enable_finger_right = true }
            .On("ProgressBar/unlock_count"),
        PiggyPresents => new CustomTipsData(PiggyPresents, "PiggiBank", "piggy.notification.60%.bonus.desc", WndElAnchor.left, new(-987f, -248f), new(139f, -67f), 180f)
            { enable_dark_back = true, enable_finger_right = true }
            .On("ProgressBar/max_count"),
        PiggyBank => new CustomTipsData(PiggyBank, "PiggiBank", "piggy.notification.start.desc", WndElAnchor.center, new(110f, -480f), default, 180f)
            { enable_dark_back = true }
            .On("BackBlack"),
        PiggyReady => new CustomTipsData(PiggyReady, "PiggiBank", "piggy.notification.60%.desc", WndElAnchor.center, new(110f, -480f), default, 180f)
            { next_id = PiggyPresents, enable_dark_back = true }
            .On("BackBlack"),
        PiggyFull => new CustomTipsData(PiggyFull, "PiggiBank", "piggy.notification.100%.desc", WndElAnchor.center, new(110f, -480f), default, 180f)
            { enable_dark_back = true }
            .On("BackBlack"),
        Bet => new CustomTipsData(Bet, "Briefing", null, WndElAnchor.center, new(-221.5f, 418.56f), new(126f, -107f), 180f)
            { next_id = BetPlay, isrequired = true, enable_dark_back = true, enable_close_window_btn = true, enable_finger_right = true, enable_custom_message = true }
            .On("Body/ButtonPlus"),
        BetPlay => new CustomTipsData(BetPlay, "Briefing", "bet.tutor.2.desc", WndElAnchor.center, new(87.87f, 439f), new(126f, -107f), 180f)
            { isrequired = true, enable_dark_back = true, enable_close_window_btn = true, enable_finger_right = true }
            .On("Body/ButtonPlay"),
        PiggyLastChance => new CustomTipsData(PiggyLastChance, "PiggiBank", "tips_piggy_last_chanсe", WndElAnchor.center, new(110f, -480f), default, 180f)
            { enable_dark_back = true }
            .On("BackBlack"),
        Sale => new CustomTipsData(Sale, "Store", "sale.text.desc", WndElAnchor.center, default, default, 180f)
            { enable_dark_back = true },
        CheapStart => new CustomTipsData(CheapStart, "Briefing", "сheap.start.text.desc", WndElAnchor.center, default, default, 180f)
            { enable_dark_back = true },
        OwnSeance => new CustomTipsData(OwnSeance, "SalonLobby", "tips034", WndElAnchor.center, new(222f, 373f), new(240f, -45f), -90f)
            { next_id = DrawCard, isrequired = true, enable_dark_back = true, enable_finger_right = true }
            .On("SafeAria/Bottom/Container2/ButtonSalonPlayer"),
        DayCard => new CustomTipsData(DayCard, "MainPanel", "card_day_tutor", WndElAnchor.bottom, new(-637f, -325f), new(-240f, -45f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("BottomRight/Container/Grid/ButtonSalon/Button"),
        DayCardHelps => new CustomTipsData(DayCardHelps, "MainPanel", "tips032", WndElAnchor.center, new(0f, 300f), new(-115f, -45f), -90f)
            { next_id = Buff, isrequired = true, enable_dark_back = true, enable_finger_left = true, isnext_task_activate = true }
            .On("Bottom/Container/ButtonPlay"),
        Buff => new CustomTipsData(Buff, "Briefing", "tips033", WndElAnchor.center, new(-712f, 200f), new(-315f, 10f), -90f)
            { enable_dark_back = true, enable_finger_left = true }
            .On("Body/VerticalGroup/ButtonBuff"),
        DrawCard => new CustomTipsData(DrawCard, "BriefingSeancePlayer", null, WndElAnchor.center, default, new(580f, -70f), -90f)
            { isrequired = true, enable_dark_back = true, enable_finger_right = true }
            .On("Info/FlyCard/ButtonPlay"),
        Quests => new CustomTipsData(Quests, "MainPanel", "daily_quest_tutor1", WndElAnchor.center, new(0f, -350f), new(240f, -45f), -90f)
            { next_id = QuestPage, isrequired = true, enable_dark_back = true, enable_finger_right = true }
            .On("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage"),
        QuestPage => new CustomTipsData(QuestPage, "DailyQuestBriefing", "daily_quest_tutor2", WndElAnchor.center, new(-125f, -545f), new(-85f, -20f), -90f)
            { next_id = QuestChest, enable_dark_back = true }
            .On("GridBody"),
        QuestChest => new CustomTipsData(QuestChest, "DailyQuestBriefing", "daily_quest_tutor3", WndElAnchor.center, new(0f, 330f), new(0f, -350f), -90f)
            { enable_dark_back = true }
            .On("BackSliderMain"),
        9 or 10 or Undo or ExtraCards or Wild => new(), // kept in players' records, but nothing is shown
        _ => null,
    };
}
