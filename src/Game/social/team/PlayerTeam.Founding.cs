/*
 * Runs the forms for founding and editing a team, the badge picker and the entry of the player's
 * name. Both forms share selBadge and selTeamTypeIsPrivate and end in AskForTeam; the outcome
 * comes back through CheckCallBacks, which opens the team's page. The badge page returns to the
 * form that selTab names. PrepareBadges has to fill the grid before a badge is viewed or picked,
 * because the grid's children are found by badge number.
 */
using System.Globalization;

// Founding and editing a team, its badge, and the player's name.
public sealed partial class PlayerTeam
{
    const int BadgesInRow = 9;

    /// <summary>
    /// Number of the picked badge: its index in badgeNames, its child in the grid, and the picture
    /// sent with the request.
    /// </summary>
    int selBadge;
    bool selTeamTypeIsPrivate;

    /// <summary>
    /// Meant to run once for a window: the handlers are added with +=, so a second call would make
    /// each submit count twice.
    /// </summary>
    void PrepareFields()
    {
        var (name, player) = (Part<InputField>("CreateTeam/Name/InputField"), Part<InputField>("EnterName/InputField"));
        name.Validate = player.Validate = OnTeamNameValidate;
        player.Submitted += _ => OnSavePlayerNameClick();
        var limit = Part<Label>("CreateTeam/Name/TextChairLimit"); // sic
        // The counter is visible only while the field has the focus; a change without it leaves
        // the counter hidden, and Ended hides it when typing stops.
        name.Changed += text =>
        {
            limit.Text = $"{text.Length}/{name.Limit}";
            limit.Node.Active = name.IsFocused;
        };
        name.Ended += _ => limit.Node.Active = false;
        Search.Changed += text => Part("Teams/Search/ButtonClear").Active = text.Length > 0;
        Search.Submitted += _ => OnSearchTeam();
    }

    /// <summary>Names take letters, digits, spaces and punctuation; nothing else can be typed.</summary>
    public static char OnTeamNameValidate(char letter) => char.GetUnicodeCategory(letter) switch
    {
        UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.OtherLetter or UnicodeCategory.DecimalDigitNumber
            or UnicodeCategory.LetterNumber or UnicodeCategory.SpaceSeparator or UnicodeCategory.ConnectorPunctuation or UnicodeCategory.DashPunctuation
            or UnicodeCategory.OpenPunctuation or UnicodeCategory.ClosePunctuation or UnicodeCategory.OtherPunctuation or UnicodeCategory.MathSymbol => letter,
        _ => '\0',
    };

    // ---- the player's name ----

    void InitEnterName()
    {
        ShowPage("EnterName", "players_t35");
        Part<InputField>("EnterName/InputField").Text = dataMgr.GetPlayerName();
    }

    public void OnSavePlayerNameClick()
    {
        var name = Part<InputField>("EnterName/InputField").Text;
        if (string.IsNullOrWhiteSpace(name))
        {
            Hint.Show(LocalizationUtility.Get("ui_team_entername_empty"));
            return;
        }
        SetName(name);
        // The order decides where the player goes on: a chosen top team comes before his own
        // team's chat, then the founding form if he came from there, and otherwise the list of
        // teams.
        if (topGroupId != 0)
        {
            topSetName = true;
            OnPlayerTopJoinTeam();
        }
        else if (chatMgr.IsJoinedTeam()) InitMyTeamChat();
        else if (selTab == Tabs.createteam) InitCreateTeam();
        else InitTeams();
    }

    static void SetName(string name)
    {
        // The chat and the saved data each hold the name, and InitEnterName reads it from the
        // latter, so the two are set together.
        chatMgr.SetUserName(name);
        dataMgr.SetPlayerName(name);
        dataMgr.SaveData();
    }

    // ---- founding and changing ----

    void InitCreateTeam()
    {
        // Type and badge are drawn from the fields and not reset, so coming back from the badge
        // page shows what was picked there.
        Open("CreateTeam", Tabs.createteam, "players_t19");
        ShowType("CreateTeam");
        Part<Image>("CreateTeam/Badge/Badge").Picture = GetBadge(selBadge);
        Part<Label>("CreateTeam/ButtonCreate/Coin/TextCost").Text = LocalizationUtility.GetFormatNumber(GetCreateTeamCoins());
    }

    static int GetCreateTeamCoins() => dataMgr.GetConstVal(ConstType.costTeamCreate);

    /// <summary>
    /// The first check that fails ends the attempt, so the player sees one note at a time. Coins
    /// are only compared here: a balance equal to the cost is enough, one coin less leads to the
    /// store.
    /// </summary>
    public void OnCreatetTeamClick() // sic
    {
        var (name, description) = (Part<InputField>("CreateTeam/Name/InputField").Text, Part<InputField>("CreateTeam/Description/InputField").Text);
        if (string.IsNullOrWhiteSpace(name)) ShowNote("Team_NeedName", TeamAct.title_is_empty);
        else if (name.Length < LeastLetters) ShowNote("Team_Min3Chars", TeamAct.title_3_chars);
        else if (description.Length == 0) ShowNote("Team_NeedDescr", TeamAct.desc_is_emty);
        else if (dataMgr.GetPlayerItemCount(PlayerItemType.coins) < GetCreateTeamCoins()) SetPreviousWnd<Store>();
        else AskForTeam(name, description, edit: false);
    }

    /// <summary>
    /// Loads the team's present values into the fields, then lets InitEditTeam draw them. The two
    /// are separate because the badge page returns through InitEditTeam alone, and loading again
    /// there would undo the player's choices.
    /// </summary>
    public void OnEditTeam()
    {
        selBadge = chatMgr.GetMyRoomBadge();
        selTeamTypeIsPrivate = chatMgr.GetMyRoom().is_private;
        Part<InputField>("EditTeam/Description/InputField").Text = chatMgr.GetMyRoomDescription();
        InitEditTeam();
    }

    void InitEditTeam()
    {
        SetSelectedTab(Tabs.editeam);
        ShowPage("EditTeam");
        ShowType("EditTeam");
        Part<Label>("EditTeam/Name/TextTeamName").Text = chatMgr.GetMyRoomTitle();
        Part<Image>("EditTeam/Badge/Badge").Picture = GetBadge(selBadge);
    }

    /// <summary>
    /// The title is passed on unchanged: this form edits the description, type and badge only.
    /// </summary>
    public void OnSaveEditTeam() => AskForTeam(chatMgr.GetMyRoomTitle(), Part<InputField>("EditTeam/Description/InputField").Text, edit: true);

    public void OnCancelEditTeam() => OnMyTeamInfo();

    /// <summary>
    /// Founding and editing fill the same kind of request, and only its edit flag tells them apart.
    /// The answer arrives later as createroom or editroom.
    /// </summary>
    void AskForTeam(string title, string description, bool edit)
    {
        CDebug.LogFormat("CHAT: {0} Team title={1}, description={2}, is_private={3}, picture={4}", edit ? "Edit" : "Create", title, description, selTeamTypeIsPrivate, selBadge);
        var request = chatMgr.CreateRoom();
        (request.title, request.description, request.is_private, request.picture) = (title, description, selTeamTypeIsPrivate, selBadge);
        (request.showLockScreen, request.edit) = (true, edit);
    }

    // both arrows do the same: there are two types
    public void OnBtnCTNextClick() => OnBtnCTTypeClick(true);
    public void OnBtnCTPrevClick() => OnBtnCTTypeClick(true);
    public void OnBtnETNextClick() => OnBtnCTTypeClick(false);
    public void OnBtnETPrevClick() => OnBtnCTTypeClick(false);

    /// <summary>
    /// The flag is shared by both forms; isCreate only says which page to redraw.
    /// </summary>
    void OnBtnCTTypeClick(bool isCreate)
    {
        selTeamTypeIsPrivate = !selTeamTypeIsPrivate;
        CDebug.LogFormat("PlayerTeam: selteamtype_is_private={0}", selTeamTypeIsPrivate);
        ShowType(isCreate ? "CreateTeam" : "EditTeam");
    }

    void ShowType(string page) =>
        (Part(page + "/Type/Type/TextOpened").Active, Part(page + "/Type/Type/TextClosed").Active) = (!selTeamTypeIsPrivate, selTeamTypeIsPrivate);

    // ---- badges ----

    Node Grid => field ??= Part("Badges/Scroll View/Viewport/Grid");

    void PrepareBadges() => PrepareBadges(Grid, OnSelBadges);

    /// <summary>One item for each badge; the last row is centred.</summary>
    static void PrepareBadges(Node grid, Action<int>? select)
    {
        const float step = 210f, rowStep = 236f;

        // The grid's first child serves as badge 0 and as the pattern for the rest. A second run
        // on the same grid would add all the clones again.
        var pattern = grid.Child(0);
        for (var i = 0; i < badgeNames.Length; i++)
        {
            var item = i == 0 ? pattern : pattern.Clone(grid);
            var (row, column) = Math.DivRem(i, BadgesInRow);
            var inRow = Math.Min(BadgesInRow, badgeNames.Length - row * BadgesInRow);
            // With 20 badges, number 18 is in row 2, column 0, and that row holds min(9, 20 - 18)
            // = 2. Its x is (0 - 0.5) * 210 = -105 and its neighbour's 105; y is -472. A full row
            // reaches from -840 to 840.
            item.LocalPosition = new((column - (inRow - 1) / 2f) * step, -row * rowStep, 0f);
            item.Part<Image>("Badge").Picture = GetBadge(i);
            // The callbacks need a copy of their own: they would all share i, which equals
            // badgeNames.Length once the loop is over.
            var index = i;
            item.GetOrAdd<BaseButton>().SetCallback(() => select?.Invoke(index));
        }
    }

    public void OnBadgeViewClick()
    {
        ShowPage("Badges");
        // The scale is set back as well, because OnSelBadges leaves the old mark active but shrunk
        // to nothing; it would stay invisible if picked again.
        for (var i = 0; i < Grid.ChildCount; i++) (Grid.Child(i).Part("Check").Active, Grid.Child(i).Part("Check").LocalScale) = (i == selBadge, Vector3.One);
    }

    void OnSelBadges(int index)
    {
        const float time = .35f;

        // For the same badge, old and new mark would be one node, with two tweens pulling its
        // scale in opposite directions.
        if (index == selBadge) return;
        // selBadge can come from the room's data, so it is clamped to the children that exist: -1
        // would become 0.
        var (old, now) = (Grid.Child(Math.Clamp(selBadge, 0, Grid.ChildCount - 1)).Part("Check"), Grid.Child(index).Part("Check"));
        selBadge = index;
        now.Active = true;
        tweenMgr.Scale(now, new(0f, 0f, 1f), Vector3.One, time).SetEase(Easing.Ease.EaseOutBack);
        tweenMgr.Scale(old, Vector3.One, new(0f, 0f, 1f), time).SetEase(Easing.Ease.EaseInBack);
    }

    public void OnBadgesSaveClick()
    {
        if (selTab == Tabs.editeam) InitEditTeam();
        else InitCreateTeam();
    }

    public void OnBadgesCancelClick()
    {
        selBadge = chatMgr.GetMyRoomBadge();
        OnBadgesSaveClick();
    }
}
