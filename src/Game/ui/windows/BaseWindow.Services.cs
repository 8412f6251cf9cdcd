using System.Collections;

namespace Korva.Utilites;

/// <summary>What window classes call on themselves.</summary>
public abstract partial class BaseWindow
{
    /// <summary>Closes this window, unless it is still opening or refuses.</summary>
    public void CloseWindow()
    {
        if (!canClose || actType == WndActType.close || !BeforeCloseCheck()) return; // some windows pay when they close, which must happen once
        wndMgr.CloseWindow(wndId);
        actType = WndActType.close;
        OnClose();
    }

    public virtual void HideWindow()
    {
        if (!canClose) return;
        wndMgr.HideWindow(wndId);
        actType = WndActType.hide;
        OnHide();
    }

    /// <summary>Opens a window in front of this one, which hides and comes back when the other closes.</summary>
    public T SetPreviousWnd<T>(WndType wndType = WndType.window) where T : BaseWindow, new()
    {
        var next = wndMgr.CreateWindow<T>(wndType, wndId);
        HideWindow();
        return next;
    }

    /// <summary>Closes the window that would come back after this one.</summary>
    public void ClosePreviosWnd() // sic
    {
        var previous = wndMgr.GetPrewWndId(wndId);
        if (previous == 0) return;
        wndMgr.ClearPrewWndId(wndId);
        wndMgr.CloseWindow(previous);
    }

    public Node? GetWidget(string path) => body?.Find(path);

    /// <summary>A part that the template must have.</summary>
    public Node Part(string path) => Body.Part(path);

    public T Part<T>(string path) where T : class => Body.Part<T>(path);

    public Picture? GetSprite(string spriteName) => wndMgr.GetSpriteCashe(spriteName);

    /// <summary>Its scale on this screen; 1 on a usual one.</summary>
    public virtual float Scale => Node.LocalScale.X;

    public void StartCanvas(bool start)
    {
        if (canvasGroup is null) return;
        canvasGroup.Interactable = canvasGroup.TakesTouches = start;
    }

    public void InteractableCanvas(bool start)
    {
        canvasGroup?.Interactable = start;
    }

    /// <summary>With false it takes no touches, not even when it is hidden and shown again.</summary>
    public void SetInteractable(bool interactable)
    {
        canInteractable = interactable;
        StartCanvas(interactable);
    }

    public virtual void StartInteractive(bool start)
    {
        if (canInteractable) StartCanvas(start);
        interactiveState = start ? InteractiveState.start : InteractiveState.end;
    }

    public static Area GetSafeArea() => App.Screen.SafeArea;

    public void ApplyMainSafeArea() => ApplySafeArea(GetSafeArea());

    public virtual void ApplySafeArea(Area safeRec)
    {
        lastSafeArea = safeRec;
        if (body?.Rect is { } rect) WindowMgr.ApplySafeArea(rect, safeRec);
    }

    public virtual void OnJournal(string key) { }

    /// <summary>Pauses long enough for a window to settle, then calls <see cref="OnJournalNext"/>.</summary>
    public virtual IEnumerator OnJournalCor(string key)
    {
        yield return new Seconds(.3f);
        yield return null;
        yield return new Seconds(.3f);
        OnJournalNext();
    }
}
