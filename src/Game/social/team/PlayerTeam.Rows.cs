using Korva.WrapContent;

// What the lists of all team windows share.
public sealed partial class PlayerTeam
{
    static readonly Color afterThird = new(247 / 255f, 220 / 255f, 149 / 255f), onMedal = new(58 / 255f, 20 / 255f, 32 / 255f);

    /// <summary>Gives a list its kind of rows, and each row its record.</summary>
    /// <param name="records">There may be fewer than the list shows: members leave, and a lost connection clears them all.</param>
    public static void Fill<T, TRecord>(WrapScroll list, Func<TRecord[]> records, Action<T, TRecord> fill) where T : WrapScrollItem, new()
    {
        list.Node.Part("Content").Child(0).GetOrAdd<T>();
        list.onInitializeItem = (row, _, index) =>
        {
            if (row.Get<T>() is { } item && index < records().Length) fill(item, records()[index]);
        };
    }

    /// <summary>The first three places have medals of their own.</summary>
    public static void ShowPlace(Label position, Image medal, int index)
    {
        (position.Text, position.Color) = ($"{index + 1}", index < 3 ? onMedal : afterThird);
        medal.Picture = wndMgr.GetSpriteCashe($"UI_Place{Math.Min(index + 1, 4)}");
    }

    /// <summary>The leader's crown follows his name.</summary>
    public static void ShowLeader(Node grid, uint user)
    {
        const float gap = 70f;

        var (name, leader) = (grid.Part<Label>("TextName"), grid.Part("Leader"));
        leader.Active = chatMgr.IsRoomOwner(user);
        leader.LocalPosition = leader.LocalPosition with { X = name.Node.LocalPosition.X + name.TextSize.X + gap };
    }

    /// <summary>The player finds his own row by its colour.</summary>
    public static void ShowOwn(Image back, Image cup, bool isOwn)
    {
        back.Picture = wndMgr.GetSpriteCashe(isOwn ? "UI_Back12c5" : "UI_Back12c3");
        cup.Picture = wndMgr.GetSpriteCashe(isOwn ? "UI_Back11c1" : "UI_Back11");
    }
}
