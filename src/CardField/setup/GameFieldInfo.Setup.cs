// From a level record to a field that can be played, and back.
public sealed partial class GameFieldInfo
{
    /// <summary>
    /// Emptied by Init unless the mode is undo or redo; in edit mode KeepOriginal then puts the
    /// loaded level in as the first state.
    /// </summary>
    internal readonly EditorHistory history = new();
    internal readonly EditorSelection selection = new();
    internal GameWrapData? originalData; // the level as it was loaded
    /// <summary>
    /// CreateField sets it before calling Init, which reads it. The values undo and redo last only
    /// until KeepOriginal turns them into edit.
    /// </summary>
    internal FieldMode fieldMode;
    internal bool isStartExpa; // the level sets its own count of extra-card boosters
    internal int startExpaCount;
    internal string specialType = "";
    /// <summary>
    /// Counted while the level is read, or set by CreateDefaultField, and handed to the dealer when
    /// play begins.
    /// </summary>
    int originalFieldCardCount, originalDeckCardCount;

    public void Init(float cardWidth, float cardHeight, float camSize)
    {
        SetSizes(cardWidth, cardHeight, camSize);
        ClearCards();
        ClearCounters();
        ClearViewTables();
        undo.Clear();
        paid.Clear();
        combos.Clear();
        dealer.Clear();
        tips.user_tips_index = 0;
        robot.Clear();
        selection.Cards.Clear();
        specialType = "";
        originalFieldCardCount = originalDeckCardCount = 0;
        // A step through the editor's history rebuilds the field through here too, so the states
        // must survive it; any other start drops them.
        if (fieldMode is not (FieldMode.undo or FieldMode.redo)) history.Clear();
    }

    /// <summary>
    /// Builds the whole field anew: reset, cards, hand, stock, then the shared finish in
    /// AfterCreateData. Without data it falls back to the default field, and the difficulty has no
    /// say in its stock.
    /// </summary>
    public void CreateField(GameWrapData? data, FieldMode mode)
    {
        fieldMode = mode;
        if (data is null)
        {
            LogTrace?.Invoke("GameFieldInfo CreateField data is null");
            CreateEmptyField();
            AfterCreateData();
            return;
        }

        // The sizes stored in the level are ignored in favour of the default ones.
        Init(CardRules.DefaultCardWidth, CardRules.DefaultCardHeight, CardRules.DefaultCamSize);
        isStartExpa = data.ise != 0;
        startExpaCount = data.sec;
        specialType = data.st;
        // Outside the editor tips are given only on the first start. A repeated start gets an
        // empty list, so it no longer counts as a lesson, which lets the difficulty set the stock
        // and rewards be placed.
        tips.SetTips(!config.is_editor && config.start_index > 0 ? [] : data.tarr);

        var designed = ReadCards(data);
        CheckCardHandExists();
        lastCardId++;
        // The stock of the level file stays if the difficulty is 0, if any stock card has a suit
        // or kind of its own, or if there are tips. Otherwise the file's stock cards are dropped
        // and new ones made.
        if (config.diff == 0 || designed || IsLesson) ReadDeck(data);
        else CreateDeckByDifficulty();
        combos.Prepare(NewCardId, LogTrace);
        KeepOriginal(data);

        // Overrides the total that SetConfig took from the config, but only on a first start
        // outside the editor.
        if (!config.is_editor && isStartExpa && config.start_index == 0)
        {
            dealer.Plan.totalLevelExtra = startExpaCount;
            LogTrace?.Invoke($"set total expa to: {startExpaCount} by level design");
        }
        AfterCreateData();
    }

    /// <summary>Takes over all cards but the stock. True when the stock has ranks or suits of its own.</summary>
    bool ReadCards(GameWrapData data)
    {
        var designed = false;
        lastCardId = 0;
        foreach (var cell in data.carr)
        {
            // Stock cards count here as well, even if they are not taken over, so lastCardId ends
            // at the highest id in the record.
            lastCardId = Math.Max(lastCardId, cell.id);
            if (cell.pl == StartCardPlace.add_deck)
            {
                // One stock card with a suit or kind is enough to mark the whole stock as
                // designed.
                designed |= cell.s != SuitType.none || cell.c != CardType.none;
                continue;
            }
            if (cell.pl == StartCardPlace.field) originalFieldCardCount++;
            SetCardData(cardArr.AddItem(), cell);
        }
        return designed;
    }

    /// <summary>
    /// A second pass over the same record, so that stock cards come after all others in cardArr.
    /// </summary>
    void ReadDeck(GameWrapData data)
    {
        foreach (var cell in data.carr)
        {
            if (cell.pl != StartCardPlace.add_deck) continue;
            SetCardData(cardArr.AddItem(), cell);
            originalDeckCardCount++;
        }
    }

    void CreateDeckByDifficulty()
    {
        // The config holds percent, the method wants a share: 60 becomes 0.6.
        originalDeckCardCount = GetCreateDeckCardCount(config.diff / 100f);
        CreateDeckCards(originalDeckCardCount);
    }

    internal void CreateDeckCards(int count)
    {
        for (var i = 0; i < count; i++) AddNewCard(GetDeckCardPos(i), StartCardPlace.add_deck).depth = GetDeckCardDepth(i);
    }

    /// <summary>
    /// The counterpart of ToCellData: a value that is to survive saving and loading needs a line in
    /// both.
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
        // Only lasts under a curtain, since CheckAllCardsOpen opens all other cards later.
        card.is_open = data.mo != 0;
        card.x = data.x;
        card.y = data.y;
        card.angle = data.a;
        card.depth = data.d;
        // Stands last because a card's corners follow from its position and angle, set above.
        card.InitCornerPoints(cardWidthHalf, cardHeightHalf);
    }

    /// <summary>
    /// Keeps the record itself, not a copy, so changing it later would change what a restart brings
    /// back.
    /// </summary>
    void KeepOriginal(GameWrapData data)
    {
        switch (fieldMode)
        {
            case FieldMode.edit:
                originalData = data;
                // Init has just emptied the history, so this lands at index 0, the state that
                // EditorHistory.Change never removes.
                history.Add(data);
                LogTrace?.Invoke("editor undo problem: add original data");
                break;
            case FieldMode.play:
                originalData = data;
                break;
            // Undo and redo show a state that is already in the history: nothing is added,
            // originalData stays, and editing goes on.
            default:
                fieldMode = FieldMode.edit;
                break;
        }
    }

    /// <summary>The stock that a share of the field's cards asks for; ice needs more of it, suit cards less.</summary>
    public int GetCreateDeckCardCount(float share)
    {
        var suits = 0;
        foreach (var card in cardArr.Items)
            if (card.card == CardType.suit && IsFieldCard(card)) suits++;

        // rounded first: 25 cards at 0.6 are 15, not a hair more
        var plain = (int)Math.Ceiling(Math.Round((double)share * GetFieldCardCount(), 4));
        // With 25 field cards, a share of 0.6, 2 block cards and 3 suit cards this gives 15 + 2 -
        // 3 = 14. Many suit cards can't push it below 0.
        return Math.Max(0, plain + GetBlockCardCount() - suits);
    }

    /// <summary>A level with tips keeps to what its author has laid out.</summary>
    bool IsLesson => tips.GetTipsArr().Length > 0;

    void AfterCreateData()
    {
        // Runs before the rewards are placed, since those change the kind of some cards.
        foreach (var card in cardArr.Items)
            if (CardRules.IsRank(card.card) && IsFieldCard(card)) dealer.AddChainCardCount(card.card);

        if (!IsLesson) rewards.Place(config);
        CheckAllCardsUp();
        CheckAllCardsOpen();
        CorrectDeckPosDepth();

        if (fieldMode == FieldMode.play)
        {
            // The hand card must be face up before the loop below, which gives suits to the locks
            // of face-up cards.
            GetInitCardHand();
            GetInitCardDeck();
            dealer.Begin(new(originalFieldCardCount, originalDeckCardCount, config.fuu, IsLesson, combos.GetStarCombos()));
            foreach (var card in cardArr.Items)
                if (card.is_up) SetRandomModSuitCard(card, 0);
            EnableBoosterView(PlayerItemType.wild, config.wild_enabled);
            CreateShowJackPot(0);
        }
        else
        {
            CreateFieldBoundView();
            foreach (var card in cardArr.Items) PrepareEditModSuitColor(card);
        }
        PrepareViews();
    }

    public void CheckAllCardsOpen()
    {
        foreach (var card in cardArr.Items)
            if (card.modifier != CardModifier.curtain) card.is_open = true;
    }

    /// <summary>
    /// Overwrites the position and depth that the level file gave the stock. The order is fixed in
    /// the sorted list before any depth changes.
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

    void GetInitCardHand()
    {
        var card = GetInitHandCard() ?? AddNewCard(GetHandCardPos(), StartCardPlace.hand);
        card.is_up = true;
        // Taken from the card as laid out, so a level may place its hand at a height of its own.
        handY = card.y;
        PutOnHand(card);
    }

    void GetInitCardDeck()
    {
        foreach (var card in cardArr.Items)
            if (card.place == StartCardPlace.add_deck) card.is_up = false;
    }

    /// <summary>
    /// Adds a hand card to the field itself when there is none, also when it is called while
    /// saving.
    /// </summary>
    void CheckCardHandExists()
    {
        var card = GetInitHandCard() ?? AddNewCard(GetHandCardPos(), StartCardPlace.hand);
        card.is_up = true;
    }

    /// <summary>
    /// Two field cards, a hand card and 15 stock cards. ReadCards and ReadDeck don't run for it, so
    /// the counts are set here and must match the cards added.
    /// </summary>
    public void CreateDefaultField()
    {
        lastCardId = 0;
        AddNewCard(new(0, 0), StartCardPlace.field);
        AddNewCard(new(150, 0), StartCardPlace.field).depth = 1;
        AddNewCard(GetHandCardPos(), StartCardPlace.hand);
        originalFieldCardCount = 2;
        originalDeckCardCount = 15;
        CreateDeckCards(originalDeckCardCount);
        tips.SetTips([]);
        combos.Prepare(NewCardId, LogTrace);
    }

    public void CreateEmptyField()
    {
        Init(CardRules.DefaultCardWidth, CardRules.DefaultCardHeight, CardRules.DefaultCamSize);
        CreateDefaultField();
        // Recorded before AfterCreateData places any rewards, so a restart begins from the bare
        // layout.
        originalData = GetData();
    }

    /// <summary>
    /// Starts play from the kept record; if there is none, CreateField builds the default field.
    /// </summary>
    public void RestartField()
    {
        if (originalData is null) LogTrace?.Invoke("GameFieldInfo: RestartField original data is null");
        CreateField(originalData, FieldMode.play);
    }

    public void DataToOriginal(FieldMode mode)
    {
        // Must come before CreateField, which clears the cards that GetData reads.
        originalData = GetData();
        CreateField(originalData, mode);
    }

    /// <summary>
    /// Back to editing the kept record. Unlike RestartField, it leaves the field as it is when
    /// there is none.
    /// </summary>
    public void GetOriginalData()
    {
        if (originalData is null) LogTrace?.Invoke("[FieldInfo] GetOriginalData original data is null");
        else CreateField(originalData, FieldMode.edit);
    }

    /// <summary>The field as a level record, as the editor saves it.</summary>
    public GameWrapData GetData()
    {
        // Saving is not a pure read: this and the next call can change the field before it is
        // written out.
        CheckCardHandExists();
        RaiseHiddenCards();
        return new GameWrapData
        {
            cw = cardWidth,
            ch = cardHeight,
            cs = camSize,
            st = specialType,
            ise = isStartExpa ? 1 : 0,
            sec = startExpaCount,
            tarr = tips.GetTipsArr(),
            carr = Array.ConvertAll(cardArr.Items.ToArray(), ToCellData),
        };
    }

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
