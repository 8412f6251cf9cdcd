/// <summary>The tables of the field that is being played. They belong to the field; each new level brings its own.</summary>
public partial class ViewChildProcessing
{
    // cards
    protected lPoolInfoView<CardView> card_table = new();
    /// <summary>
    /// An empty table from the start keeps Count and loops working before BindTables has run; after
    /// that the field's own table is read here.
    /// </summary>
    protected lPoolInfoView<WildCardView> wild_card_table = new();
    protected lPoolInfoView<JackpotCardView> jackpot_card_table = new();
    protected lPoolInfoView<PlusCardView> plus_card_table = new();
    /// <summary>
    /// Name and type part ways here: carrot_card_table holds CardMoonView rows and
    /// rabbit_card_table holds CardSunView rows. Go by the type when looking for what fills them.
    /// The break tables move_carrot_break_table and move_rabbit_break_table pair up with moon and
    /// sun in the same way.
    /// </summary>
    protected lPoolInfoView<CardMoonView> carrot_card_table = new();
    protected lPoolInfoView<CardSunView> rabbit_card_table = new();

    // what lies on cards
    protected lPoolInfoView<CardIceModifierView> ice_mod_table = new();
    /// <summary>
    /// BadgeChanges looks up rows of this type by card_id when a rank arrow is to hop, and moves
    /// the node of the row's sr_base. It remembers that node at the start of the hop and does not
    /// look the row up again.
    /// </summary>
    protected lPoolInfoView<CardUpDownModifierView> updown_mod_table = new();
    protected lPoolInfoView<CardBombModifierView> bomb_mod_table = new();
    /// <summary>
    /// A CardCurtainChangeOpen order looks for its curtain among rows of this type. Without a row
    /// the order is dropped; while the row's tr is inactive the order stays and tries again each
    /// frame.
    /// </summary>
    protected lPoolInfoView<CardCurtainModifierView> curtain_mod_table = new();
    /// <summary>
    /// A row carries four suits, suit and suit_1 to suit_3, each with its own sprite, and two
    /// chains. A CardSuitIceChangeView order overwrites all four suits together, so it has to bring
    /// the unchanged ones too.
    /// </summary>
    protected lPoolInfoView<CardSuitIceModifierView> suit_ice_mod_table = new();
    protected lPoolInfoView<CardSurpriceChanger> surprice_changer_table = new();

    // commands that take effect at once
    protected lPoolInfoView<SetCardPosView> card_pos_table = new();
    protected lPoolInfoView<SetCardDepthView> card_depth_table = new();
    protected lPoolInfoView<SetCardUpView> card_up_table = new();
    protected lPoolInfoView<SetCardAlphaView> card_alpha_table = new();
    protected lPoolInfoView<CardDisabledDepthView> card_disabled_depth_table = new();

    // the level editor's outlines
    protected lPoolInfoView<CardSelectView> card_select_table = new();
    protected lPoolInfoView<CardSelectPosView> card_select_pos_table = new();
    protected lPoolInfoView<BoxSelectView> box_select_table = new();
    protected lPoolInfoView<BoxSelectPosView> box_select_pos_table = new();
    protected lPoolInfoView<FieldBoundsView> field_bounds_table = new();
    protected lPoolInfoView<EditorModSuitColor> mod_suit_color_table = new();
    protected lPoolInfoView<EditorUpdateInfoView> editor_update_info_table = new();

    // lessons
    protected lPoolInfoView<BackTipsView> back_tips_table = new();
    protected lPoolInfoView<BaloonTipsView> baloon_tips_table = new();
    protected lPoolInfoView<ArrowTipsView> arrow_tips_table = new();
    protected lPoolInfoView<BaloonTipsAnimationView> tips_anim_table = new();
    protected lPoolInfoView<BaloonTipsSleepAnimation> tips_sleep_anim_table = new();
    protected lPoolInfoView<BaloonTipsMoveView> baloon_tips_move_table = new();
    protected lPoolInfoView<ArrowTipsMoveView> arrow_tips_move_table = new();
    protected lPoolInfoView<TipsBtnView> btn_tips_table = new();
    /// <summary>
    /// Closing a lesson can count as a step of its own: for the key tips004,
    /// GetTutorilByTipsBaloonKey gives 7 and GetTutorilByTipsCloseBaloonKey gives 8, while tips003
    /// gives 3 in the first and 0 in the second.
    /// </summary>
    protected lPoolInfoView<CloseTipsBtnView> close_btn_tips_table = new();

    // lessons, later steps
    protected lPoolInfoView<CardTipsView> card_tips_table = new();
    protected lPoolInfoView<CardTipsDepthMove> card_tips_depth_table = new();
    protected lPoolInfoView<CardTipsDepthBackMove> card_tips_back_depth_table = new();
    protected lPoolInfoView<BackTipsAlphaMove> back_tips_alpha_table = new();
    protected lPoolInfoView<BaloonTipsHideView> baloon_tips_hide_table = new();
    protected lPoolInfoView<TipsActWaitView> tips_act_wait_table = new();
    protected lPoolInfoView<TipsNoClickWaitView> tips_noclick_wait_table = new();
    protected lPoolInfoView<ShowNextTipsView> tips_show_next_table = new();
    protected lPoolInfoView<TipsTimerView> tips_card_timer_table = new();
    /// <summary>
    /// The field is spelled ballon and its type Baloon, so a search for one spelling misses the
    /// other.
    /// </summary>
    protected lPoolInfoView<BaloonTipsWaitAndClose> ballon_tips_wait_table = new();
    protected lPoolInfoView<BaloonCloseTipsView> baloon_close_tips_table = new();

    // between the field and the hand
    protected lPoolInfoView<EmptyMoveView> empty_table = new();
    protected lPoolInfoView<UndoCardEmptyMove> undo_empty_table = new();
    /// <summary>
    /// SlideDown looks here when the hand leaves the screen. If the card still has a row, it starts
    /// from field_to_pos at height 0 instead of from where it is now, and the row is removed so
    /// that two movements don't pull at one node. With field_to_pos 120 the card slides from (120,
    /// 0) to (120, -500).
    /// </summary>
    protected lPoolInfoView<MoveHandView> move_hand_table = new();
    protected lPoolInfoView<WildCardMoveView> wild_move_hand_table = new();
    /// <summary>
    /// An undo has a row type and a table of its own rather than a flag on the forward order, so
    /// whatever looks only at move_hand_table, as SlideDown does, doesn't see cards on their way
    /// back.
    /// </summary>
    protected lPoolInfoView<MoveHandUndoView> move_hand_undo_table = new();

    // the stock, and cards that come and go
    protected lPoolInfoView<MoveDeckHandView> move_deck_hand_table = new();
    protected lPoolInfoView<MoveDeckHandUndoView> move_deck_hand_undo_table = new();
    protected lPoolInfoView<MoveCardView> move_card_table = new();
    protected lPoolInfoView<MoveHandDeckUpDown> move_hand_deck_table = new();
    protected lPoolInfoView<ExtraAddMoveCardView> extra_addmove_table = new();
    /// <summary>
    /// This name and the next two end in undo_table, though their row types say nothing of undo;
    /// look for the types when tracing who adds the rows.
    /// </summary>
    protected lPoolInfoView<MoveDestroyCardBack> move_destroy_card_back_undo_table = new();
    protected lPoolInfoView<MoveDestroyCardFromDeck> move_destroy_card_from_deck_undo_table = new();
    protected lPoolInfoView<MoveDestroyCardToHandView> move_destroy_card_to_hand_undo_table = new();
    protected lPoolInfoView<CardModUndoView> move_card_mod_undo_table = new();

    // cards that turn over, modifiers that change
    protected lPoolInfoView<CardChangeView> card_cange_table = new();
    /// <summary>
    /// The field says undo where the type says Down. The spelling cange is shared by four fields of
    /// this group, but updown_change_table is written in full.
    /// </summary>
    protected lPoolInfoView<CardChangeDownView> card_cange_undo_table = new();
    /// <summary>
    /// A row first waits and then fades: curtmwait must reach tmwait before curtmmove begins to
    /// count towards tmmove. With 0.2 and 0.3 the order lives for about half a second.
    /// </summary>
    protected lPoolInfoView<CardIceModifierBase2Move> ice_modifier_cange_table = new();
    /// <summary>
    /// These rows count the other way from their neighbours: tmmove itself is run down until it is
    /// below zero, so once the order has begun it no longer tells the full length.
    /// </summary>
    protected lPoolInfoView<CardSuitIceChangeView> suit_ice_cange_table = new();
    /// <summary>
    /// A row keeps start_pos and start_size, and each frame is worked out from them afresh, so
    /// uneven frames add up to no drift. A row whose card has no view is removed before it starts.
    /// </summary>
    protected lPoolInfoView<CardUpDownChangeView> updown_change_table = new();

    // modifiers that break
    protected lPoolInfoView<MoveIceBreakCard> move_ice_break_table = new();
    protected lPoolInfoView<MoveSuitIceBreakCard> move_suit_ice_break_table = new();
    protected lPoolInfoView<MoveColorIceBreakCard> move_color_ice_break_table = new();
    protected lPoolInfoView<MoveCoinsBreakCard> move_card_coins_break_table = new();
    protected lPoolInfoView<MoveChipsBreakCard> move_card_chips_break_table = new();
    protected lPoolInfoView<MovePerkBreakCard> move_card_perk_break_table = new();
    protected lPoolInfoView<MoveMoonBreakView> move_carrot_break_table = new();
    protected lPoolInfoView<MoveSunBreakView> move_rabbit_break_table = new();

    // bombs and curtains
    protected lPoolInfoView<CardBombChangeCount> bomb_change_count_table = new();
    protected lPoolInfoView<CardBombModBreakView> bomb_break_table = new();
    protected lPoolInfoView<CardCurtainChangeOpen> curtain_change_open_table = new();

    // the panel's counters, and the end
    protected lPoolInfoView<GameCompleteView> complete_game_table = new();
    protected lPoolInfoView<GameBlurHide> gameblurhide_table = new();
    /// <summary>
    /// ClearMoveToScoreTable walks this table from the end, as it removes while it goes, and calls
    /// RemoveStockCard with each row before RemoveView. Emptying the table in any other way would
    /// skip that first step.
    /// </summary>
    protected lPoolInfoView<MoveToScoreView> movetoscore_table = new();
    protected lPoolInfoView<ConsoleCoinsChainView> console_coins_chain_table = new();
    protected lPoolInfoView<ConsoleChipsChainView> console_chips_chain_table = new();
    protected lPoolInfoView<ConsoleCoinsChainUndoView> console_coins_chain_undo_table = new();
    protected lPoolInfoView<ConsoleChipsChainUndoView> console_chips_chain_undo_table = new();
    protected lPoolInfoView<ConsoleCoinsChainSyncView> console_coins_sync_table = new();
    protected lPoolInfoView<ConsoleStarChainSyncView> console_star_sync_table = new();
    protected lPoolInfoView<ConsoleChipsChainSyncView> console_chips_sync_table = new();
    protected lPoolInfoView<ConsoleStarChainView> console_star_chain_table = new();
    protected lPoolInfoView<ConsolePerkChainView> console_perk_chain_table = new();
    /// <summary>
    /// Named after the console, but the rows are ComboPerkPointView; combo_perk_table further down
    /// holds ComboPerkView, which is a different type.
    /// </summary>
    protected lPoolInfoView<ComboPerkPointView> console_perk_point_table = new();
    protected lPoolInfoView<ConsoleUndoStarChainView> console_undo_star_chain_table = new();
    protected lPoolInfoView<ConsoleUndoPerkChainView> console_undo_perk_chain_table = new();
    protected lPoolInfoView<ConsoleUndoPerkChainCountView> console_undo_perk_chain_count_table = new();
    protected lPoolInfoView<ConsoleScoreChainView> console_score_chain_table = new();
    protected lPoolInfoView<ConsoleChestAnimView> console_chest_table = new();
    protected lPoolInfoView<EnableBoosterView> enable_booster_table = new();
    protected lPoolInfoView<UpdateBoosterLabelView> update_booster_label_table = new();
    protected lPoolInfoView<CorrectBottomView> correct_bottom_table = new();
    protected lPoolInfoView<ConsoleBottomMoveToEndView> console_bottom_table = new();
    protected lPoolInfoView<CardCoinsView> coins_count_table = new();

    // combos and what they pay
    protected lPoolInfoView<AddComboDeckCardView> add_combo_deck_table = new();
    /// <summary>
    /// IsWaitCompleteTabels adds up this table, the next two, add_combo_deck_table and
    /// bomb_change_count_table. Only the sum matters: four empty tables and a single row in the
    /// fifth still make it true.
    /// </summary>
    protected lPoolInfoView<ShowPlusCardView> show_plus_card_table = new();
    protected lPoolInfoView<ShowWildCardView> show_wild_card_table = new();
    protected lPoolInfoView<ShowJackpotCardView> show_jackpot_card_table = new();
    protected lPoolInfoView<ComboPointView> combo_point_table = new();
    protected lPoolInfoView<ComboPerkView> combo_perk_table = new();
    protected lPoolInfoView<ComboPointUndoView> combo_point_undo_table = new();
    /// <summary>
    /// The four fly_combo fields go without the _table ending but are bound like the rest.
    /// </summary>
    protected lPoolInfoView<FlyComboSuitView> fly_combo_suit = new();
    protected lPoolInfoView<FlyComboPerkView> fly_combo_perk = new();
    protected lPoolInfoView<FlyComboSuitUndoView> fly_combo_suit_undo = new();
    protected lPoolInfoView<FlyComboPerkUndoView> fly_combo_perk_undo = new();
    /// <summary>
    /// IsComboNextExists searches here for a row with the given combo_id that is still waiting.
    /// With tmwait 0.5, a row at curtmwait 0.3 counts and one at 0.5 no longer does, even while it
    /// is still in the table, so Count can't answer the same question.
    /// </summary>
    protected lPoolInfoView<ComboNextView> combo_next_table = new();
    protected lPoolInfoView<ComboNextUndoView> combo_next_undo_table = new();
    protected lPoolInfoView<AddJackpotComboView> add_jackpot_combo_table = new();
    protected lPoolInfoView<ShowCombo> show_combo_table = new();
    protected lPoolInfoView<CoinsMoveComboView> coins_combo_table = new();
    protected lPoolInfoView<ChipsMoveComboView> chips_combo_table = new();
    protected lPoolInfoView<CoinsMoveComboUndoView> coins_combo_undo_table = new();
    protected lPoolInfoView<CoinsMoveComboWndView> coins_combo_wnd_table = new();
    protected lPoolInfoView<CoinsMoveUndoWndView> coins_combo_undo_wnd_table = new();
    protected lPoolInfoView<ChipsMoveUndoWndView> chips_combo_undo_wnd_table = new();
    protected lPoolInfoView<WildCardComboMove> wild_card_combo_table = new();
    protected lPoolInfoView<StartJackpotShowView> start_jackpot_move_table = new();
    /// <summary>
    /// ClearCardFall clears by card_id, which can take out several rows at once. That is why it
    /// walks from the end and checks the index against Count before each read: if clearing at index
    /// 2 of three rows leaves one, index 1 is already out of range and is skipped.
    /// </summary>
    protected lPoolInfoView<CardFallView> card_fall_table = new();

    // the piggy bank
    protected lPoolInfoView<PiggiBankView> pb_table = new();
    /// <summary>
    /// IsPiggiBankMove adds up only move_pb_table and pb_table; rows here or in angle_pb_table
    /// don't make it true.
    /// </summary>
    protected lPoolInfoView<PiggiBankCoinsCountView> pb_coins_table = new();
    protected lPoolInfoView<MovePiggiBankCard> move_pb_table = new();
    protected lPoolInfoView<AnglePiggiBankCard> angle_pb_table = new();

    // for those who watch how it is played
    protected lPoolInfoView<CoinsAnalyticView> coins_analytic_table = new();
    protected lPoolInfoView<CardAnalyticView> card_analytic_table = new();
    protected lPoolInfoView<ComboAnalyticView> combofu_analytic_table = new();
    protected lPoolInfoView<ComboWildAnalyticView> combo_wild_analytic_table = new();
    protected lPoolInfoView<UndoAnalyticView> undo_fu_analytic_table = new();

    // the bot
    protected lPoolInfoView<BotCardTapView> bot_card_table = new();
    protected lPoolInfoView<BotTapWait> bot_tap_wait_table = new();

    // sounds and vibrations
    protected lPoolInfoView<SoundEventView> sound_event_table = new();
    protected lPoolInfoView<VibrationEventView> vibration_event_table = new();
    /// <summary>
    /// ClearSoundEventTable leaves this table alone. It clears the SoundEventView rows by their
    /// type and then sends money_from_cards_stop, an event that removing rows by itself would not
    /// send.
    /// </summary>
    protected lPoolInfoView<SoundLoopEventView> sound_loop_event_table = new();

    /// <summary>
    /// Points the fields at the tables of the given level, which must not be null. It has to run
    /// before the level's orders are read, because until then the fields still hold what they held
    /// before. The type argument picks the table, and the compiler refuses one that doesn't match
    /// the field. A line left out goes unnoticed, though: that field keeps its earlier table and
    /// the new level's orders never show up in it. A new table therefore needs two edits, a field
    /// above and a line here.
    /// </summary>
    protected void BindTables(GameFieldInfo field)
    {
        // The lines follow the order of the declarations, group by group; keep it so, since
        // reading the two lists side by side is the easy way to spot a missing one.
        card_table = field.AddViewTable<CardView>();
        wild_card_table = field.AddViewTable<WildCardView>();
        jackpot_card_table = field.AddViewTable<JackpotCardView>();
        plus_card_table = field.AddViewTable<PlusCardView>();
        carrot_card_table = field.AddViewTable<CardMoonView>();
        rabbit_card_table = field.AddViewTable<CardSunView>();
        // Modifier rows are matched to their card by card_id. Find gives null when the card has
        // none, so readers must allow for a card without ice, as RunIceModifierChange does by
        // dropping the order.
        ice_mod_table = field.AddViewTable<CardIceModifierView>();
        updown_mod_table = field.AddViewTable<CardUpDownModifierView>();
        bomb_mod_table = field.AddViewTable<CardBombModifierView>();
        curtain_mod_table = field.AddViewTable<CardCurtainModifierView>();
        suit_ice_mod_table = field.AddViewTable<CardSuitIceModifierView>();
        surprice_changer_table = field.AddViewTable<CardSurpriceChanger>();
        card_pos_table = field.AddViewTable<SetCardPosView>();
        card_depth_table = field.AddViewTable<SetCardDepthView>();
        card_up_table = field.AddViewTable<SetCardUpView>();
        card_alpha_table = field.AddViewTable<SetCardAlphaView>();
        card_disabled_depth_table = field.AddViewTable<CardDisabledDepthView>();
        // The editor's tables are bound without asking whether an editor is in use, so code that
        // reads them needs no check for that; without rows they are simply empty.
        card_select_table = field.AddViewTable<CardSelectView>();
        card_select_pos_table = field.AddViewTable<CardSelectPosView>();
        box_select_table = field.AddViewTable<BoxSelectView>();
        box_select_pos_table = field.AddViewTable<BoxSelectPosView>();
        field_bounds_table = field.AddViewTable<FieldBoundsView>();
        mod_suit_color_table = field.AddViewTable<EditorModSuitColor>();
        editor_update_info_table = field.AddViewTable<EditorUpdateInfoView>();
        back_tips_table = field.AddViewTable<BackTipsView>();
        baloon_tips_table = field.AddViewTable<BaloonTipsView>();
        arrow_tips_table = field.AddViewTable<ArrowTipsView>();
        tips_anim_table = field.AddViewTable<BaloonTipsAnimationView>();
        tips_sleep_anim_table = field.AddViewTable<BaloonTipsSleepAnimation>();
        baloon_tips_move_table = field.AddViewTable<BaloonTipsMoveView>();
        arrow_tips_move_table = field.AddViewTable<ArrowTipsMoveView>();
        btn_tips_table = field.AddViewTable<TipsBtnView>();
        close_btn_tips_table = field.AddViewTable<CloseTipsBtnView>();
        card_tips_table = field.AddViewTable<CardTipsView>();
        card_tips_depth_table = field.AddViewTable<CardTipsDepthMove>();
        card_tips_back_depth_table = field.AddViewTable<CardTipsDepthBackMove>();
        back_tips_alpha_table = field.AddViewTable<BackTipsAlphaMove>();
        baloon_tips_hide_table = field.AddViewTable<BaloonTipsHideView>();
        tips_act_wait_table = field.AddViewTable<TipsActWaitView>();
        tips_noclick_wait_table = field.AddViewTable<TipsNoClickWaitView>();
        tips_show_next_table = field.AddViewTable<ShowNextTipsView>();
        tips_card_timer_table = field.AddViewTable<TipsTimerView>();
        ballon_tips_wait_table = field.AddViewTable<BaloonTipsWaitAndClose>();
        baloon_close_tips_table = field.AddViewTable<BaloonCloseTipsView>();
        empty_table = field.AddViewTable<EmptyMoveView>();
        undo_empty_table = field.AddViewTable<UndoCardEmptyMove>();
        // The table belongs to the level's field, so rows are taken out through
        // fieldinfo.RemoveView, as SlideDown does, and not by changing the table from here.
        move_hand_table = field.AddViewTable<MoveHandView>();
        wild_move_hand_table = field.AddViewTable<WildCardMoveView>();
        move_hand_undo_table = field.AddViewTable<MoveHandUndoView>();
        move_deck_hand_table = field.AddViewTable<MoveDeckHandView>();
        move_deck_hand_undo_table = field.AddViewTable<MoveDeckHandUndoView>();
        move_card_table = field.AddViewTable<MoveCardView>();
        move_hand_deck_table = field.AddViewTable<MoveHandDeckUpDown>();
        extra_addmove_table = field.AddViewTable<ExtraAddMoveCardView>();
        move_destroy_card_back_undo_table = field.AddViewTable<MoveDestroyCardBack>();
        move_destroy_card_from_deck_undo_table = field.AddViewTable<MoveDestroyCardFromDeck>();
        move_destroy_card_to_hand_undo_table = field.AddViewTable<MoveDestroyCardToHandView>();
        move_card_mod_undo_table = field.AddViewTable<CardModUndoView>();
        card_cange_table = field.AddViewTable<CardChangeView>();
        card_cange_undo_table = field.AddViewTable<CardChangeDownView>();
        ice_modifier_cange_table = field.AddViewTable<CardIceModifierBase2Move>();
        suit_ice_cange_table = field.AddViewTable<CardSuitIceChangeView>();
        updown_change_table = field.AddViewTable<CardUpDownChangeView>();
        move_ice_break_table = field.AddViewTable<MoveIceBreakCard>();
        move_suit_ice_break_table = field.AddViewTable<MoveSuitIceBreakCard>();
        move_color_ice_break_table = field.AddViewTable<MoveColorIceBreakCard>();
        move_card_coins_break_table = field.AddViewTable<MoveCoinsBreakCard>();
        move_card_chips_break_table = field.AddViewTable<MoveChipsBreakCard>();
        move_card_perk_break_table = field.AddViewTable<MovePerkBreakCard>();
        move_carrot_break_table = field.AddViewTable<MoveMoonBreakView>();
        move_rabbit_break_table = field.AddViewTable<MoveSunBreakView>();
        // One row left here is enough for IsWaitCompleteTabels to stay true and the end of the
        // level to wait, so an order must be removed once it has been played.
        bomb_change_count_table = field.AddViewTable<CardBombChangeCount>();
        bomb_break_table = field.AddViewTable<CardBombModBreakView>();
        curtain_change_open_table = field.AddViewTable<CardCurtainChangeOpen>();
        complete_game_table = field.AddViewTable<GameCompleteView>();
        gameblurhide_table = field.AddViewTable<GameBlurHide>();
        movetoscore_table = field.AddViewTable<MoveToScoreView>();
        console_coins_chain_table = field.AddViewTable<ConsoleCoinsChainView>();
        console_chips_chain_table = field.AddViewTable<ConsoleChipsChainView>();
        console_coins_chain_undo_table = field.AddViewTable<ConsoleCoinsChainUndoView>();
        console_chips_chain_undo_table = field.AddViewTable<ConsoleChipsChainUndoView>();
        console_coins_sync_table = field.AddViewTable<ConsoleCoinsChainSyncView>();
        console_star_sync_table = field.AddViewTable<ConsoleStarChainSyncView>();
        console_chips_sync_table = field.AddViewTable<ConsoleChipsChainSyncView>();
        console_star_chain_table = field.AddViewTable<ConsoleStarChainView>();
        console_perk_chain_table = field.AddViewTable<ConsolePerkChainView>();
        console_perk_point_table = field.AddViewTable<ComboPerkPointView>();
        console_undo_star_chain_table = field.AddViewTable<ConsoleUndoStarChainView>();
        console_undo_perk_chain_table = field.AddViewTable<ConsoleUndoPerkChainView>();
        console_undo_perk_chain_count_table = field.AddViewTable<ConsoleUndoPerkChainCountView>();
        console_score_chain_table = field.AddViewTable<ConsoleScoreChainView>();
        console_chest_table = field.AddViewTable<ConsoleChestAnimView>();
        enable_booster_table = field.AddViewTable<EnableBoosterView>();
        update_booster_label_table = field.AddViewTable<UpdateBoosterLabelView>();
        correct_bottom_table = field.AddViewTable<CorrectBottomView>();
        console_bottom_table = field.AddViewTable<ConsoleBottomMoveToEndView>();
        coins_count_table = field.AddViewTable<CardCoinsView>();
        // EnableLastAddComboDeck searches this table from the end for a row with the given
        // field_card_id whose wait_action is still true, and clears the flag on that row alone. If
        // one plus card has three waiting rows, three calls release them from last to first. This
        // takes the newest card only as long as new rows are added at the end.
        add_combo_deck_table = field.AddViewTable<AddComboDeckCardView>();
        show_plus_card_table = field.AddViewTable<ShowPlusCardView>();
        show_wild_card_table = field.AddViewTable<ShowWildCardView>();
        show_jackpot_card_table = field.AddViewTable<ShowJackpotCardView>();
        combo_point_table = field.AddViewTable<ComboPointView>();
        combo_perk_table = field.AddViewTable<ComboPerkView>();
        combo_point_undo_table = field.AddViewTable<ComboPointUndoView>();
        fly_combo_suit = field.AddViewTable<FlyComboSuitView>();
        fly_combo_perk = field.AddViewTable<FlyComboPerkView>();
        fly_combo_suit_undo = field.AddViewTable<FlyComboSuitUndoView>();
        fly_combo_perk_undo = field.AddViewTable<FlyComboPerkUndoView>();
        combo_next_table = field.AddViewTable<ComboNextView>();
        combo_next_undo_table = field.AddViewTable<ComboNextUndoView>();
        add_jackpot_combo_table = field.AddViewTable<AddJackpotComboView>();
        show_combo_table = field.AddViewTable<ShowCombo>();
        coins_combo_table = field.AddViewTable<CoinsMoveComboView>();
        chips_combo_table = field.AddViewTable<ChipsMoveComboView>();
        coins_combo_undo_table = field.AddViewTable<CoinsMoveComboUndoView>();
        coins_combo_wnd_table = field.AddViewTable<CoinsMoveComboWndView>();
        coins_combo_undo_wnd_table = field.AddViewTable<CoinsMoveUndoWndView>();
        chips_combo_undo_wnd_table = field.AddViewTable<ChipsMoveUndoWndView>();
        wild_card_combo_table = field.AddViewTable<WildCardComboMove>();
        start_jackpot_move_table = field.AddViewTable<StartJackpotShowView>();
        card_fall_table = field.AddViewTable<CardFallView>();
        // A row here keeps IsPiggiBankMove true even when move_pb_table is already empty.
        pb_table = field.AddViewTable<PiggiBankView>();
        pb_coins_table = field.AddViewTable<PiggiBankCoinsCountView>();
        move_pb_table = field.AddViewTable<MovePiggiBankCard>();
        angle_pb_table = field.AddViewTable<AnglePiggiBankCard>();
        coins_analytic_table = field.AddViewTable<CoinsAnalyticView>();
        card_analytic_table = field.AddViewTable<CardAnalyticView>();
        combofu_analytic_table = field.AddViewTable<ComboAnalyticView>();
        combo_wild_analytic_table = field.AddViewTable<ComboWildAnalyticView>();
        undo_fu_analytic_table = field.AddViewTable<UndoAnalyticView>();
        bot_card_table = field.AddViewTable<BotCardTapView>();
        bot_tap_wait_table = field.AddViewTable<BotTapWait>();
        sound_event_table = field.AddViewTable<SoundEventView>();
        vibration_event_table = field.AddViewTable<VibrationEventView>();
        sound_loop_event_table = field.AddViewTable<SoundLoopEventView>();
    }
}
