/// <summary>Mechanics of a level; a level's type text is their names joined by "_". Tables hold them, too, so they stay.</summary>
public enum GameFieldModifier
{
    regular, tutorial, bomb, pair, ice, raice, bcolor, curtain, suit, bsuit, surprice, tle, plus, wild, boss,
}
