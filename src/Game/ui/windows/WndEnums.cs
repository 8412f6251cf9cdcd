public enum WndType { none, window, console, tips, dialog, lockscreen, top_loading }

public enum WndStartState { show, hide }

/// <summary>What the window system does with a window next.</summary>
public enum WndActType { none, loading, show, hide, close, before, unload }

public enum InteractiveState { none, start, end }
