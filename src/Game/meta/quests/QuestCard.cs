/// <summary>What the quest book shows of a quest: a copy, since the slot may already hold the next one.</summary>
/// <param name="From">How far it was when the player last looked.</param>
public readonly record struct QuestView(string Type, string Task, DailyQuest Image, int From, int To, int Count, int Reward, bool IsNew, bool IsTierDone)
{
    /// <summary>
    /// Both counts are capped at the goal: with 12 done of 10 the card reads 10/10, and the slider
    /// cannot pass its end.
    /// </summary>
    public static QuestView Of(QuestSlot slot) => new(
        slot.Type, slot.Key, slot.Image, Math.Min(slot.Shown, slot.Count), Math.Min(slot.Done, slot.Count), slot.Count, slot.Reward, slot.IsNew, slot.IsOver);
}

/// <summary>One of the three sheets of the quest book.</summary>
sealed class QuestCard
{
    readonly Node body;
    readonly Slider slider;

    /// <param name="slot">Counted from 1.</param>
    public QuestCard(Node pattern, int slot)
    {
        // The pattern is switched off by the window, so the clone has to be switched on.
        var card = pattern.Clone(pattern.Parent);
        (card.Name, card.Active, body) = ($"Quest{slot}", true, card.Part("Body"));
        slider = body.Part<Slider>("DailySlider/Slider");
        // Turns on the sheet that belongs to this slot; the clone brings its sheets along from the
        // pattern.
        body.Part($"Sheet{slot}").Active = true;
    }

    /// <summary>
    /// Read anew at each call, so coins start from where the card is at that moment.
    /// </summary>
    public Vector3 CoinPlace => body.Part("CoinImage").Position;

    /// <summary>
    /// Sets each element whatever the card showed before, because TurnOver uses the same card again
    /// for the next quest.
    /// </summary>
    public void Show(in QuestView quest)
    {
        body.Part<Image>("QuestImage").Picture = App.Resources.Picture($"DailyQuest/{quest.Image}");
        body.Part<Label>("QuestText").Text = LocalizationUtility.Get(quest.Type);
        body.Part<Label>("QuestDescriptionsText").Text = LocalizationUtility.GetForCount(quest.Task, quest.Count);
        body.Part<Label>("DailySlider/QuestCount").Text = $"{LocalizationUtility.GetFormatNumber(quest.To)}/{LocalizationUtility.GetFormatNumber(quest.Count)}";
        body.Part<Label>("CoinImage/TextCoins").Text = $"x{LocalizationUtility.GetFormatNumber(quest.Reward)}";
        // The mark for a new quest gives way to the one for a finished tier, so the two are never
        // shown together.
        body.Part("NewQuestImage").Active = quest.IsNew && !quest.IsTierDone;
        body.Part("QuestTierComplete").Active = quest.IsTierDone;
        body.Part("DailySlider").Active = body.Part("CoinImage").Active = !quest.IsTierDone;
        (slider.Max, slider.Value) = (quest.Count, quest.From);
        // The slider already stands at From and runs to To within a second. Without progress since
        // the last look it stays where it is.
        if (quest.To > quest.From) tweenMgr.Slider(slider, quest.From, quest.To, 1f, checkObj: true);
    }

    /// <summary>
    /// Scales width and height alike and leaves depth at 1.
    /// </summary>
    public void Scale(float from, float to, float seconds, Easing.Ease ease) =>
        tweenMgr.Scale(body, new(from, from, 1f), new(to, to, 1f), seconds, checkObj: true).SetEase(ease);
}
