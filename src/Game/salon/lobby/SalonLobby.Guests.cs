using SalonLobbyWrapContent;

// The list of those who wait, above the room.
public sealed partial class SalonLobby
{
    const int MostWaiting = 5;
    const float PortraitSize = 250f, Step = .1f, TurnWait = .3f;
    const float LeaveSeconds = .2f, LeaveWait = .35f;
    const float WideShape = 2f, BesideGuest = 600f, SmallQueue = .72f; // where and how large the portraits are in a wide window

    Rectangle QueueRec => field ??= Part("Aria/Top").MakeRect();
    Node PersGridItemGo => field ??= Part("Aria/Top/Container/Clients/Viewport/Grid/Item (1)");
    SalonLobbyChildSystem<SalonLobbyPersInfo, SalonLobbyWrapItem>? wrapSystem;

    /// <summary>How large the portraits are, as a share of their usual size.</summary>
    public float QueueSize => QueueRec.Node.LocalScale.X * Node.LocalScale.X;

    // In a wide window the room is larger, and the portraits would cover the guest's head: they stand beside him.
    public override void ApplySafeArea(Area safeRec)
    {
        base.ApplySafeArea(safeRec);
        var (aside, size) = App.Screen.Width > WideShape * App.Screen.Height ? (BesideGuest, SmallQueue) : (0f, 1f);
        QueueRec.AnchoredPosition = QueueRec.AnchoredPosition with { X = aside };
        QueueRec.Node.LocalScale = new(size, size, 1f);
    }

    /// <summary>The list is still moving.</summary>
    public bool IsBusy() => wrapSystem?.IBusy() ?? false;

    public void CreatePersGrid(float tmWait)
    {
        wrapSystem ??= new(Part("Aria/Top/Container/Clients/Viewport/Grid").MakeRect(), PersGridItemGo, PortraitSize);
        wrapSystem.AddItemMoveFront(GetSalonWrapContent(dataMgr.GetPlayerSalonSeanceIndex()), tmWait, hide: false);
    }

    public void ClearPersWrap() => wrapSystem?.ClearWrap();

    /// <summary>The quizzes before the next guest, then the guests that come at the salon's present level.</summary>
    public SalonLobbyPersInfo[] GetSalonWrapContent(int salonSeanceIndex)
    {
        List<SalonLobbyPersInfo> waiting = [];
        if (dataMgr.IsPlayerSalonSeanceComplete()) return [];
        var level = dataMgr.GetLastSalonLevel();
        for (var i = salonSeanceIndex; waiting.Count < MostWaiting && dataMgr.TryGetSalonSeanceData(i, out var row); i++)
        {
            if (row.type != SalonSeanceType.blitz && row.level_seance > level) break;
            if (row.type == SalonSeanceType.blitz && waiting.Exists(static guest => !guest.is_blitz)) continue;
            waiting.Add(Describe(i, row, active: i == salonSeanceIndex));
            if (salonSeanceIndex == 0) break; // the first guest comes alone
        }
        return [.. waiting];
    }

    static SalonLobbyPersInfo Describe(int index, CSVSalonSeanceData row, bool active)
    {
        var quiz = row.type == SalonSeanceType.blitz;
        return new()
        {
            salon_seance_index = index, is_blitz = quiz, is_active = active,
            rep_count = row.rep_lobby, pers_name = row.persname, pers_desc_key = row.info_text_key, path_to_graph = $"Twine/{row.seancename}",
            sprite_active = Room?.GetSprite(quiz ? "BLITZ" : row.persname),
            sprite_inactive = quiz ? null : Room?.GetSprite(row.persname + "_inactive"),
            sprite_shadow = Room?.GetSprite("Shadow"),
        };
    }

    /// <summary>Brings the list up to date after a visit.</summary>
    /// <param name="newPers">A guest who comes for the first time: his portrait flies in later.</param>
    public void ShowPersWrap(int salonSeanceIndex, string newPers, float tmWait, out bool isAddExists, out bool isPersExists)
    {
        isAddExists = isPersExists = false;
        if (wrapSystem is not { } list) return;

        var there = list.GetItemsData();
        if (Array.FindIndex(there, guest => guest.salon_seance_index == salonSeanceIndex) is >= 0 and var leaving)
        {
            list.AddItemHideAndDestroy(leaving, LeaveSeconds, LeaveWait);
            if (!there[leaving].is_blitz) soundMgr.SendWwiseEvent(WwiseName.character_icon_disappears, LeaveWait, 0f);
            isAddExists = true;
        }

        List<SalonLobbyPersInfo> front = [], back = [];
        var known = false;
        foreach (var guest in GetSalonWrapContent(salonSeanceIndex + 1))
        {
            var index = Array.FindIndex(there, old => old.salon_seance_index == guest.salon_seance_index);
            if (index < 0) (known ? back : front).Add(guest);
            else
            {
                known = true;
                if (there[index].is_active != guest.is_active) list.SetItemActive(guest.is_active, index, tmWait + TurnWait);
            }
        }
        front.Reverse(); // each is put in front of the others
        isAddExists |= front.Count + back.Count > 0;
        for (var i = 0; i < back.Count; i++) list.AddItemMoveBack(back[i], tmWait + Step * i, Expect(back[i], tmWait + Step * i));
        for (var i = 0; i < front.Count; i++) list.AddItemMoveFront(front[i], tmWait + Step * i, Expect(front[i], tmWait + Step * i));
        isPersExists = front.Concat(back).Any(IsNew);

        bool IsNew(SalonLobbyPersInfo guest) => !guest.is_blitz && newPers.Length > 0 && guest.pers_name == newPers;

        bool Expect(SalonLobbyPersInfo guest, float wait)
        {
            if (IsNew(guest)) return true;
            if (!guest.is_blitz) soundMgr.SendWwiseEvent(WwiseName.character_icons_appear, wait, 0f);
            return false;
        }
    }

    /// <summary>The portrait of a new guest has landed.</summary>
    public void ShowPersInWrap(string persName)
    {
        if (wrapSystem is { } list)
            foreach (var (i, guest) in list.GetItemsData().Index())
                if (guest.pers_name == persName) list.ShowItem(i, 0f);
        soundMgr.SendWwiseEvent(WwiseName.character_icons_appear);
    }

    public bool GetPersPosInWrap(string persName, out Vector2 pos)
    {
        pos = default;
        return wrapSystem is { } list && list.TryGetItremPos(Array.FindIndex(list.GetItemsData(), guest => guest.pers_name == persName), out pos);
    }

    public void PlayShiny(int salonSeanceIndex, float tmWait)
    {
        if (wrapSystem is not { } list) return;
        foreach (var (i, guest) in list.GetItemsData().Index())
            if (guest.salon_seance_index == salonSeanceIndex) list.PlayShine(i, tmWait);
    }
}
