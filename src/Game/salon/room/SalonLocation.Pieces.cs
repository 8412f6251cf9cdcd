// What the room is made of, and how it grows.
public sealed partial class SalonLocation
{
    const float FadeSeconds = .25f, FadeOutSeconds = .3f;

    public enum TrType { loc_back, pers_back, pers }

    sealed record LocTrInfo(Node tr, string name);

    /// <summary>The names of pieces: those behind the guest, and those around the table.</summary>
    sealed record Pieces(string[] Back, string[] Pers)
    {
        /// <summary>
        /// Compares by exact name and layer by layer, so a name that moves from Back to Pers counts
        /// as both gone and new.
        /// </summary>
        public Pieces Without(Pieces other) => new([.. Back.Except(other.Back)], [.. Pers.Except(other.Pers)]);
    }

    static readonly Pieces bareRoom = new(["Salon"], ["SalonTable1"]);

    /// <summary>
    /// Shown pieces, hidden ones prepared for later, and guests alike. Build is the way in and
    /// refuses a second piece of the same name, so FindPiece has one answer.
    /// </summary>
    readonly List<LocTrInfo> trPool = [];
    readonly List<Action> afterLoad = [];

    static Pieces GetBackNames(int level)
    {
        return dataMgr.TryGetSalonLevelData(level, out var row) ? new(Split(row.configback), Split(row.configpers)) : bareRoom;

        static string[] Split(string names) => names.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }

    /// <summary>What the next level brings and what it takes away; none after the last.</summary>
    static (Pieces New, Pieces Old)? GetCurNextBackNames(int level)
    {
        // Must be asked first: GetBackNames answers an unknown level with the bare room, and the
        // salon would seem to shrink after its last level.
        if (!dataMgr.TryGetSalonLevelData(level + 1, out _))
        {
            CDebug.Log("level problem: can't find next");
            return null;
        }
        var (now, next) = (GetBackNames(level), GetBackNames(level + 1));
        // If this level has A,B and the next A,C, New holds C and Old holds B; A is in neither and
        // stays untouched.
        return (next.Without(now), now.Without(next));
    }

    void BuildRoom()
    {
        var level = dataMgr.GetPlayerSalonLevelIndex();
        Build(GetBackNames(level), shown: true);
        // Built hidden, so that Load in ChangeLevel finds these pieces and needn't wait.
        if (GetCurNextBackNames(level) is { } change) Build(change.New, shown: false);
    }

    void Build(Pieces pieces, bool shown)
    {
        foreach (var name in pieces.Back) Build(name, TrType.loc_back, shown);
        foreach (var name in pieces.Pers) Build(name, TrType.pers_back, shown);
    }

    Node? Build(string name, TrType type, bool shown)
    {
        // A piece that is there already is returned as it is, and shown is ignored; Fade is what
        // makes a prepared one visible.
        if (FindPiece(name) is { } there) return there;
        if (locMgr.GetResInfo(locId, name, ObjectType.Bundle)?.obj is not Node piece)
        {
            App.Log.Error($"can't get {(type == TrType.loc_back ? "" : "pers ")}back name={name}");
            return null;
        }
        piece.SetParent(type == TrType.loc_back ? BackMainTr : PersTr, keepWorld: false);
        piece.Active = shown;
        trPool.Add(new(piece, name));
        return piece;
    }

    /// <summary>The room grows: the lobby counts, what is replaced fades away and what is new fades in.</summary>
    public void ChangeLevel(int salonSeanceIndex, int salonLevelIndex, float tmWait)
    {
        Lobby.AddSalonSeanceLevel(salonSeanceIndex, tmWait);
        if (GetCurNextBackNames(salonLevelIndex) is not { } change) return;
        // The old piece goes only when its fade has ended, so for a moment it overlaps with what
        // replaces it.
        foreach (var name in (string[])[.. change.Old.Back, .. change.Old.Pers])
            if (FindPiece(name) is { } piece) Fade(piece, 1f, 0f, tmWait, FadeOutSeconds).OnComplete(piece, () => Remove(name));
        Load([.. change.New.Back, .. change.New.Pers], () =>
        {
            Build(change.New, shown: false);
            foreach (var name in (string[])[.. change.New.Back, .. change.New.Pers])
                if (FindPiece(name) is { } piece) Fade(piece, 0f, 1f, tmWait);
        });
    }

    Node? FindPiece(string name) => trPool.Find(piece => piece.name == name)?.tr;

    /// <summary>
    /// Takes the piece out of the pool and unloads its bundle, so the next Load of this name has to
    /// request it again.
    /// </summary>
    void Remove(string name)
    {
        if (FindPiece(name) is { } piece) piece.Destroy();
        trPool.RemoveAll(piece => piece.name == name);
        locMgr.UnloadResources(locId, LoadType.StreamingAssets, name);
    }

    /// <summary>
    /// Sets the first alpha and activates the piece at once, even when the fade itself waits for
    /// tmWait. It stays active at alpha 0; whoever wants it gone must add that in OnComplete.
    /// </summary>
    static TweenCGAlphaComponent Fade(Node piece, float from, float to, float tmWait, float seconds = FadeSeconds)
    {
        var look = piece.GetOrAdd<Group>();
        look.Alpha = from;
        piece.Active = true;
        return tweenMgr.CGAlpha(look, from, to, seconds, checkObj: true).SetDelay(tmWait);
    }

    // ---- loading ----

    void Need(string name) => AddResInfo(LoadType.StreamingAssets, name, ObjectType.Bundle, typeof(Node));

    /// <summary>Calls back once all is there; at once when it was prepared.</summary>
    void Load(string[] names, Action then)
    {
        // An empty list counts as complete, too. If a single name is missing, all of them are
        // requested, and the callback comes from RunLoads in a later frame.
        if (names.All(name => FindPiece(name) is not null))
        {
            then();
            return;
        }
        Array.ForEach(names, Need);
        locMgr.StartLoadResources(locId);
        afterLoad.Add(then);
    }

    void RunLoads()
    {
        if (afterLoad.Count == 0) return;
        locMgr.GetLoadResources(locId);
        if (!locMgr.IsResourceReady(locId)) return;
        // Copied and cleared before the calls, so a callback may call Load again without its new
        // entry being wiped or run too early.
        Action[] ready = [.. afterLoad];
        afterLoad.Clear();
        Array.ForEach(ready, static then => then());
    }
}
