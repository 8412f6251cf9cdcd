namespace Mirelune.Stage;

/// <summary>Steers particles. Places and speeds are in the space of their node, or of the world with <see cref="Particles.Free"/>.</summary>
public interface IParticleWay
{
    /// <param name="share">How much of its life has passed, 0 to 1.</param>
    void Lead(float share, ref Vector2 place, ref Vector2 speed);
}

/// <summary>How particles come, fly and are drawn.</summary>
public sealed partial class Particles
{
    const int Most = 1000;

    struct Grain
    {
        public Vector2 Place, Speed;
        public float Age, Life, Angle, Spin, Size;
        public int Picture;
    }

    Grain[] grains = [];
    Picture?[]? pictures;
    string picturesOf = "";
    int count;
    float time, due, waited;
    bool pouring;

    /// <summary>Lets a controller move every living particle.</summary>
    public void Lead(IParticleWay way)
    {
        for (var i = 0; i < count; i++)
            way.Lead(grains[i].Age / grains[i].Life, ref grains[i].Place, ref grains[i].Speed);
    }

    void Step(float seconds)
    {
        var (pull, left) = (Gravity * seconds, MathF.Exp(-Drag * seconds));
        for (var i = count - 1; i >= 0; i--)
        {
            ref var grain = ref grains[i];
            grain.Age += seconds;
            if (grain.Age >= grain.Life)
            {
                // closes the gap without changing who is drawn over whom
                count--;
                Array.Copy(grains, i + 1, grains, i, count - i);
                continue;
            }
            grain.Speed = (grain.Speed + pull) * left;
            grain.Place += grain.Speed * seconds;
            grain.Angle += grain.Spin * seconds;
        }
        if (!pouring) return;
        time += seconds;
        due += Rate * seconds;
        if (due >= 1f)
        {
            Add((int)due);
            due -= (int)due;
        }
        if (Rate <= 0f || Duration > 0f && time >= Duration) pouring = false;
    }

    void Add(int more)
    {
        more = Math.Min(more, Most - count);
        if (count + more > grains.Length) Array.Resize(ref grains, Math.Max(16, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)(count + more))));
        for (; more > 0; more--)
        {
            var random = App.Scatter;
            var way = Way((Direction + (random.NextSingle() - .5f) * Spread) * MathF.PI / 180f);
            var place = Way(random.NextSingle() * MathF.Tau) * MathF.Sqrt(random.NextSingle()) * Source / 2f;
            var speed = way * Between(Speed);
            var size = Between(Size);
            if (Free)
            {
                size *= MathF.Abs(Node.WorldScale.Y);
                (place, speed) = (Node.ToWorld(place), Vector2.TransformNormal(speed, Node.World));
            }
            grains[count++] = new()
            {
                Place = place, Speed = speed, Size = size, Life = Between(Life), Angle = Between(Turn), Spin = Between(Spin), Picture = random.Next(1000),
            };
        }

        static Vector2 Way(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle);
            return new(cos, sin);
        }

        static float Between(Vector2 ends) => ends.X + (ends.Y - ends.X) * App.Scatter.NextSingle();
    }

    internal override int? OwnOrder => Order;

    internal override Picture? Shown => FindPictures() is [{ } first, ..] ? first : null;

    internal override void Paint(Pen pen)
    {
        var shown = FindPictures();
        var toPixels = pen.ToPixels;
        if (Free)
        {
            if (!Matrix3x2.Invert(Node.World, out var back)) return;
            toPixels = back * toPixels;
        }
        for (var i = 0; i < count; i++)
        {
            ref readonly var grain = ref grains[i];
            var age = grain.Age / grain.Life;
            var color = Colors.Length == 0 ? Color : Color * At(Colors, age);
            var height = grain.Size * (Sizes.Length == 0 ? 1f : At(Sizes, age));
            if (color.A <= 0f || height <= 0f) continue;

            var angle = grain.Angle * MathF.PI / 180f + (Along ? MathF.Atan2(grain.Speed.Y, grain.Speed.X) : 0f);
            var picture = shown.Length == 0 ? null : shown[(grain.Picture + (int)(grain.Age * PictureRate)) % shown.Length];
            var scale = height / (picture?.Size.Y ?? 1f);
            var (sin, cos) = MathF.SinCos(angle);
            var place = new Matrix3x2(cos * scale, sin * scale, -sin * scale, cos * scale, grain.Place.X, grain.Place.Y) * toPixels;
            var area = picture?.Outer ?? new(-.5f, -.5f, 1f, 1f);
            var texture = picture is null ? pen.Painter.White : picture.Page?.Use();
            if (texture is null) continue;
            pen.Draw(texture, Vector2.Transform(new(area.X, area.Top), place), Vector2.TransformNormal(new(area.Width, 0f), place),
                Vector2.TransformNormal(new(0f, -area.Height), place), picture?.Place ?? Painter.WhitePlace, color, Additive);
        }
    }

    Picture?[] FindPictures()
    {
        if (pictures is not null && picturesOf == Pictures) return pictures;
        picturesOf = Pictures;
        return pictures = Pictures.Length == 0 ? [] : [.. ClipReader.Series(Pictures).Select(App.Resources.Picture)];
    }

    static float At(float[] list, float age)
    {
        var (index, share) = Find(list.Length, age);
        return index + 1 < list.Length ? float.Lerp(list[index], list[index + 1], share) : list[index];
    }

    static Color At(Color[] list, float age)
    {
        var (index, share) = Find(list.Length, age);
        return index + 1 < list.Length ? Color.Lerp(list[index], list[index + 1], share) : list[index];
    }

    static (int Index, float Share) Find(int length, float age)
    {
        var at = Math.Clamp(age, 0f, 1f) * (length - 1);
        return ((int)at, at - (int)at);
    }
}
