// What all flights of cards have in common.
public partial class ViewChildProcessing
{
    /// <summary>How much higher than the resting cards things fly, in drawing orders.</summary>
    protected const int FlightLift = 150, BreakLift = 155, PairLift = 160;

    protected const float EffectSeconds = 2f;

    /// <summary>Where a lifted card throws its shadow.</summary>
    protected static readonly Vector2 ShadowOffset = new(60f, -60f);

    protected static int DepthOrder(int depth) => depth * MatchMgr.CardDeltaDepth();

    /// <summary>How far a move has come, 0 to 1. A move without a duration has arrived.</summary>
    protected static float Share(float passed, float duration) => duration > 0f ? Math.Clamp(passed / duration, 0f, 1f) : 1f;

    /// <summary>The same, going on beyond 1 with the last frame: curves that overshoot need it.</summary>
    protected static float Progress(float passed, float duration) => duration > 0f ? passed / duration : 1f;

    /// <summary>The height of a hop, 0 to 1.</summary>
    protected static float Hop(float t) => Math.Clamp(MathF.Sin(MathF.PI * t), 0f, 1f);

    /// <summary>The standing view of a record's card. Without one the record has nothing to move, and ends.</summary>
    bool TryCard<T>(T record, BaseCardView? found, [NotNullWhen(true)] out BaseCardView? card, string error = "cant find CardView EmptyMoveView")
        where T : BaseView, new()
    {
        card = found is { init: true } ? found : null;
        if (card is not null) return true;
        App.Log.Error(error);
        fieldinfo.RemoveView(record);
        return false;
    }

    /// <summary>
    /// A card that sets off drops whatever it was still doing. Players are quicker than cards: they take a move back before it has landed,
    /// and play a card that is still shaking its head.
    /// </summary>
    void EndOtherMoves<T>(T move) where T : MoveView
    {
        EndShakes(move.card_id);
        End<MoveHandView>();
        End<MoveHandUndoView>();
        End<MoveDeckHandView>();
        End<MoveDeckHandUndoView>();
        End<MoveCardView>();

        void End<TOther>() where TOther : MoveView, new()
        {
            if (move is not TOther) fieldinfo.RemoveView<TOther>(move.card_id);
        }
    }

    /// <summary>Takes a card off the field that now shows itself in large. One that an undo has brought back in the meantime stays.</summary>
    void ClearShownCard(int field_card_id)
    {
        if (field_card_id >= 0 && fieldinfo.GetCard(field_card_id) is null) fieldinfo.ClearViews(field_card_id);
    }

    static void Put(Node? node, Vector2 place) => node?.LocalPosition = new(place, 0f);

    static void Put(Node? node, Vector2 place, float angle)
    {
        if (node is null) return;
        node.LocalPosition = new(place, 0f);
        node.LocalAngles = new(0f, 0f, angle);
    }

    static Vector2 PlaceOf(Node? node) => node is null ? default : new(node.LocalPosition.X, node.LocalPosition.Y);

    /// <summary>Shows the shadow of a card that has just left the table.</summary>
    static void ShowShadow(BaseCardView card)
    {
        if (card.shadow_tr is not { } shadow || card.tr is not { } tr) return;
        Put(shadow, PlaceOf(tr) + ShadowOffset, tr.LocalAngle);
        shadow.Active = true;
    }

    /// <summary>A burst on the field that clears up after itself.</summary>
    Node CreateEffect(Template? template, Vector2 place, float angle = 0f)
    {
        var effect = CreateFieldGO(template);
        Put(effect, place, angle);
        effect.Destroy(EffectSeconds);
        return effect;
    }

    /// <summary>Plays a copy of particles that lie ready on a card; what they lie on may go at once.</summary>
    /// <param name="place">Seen from the middle of the card.</param>
    void PlayCopy(Node? on, Node? particles, Vector2 place)
    {
        if (on is null || particles is null) return;
        var copy = particles.Clone(fieldtr);
        Put(copy, OnCard(on, place), on.LocalAngle);
        copy.Active = true;
        copy.Get<Particles>()?.Play();
        copy.Destroy(EffectSeconds);
    }

    readonly List<Graphic> raised = [];

    /// <summary>Lifts a copy of a template among the cards; its own layers keep their order.</summary>
    void Raise(Node node, int orders)
    {
        raised.Clear();
        node.Collect(raised);
        foreach (var graphic in raised)
            if (graphic is Sprite sprite) sprite.Order += orders;
            else if (graphic is Particles particles) particles.Order += orders;
    }

    static void SetAlpha(List<Sprite> sprites, float alpha)
    {
        foreach (var sprite in sprites) sprite.Alpha = alpha;
    }

    static void SetGrey(List<Sprite> sprites, float level)
    {
        foreach (var sprite in sprites) sprite.Color = Color.Grey(level);
    }
}
