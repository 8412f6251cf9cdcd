/// <summary>The workshop beside the map, where the torn tarot cards are put together.</summary>
public sealed class TaroLocation : BaseLocation
{
    const string BackName = "Workshop", Card = "Windows/Element/Tarot/Tarot{0}";

    public override void SetSettings()
    {
        PrepareConsole<MainPanel>(hide: true);
        PrepareConsole<GameConsole>(hide: true);
        PrepareConsole<CollectionTarot>(hide: true);
        AddResInfo(LoadType.StreamingAssets, BackName, ObjectType.Bundle, typeof(Node));
        // Card numbers run from 1 up to and including the count: a count of 3 asks for Tarot1,
        // Tarot2 and Tarot3, and a count of 0 asks for none.
        for (var card = 1; card <= dataMgr.GetTarotCardCount(); card++)
            AddResInfo(LoadType.AsyncResorces, string.Format(Card, card), ObjectType.Default, typeof(Node));
    }

    /// <summary>
    /// Fetches the background under the same name and type that SetSettings registered. It has to
    /// hang under Node before ScaleLocation runs, because that method looks for it there by name;
    /// without a loaded background both steps are skipped.
    /// </summary>
    public override void Init()
    {
        (locMgr.GetResInfo(locId, BackName, ObjectType.Bundle)?.obj as Node)?.SetParent(Node, keepWorld: false);
        ScaleLocation();
        soundMgr.SendWwiseEvent(WwiseName.music_state_taro);
        soundMgr.SendWwiseEvent(WwiseName.taro_state_workshop);
    }

    public override void ScaleLocation()
    {
        if (Node.Find(BackName) is { } background) background.LocalScale = GetCoverScale();
    }

    public override void OnCurtainOpens()
    {
        // Leaves when there is no card window or when it is already being shown, so past this line
        // the window exists and still has to be shown.
        if (wndMgr.GetWindowObj<CollectionTarot>() is not { Act: not WndActType.show } window) return;
        wndMgr.ShowWindow<CollectionTarot>();
        window.Node.SetFirst(); // behind the curtain
    }

    public override bool GoBack()
    {
        // Back is handed to the card window, and true is returned even when there is no such
        // window.
        wndMgr.GetWindowObj<CollectionTarot>()?.OnBackKey();
        return true;
    }

    public override void OnUnload()
    {
        wndMgr.CloseWindow<CollectionTarot>();
        soundMgr.SendWwiseEvent(WwiseName.music_state_lobby);
    }
}
