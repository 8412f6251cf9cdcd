using SalonLobbyWrapContent;

// Who waits over the room.
public sealed partial class SalonLobby
{
    const int MostWaiting = 5;
    const float PortraitSize = 250f, Step = .1f, TurnWait = .3f;
    const float LeaveSeconds = .2f, LeaveWait = .35f;

    Node pers_grid_item_go => field ??= Part("Aria/Top/Container/Clients/Viewport/Grid/Item (1)");
    SalonLobbyChildSystem<SalonLobbyPersInfo, SalonLobbyWrapItem>? wrap_system;

    /// <summary>The list is still moving.</summary>
    public bool IsBusy() => wrap_system?.IBusy() ?? false;

    public void CreatePersGrid(float tm_wait)
    {
        wrap_system ??= new(Part("Aria/Top/Container/Clients/Viewport/Grid").MakeRect(), pers_grid_item_go, PortraitSize);
        wrap_system.AddItemMoveFront(GetSalonWrapContent(dataMgr.GetPlayerSalonSeanceIndex()), tm_wait, hide: false);
    }

    public void ClearPersWrap() => wrap_system?.ClearWrap();

    /// <summary>The quizzes before the next guest, then the guests as far as the salon is known.</summary>
    public SalonLobbyPersInfo[] GetSalonWrapContent(int salon_seance_index)
    {
        List<SalonLobbyPersInfo> waiting = [];
        if (dataMgr.IsPlayerSalonSeanceComplete()) return [];
        var level = dataMgr.GetLastSalonLevel();
        for (var i = salon_seance_index; waiting.Count < MostWaiting && dataMgr.TryGetSalonSeanceData(i, out var row); i++)
        {
            if (row.type != SalonSeanceType.blitz && row.level_seance > level) break;
            if (row.type == SalonSeanceType.blitz && waiting.Exists(static guest => !guest.is_blitz)) continue;
            waiting.Add(Describe(i, row, active: i == salon_seance_index));
            if (salon_seance_index == 0) break; // the first guest comes alone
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
    /// <param name="new_pers">A guest who comes for the first time: his portrait flies in later.</param>
    public void ShowPersWrap(int salon_seance_index, string new_pers, float tm_wait, out bool is_add_exists, out bool is_pers_exists)
    {
        is_add_exists = is_pers_exists = false;
        if (wrap_system is not { } list) return;

        var there = list.GetItemsData();
        if (Array.FindIndex(there, guest => guest.salon_seance_index == salon_seance_index) is >= 0 and var leaving)
        {
            list.AddItemHideAndDestroy(leaving, LeaveSeconds, LeaveWait);
            if (!there[leaving].is_blitz) soundMgr.SendWwiseEvent(WwiseName.character_icon_disappears, LeaveWait, 0f);
            is_add_exists = true;
        }

        List<SalonLobbyPersInfo> front = [], back = [];
        var known = false;
        foreach (var guest in GetSalonWrapContent(salon_seance_index + 1))
        {
            var index = Array.FindIndex(there, old => old.salon_seance_index == guest.salon_seance_index);
            if (index < 0) (known ? back : front).Add(guest);
            else
            {
                known = true;
                if (there[index].is_active != guest.is_active) list.SetItemActive(guest.is_active, index, tm_wait + TurnWait);
            }
        }
        front.Reverse(); // each comes in before the others
        is_add_exists |= front.Count + back.Count > 0;
        for (var i = 0; i < back.Count; i++) list.AddItemMoveBack(back[i], tm_wait + Step * i, Expect(back[i], tm_wait + Step * i));
        for (var i = 0; i < front.Count; i++) list.AddItemMoveFront(front[i], tm_wait + Step * i, Expect(front[i], tm_wait + Step * i));
        is_pers_exists = front.Concat(back).Any(IsNew);

        bool IsNew(SalonLobbyPersInfo guest) => !guest.is_blitz && new_pers.Length > 0 && guest.pers_name == new_pers;

        bool Expect(SalonLobbyPersInfo guest, float wait)
        {
            if (IsNew(guest)) return true;
            if (!guest.is_blitz) soundMgr.SendWwiseEvent(WwiseName.character_icons_appear, wait, 0f);
            return false;
        }
    }

    /// <summary>The portrait of a new guest has landed.</summary>
    public void ShowPersInWrap(string pers_name)
    {
        if (wrap_system is { } list)
            foreach (var (i, guest) in list.GetItemsData().Index())
                if (guest.pers_name == pers_name) list.ShowItem(i, 0f);
        soundMgr.SendWwiseEvent(WwiseName.character_icons_appear);
    }

    public bool GetPersPosInWrap(string pers_name, out Vector2 pos)
    {
        pos = default;
        return wrap_system is { } list && list.TryGetItremPos(Array.FindIndex(list.GetItemsData(), guest => guest.pers_name == pers_name), out pos);
    }

    public void PlayShiny(int salon_seance_index, float tm_wait)
    {
        if (wrap_system is not { } list) return;
        foreach (var (i, guest) in list.GetItemsData().Index())
            if (guest.salon_seance_index == salon_seance_index) list.PlayShine(i, tm_wait);
    }
}
