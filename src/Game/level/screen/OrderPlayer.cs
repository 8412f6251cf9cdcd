/// <summary>
/// Plays one family of the field's orders on the screen. It is made with its level and ends with it, so no state gets into the next.
/// </summary>
public abstract class OrderPlayer(LevelScene scene)
{
    protected LevelScene Scene { get; } = scene;

    protected GameComponent Gs => Scene.Gs;
    protected GameFieldInfo FieldInfo => Scene.FieldInfo;
    protected GameResComponent Res => Scene.Res;
    protected GameConsole? GameConsole => Scene.GameConsole;
    protected float DtTime => Scene.DtTime;

    /// <summary>Counts a wait; true once it is over.</summary>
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
