/// <summary>A card of the collection with its torn covers, as it stands in the row.</summary>
public sealed class ViewInfo
{
    const float TearSeconds = .45f, GlintSeconds = .25f, SparkleSeconds = 2f;

    /// <summary>How far each cover flies off the card, in canvas units.</summary>
    const float TearWay = 130f;

    /// <summary>A complete card has its number below it.</summary>
    public static readonly Vector3 NumberPlace = new(0f, -500f, 0f);

    readonly List<Image> imgArr = [];
    readonly List<bool> buyArr = [];
    readonly Image[] others; // what is always visible, and darker at the sides

    public ViewInfo(int index, Node card)
    {
        (tarot_index, main_tr) = (index, card);
        card_tr = card.Part("Body");
        card_cg = card_tr.Part<Group>("");
        ShowTitle(card_tr, index + 1);
        CreateElement("Border");
        main_number = CreateElement("Number") ?? new Node("MainNumber", card_tr);
        if (main_number.Find("Number")?.Get<Image>() is { } number) number.Picture = wndMgr.GetSpriteTarotNumber($"Tarot_Number{index + 1}");
        (main_number.LocalPosition, main_number.Active) = (NumberPlace, false);
        others = [.. card_tr.Part("Full").All<Image>(), .. card_tr.Part("Border").All<Image>()];
        FindPieces();
    }

    public int tarot_index { get; }
    public Node main_tr { get; }
    public Node card_tr { get; }
    public Group card_cg { get; }
    public Node main_number { get; }
    public int Pieces => imgArr.Count;

    /// <summary>The next piece to be uncovered; -1 when the card is complete.</summary>
    public int FreePiece => buyArr.IndexOf(false);

    /// <summary>-1 when all are covered.</summary>
    public int LastUncovered => buyArr.LastIndexOf(true);

    public bool IsUncovered(int piece) => buyArr[piece];

    /// <summary>The plate below the picture has the card's name in the player's language, where it is drawn.</summary>
    public static void ShowTitle(Node card, int number)
    {
        if (card.Find("Full/Name") is not { } plate || App.Resources.Picture($"Tarot{number}/Name_{LocalizationUtility.GetSelectedLang()}") is not { } title) return;
        plate.Part<Image>("").Picture = title;
        (plate.MakeRect().Pivot, plate.MakeRect().Size) = (title.Pivot, title.Size);
    }

    // A piece without a price can't be bought, so nothing covers it.
    void FindPieces()
    {
        var costs = dataMgr.GetTarotInfo(tarot_index)?.Costs ?? [];
        for (var piece = 0; piece < costs.Length && card_tr.Find($"Peace{piece + 1}") is { } cover; piece++)
        {
            imgArr.Add(cover.Part<Image>(""));
            buyArr.Add(costs[piece] <= 0 || dataMgr.GetTarotStarCount(tarot_index, piece) > 0);
            cover.Part("Glint/Edge").Position = card_tr.Position; // all of a card's pictures lie around its middle
            imgArr[piece].Enabled = !buyArr[piece];
        }
    }

    /// <param name="light">1 in the middle of the row, less at the sides.</param>
    public void SetLight(float light)
    {
        var shade = Color.Grey(light);
        foreach (var image in others) image.Color = shade;
        for (var i = 0; i < imgArr.Count; i++)
            if (!buyArr[i]) imgArr[i].Color = shade;
    }

    /// <summary>Makes a piece of the cover glow; -1 for none.</summary>
    public void SetGlow(int piece)
    {
        for (var i = 0; i < imgArr.Count; i++)
        {
            var glow = imgArr[i].Node.Part("Glow");
            if (glow.Active == (i == piece)) continue;
            glow.Active = i == piece;
            if (i != piece) continue;
            var shine = glow.Part<FXSpriteShiny>("");
            (shine.effectPlayer.loop, shine.effectPlayer.loopDelay) = (true, 1.8f);
            shine.Play();
        }
    }

    /// <summary>Tears a piece off: it comes loose, flies aside and disappears.</summary>
    public void Tear(int piece)
    {
        buyArr[piece] = true;
        var (cover, image) = (imgArr[piece].Node, imgArr[piece]);
        var away = cover.ToWorld(cover.MakeRect().Local.Center) - card_tr.ToWorld(default);
        var way = away.Length() > 1f ? Vector2.Normalize(away) * TearWay : new(0f, TearWay);
        soundMgr.SendWwiseEvent(WwiseName.taro_card_tear);
        var sparkles = cover.Part("Sparkles");
        sparkles.Active = true;
        var from = cover.LocalPosition;
        tweenMgr.Scale(cover, Vector3.One, new(1.12f, 1.12f, 1f), TearSeconds).SetEase(Easing.Ease.EaseOutBack);
        tweenMgr.Rotate(cover, default, new(0f, 0f, way.X > 0f ? -9f : 9f), TearSeconds).SetEase(Easing.Ease.EaseInQuad);
        tweenMgr.Move(cover, from, from + new Vector3(way, 0f), TearSeconds).SetEase(Easing.Ease.EaseInQuad);
        tweenMgr.UIAlpha(image, 1f, 0f, TearSeconds).SetEase(Easing.Ease.EaseInQuad);
        tweenMgr.Wait(SparkleSeconds, cover, () =>
        {
            (sparkles.Active, image.Enabled) = (false, false);
            (cover.LocalPosition, cover.LocalScale, cover.LocalAngles) = (from, Vector3.One, default);
        });
    }

    /// <summary>Lights the edge round the piece whose note is read; -1 for none.</summary>
    public void SetGlint(int piece)
    {
        for (var i = 0; i < imgArr.Count; i++)
        {
            var glint = imgArr[i].Node.Part<Group>("Glint");
            if (glint.Node.Active = i == piece) tweenMgr.CGAlpha(glint, glint.Alpha, 1f, GlintSeconds, checkObj: true);
            else glint.Alpha = 0f;
        }
    }

    Node? CreateElement(string name) => App.Resources.Template("Windows/Element/Tarot/" + name)?.Create(card_tr);
}
