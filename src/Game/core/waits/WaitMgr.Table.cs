/*
 * Lists every obstacle that WaitMgr polls. Each row pairs a probe, which names the present
 * obstacle or gives null, with the kinds of work it holds back. Holds asks the probes of the
 * matching rows until one answers, while Run asks all of them once a frame and adds up how long a
 * row's IsLost stays true without a break. After five seconds of that it logs the wait and calls
 * End, so a row without IsLost is never ended from here. Probes read the live state of managers
 * and world filters, so an obstacle needs no call to register or release it.
 */
using static Korva.Utilites.Held;

namespace Korva.Utilites;

// Everything that may hold the map, the salon or a level, and why. Rooms and windows wait for their own moves without asking here.
public sealed partial class WaitMgr
{
    /// <summary>
    /// Runs once, from a field initializer of WaitMgr. Managers are therefore named only inside
    /// lambdas, which run when a row is asked; a direct call here would need that manager while
    /// WaitMgr is still being constructed. Run follows the order of the rows, so what one End
    /// changes is already seen by the rows after it in the same frame.
    /// </summary>
    static Wait[] Table(EcsWorld world)
    {
        // The filters are fetched once and captured by the lambdas, since the probes run every
        // frame.
        var windows = world.Filter<WndComponent>();
        var asked = world.Filter<WndActComponent>();
        var places = world.Filter<LocationComponent>();
        var coins = world.Filter<CoinsMainPanelComponent>();
        var stars = world.Filter<StarToMainPanelComponent>();
        var entrances = world.Filter<StartBtnPlayMainPanel>();
        var afterLevel = world.Filter<AfterPlayMoveComponent>();

        return
        [
            new("start", level, () => world.Any<WaitLoadingCloseComponent>() ? nameof(Loading) : null, "the curtain of the start is gone")
            {
                // With no Loading window left, and none asked for, nothing remains to take the
                // component away, and cards would stay held.
                IsLost = static () => !wndMgr.IsWndExistsOrAsked<Loading>(), End = static () => wndMgr.ClearWaitLoading(),
            },
            new("journey", map | doors | play | salon, static () => locMgr.Destination, "the place has opened")
            {
                IsLost = static () => wndMgr.GetOpenWindow<ChangeScreen>() is null && !wndMgr.IsWndAsked(WndType.window), End = static () => locMgr.GiveUpJourney(),
            },
            new("place", map | salon, () => places.First is { locActType: not LocActType.show, stype: var place } ? Name(place) : null, "its pictures have come"),
            new("sleeping place", map | salon, () => places.First is { interactiveState: not InteractiveState.start, stype: var place } ? Name(place) : null, "no window holds the screen")
            {
                // Lost means that the windows already allow the start, yet the place hasn't
                // reached it. End only sends the message; if the place still sleeps, the count
                // begins again at 0 and the message goes out once more five seconds later.
                IsLost = static () => wndMgr.IsStartInteractive(), End = static () => eventMgr.AddSender(null, EventMsgType.StartLocationInteractive),
            },

            new("curtain", waking | map | doors | play | salon, () => Find(windows, static window => IsOpen(window) && window.obj is ChangeScreen), "the place behind it is ready")
            {
                // before the old place leaves and after the new one stands it stays for a moment only
                IsLost = () => places.First is { locActType: LocActType.show } && wndMgr.GetOpenWindow<ChangeScreen>() is { Act: WndActType.show },
                End = static () => locMgr.TurnBack(),
            },
            new("window", waking | map | doors | play | salon, () => Find(windows, static window => IsOpen(window) && window.obj is not ChangeScreen), "it is closed")
            {
                // What lets a window stand for an hour is the absence of IsLost, which keeps the
                // lost time at 0. This flag is merely passed on by List.
                IsPlayers = true,
            },
            new("asked window", waking | map | doors | play | salon, () => Find(asked, isModal: true), "the one before it is closed")
            {
                IsLost = static () => !wndMgr.IsAnyWndOpen(), End = static () => wndMgr.ForgetRequests(),
            },
            new("asked panel or lesson", waking | map | salon, () => Find(asked, isModal: false), "the one before it is closed")
            {
                IsLost = static () => !wndMgr.IsAnyWndOpen(), End = static () => wndMgr.ForgetRequests(),
            },
            new("leaving window", waking | map, () => Find(windows, IsLeaving), "it is gone")
            {
                IsLost = static () => true, End = () => DestroyLeaving(windows),
            },
            new("cover", none, static () => Name(wndMgr.GetActiveWndSType(WndType.lockscreen)), "what it waits for has answered")
            {
                // the window that has asked for a video is gone
                IsLost = static () => adsMgr.IsResultUnread, End = static () => Uncover(),
            },
            new("lesson", map | salon, static () => Name(wndMgr.GetActiveWndSType(WndType.tips)), "it is answered")
            {
                // Unlike an open window, a lesson leaves doors and play free.
                IsPlayers = true,
            },

            new("level", waking | map | doors | play, static () => matchMgr.IsGameStarted() ? nameof(GameConsole) : null, "it is left") { IsPlayers = true },
            new("level's end", map, () => afterLevel.IsEmpty ? null : nameof(AfterPlayMoveComponent), "the map wakes")
            {
                // a dialogue after the level may lead into another room first
                IsLost = () => afterLevel.First is { result: ExitGameResult.win, start_interactive: false } && !matchMgr.IsGameStarted() && IsPanelAwake,
                End = static () => locMgr.GiveMapBack(),
            },

            new("coins", map, () => coins.IsEmpty ? null : nameof(CoinCounter), "they are counted")
            {
                IsLost = () => coins.First is { init: false } && IsPanelAwake, End = static () => wndMgr.ClearCoinsToMainPanel(),
            },
            new("stars", offers, static () => wndMgr.IsStarsToMainPanel() ? nameof(MainPanel) : null, "they have arrived")
            {
                // with their place they are left behind
                IsLost = () => stars.First is { init: false } && IsPanelAwake && !locMgr.IsSwitchToNextLocation(), End = static () => wndMgr.ClearStarToMainPanel(),
            },
            new("play button", play, () => entrances.IsEmpty ? null : nameof(MainPanel), "it shows the new number")
            {
                IsLost = () => entrances.First is { wait: true } && afterLevel.IsEmpty && IsPanelAwake, End = static () => wndMgr.ClearMaunPanelPlayBtn(),
            },
            new("main screen", doors, static () => wndMgr.IsInteractiveMainPanel() ? nameof(InteractiveMainPanelComponent) : null, "the map wakes")
            {
                IsLost = static () => IsPanelAwake, End = static () => wndMgr.ClearInteractiveMainPanel(),
            },

            new("tap on a tarot piece", tarot, static () => wndMgr.IsWaitActTipsComplete(LessonId.TarotPiece) ? null : nameof(CollectionTarot), "its lesson is answered")
            {
                IsLost = static () => !wndMgr.IsLessonOpen(), End = static () => wndMgr.SetWaitActTipsComplete(LessonId.TarotPiece),
            },

            new("reward of a visit", salon, static () => wndMgr.IsSeanceItemMoveExists() ? nameof(SeanceFlights) : null, "it has landed"),
            new("guests", salon, static () => wndMgr.GetWindowObj<SalonLobby>()?.IsBusy() == true ? nameof(SalonLobby) : null, "all stand in their places"),
            new("result of a visit", lobby, static () => Salon?.IsSeanceCompleteResultRun() == true ? nameof(SalonLocation) : null, "all of it has been shown")
            {
                IsLost = static () => !waitMgr.Holds(salon), End = static () => Salon?.EndResults(),
            },
        ];
    }

    /// <summary>
    /// Looked up anew at each call because the place changes. Null makes the row's comparison with
    /// true fail, so outside the salon there is no such wait.
    /// </summary>
    static SalonLocation? Salon => locMgr.GetCurrentLocObj<SalonLocation>();

    /// <summary>The main screen is in the player's hands and no advert covers it, so whatever it had to begin has begun.</summary>
    static bool IsPanelAwake => wndMgr.GetWindowObj<MainPanel>() is { Act: WndActType.show, Interactive: InteractiveState.start }
        && !wndMgr.IsWndActiveExists(WndType.top_loading);

    /// <summary>
    /// Both parts are needed: an active panel that isn't modal holds nothing. The rows for curtain
    /// and window then split the modal ones by ChangeScreen, so each falls under just one of them.
    /// </summary>
    static bool IsOpen(WndComponent window) => window.IsModal && WindowMgr.IsWndActive(window.acttype);

    /// <summary>
    /// Panels count too, as IsModal isn't asked. The row's time belongs to all leaving windows
    /// together: if one leaves for 3 seconds and another starts before it is gone, both are
    /// destroyed at 5, the second after little more than 2.
    /// </summary>
    static bool IsLeaving(WndComponent window) => window.acttype is WndActType.close or WndActType.unload;

    /// <summary>
    /// Drops the unread result together with the screen that waited for it. The row holds none,
    /// which shares no bit with any question, so it never makes Holds answer true and serves only
    /// Run and List.
    /// </summary>
    static void Uncover()
    {
        adsMgr.ClearAdsResult();
        wndMgr.CloseWindow<LockScreen>();
    }

    /// <summary>
    /// Uses the same test as the row's probe, so it hits just the windows that were waited for; one
    /// without an object is skipped.
    /// </summary>
    static void DestroyLeaving(EcsFilter<WndComponent> windows)
    {
        foreach (var (_, window) in windows)
            if (IsLeaving(window)) window.obj?.Node.Destroy();
    }

    /// <summary>
    /// A null type gives null, which a probe's caller reads as no wait.
    /// </summary>
    static string? Name(Type? type) => type?.Name;

    /// <summary>
    /// Any fitting window would do to hold things back; the direction only decides whose name is
    /// reported. Its stype must be set, since a null name reads as no wait.
    /// </summary>
    static string? Find(EcsFilter<WndComponent> windows, Func<WndComponent, bool> fits)
    {
        foreach (var (_, window) in windows.Backwards)
            if (fits(window)) return window.stype?.Name;
        return null;
    }

    /// <summary>
    /// Killed requests no longer count. Each other request belongs to one of the two rows: for a
    /// window it also holds doors and play, for a panel or lesson it doesn't.
    /// </summary>
    static string? Find(EcsFilter<WndActComponent> asked, bool isModal)
    {
        foreach (var (_, act) in asked)
            if (!act.killed && WindowMgr.IsWindow(act.wndtype) == isModal) return act.stype?.Name;
        return null;
    }
}
