/// <summary>
/// Plays one family of the field's orders. A player is made with its level and goes with it, so nothing of one level reaches the next;
/// whatever it needs beside the scene stands in its constructor.
/// </summary>
public abstract class OrderPlayer(LevelScene scene)
{
    protected LevelScene Scene { get; } = scene;

    protected GameComponent Gs => Scene.Gs;
    protected GameFieldInfo FieldInfo => Scene.FieldInfo;
    protected GameResComponent Res => Scene.Res;
    protected GameConsole? GameConsole => Scene.GameConsole;
    protected float DtTime => Scene.DtTime;

    /// <summary>Counts a wait; true from the frame on which it is over.</summary>
    protected bool IsDue(ref float waited, float wait)
    {
        waited += DtTime;
        return waited >= wait;
    }

    protected void RemoveAll<T>(lPoolInfoView<T> table) where T : BaseView, new()
    {
        foreach (var order in table.Backwards) FieldInfo.RemoveView(order);
    }
}
