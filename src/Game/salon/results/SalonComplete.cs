/// <summary>
/// What a guest has left: money on one pan of the scales, what he will tell of the salon on the other. All of it is booked already; here
/// it only flies to the counters of the lobby.
/// </summary>
public sealed class SalonComplete : SalonResult
{
    const float Closes = 1f, GuestLeaves = .7f, ResultsFollow = .35f; // seconds
    const float ScalesAfter = 1.5f, ScalesAppear = .15f, SoundAfter = .15f, NearlyLevel = .1f;
    const float BelowItem = -140f; // canvas units
    const float First = 1f, Second = 1.1f; // when the two things fly; which of them goes first is random

    KeyValuePair<PlayerItemType, int> gift;
    int reputation, money, startSalonSeanceIndex, startSalonLevelIndex;
    SalonSeanceType seanceType;
    ScalesSwing swing;
    float time;

    public void SetData(int reputation, int money, int startSalonSeanceIndex, int startSalonLevelIndex, SalonSeanceType seanceType)
    {
        (this.reputation, this.money, this.seanceType) = (reputation, money, seanceType);
        (this.startSalonSeanceIndex, this.startSalonLevelIndex) = (startSalonSeanceIndex, startSalonLevelIndex);
    }

    /// <summary>What the guest leaves for an answer that has cost the player something.</summary>
    public void SetGift(KeyValuePair<PlayerItemType, int> gift) => this.gift = gift;

    public override void Init(bool fistTime)
    {
        if (!fistTime) return;
        Part("Scale/Gift").Active = gift.Value > 0;
        if (gift.Value > 0) RewardCell.Fill(Part("Scale/Gift"), gift.Key, gift.Value);
        swing = new(ScalesSwing.GetAngle(reputation, money));
        Part<Group>("Scale").Alpha = 0f;
        Part<Label>("Scale/Scale/Scale2/Left/Item/Count").Text = LocalizationUtility.GetFormatNumber(money);
        Part<Label>("Scale/Scale/Scale2/Right/Item/Count").Text = reputation.ToString();
        Turn(0f);
    }

    protected override void OnAfterActive()
    {
        base.OnAfterActive();
        tweenMgr.CGAlpha(Part<Group>("Scale"), 0f, 1f, ScalesAppear).SetDelay(ScalesAfter);
        soundMgr.SendWwiseEvent(MathF.Abs(swing.ToAngle) < NearlyLevel ? WwiseName.ui_scales_equal : WwiseName.ui_scales_unequal, SoundAfter, 0f);
    }

    protected override void OnUpdate()
    {
        if (animComplete) return;
        time += App.Clock.Delta;
        Turn(swing.At(time));
        if (time >= swing.Length) OnComplete();
    }

    // The beam turns, and the pans stay level.
    void Turn(float angle)
    {
        Part("Scale/Scale/Scale2").LocalAngle = angle;
        Part("Scale/Scale/Scale2/Left").LocalAngle = Part("Scale/Scale/Scale2/Right").LocalAngle = -angle;
    }

    void OnComplete()
    {
        if (seanceType == SalonSeanceType.blitz)
        {
            animComplete = true;
            CloseWindow();
            Room?.AddSeanceCompleteResult(startSalonSeanceIndex, startSalonLevelIndex, 0f, true);
            return;
        }
        CreateFlyItems();
        Leave(Closes);
        Room?.FadeOutPers(startSalonSeanceIndex, GuestLeaves);
        if (seanceType == SalonSeanceType.seance)
            Room?.AddSeanceCompleteResult(startSalonSeanceIndex, startSalonLevelIndex, ResultsFollow, false);
    }

    void CreateFlyItems()
    {
        if (wndMgr.GetWindowObj<SalonLobby>() is not { HasBody: true } lobby || wndMgr.GetCameraCmp()?.canvas is not { } canvas) return;
        var (moneyAfter, reputationAfter) = App.Random.Next(2) == 0 ? (Second, First) : (First, Second);
        Fly("Left", lobby.GetRecivMoneyPos(), PlayerItemType.money, money, moneyAfter);
        Fly("Right", lobby.GetRecivRepaPos(), PlayerItemType.reputation, reputation, reputationAfter);

        void Fly(string pan, Vector2 to, PlayerItemType type, int count, float wait)
        {
            var item = Part($"Scale/Scale/Scale2/{pan}/Item");
            item.SetParent(canvas.Node, keepWorld: true);
            item.Get<FXSpriteShiny>()?.Play();
            var number = item.Part("Count").MakeRect(); // the pan no longer separates it from its picture
            tweenMgr.RecMove(number, new(number.AnchoredPosition, 0f), new(0f, BelowItem, 0f), ScalesAppear);
            wndMgr.CreateSeanceItemMove(item, item.Position.X, item.Position.Y, to.X, to.Y, wait, type, count, startSalonSeanceIndex);
        }
    }
}
