// From a level record to a field that can be played, and back.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Init empties this list except on an editor step, and KeepOriginal puts the opened level in
    /// as entry 0.
    /// </summary>
    internal readonly cPoolInfo<GameWrapData> data_change_save_array = new(); // states that the editor can go back to
    /// <summary>
    /// Place in data_change_save_array of the state that is on the screen. StepEditor keeps it
    /// inside the list.
    /// </summary>
    internal int selected_change_save_index;
    internal bool field_changed;

    /// <summary>
    /// Must run before cards are read: SetCardData hands the two half sizes worked out here to each
    /// card's corner points. It also wipes what the last field left behind, special_type included,
    /// so CreateField takes the record's values only after this call.
    /// </summary>
    public void Init(float card_width, float card_heigth, float cam_size)
    {
        this.card_width = card_width;
        this.card_heigth = card_heigth;
        this.cam_size = cam_size;
        card_width_half = card_width / 2;
        card_heigth_half = card_heigth / 2;
        top_limit = 270;
        top_anchor = 150;
        bottom_anchor = 128;
        bottom_limit = 470;
        left_limit = right_limit = 90;
        GetFieldSize();

        ClearCards();
        ClearCounters();
        ClearViewTables();
        ClearUndoTables();
        card_pool.Recycle();
        special_type = "";
        // An editor step rebuilds the field from an entry of this very list. Clearing it here
        // would throw away the states that the next undo or redo needs. CreateField therefore sets
        // field_mode before it calls Init.
        if (field_mode is not (FieldMode.undo or FieldMode.redo))
        {
            data_change_save_array.Clear();
            selected_change_save_index = 0;
        }
    }

    /// <summary>
    /// Cards are marked inactive while cardarr still lists them; after the Clear there would be no
    /// way to reach them from here. SetCardData sets active again when it fills a card.
    /// </summary>
    void ClearCards()
    {
        foreach (var card in cardarr.Items) card.active = false;
        cardarr.Clear();
        hand_card_arr.Clear();
        disabled_depth_card_arr.Clear();
        select_card_arr.Clear();
        tmp_card_arr.Clear();
        prepared_chain_card.Clear();
        chain_length.Clear();
        tmp_chain_length.Clear();
        real_chain_length.Clear();
        same_card_pool.Clear();
        up_card_count_length.Clear();
        // AfterCreateData counts into this table with ++, so it has to start from zero for each
        // new field.
        Array.Clear(card_count_dict);
        Array.Clear(chain_card_type);
    }

    /// <summary>
    /// Builds the field in a fixed order: reset, cards without the stock, a hand card, the stock,
    /// combos, and then what depends on all of them. Without data it builds the small default field
    /// and still finishes with AfterCreateData, so the mode asked for gets its views either way.
    /// </summary>
    public void CreateField(GameWrapData? data, FieldMode mode)
    {
        field_mode = mode;
        if (data == null)
        {
            LogTrace?.Invoke("GameFieldInfo CreateField data is null");
            CreateEmptyField();
            AfterCreateData();
            return;
        }

        Init(CardRules.DefaultCardWidth, CardRules.DefaultCardHeight, CardRules.DefaultCamSize);
        is_start_expa = data.ise != 0;
        start_expa_count = data.sec;
        special_type = data.st;
        // Outside the editor, tips belong to the first start only: with start_index above 0 the
        // list is empty. That also changes the rest of the set-up, since an empty list allows a
        // stock made by difficulty and lets AfterCreateData hand out perks and rewards.
        originaltipsdata = !is_editor && start_index > 0 ? [] : data.tarr;

        var designed = ReadCards(data);
        CheckCardHandExists();
        last_card_id++;
        // The stock is taken from the record when diff is 0, when a stock card has a rank or suit
        // of its own, or when there are tips, which may count on certain cards. Otherwise only its
        // size matters: diff 60 with a plain stock and no tips gives a new stock for a share of
        // 0.6.
        if (diff == 0 || designed || originaltipsdata.Length > 0) ReadDeck(data);
        else CreateDeckByDifficulty();
        PrepareComboInfo();
        KeepOriginal(data);

        // The extra count set by the level is granted on the first start outside the editor. A
        // later start keeps the total_level_extra it already has.
        if (!is_editor && is_start_expa && start_index == 0)
        {
            total_level_extra = start_expa_count;
            LogTrace?.Invoke($"set total expa to: {start_expa_count} by level design");
        }
        AfterCreateData();
    }

    /// <summary>Takes over all cards but the stock. True when the stock has ranks or suits of its own.</summary>
    bool ReadCards(GameWrapData data)
    {
        var designed = false;
        last_card_id = 0;
        foreach (var cell in data.carr)
        {
            // Stock cards are counted too, although they are skipped below. With ids 3 and 7 on
            // the field and 12 in the stock, last_card_id ends at 12, and the ids given out
            // afterwards don't run into the stock's.
            last_card_id = Math.Max(last_card_id, cell.id);
            if (cell.pl == StartCardPlace.add_deck)
            {
                designed |= cell.s != SuitType.none || cell.c != CardType.none;
                continue;
            }
            if (cell.pl == StartCardPlace.field) original_field_card_count++;
            SetCardData(cardarr.AddItem(), cell);
        }
        return designed;
    }

    /// <summary>
    /// Second pass over the same cells, for the ones that ReadCards left out. It is separate
    /// because the choice between this stock and a generated one needs the result of the first
    /// pass.
    /// </summary>
    void ReadDeck(GameWrapData data)
    {
        foreach (var cell in data.carr)
        {
            if (cell.pl != StartCardPlace.add_deck) continue;
            SetCardData(cardarr.AddItem(), cell);
            original_deck_card_count++;
        }
    }

    /// <summary>
    /// Needs the field cards in cardarr already, since the size is worked out from them. diff is a
    /// percentage: 60 becomes the share 0.6.
    /// </summary>
    void CreateDeckByDifficulty()
    {
        original_deck_card_count = GetCreateDeckCardCount(diff / 100f);
        CreateDeckCards(original_deck_card_count);
    }

    void CreateDeckCards(int count)
    {
        // The index gives both position and depth, the same pairing that CorrectDeckPosDepth uses
        // later, so a new stock and a read one end up laid out alike.
        for (var i = 0; i < count; i++) AddNewCard(GetDeckCardPos(i), StartCardPlace.add_deck).depth = GetDeckCardDepth(i);
    }

    /// <summary>
    /// Copies a cell into a card that may have been used before. OnInit goes first, so what it
    /// resets can't wipe the new values, and the corner points come last, when place and angle are
    /// known. The cell has no face-up state; is_up is settled by later steps.
    /// </summary>
    void SetCardData(Cell card, CellData data)
    {
        card.OnInit();
        card.active = true;
        card.card_id = data.id;
        card.suit = data.s;
        card.card = data.c;
        card.changer = data.ch;
        card.place = data.pl;
        card.modifier = data.m;
        card.modifier_suit = data.ms;
        card.modifier_suit_1 = data.ms1;
        card.modifier_suit_2 = data.ms2;
        card.modifier_suit_3 = data.ms3;
        card.is_open = data.mo != 0;
        card.x = data.x;
        card.y = data.y;
        card.angle = data.a;
        card.depth = data.d;
        card.InitCornerPoints(card_width_half, card_heigth_half);
    }

    /// <summary>
    /// Decides what a restart goes back to. Play and edit take the new record as the original; an
    /// editor step leaves it alone, so stepping through states doesn't change which level was
    /// opened.
    /// </summary>
    void KeepOriginal(GameWrapData data)
    {
        switch (field_mode)
        {
            case FieldMode.edit:
                originaldata = data;
                // Init has just emptied the list and set the index to 0, so this entry is the one
                // the index points at.
                data_change_save_array.AddItem(data);
                LogTrace?.Invoke("editor undo problem: add original data");
                break;
            case FieldMode.play:
                originaldata = data;
                break;
            default:
                // Undo and redo are modes for the rebuild only. Once Init has spared the history,
                // the field is an edited one like any other.
                field_mode = FieldMode.edit;
                break;
        }
    }

    /// <summary>The stock that a share of the field's cards asks for; ice needs more of it, suit cards less.</summary>
    public int GetCreateDeckCardCount(float share)
    {
        var suits = 0;
        foreach (var card in cardarr.Items)
            if (card.card == CardType.suit && IsFieldCard(card)) suits++;

        // rounded first: 25 cards at 0.6 are 15, not a hair more
        var plain = (int)Math.Ceiling(Math.Round((double)share * GetFieldCardCount(), 4));
        return Math.Max(0, plain + GetBlockCardCount() - suits);
    }

    /// <summary>
    /// The part of the set-up that a read field and the default field share. It expects all cards,
    /// the stock and the combos to be there, and ends with the views, which show the state the
    /// steps before have left.
    /// </summary>
    void AfterCreateData()
    {
        foreach (var card in cardarr.Items)
            if (CardRules.IsRank(card.card) && IsFieldCard(card)) card_count_dict[card.card - CardType.c_2]++;

        // A level with tips is played just as designed: added perks or rewards could change the
        // cards its tips talk about.
        if (originaltipsdata.Length == 0)
        {
            CreatePerkModifier();
            PrepareRewardCard();
            PrepareRewardMod(CardModifier.coins, coins_count);
            PrepareRewardMod(CardModifier.chips, chips_count);
        }
        CheckAllCardsUp();
        CheckAllCardsOpen();
        // Comes after the reward steps and works on the stock as it is then. The play branch below
        // builds on the result.
        CorrectDeckPosDepth();

        if (field_mode == FieldMode.play)
        {
            GetInitCardHand();
            GetInitCardDeck();
            CreateGamePlan();
            InitCardChain();
            EnableBoosterView(PlayerItemType.wild, wild_enabled);
            CreateShowJackPot(0);
        }
        else
        {
            CreateFieldBoundView();
            foreach (var card in cardarr.Items) PrepareEditModSuitColor(card);
        }
        PrepareViews();
    }

    /// <summary>
    /// The curtain is the one modifier that keeps a card as the record has it; all others are
    /// opened, whatever their mo said.
    /// </summary>
    public void CheckAllCardsOpen()
    {
        foreach (var card in cardarr.Items)
            if (card.modifier != CardModifier.curtain) card.is_open = true;
    }

    /// <summary>
    /// Positions and depths in the record don't count for the stock. Its order is kept, and each
    /// card gets the place that belongs to its index in that order.
    /// </summary>
    void CorrectDeckPosDepth()
    {
        var deck = GetDeckSortArrDown();
        for (var i = 0; i < deck.Count; i++)
        {
            MoveTo(deck.Items[i], GetDeckCardPos(i));
            deck.Items[i].depth = GetDeckCardDepth(i);
        }
    }

    /// <summary>
    /// A field without a hand card can't be played, so one is made if none is found. PutOnHand then
    /// enters it in the hand, which CheckCardHandExists doesn't do.
    /// </summary>
    void GetInitCardHand()
    {
        var card = GetInitHandCard() ?? AddNewCard(GetHandCardPos(), StartCardPlace.hand);
        card.is_up = true;
        PutOnHand(card);
    }

    /// <summary>
    /// The top card of the stock is turned down as well; a stock card shows its face only when it
    /// is played.
    /// </summary>
    void GetInitCardDeck()
    {
        foreach (var card in cardarr.Items)
            if (card.place == StartCardPlace.add_deck) card.is_up = false;
    }

    /// <summary>
    /// Makes sure of a hand card without putting it on the hand, so it suits the editor and saving
    /// too. Calling it again adds nothing once such a card exists.
    /// </summary>
    void CheckCardHandExists()
    {
        var card = GetInitHandCard() ?? AddNewCard(GetHandCardPos(), StartCardPlace.hand);
        card.is_up = true;
    }

    /// <summary>
    /// Runs after the cards are in, because combos take their ids from the same counter. Without a
    /// config there are three star combos of 3, 5 and 8 cards, and the loop below has nothing to
    /// do.
    /// </summary>
    void PrepareComboInfo()
    {
        combo_arr.Clear();
        if (combo_config.Length == 0)
        {
            AddCombo(ComboType.star, 3);
            AddCombo(ComboType.star, 5);
            AddCombo(ComboType.star, 8);
        }
        foreach (var combo in combo_config)
        {
            if (combo.card_count > MostComboCards) LogTrace?.Invoke($"combo error combo count > 8->{combo.card_count}");
            // A combo that asks for too many cards is logged and cut to the limit rather than
            // dropped, so the number of combos stays as configured.
            AddCombo(combo.type, Math.Min(combo.card_count, MostComboCards));
        }
    }

    void AddCombo(ComboType type, int card_count)
    {
        var combo = combo_arr.AddItem();
        // Combo ids go on from the last card id: after card 18 the first combo is 19. Views and
        // undo notes look things up by id, so the two kinds should not share numbers.
        combo.id = ++last_card_id;
        combo.type = type;
        combo.card_count = card_count;
    }

    /// <summary>
    /// Two field cards, one hand card and 15 in the stock, 18 in all. The ids start again from 0,
    /// so this belongs on a field that Init has emptied.
    /// </summary>
    public void CreateDefaultField()
    {
        last_card_id = 0;
        AddNewCard(new(0, 0), StartCardPlace.field);
        AddNewCard(new(150, 0), StartCardPlace.field).depth = 1;
        AddNewCard(GetHandCardPos(), StartCardPlace.hand);
        original_field_card_count = 2;
        original_deck_card_count = 15;
        CreateDeckCards(original_deck_card_count);
        originaltipsdata = [];
        PrepareComboInfo();
    }

    public void CreateEmptyField()
    {
        Init(CardRules.DefaultCardWidth, CardRules.DefaultCardHeight, CardRules.DefaultCamSize);
        CreateDefaultField();
        // Taken right after the build, so that RestartField has a record to go back to even when
        // no level was ever loaded.
        originaldata = GetData();
    }

    /// <summary>
    /// With no original the null goes on to CreateField, which builds the default field and stores
    /// it as the original. The next restart then finds one.
    /// </summary>
    public void RestartField()
    {
        if (originaldata == null) LogTrace?.Invoke("GameFieldInfo: RestartField original data is null");
        CreateField(originaldata, FieldMode.play);
    }

    public void DataToOriginal(FieldMode mode)
    {
        // The record has to be taken first: CreateField begins with Init, which clears the cards
        // it is made from.
        originaldata = GetData();
        CreateField(originaldata, mode);
    }

    /// <summary>
    /// Back to the opened level in edit mode, which also starts the editor's history anew. Without
    /// an original the field stays as it is.
    /// </summary>
    public void GetOriginalData()
    {
        if (originaldata == null) LogTrace?.Invoke("[FieldInfo] GetOriginalData original data is null");
        else CreateField(originaldata, FieldMode.edit);
    }

    /// <summary>The field as a level record, as the editor saves it.</summary>
    public GameWrapData GetData()
    {
        // Saving can change the field: if there is no hand card, one is added, so that each record
        // made here has one.
        CheckCardHandExists();
        return new GameWrapData
        {
            cw = card_width,
            ch = card_heigth,
            cs = cam_size,
            st = special_type,
            ise = is_start_expa ? 1 : 0,
            sec = start_expa_count,
            tarr = originaltipsdata,
            carr = Array.ConvertAll(cardarr.Items.ToArray(), ToCellData),
        };
    }

    /// <summary>
    /// The reverse of SetCardData. A new card property that should survive saving has to go into
    /// both, or it is lost on the next load. The two bools is_open and is_start_expa are stored as
    /// 1 or 0.
    /// </summary>
    static CellData ToCellData(Cell card) => new()
    {
        id = card.card_id,
        s = card.suit,
        c = card.card,
        ch = card.changer,
        pl = card.place,
        m = card.modifier,
        ms = card.modifier_suit,
        ms1 = card.modifier_suit_1,
        ms2 = card.modifier_suit_2,
        ms3 = card.modifier_suit_3,
        mo = card.is_open ? 1 : 0,
        x = card.x,
        y = card.y,
        a = card.angle,
        d = card.depth,
    };
}
