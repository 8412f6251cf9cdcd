namespace Mirelune.Stage;

/// <summary>Shows a <see cref="Stage.Puppet"/> and plays its animations by name, one after the other.</summary>
public sealed class Figure : Graphic, ILateUpdate
{
    readonly record struct Turn(string Animation, bool Loops, float Delay);

    readonly Queue<Turn> next = [];
    Puppet.Piece[] pieces = [];
    Atlas? atlas;
    Puppet? puppet;
    string name = "";
    Turn now;
    double time; // a float would become too coarse after some days

    /// <summary>The name of the puppet, such as "smudge".</summary>
    public string Puppet
    {
        get => name;
        set => (name, puppet) = (value, null);
    }

    /// <summary>What it does when nothing else is asked of it.</summary>
    public string Habit { get; set; } = "Idle";

    public float TimeScale { get; set; } = 1f;

    public string Playing => now.Animation ?? "";

    /// <summary>Begins an animation and forgets what was to follow.</summary>
    /// <param name="track">All figures have one track, 0; others are refused.</param>
    /// <returns>Its length in seconds; 0 when there is no such animation, and the figure goes on as before.</returns>
    public float SetAnimation(int track, string animation, bool loop)
    {
        if (track != 0 || Find() is not { } found || !found.Has(animation)) return 0f;
        next.Clear();
        (now, time) = (new(animation, loop, 0f), 0f);
        return found.Seconds(animation);
    }

    /// <summary>Lets an animation follow.</summary>
    /// <param name="delay">Seconds from the beginning of the one before it; 0 = at its end.</param>
    public void AddAnimation(int track, string animation, bool loop, float delay)
    {
        if (track == 0 && Find() is { } found && found.Has(animation)) next.Enqueue(new(animation, loop, delay));
    }

    public void LateUpdate()
    {
        if (Find() is not { } found || now.Animation is null) return;
        time += App.Clock.Delta * TimeScale;
        if (!next.TryPeek(out var follower)) return;
        var end = follower.Delay > 0f ? follower.Delay : found.Seconds(now.Animation);
        if (time < end) return;
        (now, time) = (next.Dequeue(), time - end);
    }

    internal override Picture? Shown => Find() is { Count: > 0 } ? atlas?.All.FirstOrDefault() : null;

    internal override void Paint(Pen pen)
    {
        if (Find() is not { } found || now.Animation is null) return;
        var length = found.Seconds(now.Animation);
        found.At(now.Animation, now.Loops && length > 0f ? (float)(time % length) : (float)Math.Min(time, length - .0001f), pieces);
        foreach (var piece in pieces)
        {
            if (atlas?.Find(piece.Picture) is not { Page: { } page } picture) continue;
            var (place, area) = (piece.Place * pen.ToPixels, picture.Outer);
            pen.Draw(page.Use(), Vector2.Transform(new(area.X, area.Top), place), Vector2.TransformNormal(new(area.Width, 0f), place),
                Vector2.TransformNormal(new(0f, -area.Height), place), picture.Place, Color, Additive);
        }
    }

    Puppet? Find()
    {
        if (puppet is not null || name.Length == 0) return puppet;
        puppet = App.Resources.Puppet(name);
        if (puppet is null)
        {
            name = "";
            return null;
        }
        (atlas, pieces) = (App.Resources.Atlas(puppet.Atlas), new Puppet.Piece[puppet.Count]);
        if (now.Animation is null && puppet.Has(Habit)) now = new(Habit, true, 0f);
        return puppet;
    }
}
