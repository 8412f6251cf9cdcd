namespace Mirelune.Drive;

/// <summary>The running level as a player sees it, and where a finger finds its cards.</summary>
sealed class LevelEyes
{
    // where a finger tries, from the middle of the card in field units
    static readonly Vector2[] tries = [default, new(0f, -85f), new(0f, 85f), new(-55f, 0f), new(55f, 0f), new(-60f, -100f), new(60f, -100f), new(-60f, 100f), new(60f, 100f)];

    /// <summary>Records that stay: cards and what lies on them, lessons that wait for a tap, the end of the level.</summary>
    static readonly HashSet<Type> standing =
    [
        typeof(CardView), typeof(CardSunView), typeof(CardMoonView), typeof(WildCardView), typeof(JackpotCardView), typeof(PlusCardView),
        typeof(CardSurpriceChanger), typeof(BackTipsView), typeof(BaloonTipsView), typeof(ArrowTipsView), typeof(CardTipsView),
        typeof(CardTipsDepthMove), typeof(TipsBtnView), typeof(TipsTimerView), typeof(BaloonTipsSleepAnimation), typeof(WildCardComboMove),
        typeof(SoundLoopEventView), typeof(GameCompleteView), typeof(BackTipsAlphaMove),
        typeof(CardCurtainChangeOpen), // of a curtain that is still covered
    ];

    /// <summary>Something plays that the player would wait for.</summary>
    public bool IsMoving()
    {
        if (matchMgr.IsGameShowInProgress()) return true;
        if (matchMgr.GetFieldInfo() is not { } field) return false;
        // behind a result window nothing goes on
        if (matchMgr.GetExitGame() is { } exit) return exit.exitstate != ExitGameState.waitgamecomplete;
        if (ResultOf(field) is not null) return true;
        foreach (var (type, table) in field.ViewTables)
            if (table.Count > 0 && !standing.Contains(type) && !type.IsAssignableTo(typeof(CardModifierView))) return true;
        return false;
    }

    public LevelView? See()
    {
        if (matchMgr.GetGameStart() is not { } game) return null;
        var field = game.fieldinfo;
        List<LevelCard> cards = [];
        foreach (var card in field.cardArr.Items) cards.Add(See(field, card));
        field.GetComboInfo(out _, out var length, out var type);
        return new(NumberOf(game), ResultOf(field), game.used_undo,
            field.IsComboExists() ? new { type = type.ToString(), length, done = field.combos.user_combo_card_count } : null,
            cards, [.. field.GetHandArr().Items.ToArray().Select(static card => card.card_id)], field.GetDeckCardCount());
    }

    /// <summary>Where to touch "card 12" or "stock", in pixels, if a finger could do it now.</summary>
    public Vector2? Find(string target, out string refusal)
    {
        var number = target.StartsWith("card ") && int.TryParse(target[5..], out var id) ? id : -1;
        refusal = $"There is no part {target}.";
        if (target != "stock" && number < 0) return null;
        refusal = "No level runs.";
        if (matchMgr.GetFieldInfo() is not { } field) return null;
        var card = target == "stock" ? field.GetTopDeckCard() : field.GetCard(number);
        refusal = target == "stock" ? "The stock is empty." : $"There is no {target}.";
        if (card is null) return null;
        refusal = $"Card {card.card_id} is not on the table.";
        if (NodeOf(field, card) is not { } node) return null;
        refusal = $"Card {card.card_id} is covered.";
        foreach (var share in tries)
        {
            var place = node.ToWorld(share);
            if (matchMgr.GetTapCard(place)?.card_id != card.card_id || Camera.Of(node)?.WorldToScreen(place) is not { } pixel) continue;
            // a lesson lets taps through to the cards that it wants
            if (field.IsTipsActive() || App.Pointers.Top(pixel) is not { } cover) return pixel;
            refusal = $"Card {card.card_id} is covered by {cover.Node.Path}.";
        }
        return null;
    }

    static LevelCard See(GameFieldInfo field, Cell card)
    {
        var place = NodeOf(field, card) is { } node ? Session.ToUnits(Parts.PixelOf(node, Vector2.Zero)) : default;
        return new(card.card_id, PlaceOf(field, card), CardRules.IsRank(card.card) ? (int)card.card : 0, card.suit.ToString(), card.card.ToString(),
            card.modifier.ToString(), MathF.Round(place.X), MathF.Round(place.Y), card.angle, card.depth, card.is_up && card.is_open, field.IsPlayable(card));
    }

    static string PlaceOf(GameFieldInfo field, Cell card) =>
        field.IsHandCard(card) ? "hand" : field.IsFieldCard(card) ? "field" : field.IsDeckCard(card) ? "stock" : "gone";

    /// <summary>The number that the player was told before the level; a win counts as soon as it is booked.</summary>
    static int NumberOf(GameComponent game) => dataMgr.GetPlayerWinLevel() + (game.is_booked && game.fieldinfo.IsWon ? 0 : 1);

    static GameCompleteState? EndOf(GameFieldInfo field) =>
        field.GetViewTable<GameCompleteView>() is { Count: > 0 } ends ? ends.Items[0].state : null;

    static string? ResultOf(GameFieldInfo field) => EndOf(field) switch
    {
        null => null,
        GameCompleteState.startlose or GameCompleteState.waitlose => "lose",
        _ => "win",
    };

    static Node? NodeOf(GameFieldInfo field, Cell card)
    {
        return Of<CardView>() ?? Of<WildCardView>() ?? Of<JackpotCardView>() ?? Of<PlusCardView>() ?? Of<CardSunView>() ?? Of<CardMoonView>();

        Node? Of<T>() where T : MoveView, new() =>
            field.GetViewTable<T>() is { } table ? ViewChildProcessing.GetView(table, card.card_id)?.tr : null;
    }
}
