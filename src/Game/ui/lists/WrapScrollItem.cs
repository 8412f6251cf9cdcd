namespace Korva.WrapContent;

/// <summary>One row of a <see cref="WrapScroll"/>; it shows another record whenever it comes into sight again.</summary>
public class WrapScrollItem : Behaviour
{
    protected WrapScroll? scroll;

    /// <summary>The record that it shows.</summary>
    protected internal int index;

    /// <summary>Its number among the rows.</summary>
    protected int goIndex;

    public int Index => index;

    public void OnScrollInit(WrapScroll scroll) => this.scroll = scroll;

    public void OnScrollItemUpdate(int goIndex, int index) => (this.goIndex, this.index) = (goIndex, index);

    public void SetIndex(int index) => this.index = index;

    /// <summary>The player begins to move the list.</summary>
    public virtual void OnBeginDrag() { }
}
