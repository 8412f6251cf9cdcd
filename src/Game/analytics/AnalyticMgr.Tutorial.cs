namespace Korva.Utilites;

/// <summary>The way of a new player, in numbered steps. A place without a step has 0.</summary>
public sealed partial class AnalyticMgr
{
    public void Tutorial(int id) { }

    public static int GetTutotialIdGameBeginStart(int play_level_num) => play_level_num == 9 ? 34 : 0; // sic, as those below: given names

    public static int GetTutotialIdGameTaskStart(int play_level_num) => play_level_num switch { 2 => 6, 3 => 11, 4 => 27, 9 => 35, _ => 0 };

    public static int GetTutotialIdGameTaskComplete(int play_level_num) => play_level_num switch { 1 => 4, 2 => 9, 3 => 12, 4 => 28, 9 => 39, _ => 0 };
}
