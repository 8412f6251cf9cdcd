/// <summary>Enlarges a picture that is to fill the screen until it reaches all edges, also of a narrow or a wide one.</summary>
public sealed class Backdrop : Behaviour, IUpdate
{
    Vector2 covered;

    protected override void OnEnable() => Cover();

    public void Update() => Cover();

    void Cover()
    {
        if (Node.Rect is not { } picture || Node.Parent?.Rect is not { } window || window.Size == covered) return;
        covered = window.Size;
        var scale = MathF.Max(1f, MathF.Max(covered.X / picture.Size.X, covered.Y / picture.Size.Y));
        Node.LocalScale = new(scale, scale, 1f);
    }
}
