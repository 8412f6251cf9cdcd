namespace Mirelune.Workshop.Levels;

/// <summary>Buttons of the level's bars that a tip can point at.</summary>
public enum BarButton
{
    None = (int)TipsGCBtnType.none,
    Undo = (int)TipsGCBtnType.booster1,
    ExtraCards = (int)TipsGCBtnType.booster2,
    Wild = (int)TipsGCBtnType.booster3,
    ComboRow = (int)TipsGCBtnType.combo_1,
}

/// <summary>
/// One step of a lesson: a text, and what the player has to do to go on.
/// With cards only these cards can be played; with a button only the button can be pressed;
/// with neither, or with the combo row, any tap goes on.
/// </summary>
public sealed record Tip(string Text, params string[] Cards)
{
    public BarButton Button { get; init; }

    public bool AnyTap => Cards.Length == 0 && Button is BarButton.None or BarButton.ComboRow;
}
