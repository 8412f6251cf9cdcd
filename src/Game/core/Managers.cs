/*
 * Short names for the managers that WorldModelLocator holds. Each property reads its slot anew on
 * every access and keeps nothing, so a manager created again after Cleanup is seen at once.
 * Reading never creates one: before InitModelInstance has run for that type, and again after
 * Cleanup, the property throws InvalidOperationException.
 */
namespace Korva.Utilites;

/// <summary>Every manager under its one name, known in all files of the game. They exist from the start on, see <see cref="WorldMgr"/>.</summary>
public static class Managers
{
    /// <summary>
    /// The type argument must be exactly the one given to InitModelInstance, as a derived type has
    /// a slot of its own. While managers fetch each other, a property may return one whose
    /// AfterInit hasn't run yet.
    /// </summary>
    public static LoadMgr loadMgr => WorldModelLocator.Slot<LoadMgr>.Manager;
    public static EventMgr eventMgr => WorldModelLocator.Slot<EventMgr>.Manager;
    public static WindowMgr wndMgr => WorldModelLocator.Slot<WindowMgr>.Manager;
    public static TweenMgr tweenMgr => WorldModelLocator.Slot<TweenMgr>.Manager;
    public static LocationMgr locMgr => WorldModelLocator.Slot<LocationMgr>.Manager;
    public static SoundMgr soundMgr => WorldModelLocator.Slot<SoundMgr>.Manager;
    public static LocalizationMgr localizationMgr => WorldModelLocator.Slot<LocalizationMgr>.Manager;
    public static DataMgr dataMgr => WorldModelLocator.Slot<DataMgr>.Manager;
    public static MatchMgr matchMgr => WorldModelLocator.Slot<MatchMgr>.Manager;
    public static AnalyticMgr analyticMgr => WorldModelLocator.Slot<AnalyticMgr>.Manager;
    public static ChatMgr chatMgr => WorldModelLocator.Slot<ChatMgr>.Manager;
    public static VibrationMgr vibrationMgr => WorldModelLocator.Slot<VibrationMgr>.Manager;
    public static DownloadMgr downloadMgr => WorldModelLocator.Slot<DownloadMgr>.Manager;
    public static DailyQuestMgr dailyQuestMgr => WorldModelLocator.Slot<DailyQuestMgr>.Manager;
    public static GameCenterMgr gcMgr => WorldModelLocator.Slot<GameCenterMgr>.Manager;
    public static StoreMgr storeMgr => WorldModelLocator.Slot<StoreMgr>.Manager;
    public static WaitMgr waitMgr => WorldModelLocator.Slot<WaitMgr>.Manager;
    public static AdsMgr adsMgr => WorldModelLocator.Slot<AdsMgr>.Manager;
}
