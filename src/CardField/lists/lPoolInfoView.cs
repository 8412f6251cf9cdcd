public interface IlPoolView
{
    int Count { get; }
    bool Changed { get; set; }
    void Resize(int newCount);
    void Clear();
    void Remove(int index);
    void ClearView(int index);
    void RemoveById(int id);
    void ClearViewById(int id);
    void RemoveViews();
    void ClearViews();
    BaseView? Find(int id);
    BaseView View(int index);
}

/// <summary>A list of orders to the screen, which are used again. It can also let go of what they show there.</summary>
public sealed class lPoolInfoView<T> : lPoolInfo<T>, IlPoolView where T : BaseView, new()
{
    public void Remove(int index)
    {
        if (GetItem(index) is { } view) AfterRemove(view);
    }

    public void AfterRemove(T t)
    {
        t.OnRemove();
        t.active = false;
        t.init = false;
    }

    public void ClearView(int index) => GetItem(index)?.OnClearView();

    public void RemoveById(int id)
    {
        for (var i = Count - 1; i >= 0; i--)
        {
            var view = Items[i];
            if (view.card_id != id) continue;
            AfterRemove(view);
            RemoveItem(i);
        }
    }

    public void ClearViewById(int id)
    {
        for (var i = Count - 1; i >= 0; i--)
            if (Items[i].card_id == id) Items[i].OnClearView();
    }

    /// <summary>The first order of this card.</summary>
    public T? Find(int id)
    {
        foreach (var view in Items)
            if (view.card_id == id) return view;
        return null;
    }

    BaseView? IlPoolView.Find(int id) => Find(id);

    public BaseView View(int index) => Items[index];

    public void RemoveViews()
    {
        foreach (var view in Items) AfterRemove(view);
    }

    public void ClearViews()
    {
        foreach (var view in Items) view.OnClearView();
    }
}
