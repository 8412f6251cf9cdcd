namespace Mirelune.Stage;

/// <summary>How the values of a clip reach the parts.</summary>
public sealed partial class Animator
{
    /// <summary>A trait of a part, with its value as the template left it.</summary>
    sealed class Part(Node node, Trait trait)
    {
        readonly Graphic? graphic = node.Get<Graphic>();
        readonly Group? group = node.Get<Group>();
        readonly Vector4 rest = Read(node, trait);
        readonly Picture? picture = PictureOf(node.Get<Graphic>());

        public void Show(in Vector4 value, Picture? shown)
        {
            if (!node.Exists()) return;
            switch (trait)
            {
                case Trait.Move: node.LocalPosition = new(rest.X + value.X, rest.Y + value.Y, rest.Z); break;
                case Trait.Angle: node.LocalAngle = rest.Z + value.X; break;
                case Trait.Turn: node.LocalAngles = new(rest.X + value.X, rest.Y + value.Y, rest.Z + value.Z); break;
                case Trait.Scale: node.LocalScale = new(rest.X * value.X, rest.Y * value.Y, rest.Z); break;
                case Trait.Active: node.Active = value.X > .5f; break;
                case Trait.Alpha when group is not null: group.Alpha = value.X; break;
                case Trait.Alpha: graphic?.Alpha = value.X; break;
                case Trait.Color: graphic?.Color = new(value.X, value.Y, value.Z, value.W); break;
                case Trait.Fill: (graphic as Image)?.FillAmount = value.X; break;
                case Trait.Picture when graphic is Image image: image.Picture = shown; break;
                case Trait.Picture when graphic is Sprite sprite: sprite.Picture = shown; break;
            }
        }

        public void Restore() => Show(trait switch
        {
            Trait.Move or Trait.Angle or Trait.Turn => default,
            Trait.Scale => Vector4.One,
            _ => rest,
        }, picture);

        static Vector4 Read(Node node, Trait trait)
        {
            var graphic = node.Get<Graphic>();
            var color = graphic?.Color ?? Stage.Color.White;
            return trait switch
            {
                Trait.Move => new(node.LocalPosition, 0f),
                Trait.Angle or Trait.Turn => new(node.LocalAngles, 0f),
                Trait.Scale => new(node.LocalScale, 0f),
                Trait.Active => new(node.Active ? 1f : 0f),
                Trait.Alpha => new(node.Get<Group>()?.Alpha ?? color.A),
                Trait.Fill => new((graphic as Image)?.FillAmount ?? 1f),
                _ => new(color.R, color.G, color.B, color.A),
            };
        }

        static Picture? PictureOf(Graphic? graphic) => (graphic as Image)?.Picture ?? (graphic as Sprite)?.Picture;
    }

    Part?[]? parts;

    Part?[] Bind(ClipSet set)
    {
        var bound = new Part?[set.Slots.Length];
        for (var i = 0; i < bound.Length; i++)
        {
            var (path, trait) = set.Slots[i];
            if (Node.Find(path) is { } node) bound[i] = new(node, trait);
            else App.Log.Error($"{Node.Path}: the animation \"{source}\" moves \"{path}\", which isn't there.");
        }
        return bound;
    }

    void Show(AnimationClip of, float at)
    {
        if (parts is null) return;
        foreach (var track in of.Tracks)
        {
            var (index, share) = track.Find(at);
            var key = track.Keys[index];
            parts[track.Slot]?.Show(share == 0f ? key.Value : Vector4.Lerp(key.Value, track.Keys[index + 1].Value, share), key.Picture);
        }
    }

    // What the next clip leaves alone goes back to where the template had it.
    void Restore(AnimationClip old, AnimationClip next)
    {
        if (parts is null) return;
        foreach (var track in old.Tracks)
            if (!next.Moves(track.Slot)) parts[track.Slot]?.Restore();
    }
}
