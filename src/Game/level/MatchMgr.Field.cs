namespace Korva.Utilites;

/// <summary>The field's measures, and which card lies at a place in the world.</summary>
public sealed partial class MatchMgr
{
    static float moveSpeed = 900f;

    public static Vector2 GetDefaultCardSize() => new(CardRules.DefaultCardWidth, CardRules.DefaultCardHeight);

    public static float GetDefaultCamSize() => CardRules.DefaultCamSize;

    public static Vector2 GetDefaultCamAspect() => new(9f, 16f);

    /// <summary>How many sprites a card may layer before the next card begins.</summary>
    public static int CardDeltaDepth() => 5;

    public static Vector3 GetFieldPos() => new(0f, 0f, 200f);

    public float GetFieldDownPos() => wndMgr.GetCameraCmp()?.camera2d is { } camera ? camera.Size / GetDefaultCamSize() : 1f;

    public static string[] GetConsoleTipsLevels() => ["10", "13", "17", "20", "Crystal1_000"];

    public static float GetMoveSpeed() => moveSpeed;

    public static float GetMoveAcceleration() => 2600f;

    public static void SetMoveSpeed(float val) => moveSpeed = val;

    public Vector2 WorldToFieldPos(Vector2 p)
    {
        if (GetGameStart()?.fieldtr is not { } field) return default;
        return new((p.X - field.Position.X) / field.LocalScale.X, (p.Y - field.Position.Y) / field.LocalScale.Y);
    }

    /// <param name="discr">The grid's step; 0 for none.</param>
    public Vector2 WorldToFieldDiscrPos(Vector2 p, float discr)
    {
        var place = WorldToFieldPos(p);
        return discr < .0001f ? place : new(MathF.Floor(place.X / discr) * discr, MathF.Floor(place.Y / discr) * discr);
    }

    /// <summary>The card that a finger at this place of the world touches.</summary>
    public Cell? GetTapCard(Vector2 p)
    {
        if (GetFieldInfo() is not { } field) return null;
        var place = WorldToFieldPos(p);
        return field.GetTopCard(place.X, place.Y);
    }

    /// <summary>Shows every card of the field as it lies.</summary>
    public void StartField()
    {
        if (GetFieldInfo() is not { } field) return;
        field.CheckAllCardsUp();
        field.CheckAllCardsOpen();
        field.PrepareViews();
    }
}
