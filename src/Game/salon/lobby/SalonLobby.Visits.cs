using SalonLobbyWrapContent;

// How a visit begins.
public sealed partial class SalonLobby
{
    const float RoomZoom = 2.5f, GuestZoom = 1.76f;

    void StartPersSeance()
    {
        wndMgr.CreateWindow<SalonSeance>(WndType.dialog).SetData(dataMgr.GetPlayerSalonSeanceIndex(), dataMgr.GetPlayerSalonLevelIndex());
        ComeNearer();
        if (!dataMgr.TryGetSalonSeanceData(out var visit)) return;
        var level = dataMgr.GetLevelInfo();
        analyticMgr.D2DSeanceStart(level.loc_level_index + 1, level.level_table_id, visit.persname, visit.id, visit.rep_lobby, visit.rep_lobby,
            dataMgr.GetLastSalonLevel(), Has(PlayerItemType.cups), Has(PlayerItemType.pentacles), Has(PlayerItemType.sword), Has(PlayerItemType.wands),
            Has(PlayerItemType.crescent), visit.money_slider_static);

        static int Has(PlayerItemType item) => dataMgr.GetPlayerItemCount(item);
    }

    static void StartBlitzSeance() =>
        wndMgr.CreateWindow<SalonBlitz>(WndType.window).SetData(dataMgr.GetPlayerSalonSeanceIndex(), dataMgr.GetPlayerSalonLevelIndex());

    /// <summary>Introduces a guest who is waiting.</summary>
    public static void Introduce(SalonLobbyPersInfo guest)
    {
        if (IsFree) wndMgr.CreateWindow<SalonClientInfo>(WndType.tips).SetData(guest.rep_count, guest.path_to_graph, guest.pers_desc_key, guest.pers_name);
    }

    /// <summary>Zooms in on the guest, in the space that the talk leaves free; the room behind him is darkened and blurred.</summary>
    public void ComeNearer()
    {
        if (Room is not { } room) return;
        FrameGuest();
        room.EnableBlack(true);
        room.Blur();
    }

    /// <summary>Places the guest beside the talk, whatever the window's shape.</summary>
    public void FrameGuest()
    {
        if (Room is not { } room || wndMgr.GetCameraCmp()?.salon_pers_camera is not { } guests) return;
        // counted from the middle of the screen, as the lobby itself grows on a narrow one
        var share = new Vector2(.5f) + PersRec1.AnchoredPosition * App.Screen.Unit / new Vector2(App.Screen.Width, App.Screen.Height);
        var place = guests.ViewToWorld(share);
        room.MoveLocToPos(share.X, share.Y, RoomZoom, RoomZoom);
        room.MovePersToPos(place.X, place.Y, GuestZoom, GuestZoom);
    }
}
