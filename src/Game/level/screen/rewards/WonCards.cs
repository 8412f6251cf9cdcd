/// <summary>A card that has been won is shown large before it gives its prize.</summary>
public abstract class WonCards(LevelScene scene) : OrderPlayer(scene)
{
    protected const float ShowSeconds = .8f, DropSeconds = .3f;
    const float TopMargin = 100f; // field units

    /// <summary>Turns a tilted card upright the short way.</summary>
    protected void TurnUpright(Node? card, float startAngle, ref float passed, float seconds)
    {
        passed += DtTime;
        var way = MathF.IEEERemainder(-startAngle, 360f);
        card?.LocalAngles = new(0f, 0f, passed < seconds ? startAngle + way * Easing.EaseInOutCubic(passed / seconds) : 0f);
    }

    /// <summary>Above what the player sees, below the panel's bars.</summary>
    protected Vector2 FromTop => new(0f, Scene.GetTopAnchorY() - TopMargin);
}
