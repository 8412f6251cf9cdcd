public interface IdPoolView
{
    int Y { get; }
    int X { get; }
    bool Changed { get; set; }
    void Resize(int x, int y);
    void Remove(int x, int y);
    void ClearView(int x, int y);
    void RemoveViews();
    void ClearViews();
}

/// <summary>A grid of orders to the screen. A removed order is only switched off, and stays in its cell.</summary>
public sealed class dPoolInfoView<T> : dPoolInfo<T>, IdPoolView where T : BaseView, new()
{
    public void Remove(int x, int y)
    {
        if (x < 0 || x >= X) App.Log.Error($"dPoolInfoView out of index for X:{x}");
        else if (y < 0 || y >= Y) App.Log.Error($"dPoolInfoView out of index for Y:{y}");
        else if (GetItem(x, y) is { } view)
        {
            view.OnRemove();
            view.active = false;
            view.init = false;
        }
    }

    public void ClearView(int x, int y)
    {
        if (x < 0 || x >= X) App.Log.Error($"dPoolInfoView out of index for type:{typeof(T).Name} X:{x}, ");
        else if (y < 0 || y >= Y) App.Log.Error($"dPoolInfoView out of index for type:{typeof(T).Name} Y:{y}");
        else GetItem(x, y)?.OnClearView();
    }

    public void RemoveViews()
    {
        for (var x = 0; x < X; x++)
            for (var y = 0; y < Y; y++) Remove(x, y);
    }

    public void ClearViews()
    {
        for (var x = 0; x < X; x++)
            for (var y = 0; y < Y; y++) ClearView(x, y);
    }
}
