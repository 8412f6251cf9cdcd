// What others ask and tell the tips of a field.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Negative, so that these ids can share one number space with the level's tips, whose ids are
    /// array indexes from 0 up.
    /// </summary>
    public const int UndoTip = FieldTips.UndoTip;
    public const int ExtraTip = FieldTips.ExtraTip;
    internal const float MaxTipsAlpha = FieldTips.max_tips_alpha;

    /// <summary>
    /// Can equal the number of tips once they are done, so check IsTips before using it as an
    /// index.
    /// </summary>
    internal int UserTipsIndex => tips.user_tips_index;

    /// <summary>Real seconds, for whatever waits for an idle player.</summary>
    public Func<double> Clock { get => tips.Clock; set => tips.Clock = value; }

    public GameTipsWrapData? GetTipsData(int index) => tips.GetTipsData(index);
    /// <summary>
    /// Hands out the array itself. Don't keep it: showing a tip with acc set puts a new array in
    /// its place.
    /// </summary>
    public GameTipsWrapData[] GetTipsArr() => tips.GetTipsArr();
    /// <summary>
    /// Replaces the data but neither the index nor the views; EditorShowTips makes the change
    /// visible.
    /// </summary>
    public void SetEditorTipsData(GameTipsWrapData[] data) => tips.SetTips(data);

    public bool IsTips() => tips.IsTips();
    public bool IsCardTapTips() => tips.IsCardTapTips();
    public bool IsDefaultClickTips() => tips.IsDefaultClickTips();
    public bool IsAnyTapTips() => tips.IsAnyTapTips();
    public bool IsBtnTips() => tips.IsBtnTips();
    public bool IsBtnDefaultClickTips() => tips.IsBtnDefaultClickTips();
    public bool IsBtnTipsExists(TipsGCBtnType button) => tips.IsBtnTipsExists(button);
    /// <summary>
    /// The wild card is free throughout a level that has a booster3 tip, while extra is free just
    /// as long as its balloon is there.
    /// </summary>
    public bool IsBoosterFreeTips(PlayerItemType booster) => tips.IsBoosterFreeTips(booster);
    public bool IsTipsActWait() => tips.IsTipsActWait();
    public bool IsTipsActive() => tips.IsTipsActive();
    public bool IsUserTips() => tips.IsUserTips();
    public bool IsDefaultBaloonTipsExists() => tips.IsDefaultBaloonTipsExists();
    public bool IsCardTipsViewExists(int cardId) => tips.IsCardTipsViewExists(cardId);
    public bool IsWaitTipsTimerExists() => tips.IsWaitTipsTimerExists();

    public void ShowTips() => tips.ShowTips();
    public void ShowNextTips(int step) => tips.ShowNextTips(step);
    /// <summary>
    /// Steps by what is left: with 5 tips and index 2 the step is 3, and index 5 finds no tip.
    /// </summary>
    public void CompleteTips() => tips.CompleteTips();
    /// <summary>
    /// Doesn't move on by itself; it adds a ShowNextTipsView, and ignores none and the combo
    /// buttons.
    /// </summary>
    public void OnBtnTipsClick(TipsGCBtnType button) => tips.OnBtnTipsClick(button);
    public void CreateCardTipsClick() => tips.CreateCardTipsClick();
    public void ClearWaitTipsTimer() => tips.ClearWaitTipsTimer();
    /// <summary>
    /// Moves the current index too, so play would go on from this tip.
    /// </summary>
    public void EditorShowTips(int index) => tips.EditorShowTips(index);
    public void EditorClearTipsView() => tips.EditorClearTipsView();
    public void EditorCorrectTipsPos() => tips.EditorCorrectTipsPos();
}
