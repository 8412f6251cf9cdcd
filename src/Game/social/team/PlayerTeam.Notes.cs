// What floats over the pages for a moment.
public sealed partial class PlayerTeam
{
    const float NoteTime = 3f; // seconds

    /// <summary>A note over the page; the same one comes at most once in three seconds.</summary>
    void ShowNote(string name, TeamAct act)
    {
        if (MayAct(act)) Float(Body, "Windows/ToolTips/" + name);
    }

    void ShowCoins(Vector2 place, int coins)
    {
        if (Float(Body, "Windows/Element/FlyCoins") is not { } flying) return;
        flying.Part<Label>("Icon/Text").Text = $"+{LocalizationUtility.GetFormatNumber(coins)}";
        flying.Position = new(place, 0f);
    }

    /// <summary>Puts a copy of a template over a window, where it soon disappears by itself.</summary>
    public static Node? Float(Node window, string template)
    {
        const float pop = .35f; // seconds

        if (App.Resources.Template(template)?.Create(window) is not { } note) return null;
        tweenMgr.Scale(note, new(.3f, .3f, 1f), Vector3.One, pop, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        note.Destroy(NoteTime);
        return note;
    }
}
