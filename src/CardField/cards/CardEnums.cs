// Level files hold these numbers: values never change, and a new one goes to the end.

public enum SuitType { none, heart, diamonds, spades, clubs, disabled }

/// <summary>Where a card started. A move never changes it: which cards lie in the hand is known only by the hand list.</summary>
public enum StartCardPlace { field, hand, add_deck, combo }

public enum CardChanger { none, surprice }

/// <summary>
/// A new kind needs
/// <list type="number">
/// <item>a value here, and what it may follow in CardField/cards/CardTable.MoveRule.cs;</item>
/// <item>the name of its face in Game/level/MatchMgr.Sprites.cs, and the face itself in Art/Pictures/FieldPictures.cs;</item>
/// <item>the same rule in Game/devtools/levels/CarefulPlayer.cs, which measures how hard levels are and keeps a copy for speed.</item>
/// </list>
/// <c>check</c> names what is missing, and the level editor lays the card on a table to try it.
/// </summary>
public enum CardType
{
    none,
    c_2, c_3, c_4, c_5, c_6, c_7, c_8, c_9, c_10, c_j, c_q, c_k, c_a,
    wild, jackpot, plus, wild_black, wild_red, plus_2, plus_3, plus_4, jackpot_1, jackpot_2, jackpot_3,
    sun, moon, suit, plus_5, plus_6, plus_7, plus_8, plus_9,
}

public enum FieldMode { edit, play, undo, redo }

public enum ComboType { none, add_gold_200, add_card_2, add_wild_card, add_jackpot, star }

public enum SelectType { single, multiply }

public enum GameCompleteState
{
    startwin, starttooltips0, showtooltips0, showmovetoscore, starshowblackplane, showfirewerk, showtooltips1, showpers,
    closegame, startlose, waitlose, showleveloutofmoves,
}

public enum TipsGCBtnType { none, booster1, booster2, booster3, combo_1, combo_2 }

public enum TipsShowType { immediately, waitmoveend }
