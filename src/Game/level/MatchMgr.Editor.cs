namespace Korva.Utilites;

/// <summary>The level editor as far as play must know of it, and the bot.</summary>
public sealed partial class MatchMgr
{
    public GameEditorComponent? GetGameEditor() => _editorFilter.First;

    public bool IsEditor() => !_editorFilter.IsEmpty;

    public GameEditorState GetEditorState() => _editorFilter.First?.editorstate ?? GameEditorState.none;

    public float GetEditorFieldPosX() =>
        wndMgr.GetCameraCmp()?.canvas is { } canvas && canvas.Node.LocalScale.X != 0f
            ? -GameEditorPosComponent.delta_field_x / canvas.Node.LocalScale.X
            : -GameEditorPosComponent.delta_field_x;

    /// <summary>Takes the mark from under the editor's pointer.</summary>
    public void DisableActiveEditorType()
    {
        CDebug.Log($"DisableActiveEditorType filter count={_editorFilter.Count}");
        if (_editorFilter.First?.onmousetr is { } mark) mark.Active = false;
    }

    /// <summary>Fits the panel behind the edited field to the window.</summary>
    public void CheckEditBackScale()
    {
        var scale = wndMgr.GetScaleFactor();
        if (scale <= 0f || GetGameEditor()?.edit_back_go is not { } back) return;
        back.LocalScale = new(scale, scale, 1f);
        back.MakeRect().AnchoredPosition = new(0f, 100f * scale);
    }

    public void StartBot()
    {
        _world.New<BotComponent>();
        _world.Apply();
    }

    public void StopBot() => RemoveAll(_bot);

    public bool IsBot() => !_bot.IsEmpty;
}
