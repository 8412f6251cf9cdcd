public partial class ViewChildProcessing
{
    // The order is part of the play: what a step adds for a later one is seen in this very frame, what it removes is gone for all that follow.
    partial void PlayViews()
    {
        // These four come before the flights. A card that sets off further down gets its lifted
        // depth after RunCardDepth has run, so the flight has the last word in its first frame.
        CheckCardPos();
        RunCardDepth();
        RunCardUp();
        RunCardAlpha();

        // Seven optional steps: they are partial methods, and the compiler drops the call to one
        // that has no body.
        CloseBtnTips();
        ViewBackTips();
        ViewBaloonTips();
        ViewArrowTips();
        ViewBtnTips();
        ViewBaloonAnimation();
        ViewBaloonSleepAnimation();

        // Positions and selection come before the moves below, which write the place of a flying
        // card anew in each frame.
        RunCardPos();
        RunCardSelect();
        RunBoxSelect();
        RunFieldBounds();
        RunCardSelectPosition();
        RunBoxSelectPosition();
        RunDisabledCardDepth();

        RunBaloonTipsMove();
        RunArrowTipsMove();

        // Shakes come before flights. Should both hold one card in the same frame, the angle of
        // the flight is written last and stays.
        RunEmptyMoveView();
        RunUndoEmptyMoveView();
        // Must stay ahead of RunMoveHandUndoView: the last landing calls DisableHandCardOnMove, a
        // card that starts back calls EnableHandCardOnMove. When both happen in one frame, the
        // enabling comes second and holds.
        RunMoveHandView();
        RunWildMoveHandView();
        RunMoveHandUndoView();

        // Turning up goes before turning down, which settles two new flips of one card. If the
        // field has it face up, TurnUp removes the down move before it runs; if face down, TurnUp
        // drops its own move and TurnDown plays.
        RunMoveChangeView();
        RunIceModifierChange();
        RunMoveChangeDownView();

        RunMoveDeckHandTable();
        RunMoveDeckHandUndoTable();
        RunMoveDestroyCardBackUndo();
        RunMoveDestroyCardFromDeck();
        RunMoveDestroyCardToHand();
        RunModUndo();
        RunMoveCardTable();

        RunSuitIceChange();

        RunMoveHandDeckUpDownTable();
        RunExtraCardAddMove();

        RunIceBreak();
        RunMoveSuitIceBreak();
        RunColorIceBreak();
        RunCoinsBreak();
        RunChipsBreak();
        RunPerkBreak();
        RunMoonBreak();
        RunSunBreak();

        RunCardUpDownModChange();

        // For coins, chips, stars and perks the undo step comes before the forward one, so where
        // both write the same value in a frame, the forward one remains.
        RunConsoleCoinsChainUndo();
        RunConsoleChipsChainUndo();
        RunConsoleCoinsChain();
        RunConsoleChipsChain();
        RunConsoleUndoStarChain();
        RunConsolePerkUndoCountChain();
        RunConsolePerkUndoChain();
        RunConsoleStarChain();
        RunPerkPointView();
        RunConsolePerkChain();
        RunConsoleChest();

        RunMoveToScore();
        RunPiggiBankCard();
        RunPiggiBankAngle();
        RunPiggiBank();
        RunPiggiBankCoins();
        RunConsoleBottom();
        RunGameComplete();
        RunEnableBooster();
        RunUpdateBoosterLabel();

        // Here it is the other way round: points, suits and the next combo run forward first and
        // their undo after. Keep this in mind when moving a step between the groups.
        RunAddComboDeck();
        RunPlusCardView();
        RunWildCardView();
        RunJackpotCardView();
        RunAddComboPoint();
        RunAddComboPerk();
        RunAddComboPointUndo();
        RunFlyComboSuit();
        RunFlyComboSuitUndo();
        RunFlyPerkUndoView();
        RunFlyComboPerk();
        RunAddNextCombo();
        RunNextComboUndo();
        RunAddJackpotCombo();
        RunShowCombo();
        RunComboCoinsView();
        RunComboChipsView();
        RunComboCoinsUndoView();
        RunComboCoinsWndView();
        RunComboCoinsUndoWndView();
        RunComboChipsUndoWndView();

        RunEditorUpdateInfo();
        RunBombChangeCount();
        RunBombBreak();
        RunCardFallView();
        RunWildComboView();
        RunStartJackpotView();
        RunCoinsCount();
        RunCurtainChangeOpen();

        // The later lesson steps run after the shakes, flights and flips, so a card pose they read
        // is that of this frame and not of the last.
        RunCardTipsDepth();
        RunCardTipsBackDepth();
        RunBackTipsAlpha();
        RunTipsAct();
        RunTipsNoClick();
        RunShowNextTips();
        RunTipsCardTimer();
        RunTipsCheckArea();
        RunBaloonTipsHide();
        RunBaloonTipsWaitClose();
        RunBaloonTipsClose();

        // Being last, these steps see in the same frame what the steps above have queued for them.
        RunCoinsAnalytic();
        RunCardAnalytic();
        RunComboFUAnalytic();
        RunComboWildAnalytic();
        RunUndoFuAnalytic();
        RunBotCardView();
        RunBotTapWait();
    }

    // lessons
    partial void CloseBtnTips();
    /// <summary>
    /// A body for one of these must repeat the partial declaration with the same name and no
    /// parameters. A misspelt one doesn't compile, but a body left out goes unnoticed, since its
    /// call simply disappears.
    /// </summary>
    partial void ViewBackTips();
    partial void ViewBaloonTips();
    partial void ViewArrowTips();
    partial void ViewBtnTips();
    partial void ViewBaloonAnimation();
    partial void ViewBaloonSleepAnimation();
    partial void RunBaloonTipsMove();
    partial void RunArrowTipsMove();

    // lessons, later steps
    partial void RunCardTipsDepth();
    /// <summary>
    /// The order of the declarations has no effect; only the order of calls in PlayViews counts.
    /// </summary>
    partial void RunCardTipsBackDepth();
    partial void RunBackTipsAlpha();
    partial void RunTipsAct();
    partial void RunTipsNoClick();
    partial void RunShowNextTips();
    partial void RunTipsCardTimer();
    partial void RunTipsCheckArea();
    partial void RunBaloonTipsHide();
    partial void RunBaloonTipsWaitClose();
    partial void RunBaloonTipsClose();

    // counters of the panel
    partial void RunConsoleCoinsChainUndo();
    partial void RunConsoleChipsChainUndo();
    partial void RunConsoleCoinsChain();
    partial void RunConsoleChipsChain();
    partial void RunConsoleUndoStarChain();
    partial void RunConsolePerkUndoCountChain();
    partial void RunConsolePerkUndoChain();
    partial void RunConsoleStarChain();
    partial void RunPerkPointView();
    partial void RunConsolePerkChain();
    partial void RunConsoleChest();

    // the end of a level
    partial void RunMoveToScore();
    /// <summary>
    /// Called apart from the step declared before it: the piggi bank steps run in between.
    /// </summary>
    partial void RunConsoleBottom();
    partial void RunGameComplete();

    // combos, won cards, coins
    partial void RunAddComboDeck();
    partial void RunPlusCardView();
    partial void RunWildCardView();
    partial void RunJackpotCardView();
    partial void RunAddComboPoint();
    partial void RunAddComboPerk();
    partial void RunAddComboPointUndo();
    partial void RunFlyComboSuit();
    partial void RunFlyComboSuitUndo();
    partial void RunFlyPerkUndoView();
    partial void RunFlyComboPerk();
    partial void RunAddNextCombo();
    partial void RunNextComboUndo();
    partial void RunAddJackpotCombo();
    partial void RunShowCombo();
    partial void RunComboCoinsView();
    partial void RunComboChipsView();
    partial void RunComboCoinsUndoView();
    partial void RunComboCoinsWndView();
    partial void RunComboCoinsUndoWndView();
    partial void RunComboChipsUndoWndView();
    /// <summary>
    /// This step and the two after it are not called with the other combo steps, but later, after
    /// the bombs and falling cards.
    /// </summary>
    partial void RunWildComboView();
    partial void RunStartJackpotView();
    partial void RunCoinsCount();
}
