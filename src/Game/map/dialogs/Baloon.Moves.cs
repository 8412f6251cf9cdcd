/// <summary>The small animations of a dialogue. One that replaces another continues from where that one has got to.</summary>
public sealed partial class Baloon
{
    /// <summary>
    /// Move fills in the fields and RunMoves calls Run each time until it returns false. A subclass
    /// decides what the value does to its target.
    /// </summary>
    abstract class Moving
    {
        public float from, to, cur;
        public float tm_wait, tm_move, cur_tm_move; // seconds

        /// <summary>Shows the value; false when what it moves is gone.</summary>
        protected abstract bool Show(float value);

        /// <summary>Stays even across a frame that takes long, such as the one that loads the people.</summary>
        public virtual bool IsSmooth => false;

        /// <returns>false at the end.</returns>
        public bool Run(float delta, float step)
        {
            // The frame that ends the wait doesn't move anything yet, and its surplus is dropped:
            // a wait of .1 at .04 a frame takes three frames, and the fourth moves.
            if (tm_wait > 0f)
            {
                tm_wait -= delta;
                return true;
            }
            cur_tm_move += step;
            // A move without duration jumps to its end on its first step, which also avoids
            // dividing by zero.
            var share = tm_move < .0001f ? 1f : Math.Clamp(cur_tm_move / tm_move, 0f, 1f);
            cur = from + (to - from) * share;
            // Shows the value before testing for the end, so the final value is shown too. From 1
            // to 0 in .5 seconds, .2 seconds give a share of .4 and a value of .6.
            return Show(cur) && share < 1f;
        }
    }

    /// <summary>Slides a rectangle.</summary>
    sealed class MoveInfo(Rectangle rec, Vector2 start, Vector2 end) : Moving
    {
        public override bool IsSmooth => true;

        /// <summary>
        /// The value is a share of the way here: 0 is start and 1 is end.
        /// </summary>
        protected override bool Show(float value)
        {
            if (!rec.Node.Exists()) return false;
            rec.AnchoredPosition = Vector2.Lerp(start, end, value);
            return true;
        }
    }

    sealed class GraphicAlphaMoveInfo(Graphic graphic) : Moving
    {
        public readonly Graphic graphic = graphic;

        public override bool IsSmooth => true;

        protected override bool Show(float value)
        {
            // The graphic can be destroyed while it fades, as a leaving person is; false then
            // drops the move from the list.
            if (!graphic.Exists()) return false;
            graphic.Alpha = value;
            return true;
        }
    }

    sealed class CGAlphaMoveInfo(Group cg) : Moving
    {
        public readonly Group cg = cg;

        public override bool IsSmooth => true;

        protected override bool Show(float value)
        {
            if (!cg.Exists()) return false;
            cg.Alpha = value;
            return true;
        }
    }

    /// <summary>Writes a line letter by letter, fast at first, since a tap may soon take it away.</summary>
    sealed class TextMoveInfo(Label text) : Moving
    {
        protected override bool Show(float value)
        {
            // Rounding up shows the first letter as soon as the value leaves 0. Halfway, the
            // easing gives .9375, so 19 of 20 letters are out.
            text.Visible = value < 1f ? (int)MathF.Ceiling(Easing.EaseOutQuart(value) * text.Text.Length) : -1;
            return true;
        }
    }

    sealed class ScaleMove(Node tr) : Moving
    {
        public readonly Node tr = tr;

        protected override bool Show(float value)
        {
            if (!tr.Exists()) return false;
            tr.LocalScale = new(value, value, 1f);
            return true;
        }
    }

    /// <summary>Whoever is listening is darkened.</summary>
    sealed class ColorMove(Graphic gr) : Moving
    {
        public readonly Graphic gr = gr;

        protected override bool Show(float value)
        {
            if (!gr.Exists()) return false;
            // Keeps the alpha of the moment, so a fade of the same graphic can run alongside.
            gr.Color = new(value, value, value, gr.Alpha);
            return true;
        }
    }

    readonly List<Moving> moves = [];

    /// <summary>
    /// Doesn't look for an older move of the same target; the callers below remove it first, or the
    /// two would overwrite each other every frame. The starting value isn't shown until the first
    /// step after the wait.
    /// </summary>
    void Move<T>(T move, float from, float to, float seconds, float wait = 0f) where T : Moving
    {
        (move.from, move.cur, move.to, move.tm_move, move.tm_wait) = (from, from, to, seconds, wait);
        moves.Add(move);
    }

    /// <summary>
    /// Starts from the present alpha, so a fade interrupted at .6 goes on from .6 without a jump,
    /// and takes the full seconds again.
    /// </summary>
    void Fade(Graphic graphic, float to, float seconds, float wait = 0f)
    {
        moves.RemoveAll(move => move is GraphicAlphaMoveInfo other && other.graphic == graphic);
        Move(new GraphicAlphaMoveInfo(graphic), graphic.Alpha, to, seconds, wait);
    }

    void Fade(Group cg, float to, float seconds, float wait = 0f)
    {
        moves.RemoveAll(move => move is CGAlphaMoveInfo other && other.cg == cg);
        Move(new CGAlphaMoveInfo(cg), cg.Alpha, to, seconds, wait);
    }

    void Grow(Node tr, float to, float seconds)
    {
        moves.RemoveAll(move => move is ScaleMove other && other.tr == tr);
        // X stands for the whole scale, as ScaleMove gives X and Y the same value.
        Move(new ScaleMove(tr), tr.LocalScale.X, to, seconds);
    }

    void Light(Graphic gr, float to, float seconds)
    {
        moves.RemoveAll(move => move is ColorMove other && other.gr == gr);
        // Red is enough to read the brightness, since ColorMove writes the same value to all three
        // channels.
        Move(new ColorMove(gr), gr.Color.R, to, seconds);
    }

    void RunMoves()
    {
        // Backwards, so that a finished move can be removed without skipping another.
        for (var i = moves.Count - 1; i >= 0; i--)
            if (!moves[i].Run(App.Clock.Delta, moves[i].IsSmooth ? App.Clock.SmoothDelta : App.Clock.Delta)) moves.RemoveAt(i);
    }
}
