/*
 * Labels that pair a posted event with its listeners: EventMgr stores one in each registration and
 * each sender, and EventProcessing calls a registration only when the two are equal. The kind says
 * nothing about the type of the data, which reaches the callback as a plain object, so a listener
 * has to cast it to what the poster of that kind sends.
 */
namespace Korva.Utilites;

/// <summary>Kinds of events. The code that posts one decides what its data is.</summary>
public enum EventMsgType
{
    /// <summary>
    /// EventProcessing sets none on an event once it is delivered, then removes the events that
    /// carry it.
    /// </summary>
    none, SplashSceneDestroy, LoadingSceneInit, LoadingSceneComplete, LoadingSettingsComplete, LoadingCompleteGameRes,
    LoadingCompleteGameLevel, LocationReady, SoundReady, GDPRConfirm, AddLoadingVal, EndLocationInteractive,
    StartLocationInteractive, EndCameraScroll, StartCameraScroll, StartLoadLocation, NewLocalizationReady,
    LoadLocalData, LoadServerData, TableCSVReady, LocalSaveComplete, ChangeScreenOrientation, GameChangeMoveCount,
    GameChangeScoreCount, GameChangeTask, EditChangeField, EditorShowTipsVert, EditorShowTipsHor, EditorShowLevelInfo,
    EditorUpdateLevelInfo, OnEditorEnable, OnEditorDisable, OnEditorSetOrientation, ChangeMove, BuyMove, ChangeTask,
    ChangeScore, GameComplete, GameStart, ClearActBooster, ShowGameTips, CloseGameTips, BotAdd5Moves, UnlockBooster,
    EscapeBooster, MainPanelShowResource, MainPanelStartResource, MainPanelSetSnapMainList,
    MainPanelSetSnapSecondList, MainPanelUpdateStarChest, ChangeHappy, GameCenterConnected, GameCenterDisconnected,
    ChatInit, ChatUserLeaveRoom, ChatUserJoinedRoom, ChatUserDissmis, ChatMessage, ChatChangePlayerName, SexChange,
    MimicSwitch, MimicOnce, OnPTDelBtnEnable, GameConsoleShowReminder, EditorAddTipsCell, MainPanelShowLevelChestFull,
    GetPlayerTop, AddEditDepth, SelectVertIdent, SelectHorIdent, SelectDisable, GameConsoleHideOptions, GamePause,
    DialogDataReady, StartLoadServerMainTable, LoadMainTableSyncData, InitCompleteStore, IDFAConfirm,
    DownloadContentReady,
}
