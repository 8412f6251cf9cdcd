namespace Korva.Utilites;

/// <summary>Turns places of the screen, the world and the canvas into each other.</summary>
public sealed partial class WindowMgr
{
    const float FieldWidth = 2000f;
    const float PlaceUnit = 2048f / 1625f; // units of a place for each of the canvas, on a screen of 16:10

    /// <summary>The order in which lessons draw and lift things: above the canvas.</summary>
    public static int GetTipsSortOrder() => 410;

    /// <summary>World units for one unit of a picture that fits the window with this size.</summary>
    public static float GetCanvasRealScale(float scaleX, float scaleY, float camSize)
    {
        var (width, height) = ((float)App.Screen.Width, (float)App.Screen.Height);
        return Math.Min(width / scaleX, height / scaleY) * (2f * camSize / height);
    }

    public float GetOriginalScaleFactor() =>
        CanvasCamera is { } camera ? GetCanvasRealScale(Screen.UnitsAcross, Screen.UnitsUp, camera.Size) : -1f;

    /// <summary>Canvas units for one unit of the card field.</summary>
    public float GetScaleFactor() => CanvasCamera is { } camera
        ? GetCanvasRealScale(FieldWidth, Screen.UnitsUp, camera.Size) / GetCanvasRealScale(Screen.UnitsAcross, Screen.UnitsUp, camera.Size)
        : -1f;

    /// <summary>The scale at which a panel fits what is painted behind it: places fill the height of the screen, the canvas its width.</summary>
    public float GetPlaceScaleFactor() => GetCameraCmp()?.camera3d is { } camera && camera.Exists()
        ? App.Screen.Height / App.Screen.Unit * PlaceUnit / (2f * camera.Size)
        : 1f;

    public float GetLossyToLocalFactor(float lossyScale) =>
        CanvasCamera is { } camera ? GetCanvasRealScale(Screen.UnitsAcross, Screen.UnitsUp, camera.Size) / lossyScale : -1f;

    public Vector3 WorldToUISpace(Vector3 worldPos) => CanvasNode is { } canvas
        ? new(canvas.ToLocal(new(worldPos.X, worldPos.Y)), 0f)
        : default;

    public Vector2 ScreenToUISpace(Vector2 screenPos) => CanvasNode is { } canvas && CanvasCamera is { } camera
        ? canvas.ToLocal(camera.ScreenToWorld(screenPos))
        : default;

    public bool IsScreenPosInsideRectTransform(Rectangle rect, Vector2 screenPos) =>
        CanvasCamera is { } camera && rect.ContainsWorld(camera.ScreenToWorld(screenPos));

    public static void SetAnchor(Rectangle content, WndElAnchor anchor)
    {
        Vector2? point = anchor switch
        {
            WndElAnchor.none or WndElAnchor.center or WndElAnchor.field_bottom => new(.5f),
            WndElAnchor.left => new(0f, 1f),
            WndElAnchor.right => new(1f, 1f),
            WndElAnchor.top => new(.5f, 1f),
            WndElAnchor.bottom => new(.5f, 0f),
            _ => null,
        };
        if (point is not { } at) return;
        content.AnchorMin = content.AnchorMax = at;
        content.Pivot = new(.5f);
    }

    /// <summary>Keeps a window's body within the part of the screen that nothing covers.</summary>
    public static void ApplySafeArea(Rectangle? mainRec, Area safeRec)
    {
        if (mainRec is null) return;
        var screen = new Vector2(App.Screen.Width, App.Screen.Height);
        mainRec.AnchorMin = safeRec.Min / screen;
        mainRec.AnchorMax = (safeRec.Min + safeRec.Size) / screen;
    }

    /// <summary>Whether the first touch is on the interface. Without a touch it is not.</summary>
    public bool IsPointerOverGameObject() => GetCameraCmp() is not null && App.Pointers.IsOverInterface;

    Node? CanvasNode => GetCameraCmp()?.canvas is { } canvas && canvas.Exists() ? canvas.Node : null;

    Camera? CanvasCamera => GetCameraCmp()?.camera2d is { } camera && camera.Exists() ? camera : null;
}
