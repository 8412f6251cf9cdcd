public partial class ViewChildProcessing
{
    // The order is part of the play: what a step adds for a later one is seen in this very frame, what it removes is gone for all that follow.
    void PlayViews()
    {
        CheckCardPos();
        RunCardDepth();
        RunCardUp();
        RunCardAlpha();

        CloseBtnTips();
        ViewBackTips();
        ViewBaloonTips();
        ViewArrowTips();
        ViewBtnTips();
        ViewBaloonAnimation();
        ViewBaloonSleepAnimation();

        RunCardPos();
        RunCardSelect();
        RunBoxSelect();
        RunFieldBounds();
        RunCardSelectPosition();
        RunBoxSelectPosition();
        RunDisabledCardDepth();

        RunBaloonTipsMove();
        RunArrowTipsMove();

        RunEmptyMoveView();
        RunUndoEmptyMoveView();
        RunMoveHandView();
        RunWildMoveHandView();
        RunMoveHandUndoView();

        RunMoveChangeView();
        RunIceModifierChange();
        RunMoveChangeDownView();

        // Draws come before returns and slides. A draw that starts here removes the card's return
        // and slide through EndOtherMoves, so neither can pull the card elsewhere later in this
        // frame.
        RunMoveDeckHandTable();
        // A return that starts here ends the card's draw, which may already have placed the card
        // in this frame. The return writes its own place afterwards, so that is the one shown.
        RunMoveDeckHandUndoTable();
        RunMoveDestroyCardBackUndo();
        RunMoveDestroyCardFromDeck();
        RunMoveDestroyCardToHand();
        RunModUndo();
        // A slide that falls due looks for a return or another flight into the stock and gives way
        // to it, so returns must have had their turn first.
        RunMoveCardTable();

        RunSuitIceChange();

        // This writes a card's place after the draws, returns and slides, so it wins for a card
        // that is in several tables. It also switches off the shadow that a draw may have switched
        // on a moment ago.
        RunMoveHandDeckUpDownTable();
        // A slide that already runs for an extra card is overwritten here, since the whirl sets
        // the place later in the frame.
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

        // At the end, so a mark or wait added by a step above already ages in this frame.
        RunBotCardView();
        RunBotTapWait();
    }
}
