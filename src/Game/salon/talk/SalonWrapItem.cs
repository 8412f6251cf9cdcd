/*
 * Builds what one entry of the talk shows by cloning the fitting pattern under its own node, then
 * filling in text, price, letter and button. The list calls SetData first, which makes the body,
 * and then SetSize, which needs that body to stretch. Whether an answer can be paid for is judged
 * while the entry is built, from what the player owns at that moment. Taps go to the SalonSeance
 * window together with the entry's data.
 */
using Korva.Nodes;
using SalonWrapContent;

/// <summary>An entry in the talk of a reading: a line, a heading, an answer with its price, or the cards that may be laid.</summary>
public sealed class SalonWrapItem : Behaviour, ISalonBaseItem<NodeInfo>
{
    static readonly string[] letters = ["AtlasUI/answer_a", "AtlasUI/answer_b", "AtlasUI/answer_c", "AtlasUI/answer_d"];

    // set in the template: the patterns of all that an entry can be
    public Node? narrator, client, owner, button, select, answer, answerDisabled, answerSelected;

    Node? bodyTr;
    NodeInfo data;

    public NodeInfo GetData() => data;

    /// <summary>
    /// Meant to run once per entry, since each call clones another body.
    /// </summary>
    public void SetData(NodeInfo data)
    {
        this.data = data;
        // The heading flag is tested first and so wins over the type. A type without a pattern
        // leaves no body, and the later steps then do nothing.
        AddChild(data.type switch
        {
            _ when data.is_select => select,
            TextGraph.NodeType.speech_client => client,
            TextGraph.NodeType.speech_self => owner,
            TextGraph.NodeType.question => IsNonResources() ? answerDisabled : answer,
            TextGraph.NodeType.action => button,
            TextGraph.NodeType.narrator => narrator,
            TextGraph.NodeType.question_selected => answerSelected,
            _ => null,
        });
        if (!data.is_select) SetText();
    }

    public void SetSize(float size)
    {
        if (bodyTr?.MakeRect() is { } rect) rect.SizeDelta = rect.SizeDelta with { Y = size };
    }

    public void BlockButtons()
    {
        if (!data.is_select && data.type is TextGraph.NodeType.question or TextGraph.NodeType.action && Button is { } there) there.Interactable = false;
    }

    Button? Button => bodyTr?.Find("Button")?.Get<Button>();

    /// <summary>The player has too little of what the answer costs.</summary>
    bool IsNonResources() => data.item_pay != PlayerItemType.none && dataMgr.GetPlayerItemCount(data.item_pay) < data.count_pay;

    void AddChild(Node? template)
    {
        if (template is null) return;
        bodyTr = template.Clone(Node);
        bodyTr.Active = true;
    }

    void SetText()
    {
        if (bodyTr?.Find("Text")?.Get<Label>() is { } words) words.Text = LocalizationUtility.Get(data.key);
        switch (data.type)
        {
            case TextGraph.NodeType.question:
                // An answer the player can't pay for gets no click handler here, in keeping with
                // its disabled pattern.
                if (!IsNonResources()) Button?.OnlyOnClick(OnQuestionClick);
                SetQuestionPerk(bodyTr?.Find("Perk"));
                SetQuestionAB(bodyTr?.Find("AB")?.Get<Image>());
                break;
            case TextGraph.NodeType.action:
                Button?.OnlyOnClick(OnActionClick);
                break;
            case TextGraph.NodeType.question_selected when data.phase_index == SalonSeance.MainQuestion:
                bodyTr?.Find("Button")?.Get<FXSpriteShiny>()?.Play();
                break;
        }
    }

    void SetQuestionPerk(Node? perk)
    {
        if (perk is null) return;
        perk.Active = data.item_pay != PlayerItemType.none;
        if (!perk.Active) return;

        // Raises the lower edge of the text by the height of the price; this adds to the offset,
        // so it must happen once per body.
        if (bodyTr?.Find("Text")?.Rect is { } words) words.OffsetMin += new Vector2(0f, perk.MakeRect().Height); // the price stands below them
        var count = dataMgr.GetPlayerItemCount(data.item_pay);
        // With a price of 5, a player who owns 2 sees a red 2 and then /5, while one who owns 7
        // sees just 5.
        if (perk.Find("Text")?.Get<Label>() is { } text)
            text.Text = count < data.count_pay ? $"<color=red>{count}</color>/{data.count_pay}" : $"{data.count_pay}";
        // When no picture is found, the one from the pattern stays.
        if (perk.Find("Icon")?.Get<Image>() is { } icon) icon.Picture = wndMgr.GetSpriteCashe(data.item_pay switch
        {
            PlayerItemType.cups => "cups_m",
            PlayerItemType.wands => "wands_m",
            PlayerItemType.sword => "swords_m",
            PlayerItemType.pentacles => "pentacles_m",
            _ => null,
        }) ?? icon.Picture;
    }

    /// <summary>
    /// Indexes past the last letter reuse it: 5 becomes 3, the fourth picture.
    /// </summary>
    void SetQuestionAB(Image? image) => image?.Picture = App.Resources.Picture(letters[Math.Min(data.question_index, letters.Length - 1)]);

    void OnQuestionClick() => wndMgr.GetWindowObj<SalonSeance>()?.OnQuestionClick(
        data.question_index, data.item_pay, data.count_pay, data.item_reward, data.count_reward);

    void OnActionClick() => wndMgr.GetWindowObj<SalonSeance>()?.OnActionClick(data.card_type, data.key);
}
