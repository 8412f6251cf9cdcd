namespace Korva.WrapContent;

/// <summary>The side on which a list begins.</summary>
public enum Direction { top, bottom, left, right }

/// <summary>What an owner may ask of the view of a record; the list only passes it on.</summary>
public enum ViewAction { none, close_note }

/// <summary>A view that shows one record after another.</summary>
public interface IBaseItem<T>
{
    void SetData(int index, T data);

    /// <summary>The room that the record takes along the list.</summary>
    void SetSize(float size) { }

    void SetAction(ViewAction action) { }

    void SetAction(float tm_action, float tm_cur, ViewAction action) { }

    void Show(bool show) { }
}
