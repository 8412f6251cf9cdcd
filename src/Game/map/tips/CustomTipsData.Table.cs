// Where lessons point, and how they follow each other. Places are in canvas units from what they point at.
public sealed partial class CustomTipsData
{
    static CustomTipsData? Row(int id) => id switch
    {
        1 => new CustomTipsData(1, "LevelComplete", "tips006", WndElAnchor.center, new(0f, 258f), new(-360f, 0f), 90f)
            { next_id = 2, enable_arrow = true }
            .Lift("Center/Reward/Stars").Point("Center/Reward/Stars"),
        2 => new CustomTipsData(2, "LevelComplete", "tips007", WndElAnchor.bottom, new(-372f, -350f), new(-171f, -55f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("Center/ButtonContinueMain/ButtonContinue"),
        3 => new CustomTipsData(3, "CollectionTarot", "tips008", WndElAnchor.bottom, new(0f, 291f), new(326f, -18f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, enable_cheers_anim = true, tm_wait_show = 0.2f }
            .On("Body/Tarot1/ButtonApply/Button"),
        4 => new CustomTipsData(4, "CollectionTarot", "tips009", WndElAnchor.bottom, new(-698f, -286f), new(-142f, -74f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("back/TopRight/Container/ButtonX"),
        5 => new CustomTipsData(5, "MainPanel", "tips010", WndElAnchor.bottom, new(0f, -396f), new(-75f, -30f), 180f)
            { isrequired = true, enable_dark_back = true, enable_finger_left = true, tm_wait_show = 0.4f }
            .On("TopRight/Container/CardsTarot"),
        6 => new CustomTipsData(6, "MainPanel", "tips028", WndElAnchor.bottom, new(-637f, 341f), new(0f, 293f))
            { enable_dark_back = true, enable_arrow = true }
            .Lift("BottomRight/Container/Grid/ButtonSlot/Button").Point("BottomRight/Container/Grid/ButtonSlot/Button"),
        7 => new CustomTipsData(7, "MainPanel", "tips022", WndElAnchor.bottom, new(-637f, -325f), new(-240f, -45f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("TopRight/Container/ButtonSlot/Button"),
        8 => new CustomTipsData(8, "SlotMachineGame", "tips023", WndElAnchor.center, new(0f, 450f), new(310f, -41f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, tm_wait_show = 0.2f }
            .On("Center/ButtonPlay"),
        11 => new CustomTipsData(11, "MainPanel", "tips011", WndElAnchor.bottom, new(80f, 399f), new(0f, 169f))
            { enable_dark_back = true, enable_arrow = true }
            .On("Bottom/Container/ButtonPlay"),
        12 => new CustomTipsData(12, "MainPanel", "tips014", WndElAnchor.bottom, new(0f, -396f), default)
            { isrequired = true, enable_dark_back = true }
            .On("TopRight/Container/CardsTarot"),
        13 => new CustomTipsData(13, "CollectionTarot", "d5_r1", WndElAnchor.bottom, new(0f, 10f), default)
            { next_id = 3, tm_wait_show = 0.5f }
            .Point("Body/Tarot1/ButtonApply/Button"),
        14 => new CustomTipsData(14, "MainPanel", "tips014", WndElAnchor.bottom, new(0f, -396f), new(0f, -156f), 180f)
            { enable_dark_back = true }
            .On("TopRight/Container/CardsTarot"),
        16 => new CustomTipsData(16, "TLEPanel", "tips1002", WndElAnchor.bottom, new(-651f, 405f), new(0f, 288f))
            { enable_dark_back = true, enable_arrow = true, tm_wait_show = 0.2f }
            .On("BottomRight/Container/Grid/ButtonTalisman/Button"),
        17 => new CustomTipsData(17, "SalonLobby", "tips100", WndElAnchor.bottom, new(80f, 399f), new(343f, -65f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true }
            .On("SafeAria/Bottom/Container/ButtonPlay"),
        18 => new CustomTipsData(18, "SalonLobby", "tips101", WndElAnchor.left, new(489f, -412f), new(0f, -187f), 180f)
            { next_active_id = 19, next_wait_time = 0f, enable_dark_back = true, enable_arrow = true }
            .On("SafeAria/TopLeft/Container/Reputation"),
        19 => new CustomTipsData(19, "SalonLobby", "tips102", WndElAnchor.top, new(80f, -487f), new(0f, -238f), 180f)
            { next_active_id = 20, next_wait_time = 0f, enable_dark_back = true, enable_arrow = true, tm_wait_show = 0.5f }
            .Lift("Aria/Top/Container/Clients/Viewport/Grid", "Aria/Top/Container/Clients/Viewport/Grid/Item_3", "Aria/Top/Container/Clients/Viewport/Grid/Item_2").Expect("Aria/Top/Container/Clients/Viewport/Grid", "Aria/Top/Container/Clients/Viewport/Grid/Item_3", "Aria/Top/Container/Clients/Viewport/Grid/Item_2").Point("Aria/Top/Container/Clients/Viewport/Grid").Disable("Aria/Top/Container/Clients/Viewport/Grid/Item_3", "Aria/Top/Container/Clients/Viewport/Grid/Item_2"),
        20 => new CustomTipsData(20, "SalonLobby", "tips103", WndElAnchor.top, new(80f, -426f), new(-226f, 0f), 90f)
            { enable_dark_back = true, enable_arrow = true, tm_wait_show = 0.5f }
            .On("Aria/Top/Container/Clients/Viewport/Grid/Item_3"),
        21 => new CustomTipsData(21, "SalonLobby", "tips104", WndElAnchor.left, new(657f, -486f), new(207f, -156f), 215f)
            { next_id = 22, enable_dark_back = true, enable_arrow = true }
            .Lift("SafeAria/TopLeft/Container/SalonLevel", "SafeAria/TopLeft/Container/Reputation").Point("SafeAria/TopLeft/Container/SalonLevel"),
        22 => new CustomTipsData(22, "SalonLobby", "tips105", WndElAnchor.left, new(657f, -486f), new(-12f, -213f), 180f)
            { enable_dark_back = true, enable_arrow = true, tm_wait_show = 0.5f }
            .Lift("SafeAria/TopLeft/Container/Perks", "SafeAria/TopLeft/Container/Perks/ButtonDown").Expect("SafeAria/TopLeft/Container/Perks", "SafeAria/TopLeft/Container/Perks/ButtonDown").Point("SafeAria/TopLeft/Container/Perks"),
        23 => new CustomTipsData(23, "SalonProgress", "tips106", WndElAnchor.top, default, default, 180f)
            { tm_wait_show = 0.8f }
            .Point("Body/Note").Expect("Body/Note"),
        24 => new CustomTipsData(24, "SalonProgress", "tips107", WndElAnchor.top, new(1204f, 0f), new(200f, 0f))
            { isrequired = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = 0.45f }
            .Point("Body/Note/Scroll View/Viewport/Grid/Item_0/Button").Expect("Body/Note/Scroll View/Viewport/Grid/Item_0/Button"),
        25 => new CustomTipsData(25, "SalonLobby", "", WndElAnchor.top, new(1204f, 0f), new(343f, -65f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = 0.25f }
            .On("SafeAria/Bottom/Container/ButtonPlay"),
        26 => new CustomTipsData(26, "SalonLobby", "", WndElAnchor.top, new(1204f, 0f), new(-75f, 5f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = 0.25f }
            .On("SafeAria/Bottom/Container2/Grid/ButtonSolitaire"),
        27 => new CustomTipsData(27, "MainPanel", "tips108", WndElAnchor.bottom, new(-774f, 116f), new(-245f, -102f))
            { enable_dark_back = true, enable_finger_left = true }
            .On("BottomRight/Container/Grid/ButtonSalon"),
        28 => new CustomTipsData(28, "SalonLobby", "", WndElAnchor.top, new(1204f, 0f), new(343f, -65f))
            { isrequired = true, enable_dark_back = true, enable_finger_right = true, click_from_raycaster = true, tm_wait_show = 0.25f }
            .On("SafeAria/Bottom/Container/ButtonPlay"),
        29 => new CustomTipsData(29, "SalonLobby", "tips110", WndElAnchor.left, new(489f, -412f), new(0f, -187f), 180f)
            { enable_arrow = true }
            .On("SafeAria/TopLeft/Container/Reputation"),
        30 => new CustomTipsData(30, "PiggiBank", "tips_piggy_1", WndElAnchor.left, new(0f, -412f), new(139f, -67f), 180f)
            { enable_dark_back = true, enable_finger_right = true }
            .On("ProgressBar/unlock_count"),
        31 => new CustomTipsData(31, "PiggiBank", "piggy.notification.60%.bonus.desc", WndElAnchor.left, new(-987f, -248f), new(139f, -67f), 180f)
            { enable_dark_back = true, enable_finger_right = true }
            .On("ProgressBar/max_count"),
        32 => new CustomTipsData(32, "PiggiBank", "piggy.notification.start.desc", WndElAnchor.center, default, default, 180f)
            { enable_dark_back = true }
            .On("BackBlack"),
        33 => new CustomTipsData(33, "PiggiBank", "piggy.notification.60%.desc", WndElAnchor.center, new(-311f, 159f), default, 180f)
            { next_id = 31, enable_dark_back = true }
            .On("BackBlack"),
        34 => new CustomTipsData(34, "PiggiBank", "piggy.notification.100%.desc", WndElAnchor.center, default, default, 180f)
            { enable_dark_back = true }
            .On("BackBlack"),
        35 => new CustomTipsData(35, "Briefing", null, WndElAnchor.center, new(-221.5f, 418.56f), new(126f, -107f), 180f)
            { next_id = 36, isrequired = true, enable_dark_back = true, enable_close_window_btn = true, enable_finger_right = true, enable_custom_message = true }
            .On("Body/ButtonPlus"),
        36 => new CustomTipsData(36, "Briefing", "bet.tutor.2.desc", WndElAnchor.center, new(87.87f, 439f), new(126f, -107f), 180f)
            { isrequired = true, enable_dark_back = true, enable_close_window_btn = true, enable_finger_right = true }
            .On("Body/ButtonPlay"),
        37 => new CustomTipsData(37, "PiggiBank", "tips_piggy_last_chanсe", WndElAnchor.center, default, default, 180f)
            { enable_dark_back = true }
            .On("BackBlack"),
        38 => new CustomTipsData(38, "Store", "sale.text.desc", WndElAnchor.center, default, default, 180f)
            { enable_dark_back = true },
        39 => new CustomTipsData(39, "Briefing", "сheap.start.text.desc", WndElAnchor.center, default, default, 180f)
            { enable_dark_back = true },
        40 => new CustomTipsData(40, "SalonLobby", "tips034", WndElAnchor.center, new(222f, 373f), new(585f, -16f), -90f)
            { next_id = 45, isrequired = true, enable_dark_back = true, enable_finger_right = true }
            .On("SafeAria/Bottom/Container2/ButtonSalonPlayer"),
        42 => new CustomTipsData(42, "MainPanel", "card_day_tutor", WndElAnchor.bottom, new(-637f, -325f), new(-240f, -45f))
            { isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("BottomRight/Container/Grid/ButtonSalon/Button"),
        43 => new CustomTipsData(43, "MainPanel", "tips032", WndElAnchor.center, new(0f, 300f), new(-115f, -45f), -90f)
            { next_id = 44, isrequired = true, enable_dark_back = true, enable_finger_left = true, isnext_task_activate = true }
            .On("Bottom/Container/ButtonPlay"),
        44 => new CustomTipsData(44, "Briefing", "tips033", WndElAnchor.center, new(-712f, 100f), new(-115f, -45f), -90f)
            { enable_dark_back = true, enable_finger_left = true }
            .On("Body/VerticalGroup/ButtonBuff"),
        45 => new CustomTipsData(45, "BriefingSeancePlayer", null, WndElAnchor.center, default, new(60f, -70f), -90f)
            { isrequired = true, enable_dark_back = true, enable_finger_right = true }
            .On("Info/FlyCard/ButtonPlay"),
        46 => new CustomTipsData(46, "MainPanel", "daily_quest_tutor1", WndElAnchor.center, new(0f, -350f), new(-85f, -20f), -90f)
            { next_id = 47, isrequired = true, enable_dark_back = true, enable_finger_left = true }
            .On("Top/Container/Panel/Body/DailyQuest/DailyQuestBtn/DailyQuestImage"),
        47 => new CustomTipsData(47, "DailyQuestBriefing", "daily_quest_tutor2", WndElAnchor.center, new(50f, 477f), new(-85f, -20f), -90f)
            { next_id = 48, enable_dark_back = true }
            .On("GridBody"),
        48 => new CustomTipsData(48, "DailyQuestBriefing", "daily_quest_tutor3", WndElAnchor.center, new(0f, -350f), new(0f, -350f), -90f)
            { enable_dark_back = true }
            .On("BackSliderMain"),
        9 or 10 or 15 or 1011 or 1012 or 1014 => new(), // kept in players' records, but nothing is shown
        _ => null,
    };
}
