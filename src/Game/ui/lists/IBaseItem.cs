namespace Korva.WrapContent;

/// <summary>The side on which a list begins.</summary>
public enum Direction { top, bottom, left, right }

static class DirectionExtension
{
    /// <summary>The sign of a distance along a list, on the screen.</summary>
    public static float Sign(this Direction side) => side is Direction.top or Direction.right ? 1f : -1f;

    public static bool IsUpright(this Direction side) => side is Direction.top or Direction.bottom;

    /// <summary>Lists that begin there can be pulled a little beyond their ends.</summary>
    public static bool CanGiveWay(this Direction side) => side is Direction.bottom or Direction.left;
}

/// <summary>What an owner may ask of the view of a record; the list only passes it on.</summary>
public enum ViewAction { none, close_note }

/// <summary>A view that shows one record after another.</summary>
public interface IBaseItem<T>
{
    void SetData(int index, T data);

    /// <summary>The room that the record takes along the list.</summary>
    void SetSize(float size) { }

    void SetAction(ViewAction action) { }

    void SetAction(float tmAction, float tmCur, ViewAction action) { }

    void Show(bool show) { }
}
