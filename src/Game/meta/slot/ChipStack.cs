/// <summary>The player's chips as a pile with the premium ones on top. Ten are seen at most.</summary>
public sealed class ChipStack
{
    const int Most = 10, Looks = 3;
    const float Thickness = 42f, FallHeight = 300f; // canvas units
    const float FallSeconds = .3f, FallDelay = .1f, FallFade = .15f, SlideSeconds = .35f;
    const float LeaveSeconds = .3f, LeaveWait = .1f, LeaveRise = 120f;

    /// <summary>
    /// The times and the progress come from WaitMove; from and to are heights in the grid.
    /// </summary>
    sealed class Chip : WaitMove
    {
        public required Node node;
        public required Image image;
        public bool is_premium, falls, leaves;
        public float from, to;
    }

    /// <summary>
    /// A falling or sliding chip is in both lists, a resting one only in pile, a leaving one only
    /// in moving. A chip may be in moving just once, or Run would advance it twice a frame.
    /// </summary>
    readonly List<Chip> pile = [], moving = []; // from the bottom up
    readonly Node grid, pattern;

    public ChipStack(Node grid)
    {
        this.grid = grid;
        pattern = grid.Child(0);
        pattern.Active = false;
    }

    /// <summary>Builds the pile anew; its chips drop in one after the other.</summary>
    public void PrepareChips(int chips, int premium, float wait)
    {
        foreach (var chip in pile) chip.node.Destroy();
        pile.Clear();
        // The chips of the old pile are destroyed, so Run must not touch them again. Leaving chips
        // are no longer in the pile; they finish their way and Run destroys them.
        moving.RemoveAll(static chip => !chip.leaves);
        // Premium chips get their places first: with 12 plain and 3 premium the pile shows 7 plain
        // and 3 premium. The loop counts down, so the last 3 added, the top ones, are premium.
        var gold = Math.Min(premium, Most);
        for (var i = Math.Min(chips, Most - gold) + gold; i > 0; i--) pile.Add(Create(i <= gold));
        for (var i = 0; i < pile.Count; i++)
        {
            pile[i].falls = true;
            // Every chip falls the same 300 units, each .1 s after the one below it: the third
            // goes from 384 to 84 and starts at wait + .2 s.
            Move(pile[i], FallHeight + Thickness * i, i, wait + FallDelay * i, FallSeconds);
            // Hidden while it waits above the pile; Run fades it in once it falls.
            pile[i].image.Alpha = 0f;
        }
    }

    /// <summary>Chips leave from the top, and the pile grows from below while there are more than it shows.</summary>
    /// <param name="chips">What the player has afterwards.</param>
    public void Take(int count, int chips, int premium)
    {
        // Ends early when the pile is empty, so a count above what is shown does no harm.
        for (; count > 0 && pile.Count > 0; count--)
        {
            var top = pile[^1];
            pile.RemoveAt(pile.Count - 1);
            // The top chip may still be falling or sliding. It drops that movement here and leaves
            // from the height it has reached.
            moving.Remove(top);
            top.leaves = true;
            (top.tm_wait, top.tm_move, top.cur_tm_move, top.from) = (0f, LeaveSeconds, 0f, top.node.LocalPosition.Y);
            moving.Add(top);
            soundMgr.SendWwiseEvent(WwiseName.chips_take);
        }
        var gold = pile.Count(static chip => chip.is_premium);
        for (var all = Math.Min(chips + premium, Most); pile.Count < all;)
        {
            // A premium chip may go underneath only while the whole pile is premium, or it would
            // lie below a plain one. With 2 premium left in the pile, 4 owned and 5 plain, 2
            // premium are added and then 5 plain.
            var isGold = gold < premium && pile.Count == gold;
            gold += isGold ? 1 : 0;
            var chip = Create(isGold);
            // Comes before its siblings, as the lowest chips do in PrepareChips, where they are
            // created first.
            chip.node.SetFirst();
            chip.node.LocalPosition = new(0f, -Thickness * (all - pile.Count), 0f);
            pile.Insert(0, chip);
        }
        for (var i = 0; i < pile.Count; i++)
        {
            // A chip caught in its fall becomes a sliding one: fully visible, and from its present
            // height to its place. Its old entry is removed before Move adds a new one.
            pile[i].falls = false;
            pile[i].image.Alpha = 1f;
            moving.Remove(pile[i]);
            Move(pile[i], pile[i].node.LocalPosition.Y, i, 0f, SlideSeconds);
        }
    }

    public void Run(float delta)
    {
        // Goes backwards because finished chips are removed on the way, which would otherwise skip
        // the next one.
        for (var i = moving.Count - 1; i >= 0; i--)
        {
            var chip = moving[i];
            if (!chip.Run(delta)) continue;
            var t = Math.Min(chip.Share, 1f);
            if (chip.leaves) Leave(chip, t);
            else
            {
                // Squaring the share makes a fall speed up; a slide keeps an even pace.
                chip.node.LocalPosition = new(0f, float.Lerp(chip.from, chip.to, chip.falls ? t * t : t), 0f);
                if (chip.falls) chip.image.Alpha = Math.Min(chip.cur_tm_move / FallFade, 1f);
            }
            if (!chip.IsOver) continue;
            moving.RemoveAt(i);
            if (chip.leaves) chip.node.Destroy();
            else if (chip.falls) soundMgr.SendWwiseEvent(WwiseName.chips_get);
        }
    }

    static void Leave(Chip chip, float t)
    {
        chip.node.LocalPosition = new(0f, chip.from + LeaveRise * Easing.EaseOutCubic(t), 0f);
        // Stays opaque for the first .1 s and fades over the other .2 s, so at .2 s it is half
        // gone.
        chip.image.Alpha = 1f - Math.Clamp((chip.cur_tm_move - LeaveWait) / (LeaveSeconds - LeaveWait), 0f, 1f);
    }

    Chip Create(bool isPremium)
    {
        var node = pattern.Clone(grid);
        node.Active = true;
        var (image, look) = (node.GetOrAdd<Image>(), App.Scatter.Next(Looks));
        // The looks 0, 1 and 2 give the endings none, "2" and "3".
        image.Picture = wndMgr.GetSpriteCashe((isPremium ? "ChipPremium" : "ChipSimple") + (look == 0 ? "" : look + 1));
        return new() { node = node, image = image, is_premium = isPremium };
    }

    /// <summary>
    /// Puts the chip at its start at once, even if it has to wait. The caller must see to it that
    /// the chip is not in moving yet.
    /// </summary>
    void Move(Chip chip, float from, int index, float wait, float time)
    {
        (chip.from, chip.to, chip.tm_wait, chip.tm_move, chip.cur_tm_move) = (from, Thickness * index, wait, time, 0f);
        chip.node.LocalPosition = new(0f, from, 0f);
        moving.Add(chip);
    }
}
