/// <summary>Something that waits, then moves for a while. Its owner calls <see cref="Run"/> once a frame.</summary>
public class WaitMove
{
    public float tm_wait, tm_move, cur_tm_move; // seconds

    /// <summary>0 at the beginning, 1 at the end; more when the last frame went past it.</summary>
    public float Share => tm_move > .0001f ? cur_tm_move / tm_move : 1f;

    public bool IsOver => cur_tm_move >= tm_move;

    /// <summary>Moves on by a frame.</summary>
    /// <returns>false while it still waits.</returns>
    public bool Run(float delta)
    {
        tm_wait -= delta;
        if (tm_wait > 0f) return false;
        cur_tm_move += delta;
        return true;
    }
}
