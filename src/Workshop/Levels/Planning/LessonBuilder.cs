namespace Mirelune.Workshop.Levels;

/// <summary>Turns a lesson into a level: hand and stock cards, the ids of the tips, and a deal laid out beforehand.</summary>
public static class LessonBuilder
{
    const string StockName = "stock";
    const int ShortestRun = 3;
    const int LongestRun = 6;
    const int Attempts = 400;
    const int Games = 100;

    public static Level Build(int number, Lesson lesson)
    {
        Level? best = null;
        double bestRate = -1;
        for (var attempt = 0; attempt < (lesson.Prepared ? Attempts : 1) && bestRate < 1; attempt++)
        {
            var level = Deal(number, lesson, new Random(number * 1000 + attempt));
            var rate = !lesson.Prepared ? 1 : StartFits(level, lesson) ? WinRate(level) : 0;
            if (rate > bestRate) (best, bestRate) = (level, rate);
        }

        return best!;
    }

    static Level Deal(int number, Lesson lesson, Random random)
    {
        var sketch = new Sketch();
        lesson.Draw(sketch);
        var cards = Stock.Deal(sketch.Finish());
        var hand = cards.First(c => c.Place == StartCardPlace.hand);
        (hand.Face, hand.Suit) = (lesson.Hand, lesson.HandSuit);
        var stock = cards.Where(c => c.Place == StartCardPlace.add_deck).ToList();
        for (var i = 0; i < lesson.Stock.Length; i++) (stock[i].Face, stock[i].Suit) = lesson.Stock[i];
        var tips = lesson.Tips.Select(t => new PlacedTip(t, [.. t.Cards.Select(Id)])).ToList();
        if (lesson.Prepared) Prepare(cards, stock, tips, random);
        return new Level(number, lesson.Name, cards, tips);

        int Id(string name) =>
            sketch.Names.TryGetValue(name, out var id) ? id
            : name.StartsWith(StockName) && int.TryParse(name[StockName.Length..], out var place) && place > 0 && place <= stock.Count ? stock[place - 1].Id
            : throw new PlanException($"Patterns/Lessons.cs: lesson \"{lesson.Name}\": no card is called '{name}'");
    }

    /// <summary>Plays the whole lesson once, and gives every card the rank that it needs in that game.</summary>
    static void Prepare(List<Card> cards, List<Card> stock, List<PlacedTip> tips, Random random)
    {
        var steps = tips.ConvertAll(tip => tip.CardIds.Select(id => cards.First(c => c.Id == id)).ToList());
        var drawn = steps.Sum(step => step.Count(stock.Contains));
        var undo = Math.Max(tips.FindLastIndex(tip => tip.Tip.Button == BarButton.Undo), 0); // it brings back everything before it
        List<Card> played = [cards.First(c => c.Place == StartCardPlace.hand), .. steps.Skip(undo).SelectMany(step => step)];
        PlayOn([.. cards.Where(c => c.Place == StartCardPlace.field)], new(stock.Skip(drawn)), played, random);
        foreach (var card in cards)
        {
            if (card.Face == CardType.none) card.Face = (CardType)random.Next(1, 14);
            if (card.Suit == SuitType.none) card.Suit = (SuitType)random.Next(1, 5);
        }
    }

    /// <summary>Clears the field in runs of a few cards. Whatever is played without a rank gets one that fits.</summary>
    static void PlayOn(List<Card> field, Queue<Card> stock, List<Card> played, Random random)
    {
        var layering = new Layering(field);
        var gone = played.ToHashSet();
        var top = played[^1].Face;
        int run = 0, limit = random.Next(ShortestRun, LongestRun);
        while (!gone.IsSupersetOf(field))
        {
            var free = field.Where((c, i) => !gone.Contains(c) && layering.IsFree(i, j => gone.Contains(field[j]))).ToList();
            var next = free.Find(c => Adjacent(c.Face, top));
            if (next is null && run < limit && free.FindAll(c => c.Face == CardType.none) is { Count: > 0 } open)
            {
                next = open[random.Next(open.Count)];
                next.Face = Step(top, random.Next(2) == 0 ? 1 : -1);
            }
            if (next is not null)
            {
                gone.Add(next);
                top = next.Face;
                run++;
                continue;
            }

            // the run is over: a stock card leads on, next to a card that has its rank already if there is one
            top = free.Find(c => c.Face != CardType.none) is { } waiting ? Step(waiting.Face, 1) : (CardType)random.Next(1, 14);
            if (stock.TryDequeue(out var drawn)) drawn.Face = top;
            (run, limit) = (0, random.Next(ShortestRun, LongestRun));
        }
    }

    static bool Adjacent(CardType a, CardType b) => CardRules.IsRank(a) && CardRules.IsRank(b) && (a == Step(b, 1) || a == Step(b, -1));

    /// <summary>The next rank in the ring, upwards or downwards.</summary>
    static CardType Step(CardType face, int way) => way > 0 ? CardRules.NextRank(face) : CardRules.PreviousRank(face);

    /// <summary>When the lesson begins with a stock card, nothing else may fit at first.</summary>
    static bool StartFits(Level level, Lesson lesson)
    {
        var field = level.Field.ToList();
        var layering = new Layering(field);
        return level.Tips[0].CardIds.Count == 0
            || level.Cards.First(c => c.Id == level.Tips[0].CardIds[0]).Place != StartCardPlace.add_deck
            || !field.Where((c, i) => layering.IsFree(i, _ => false)).Any(c => Adjacent(c.Face, lesson.Hand));
    }

    /// <summary>Nobody should lose a first lesson, however carelessly he plays.</summary>
    static double WinRate(Level level)
    {
        var record = LevelRecord.Of(level);
        var trial = new LevelTrial(2, casual: true);
        return Enumerable.Range(0, Games).Count(_ => trial.Play(record, new GameFieldInfo.Config { perk_proportion_arr = [] }).Won) / (double)Games;
    }
}
