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
        if (lesson.Prepared) Prepare(cards, stock, tips, lesson.Hand, random);
        return new Level(number, lesson.Name, cards, tips);

        int Id(string name) =>
            sketch.Names.TryGetValue(name, out var id) ? id
            : name.StartsWith(StockName) && int.TryParse(name[StockName.Length..], out var place) && place > 0 && place <= stock.Count ? stock[place - 1].Id
            : throw new PlanException($"Patterns/Lessons.cs: lesson \"{lesson.Name}\": no card is called '{name}'");
    }

    /// <summary>Plays the lesson once in thought and gives every card the rank that it needs in that game.</summary>
    static void Prepare(List<Card> cards, List<Card> stock, List<PlacedTip> tips, CardType top, Random random)
    {
        var field = cards.Where(c => c.Place == StartCardPlace.field).ToList();
        var layering = new Layering(field);
        var gone = new HashSet<Card>();
        var drawn = 0;
        foreach (var tip in tips)
        {
            if (tip.Tip.Button == BarButton.Undo)
            {
                gone.Clear();
                top = cards.First(c => c.Place == StartCardPlace.hand).Face;
            }

            foreach (var id in tip.CardIds)
            {
                var card = cards.First(c => c.Id == id);
                top = card.Face;
                drawn += card.Place == StartCardPlace.add_deck ? 1 : 0;
                gone.Add(card);
            }
        }

        int run = 0, limit = random.Next(ShortestRun, LongestRun);
        while (field.Exists(c => !gone.Contains(c)))
        {
            var free = field.Where((c, i) => !gone.Contains(c) && layering.IsFree(i, j => gone.Contains(field[j]))).ToList();
            var next = free.Find(c => Adjacent(c.Face, top));
            var open = free.Where(c => c.Face == CardType.none).ToList();
            if (next is null && run < limit && open.Count > 0)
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

            var wanted = free.Find(c => c.Face != CardType.none);
            top = wanted is null ? (CardType)random.Next(1, 14) : Step(wanted.Face, 1);
            if (drawn < stock.Count) stock[drawn++].Face = top;
            (run, limit) = (0, random.Next(ShortestRun, LongestRun));
        }

        foreach (var card in cards)
        {
            card.Face = card.Face == CardType.none ? (CardType)random.Next(1, 14) : card.Face;
            card.Suit = card.Suit == SuitType.none ? (SuitType)random.Next(1, 5) : card.Suit;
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

    /// <summary>Nobody shall lose a first lesson, however carelessly he plays.</summary>
    static double WinRate(Level level)
    {
        var record = LevelRecord.Of(level);
        var trial = new LevelTrial(2, casual: true);
        return Enumerable.Range(0, Games).Count(_ => trial.Play(record, new GameFieldInfo.Config { perk_proportion_arr = [] }).Won) / (double)Games;
    }
}
