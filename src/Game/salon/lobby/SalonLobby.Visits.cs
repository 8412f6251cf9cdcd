using SalonLobbyWrapContent;

// The next visit begins.
public sealed partial class SalonLobby
{
    const float RoomZoom = 2.5f, GuestZoom = 1.76f;

    static void StartPersSeance() => NotOpenYet.Tell();

    static void StartBlitzSeance() =>
        wndMgr.CreateWindow<SalonBlitz>(WndType.window).SetData(dataMgr.GetPlayerSalonSeanceIndex(), dataMgr.GetPlayerSalonLevelIndex());

    /// <summary>Tells about a guest who waits.</summary>
    public static void Introduce(SalonLobbyPersInfo guest) => NotOpenYet.Tell();

    /// <summary>The guest comes nearer, to the place that the talk leaves free; the room behind him grows dark and soft.</summary>
    public void ComeNearer()
    {
        if (Room is not { } room || wndMgr.GetCameraCmp() is not { camera2d: { } canvas, salon_pers_camera: { } guests }) return;
        var share = canvas.WorldToScreen(new(pers_rec_1.Position.X, pers_rec_1.Position.Y)) / new Vector2(App.Screen.Width, App.Screen.Height);
        var place = guests.ViewToWorld(share);
        room.MoveLocToPos(share.X, share.Y, RoomZoom, RoomZoom);
        room.MovePersToPos(place.X, place.Y, GuestZoom, GuestZoom);
        room.EnableBlack(true);
        room.Blur();
    }
}
