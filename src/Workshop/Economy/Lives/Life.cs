using Korva.Utilites;

namespace Mirelune.Workshop;

/// <summary>
/// One player's life from the first level on: what he pays and what he gets, by the rules and the tables of the game. How his levels
/// end is drawn from games that were really played.
/// </summary>
sealed class Life(Habit habit, int seed, Feature[] features, LevelTrial.Outcome[][] eventGames)
{
    /// <summary>Three out of four players buy extra cards on a hard stop when so few cards are left.</summary>
    const int NearWin = 4;
    const double BuysHelp = .75;
    const int WildSaves = 2; // with no more cards left than this, a wild card wins the game

    /// <summary>The first levels cost nothing.</summary>
    const int FreeLevels = 3;

    readonly Random chance = new(seed);
    readonly double[] given = new double[features.Length];
    readonly int[] items = new int[Enum.GetValues<PlayerItemType>().Length];

    public Random Chance => chance;
    public ref int this[PlayerItemType item] => ref items[(int)item];

    /// <summary>The level that he plays, and the bet.</summary>
    public MapLevel Level { get; private set; } = null!;
    public int Bet { get; private set; }

    /// <summary>The game that was won last.</summary>
    public LevelTrial.Outcome Won { get; private set; }

    /// <summary>Packs of extra cards that it took.</summary>
    public int UsedExtras { get; private set; }

    public int Entry => Level.Info.cost_level;

    /// <summary>In entries.</summary>
    public double Purse => (double)this[PlayerItemType.coins] / Entry;

    /// <summary>How often he had no coins for a level and waited for gifts.</summary>
    public int Waits { get; private set; }

    /// <summary>The level at which the last tarot card was complete, 0 before.</summary>
    public int CollectionDone { get; set; }

    /// <summary>What each feature has given so far, less what it has taken; in entries.</summary>
    public IReadOnlyList<double> Given => given;

    public void Win(MapLevel level, LevelTrial.Outcome[] games)
    {
        Level = level;
        if ((level.Number - 1) % habit.LevelsADay == 0) Visit(feature => feature.OnDay(this));
        Won = PlayUntilWon(games, habit.BetAt(level.Number));
        this[PlayerItemType.star] += Won.Stars * Bet;
        this[PlayerItemType.crescent] += level.Info.crescent * Bet;
        Visit(feature => feature.OnWin(this));
    }

    /// <summary>The event has levels of its own, at the prices of the player's place and without bets.</summary>
    public void WinEvent(int level) => PlayUntilWon(eventGames[level], bet: 1);

    LevelTrial.Outcome PlayUntilWon(LevelTrial.Outcome[] games, int bet)
    {
        while (true)
        {
            PayEntry(bet);
            var game = games[chance.Next(games.Length)];
            UsedExtras = 0;
            if (Play(game, out var coins))
            {
                this[PlayerItemType.coins] += (coins + Level.Info.reward_level) * Bet;
                return game;
            }
            this[PlayerItemType.coins] += coins * Bet + (Entry * Bet + 9) / 10; // a tenth of the entry comes back
            foreach (var feature in features) feature.OnLoss(this);
        }
    }

    /// <summary>Takes a reward as the tables write it: "coins,300,wild,1".</summary>
    public void Take(string reward)
    {
        foreach (var pair in reward.Split(',').Chunk(2)) this[Enum.Parse<PlayerItemType>(pair[0])] += int.Parse(pair[1], GameCulture.Numbers);
    }

    void PayEntry(int bet)
    {
        Bet = bet;
        if (Level.Number <= FreeLevels) return;

        while (Bet > 1 && Price(Bet) > this[PlayerItemType.coins]) Bet /= 2;
        while (Price(Bet) > this[PlayerItemType.coins])
        {
            this[PlayerItemType.coins] += Level.Prices.free_coins;
            Waits++;
        }

        this[PlayerItemType.coins] -= Price(Bet);
        this[PlayerItemType.free] -= Math.Min(Bet, this[PlayerItemType.free]);
    }

    /// <summary>Tickets pay for as many steps of the bet as there are.</summary>
    int Price(int bet) => Entry * Math.Max(bet - this[PlayerItemType.free], 0);

    /// <summary>Plays a game to its end, with help where this player takes it.</summary>
    bool Play(LevelTrial.Outcome game, out int coins)
    {
        for (var time = 0; time < game.Stops.Length; time++)
        {
            coins = game.Stops[time].Coins;
            if (!GetsHelp(game.Stops[time].FieldLeft, time)) return false;
        }

        coins = game.Coins;
        return game.Won;
    }

    bool GetsHelp(int cardsLeft, int time)
    {
        if (cardsLeft > NearWin) return false;
        if (cardsLeft <= WildSaves && Use(PlayerItemType.wild)) return true;
        if (Use(PlayerItemType.extra))
        {
            UsedExtras++;
            return true;
        }

        var price = Bet * time switch { 0 => Level.Info.card_extra1, 1 => Level.Info.card_extra2, _ => Level.Info.card_extra3 };
        if (!Levels.Dial.IsHardStop(Level.Slot) || price + Entry * Bet > this[PlayerItemType.coins] || chance.NextDouble() > BuysHelp) return false;

        this[PlayerItemType.coins] -= price;
        UsedExtras++;
        return true;
    }

    public bool Use(PlayerItemType item)
    {
        if (this[item] == 0) return false;

        this[item]--;
        return true;
    }

    void Visit(Action<Feature> visit)
    {
        for (var i = 0; i < features.Length; i++)
        {
            if (Level.Number < features[i].FromLevel) continue;

            var before = Worth();
            visit(features[i]);
            given[i] += Worth() - before;
        }
    }

    double Worth() => new Pack(
        this[PlayerItemType.coins], this[PlayerItemType.free], this[PlayerItemType.extra], this[PlayerItemType.undo], this[PlayerItemType.wild]).Worth(Entry);
}
