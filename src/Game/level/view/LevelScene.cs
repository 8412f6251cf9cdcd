/// <summary>Places: the field's own, those around it, and new objects under it.</summary>
public partial class ViewChildProcessing
{
    const float FieldWidth = 2000f, FieldHeight = 1300f;

    /// <summary>A copy of the template among the cards; an empty node when there is none.</summary>
    public Node CreateFieldGO(Template? template) => template?.Create(fieldtr) ?? new Node("", fieldtr);

    /// <summary>A copy of the template on the interface canvas.</summary>
    public Node CreateCanvasGO(Template? template) => template?.Create(canvastr) ?? new Node("", canvastr);

    /// <summary>Lifts an object of the interface into an order of its own.</summary>
    public static void CreateCurrentCanvas(Node tr, int sort_order) => tr.GetOrAdd<Canvas>().Order = sort_order;

    public Vector3 GetFldPos(float x, float y) => new(x * fieldtr.LocalScale.X, y * fieldtr.LocalScale.Y, 0f);

    public Vector3 GetFldPos(Vector2 pos) => GetFldPos(pos.X, pos.Y);

    public float GetCameraYExtent() => _camera.First?.camera2d?.Size ?? 0f;

    public float GetTopAnchorY() => _camera.First?.camera2d is { } camera ? camera.Size - fieldinfo.GetTopAnchor() : 1f;

    /// <summary>The height of the hand and the stock in field units: the panel keeps a place for them beside its buttons.</summary>
    public float GetBottomAnchorY() =>
        game_console is { HasBody: true } console ? fieldtr.ToLocal(console.GetWildWorldStaticPos()).Y : fieldinfo.GetHandCardPos().Y;

    /// <summary>Makes the field as large as the window allows.</summary>
    public void SetFieldScalePos()
    {
        var place = MatchMgr.GetFieldPos();
        if (matchMgr.GetGameEditor() is { is_aimgui: false }) place.X = matchMgr.GetEditorFieldPosX();
        fieldtr.LocalPosition = place;

        camsize = gs.guicamera?.Size ?? camsize; // it sees more in a wide window
        float width = App.Screen.Width, height = App.Screen.Height;
        var (a, b) = (2f * camsize / width, 2f * camsize / height);
        var unit = width > height ? MathF.Max(a, b) : MathF.Min(a, b);
        var scale = MathF.Min(width / FieldWidth, height / FieldHeight) * unit;
        fieldtr.LocalScale = new(scale, scale, 1f);
    }

    /// <summary>A place on a card, turned with the card.</summary>
    public Vector3 GetPos(float init_x, float init_y, float angle, float mod_pos_x, float mod_pos_y)
    {
        var card = GetFldPos(init_x, init_y);
        var turned = Vector2.Transform(new(mod_pos_x, mod_pos_y), Matrix3x2.CreateRotation(angle * MathF.PI / 180f));
        return card + new Vector3(turned, 0f);
    }
}
