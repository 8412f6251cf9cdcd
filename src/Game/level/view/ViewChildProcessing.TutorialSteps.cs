/// <summary>Which step of the new player's way a lesson on the field is; 0 for most.</summary>
public partial class ViewChildProcessing
{
    public static int GetTutorilByTipsBaloonKey(string key) => key switch { "tips003" => 3, "tips004" => 7, "tips026" => 36, _ => 0 }; // sic: given names

    public static int GetTutorilByTipsCloseBaloonKey(string key) => key switch { "tips004" => 8, "tips026" => 37, _ => 0 };
}
