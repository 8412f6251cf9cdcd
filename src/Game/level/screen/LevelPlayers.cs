/// <summary>
/// Everything that plays the field's orders on the screen, in the order in which it runs. What one player adds or removes, those after it see in the
/// same frame.
/// </summary>
public sealed class LevelPlayers
{
    readonly CardBuilder builder;
    readonly CardOrders orders;
    readonly BottomRow row;
    readonly SoundOrders sounds;
    readonly EditorLines lines;

    readonly HandMoves hand;
    readonly DrawMoves draws;
    readonly StockMoves stock;
    readonly Shakes shakes;
    readonly Flips flips;
    readonly Fades fades;
    readonly CardFall fall;
    readonly SunAndMoon pairs;

    readonly LockBreaks locks;
    readonly BadgePrizes badges;
    readonly BadgeChanges changes;
    readonly Bombs bombs;

    readonly ComboRow combos;
    readonly ComboSigns signs;

    /// <summary>
    /// One instance serves this class, the prize flights and the level's end, so they work on the
    /// same panel state.
    /// </summary>
    readonly PanelCounters counters;
    readonly BoosterButtons buttons;
    readonly PrizeFlights prizes;
    readonly CoinFlights coins;
    readonly PlusCards plusCards;
    readonly WildCards wildCards;
    readonly Jackpots jackpots;

    readonly LessonSigns lessons;
    readonly LessonCat cat;
    readonly LessonLight light;

    readonly StockToCoins saved;
    readonly PiggyBankFan piggy;
    readonly LevelEnd end;
    readonly BotMarks bot;

    /// <summary>
    /// The order follows the arguments: Scene first, then Cards, which is built on it, then the
    /// players that take both. A player that is handed to another must be made before it, or null
    /// is passed on without an error at run time.
    /// </summary>
    public LevelPlayers(EcsWorld world)
    {
        Scene = new(world);
        Cards = new(Scene);
        builder = new(Scene, Cards);
        orders = new(Scene, Cards);
        row = new(Scene, Cards);
        sounds = new(Scene);
        lines = new(Scene);

        // One pile is shared by the hand moves, draws, fades and lock breaks, so they agree on the
        // state of the hand. It is a local because this class never calls it itself.
        var pile = new HandPile(Scene, Cards);
        hand = new(Scene, Cards, pile);
        draws = new(Scene, Cards, pile);
        stock = new(Scene, Cards);
        shakes = new(Scene, Cards);
        flips = new(Scene, Cards);
        fades = new(Scene, Cards, pile);
        fall = new(Scene, Cards);
        pairs = new(Scene);

        locks = new(Scene, Cards, pile);
        badges = new(Scene, Cards);
        changes = new(Scene, Cards);
        bombs = new(Scene);

        combos = new(Scene);
        signs = new(Scene);
        counters = new(Scene);
        buttons = new(Scene);
        prizes = new(Scene, counters);
        coins = new(Scene);
        plusCards = new(Scene, Cards);
        wildCards = new(Scene, Cards);
        jackpots = new(Scene, Cards);

        lessons = new(Scene);
        cat = new(Scene);
        light = new(Scene, Cards);

        saved = new(Scene);
        piggy = new(Scene, Cards);
        // Made after the players that it takes. It gets the very instances that Play runs, not new
        // ones, so what the end does with the row, the sounds or the fall shows in their own steps
        // too.
        end = new(Scene, world, row, sounds, counters, saved, piggy, fall);
        bot = new(Scene);
    }

    public LevelScene Scene { get; }

    /// <summary>
    /// The players that take Cards hold this one instance, so a change made through it is seen by
    /// the others.
    /// </summary>
    public TableCards Cards { get; }

    /// <summary>Puts the field's new cards, badges and marks on the screen, and plays its sounds.</summary>
    public void Build()
    {
        // Cards come before their modifiers and tips, which belong to cards that must already be
        // on the table.
        builder.BuildCards();
        builder.BuildModifiers();
        builder.BuildCardTips();
        row.RunCorrectBottom();
        sounds.RunSoundEvent();
        sounds.RunVibrationEvent();
        sounds.RunLoopSoundEvent();
        // A changer links to the views that it covers, card_view and mod_view, so it is built
        // after the cards and modifiers.
        builder.BuildChangers();
    }

    /// <summary>The deal needs these steps of play: cards turn over, leave the stock and slide in it, and the row of lights unfolds.</summary>
    public void Deal()
    {
        // These seven steps are also part of Play. Running both methods in one frame would play
        // the same orders twice. The sequence is that of Play, except that the curtain there comes
        // after the combo row.
        flips.RunMoveChangeView();
        changes.RunIceModifierChange();
        draws.RunMoveDeckHandTable();
        stock.RunMoveCardTable();
        changes.RunSuitIceChange();
        changes.RunCurtainChangeOpen();
        combos.RunShowCombo();
    }

    public void SwitchBoosters()
    {
        // The same pair as in Play, for when the buttons must follow the state of the level
        // without the rest of play running.
        buttons.RunEnableBooster();
        buttons.RunUpdateBoosterLabel();
    }

    public void Play()
    {
        // Runs ahead of the steps that move, turn or layer cards in this frame.
        row.CheckCardPos();
        orders.RunCardDepth();
        orders.RunCardUp();
        orders.RunCardAlpha();

        // Closing comes before viewing, so a button tip first shown in this frame isn't met by the
        // closing step until the next one.
        lessons.CloseBtnTips();
        lessons.ViewBackTips();
        lessons.ViewBaloonTips();
        lessons.ViewArrowTips();
        lessons.ViewBtnTips();
        cat.ViewBaloonAnimation();
        cat.ViewBaloonSleepAnimation();

        // Stands before the moves. If a move further down writes the position of the same card in
        // this frame, the move has the last word.
        orders.RunCardPos();
        lines.RunCardSelect();
        lines.RunBoxSelect();
        lines.RunFieldBounds();
        lines.RunCardSelectPosition();
        lines.RunBoxSelectPosition();
        // Comes after RunCardDepth, so for a card that both touch this depth is the one that
        // stays.
        orders.RunDisabledCardDepth();

        lessons.RunBaloonTipsMove();
        lessons.RunArrowTipsMove();

        shakes.RunEmptyMoveView();
        shakes.RunUndoEmptyMoveView();
        hand.RunMoveHandView();
        hand.RunWildMoveHandView();
        hand.RunMoveHandUndoView();

        // The ice change sits between the turns up and the turns down. The three steps belong to
        // two players, so they can't be joined into one call without changing the order.
        flips.RunMoveChangeView();
        changes.RunIceModifierChange();
        flips.RunMoveChangeDownView();

        draws.RunMoveDeckHandTable();
        draws.RunMoveDeckHandUndoTable();
        fades.RunMoveDestroyCardBackUndo();
        fades.RunMoveDestroyCardFromDeck();
        fades.RunMoveDestroyCardToHand();
        fades.RunModUndo();
        stock.RunMoveCardTable();

        changes.RunSuitIceChange();

        row.RunMoveHandDeckUpDownTable();
        stock.RunExtraCardAddMove();

        // Locks and badges break after the moves of the hand, draw and stock. A break ordered by
        // one of those moves therefore starts in the same frame.
        locks.RunIceBreak();
        locks.RunMoveSuitIceBreak();
        locks.RunColorIceBreak();
        badges.RunCoinsBreak();
        badges.RunChipsBreak();
        badges.RunPerkBreak();
        pairs.RunMoonBreak();
        pairs.RunSunBreak();

        changes.RunCardUpDownModChange();

        counters.RunConsoleSync();
        // For coins, chips, stars and perks on the console the undo step runs before the forward
        // one. Calls to counters and prizes alternate for this reason, so don't group them by
        // player.
        counters.RunConsoleCoinsChainUndo();
        counters.RunConsoleChipsChainUndo();
        counters.RunConsoleCoinsChain();
        counters.RunConsoleChipsChain();
        prizes.RunConsoleUndoStarChain();
        counters.RunConsolePerkUndoCountChain();
        prizes.RunConsolePerkUndoChain();
        prizes.RunConsoleStarChain();
        counters.RunPerkPointView();
        prizes.RunConsolePerkChain();
        counters.RunConsoleChest();

        saved.RunMoveToScore();
        piggy.RunPiggiBankCard();
        piggy.RunPiggiBankAngle();
        piggy.RunPiggiBank();
        piggy.RunPiggiBankCoins();
        end.RunConsoleBottom();
        // The level's end follows the savings and piggy bank steps but precedes the fall of the
        // cards. What it orders from the fall can start at once, while an order for the piggy bank
        // waits for the next frame.
        end.RunGameComplete();
        // After the level's end, so the buttons reflect what it has changed in this frame.
        buttons.RunEnableBooster();
        buttons.RunUpdateBoosterLabel();

        plusCards.RunAddComboDeck();
        plusCards.RunPlusCardView();
        wildCards.RunWildCardView();
        jackpots.RunJackpotCardView();
        combos.RunAddComboPoint();
        combos.RunAddComboPerk();
        combos.RunAddComboPointUndo();
        signs.RunFlyComboSuit();
        signs.RunFlyComboSuitUndo();
        // Here undo goes first, the other way round than for the suits just above.
        signs.RunFlyPerkUndoView();
        signs.RunFlyComboPerk();
        combos.RunAddNextCombo();
        combos.RunNextComboUndo();
        // The row of lights is shown after the steps that add points and perks, take them back or
        // go to the next combo, so it can take in their changes in the same frame.
        combos.RunShowCombo();
        coins.RunComboCoinsView();
        coins.RunComboChipsView();
        coins.RunComboCoinsUndoView();
        coins.RunComboCoinsWndView();
        coins.RunComboCoinsUndoWndView();
        coins.RunComboChipsUndoWndView();

        buttons.RunEditorUpdateInfo();
        // Counts change before bombs break, so a bomb whose break is ordered by the count doesn't
        // wait a frame.
        bombs.RunBombChangeCount();
        bombs.RunBombBreak();
        fall.RunCardFallView();
        combos.RunWildComboView();
        jackpots.RunStartJackpotView();
        coins.RunCoinsCount();
        changes.RunCurtainChangeOpen();

        // The lesson's layers and light come after the cards have been moved and layered; run
        // earlier, they could be overwritten by RunCardDepth and the moves.
        light.RunCardTipsDepth();
        light.RunCardTipsBackDepth();
        light.RunBackTipsAlpha();
        lessons.RunTipsAct();
        lessons.RunTipsNoClick();
        // The view steps for tips stand near the top of Play. A tip added here is therefore first
        // drawn in the next frame.
        lessons.RunShowNextTips();
        lessons.RunTipsCardTimer();
        lessons.RunTipsCheckArea();
        cat.RunBaloonTipsHide();
        cat.RunBaloonTipsWaitClose();
        cat.RunBaloonTipsClose();

        bot.RunBotCardView();
        bot.RunBotTapWait();
    }
}
