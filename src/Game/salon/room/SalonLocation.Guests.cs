// Who sits at the table, and with what face.
public sealed partial class SalonLocation
{
    const float MoodSeconds = .25f;

    sealed class Mood
    {
        public required Sprite Face;
        public float Wait;
        public bool Shown;
    }

    readonly Dictionary<SalonEmotion, Mood> persEmotion = [];

    /// <summary>Who comes with this visit. Nobody for a quiz, nor after the last visit.</summary>
    public string GetNewPersName(int index) => dataMgr.IsPlayerSalonSeanceComplete() ? "" : GetCurrentPersName(index);

    /// <summary>The next after this visit.</summary>
    public string GetNextPersName(int index)
    {
        while (dataMgr.TryGetSalonSeanceData(++index, out var row))
            if (row.persname.Length > 0) return row.persname;
        return "";
    }

    /// <summary>Who comes with this visit, even when all visits are over.</summary>
    public string GetCurrentPersName(int index) => dataMgr.TryGetSalonSeanceData(index, out var row) ? row.persname : "";

    public bool IsCurrentSeanceBlitz() => dataMgr.TryGetSalonSeanceData(out var row) && row.type == SalonSeanceType.blitz;

    public bool IsPersThere(string name) => FindPiece(name) is not null;

    void BuildGuests()
    {
        var visit = dataMgr.GetPlayerSalonSeanceIndex();
        var (guest, next) = (GetNewPersName(visit), GetNextPersName(visit));
        if (guest.Length > 0 && Build(guest, TrType.pers, shown: true) is { } figure)
        {
            figure.GetOrAdd<Group>().Alpha = 0f; // invisible until the curtain is open
            CreatePersEmotion(figure);
        }
        if (next.Length > 0 && next != guest) Build(next, TrType.pers, shown: false);
    }

    // ---- coming and going ----

    /// <summary>The guest of this visit leaves the table, unless he stays for the next.</summary>
    public void FadeOutPers(int salonSeanceIndex, float tmWait)
    {
        MovePersEmotion(SalonEmotion.none, 0f);
        var name = GetCurrentPersName(salonSeanceIndex);
        if (name == GetNewPersName(salonSeanceIndex + 1)) return;
        if (FindPiece(name) is { } figure) Fade(figure, 1f, 0f, tmWait).OnComplete(figure, () => figure.Active = false);
        soundMgr.SendWwiseEvent(WwiseName.guest_character_disappear, tmWait, 0f);
    }

    /// <summary>The guest of the next visit sits down.</summary>
    public void ChangePers(int salonSeanceIndex, float tmWait)
    {
        var (name, next) = (GetCurrentPersName(salonSeanceIndex), GetNewPersName(salonSeanceIndex + 1));
        CDebug.Log($"seance location problem: from={name}, to={next}");
        if (name == next) return;
        if (name.Length > 0) Remove(name);
        if (next.Length == 0) return;
        Load([next], () =>
        {
            if (Build(next, TrType.pers, shown: false) is not { } figure) return;
            CreatePersEmotion(figure);
            Fade(figure, 0f, 1f, tmWait).OnComplete(figure, () => soundMgr.SendWwiseEvent(WwiseName.guest_character_sitdown));
        });
    }

    /// <summary>Hides the guest in the chair while he speaks in a dialogue, or he would be seen twice.</summary>
    public void Excuse(ReadOnlySpan<string> speakers)
    {
        var speaks = speakers.Contains(GetNewPersName(dataMgr.GetPlayerSalonSeanceIndex()));
        if (speaks == isExcused) return;
        isExcused = speaks;
        LendChair(speaks);
    }

    bool isExcused;

    /// <summary>Hides the guest while the player sits in his chair to have his own cards read.</summary>
    public void LendChair(bool lend)
    {
        if (FindPiece(GetNewPersName(dataMgr.GetPlayerSalonSeanceIndex())) is { } figure)
            Fade(figure, figure.GetOrAdd<Group>().Alpha, lend ? 0f : 1f, 0f);
    }

    // ---- moods ----

    void CreatePersEmotion(Node figure)
    {
        persEmotion.Clear();
        foreach (var face in figure.All<Sprite>())
            if (Enum.TryParse<SalonEmotion>(face.Name, out var emotion))
            {
                persEmotion.TryAdd(emotion, new() { Face = face });
                face.Alpha = 0f;
                face.Node.Active = false;
            }
    }

    /// <summary>The old face disappears at once, the new one appears after the wait.</summary>
    public void MovePersEmotion(SalonEmotion emotion, float tmWait)
    {
        foreach (var (kind, mood) in persEmotion)
        {
            if (kind != emotion) (mood.Shown, mood.Wait) = (false, 0f);
            else if (!mood.Shown) (mood.Shown, mood.Wait) = (true, tmWait);
        }
    }

    void RunMoods(float delta)
    {
        foreach (var mood in persEmotion.Values)
        {
            if ((mood.Wait -= delta) > 0f || !mood.Face.Exists()) continue;
            mood.Face.Alpha = Math.Clamp(mood.Face.Alpha + (mood.Shown ? delta : -delta) / MoodSeconds, 0f, 1f);
            mood.Face.Node.Active = mood.Face.Alpha > 0f;
        }
    }
}
