using static QuestRules;

// The quests of the day, small, so that the player knows what to look out for.
public sealed partial class Briefing
{
    const float QuestStep = -270f, NewDaySeconds = .5f;

    readonly List<Node> questHints = [];
    int questsEnd; // seconds to midnight

    /// <summary>Midnight brings new quests, also while the player still thinks about his bet.</summary>
    void RunQuests()
    {
        var left = dataMgr.GetTimeUntilMidnightSeconds();
        if (left > questsEnd) tweenMgr.Wait(NewDaySeconds, Node, ShowQuests); // the main screen puts them in
        questsEnd = left;
    }

    void ShowQuests()
    {
        questsEnd = dataMgr.GetTimeUntilMidnightSeconds();
        foreach (var old in questHints) old.Destroy();
        questHints.Clear();
        var template = Part("GridBody/QuestBriefing");
        template.Active = false;
        if (dataMgr.GetPlayerWinLevel() <= WinsBeforeQuests) return;

        for (var quest = 1; quest <= Slots; quest++)
        {
            // a finished one leaves its place empty
            if (dataMgr.GetDailyQuestTierComplete(quest) || dataMgr.GetDailyQuestDescription(quest).Length == 0) continue;
            var hint = template.Clone(Part("GridBody"));
            hint.LocalPosition = new(0f, (quest - 1) * QuestStep, 0f);
            hint.Active = true;
            questHints.Add(hint);
            Fill(hint.Part("Body"), quest);
        }
    }

    void Fill(Node hint, int quest)
    {
        var target = dataMgr.GetDailyQuestCount(quest);
        hint.Part<Label>("DailyQuestBackImage/QuestCount").Text = $"{LocalizationUtility.GetFormatNumber(Math.Min(dataMgr.GetDailyQuestCurrentCount(quest), target))}/{LocalizationUtility.GetFormatNumber(target)}";
        var picture = locMgr.GetCurrentLocObj<MainLocation>()?.GetDailyQuestSprite(dataMgr.GetDailyQuestImage(quest).ToString());
        if (picture is not null) hint.Part<Image>("DailyQuestBackImage/QuestImage").Picture = picture;
        var bubble = hint.Part("Bubble").GetOrAdd<Group>();
        bubble.Node.Active = false;
        var text = LocalizationUtility.GetForCount(dataMgr.GetDailyQuestDescription(quest), target);
        hint.Part<Button>("DailyQuestBackImage").OnlyOnClick(() =>
        {
            soundMgr.SendWwiseEvent(WwiseName.button_click);
            bubbles.Show(bubble, text);
        });
    }
}
