/*
 * Fills a leaderboard row for a player, a friend or a team. Both UpdateItem methods let Show set
 * the common parts first and then add their own. Which row is open is kept in PlayerTop.OpenRow: a
 * tap calls OpenTeamButton, which updates the visible rows, and each compares its index with
 * OpenRow again. ShowFace sets a portrait at once and replaces it when a photo has loaded.
 */
using Korva.Social;
using Korva.WrapContent;
using RealtimePlugin;

/// <summary>
/// A row of any leaderboard: place, name, stars and team. One row at a time shows the button to its team, which takes the place of a player's stars.
/// </summary>
public sealed class TopListItem : WrapScrollItem
{
    const int Medals = 3;
    /// <summary>
    /// The first two are heights of the name, the last two X positions of the team button.
    /// WayInPlaceOfStars also tells Show to hide the stars, so the two positions must differ.
    /// </summary>
    const float NameOverTeam = 32f, NameAlone = 2f, WayInPlaceOfStars = 610f, WayBeforeStars = 340f;

    static readonly string[] badgeNames = WindowMgr.GetUIBadgeSpriteNames();
    static readonly Color placeOfMedal = new(58 / 255f, 20 / 255f, 32 / 255f), placeOfOthers = new(247 / 255f, 220 / 255f, 149 / 255f);

    /// <summary>
    /// The loading of the photo for the person shown now, null if none was started.
    /// </summary>
    Routine? avatarCor;

    public void UpdateItem(PlayerTop playerTop, FriendOrPlayer player)
    {
        var isPlaying = player.user is not null;
        // Somebody who doesn't play has a null score, which hides his stars altogether instead of
        // showing 0.
        Show(playerTop, player.isMe, player.room, player.user?.score, WayInPlaceOfStars);
        Part<Label>("fullName").Text = player.social?.fullName ?? player.user?.first_name ?? "";
        ShowFace(player);
        Part<Image>("badge").Node.Active = Part<Label>("team").Node.Active = player.room is not null;
        Part<Label>("team").Text = player.room?.title ?? "";
        Part<Image>("badge").Picture = GetBadge(player.room);
        // Those who don't play are sorted last, so hiding their places leaves no gap in the
        // numbers.
        Part<Image>("posImage").Node.Active = Part<Label>("position").Node.Active = isPlaying;
        var invite = Part<BaseButton>("buttonInvite");
        invite.Node.Active = !isPlaying && !player.isMe;
        invite.SetCallback(() => playerTop.OnInviteClick(player.social));
    }

    public void UpdateItem(PlayerTop playerTop, Chat.Room room)
    {
        Show(playerTop, room.id == chatMgr.GetMyRoomId(), room, room.score, WayBeforeStars);
        Part<Label>("fullName").Text = room.title;
        Part<Image>("avatar").Picture = GetBadge(room);
        // A team's row uses the player's badge and team label for the number of members.
        Part<Image>("badge").Picture = App.Resources.Picture("PlayerTeam/Members");
        Part<Label>("team").Text = $"{room.members_count}/{room.max_members}";
    }

    void ShowFace(FriendOrPlayer player)
    {
        var face = Part<Image>("avatar");
        face.Picture = player.user is { } user ? Portraits.Of(user.id) : Portraits.Of(player.social?.id ?? "");
        avatarCor?.Stop(); // the row shows somebody else by now
        avatarCor = null;
        // Entries of the players' leaderboard have no social profile; the player's own row borrows
        // his from the social network, the others keep the portrait.
        if ((player.social ?? (player.isMe ? SocialMgr.Instance.Me : null)) is not { } social) return;
        avatarCor = App.Routines.Start(this, social.GetPhoto(photo =>
        {
            if (photo is not null) face.Picture = photo;
        }));
    }

    /// <summary>
    /// No team gives no picture. A number past the end of the names falls back to the first badge:
    /// with 10 names, 12 gives number 0.
    /// </summary>
    public static Picture? GetBadge(Chat.Room? room) =>
        room is null ? null : wndMgr.GetSpriteCompressCashe(badgeNames[room.cover_id < badgeNames.Length ? room.cover_id : 0]);

    void Show(PlayerTop playerTop, bool isMe, Chat.Room? room, int? score, float way)
    {
        // Without a team there is nothing to open, even if the index matches.
        var isOpen = room is not null && playerTop.OpenRow == index;
        var name = Node.Part("fullName");
        name.LocalPosition = name.LocalPosition with { Y = room is null ? NameAlone : NameOverTeam };
        Part<Image>("back").Picture = wndMgr.GetSpriteCashe(isMe ? "UI_Back12c5" : "UI_Back12c3");
        // Indexes 0 to 2 give UI_Place1 to UI_Place3, and all later ones share UI_Place4.
        Part<Image>("posImage").Picture = wndMgr.GetSpriteCashe($"UI_Place{Math.Min(index, Medals) + 1}");
        Part<Label>("position").Text = $"{index + 1}";
        Part<Label>("position").Color = index < Medals ? placeOfMedal : placeOfOthers;
        Part<Label>("back/backCup/score").Text = LocalizationUtility.GetFormatNumber(score ?? 0);
        // An open player's row hides the stars, because the button stands there; an open team's
        // row keeps them, its button being further left.
        Node.Part("back/backCup").Active = score is not null && !(isOpen && way == WayInPlaceOfStars);
        // A tap on the open row closes it, and so does a tap on a row without a team.
        Part<BaseButton>("back").SetCallback(() => playerTop.OpenTeamButton(index, room));
        var view = Part<BaseButton>("buttonViewTeam");
        (view.Node.Active, view.Node.LocalPosition) = (isOpen, view.Node.LocalPosition with { X = way });
        view.SetCallback(() =>
        {
            if (room is not null) playerTop.OnTeamInfoClick(room);
        });
    }

    T Part<T>(string path) where T : class => Node.Part<T>(path);

    /// <summary>
    /// Dragging the list closes the open button, whichever row it belongs to, as a null room leaves
    /// no row open.
    /// </summary>
    public override void OnBeginDrag() => Node.GetAbove<PlayerTop>()?.OpenTeamButton(PlayerTop.None, null);
}
