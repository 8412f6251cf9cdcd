// Each line is a saved value: the field carries its key in the save file, the property its name in the game.
// Keys, their order and odd spellings are fixed by the saves that players have.

/// <summary>The three quests of the day and how far they are.</summary>
public sealed class PlayerDailyQuestInfo : BaseData<PlayerDailyQuestInfo>
{
    /// <summary>
    /// A new record has its flags at 0, so they read as false until a caller sets them. The
    /// property writes only 0 or 1; code that writes the field directly can leave any number there.
    /// </summary>
    public int ts; public bool tutor_start { get => ts != 0; set => ts = value ? 1 : 0; }
    public int tdq1; public bool tutor_daily_quest1 { get => tdq1 != 0; set => tdq1 = value ? 1 : 0; }
    public int tdq2; public bool tutor_daily_quest2 { get => tdq2 != 0; set => tdq2 = value ? 1 : 0; }
    public int tdq3; public bool tutor_daily_quest3 { get => tdq3 != 0; set => tdq3 = value ? 1 : 0; }
    /// <summary>
    /// The digit at the end of a name is the slot of a quest, 1 to 3. One quest is spread over the
    /// fields with its digit, so replacing the quest in slot 2 means setting sdq2, dqt2, dqd2,
    /// dqr2, dqc2, dqcc2 and the others that end in 2. Nothing here does that in one step, and a
    /// field left out keeps the value of the quest before.
    /// </summary>
    public int sdq1; public bool daily_quest1 { get => sdq1 != 0; set => sdq1 = value ? 1 : 0; }
    public int sdq2; public bool daily_quest2 { get => sdq2 != 0; set => sdq2 = value ? 1 : 0; }
    public int sdq3; public bool daily_quest3 { get => sdq3 != 0; set => sdq3 = value ? 1 : 0; }
    public string dqt1 = ""; public string daily_quest_text1 { get => dqt1; set => dqt1 = value; }
    public string dqt2 = ""; public string daily_quest_text2 { get => dqt2; set => dqt2 = value; }
    public string dqt3 = ""; public string daily_quest_text3 { get => dqt3; set => dqt3 = value; }
    public string dqd1 = ""; public string daily_quest_description1 { get => dqd1; set => dqd1 = value; }
    public string dqd2 = ""; public string daily_quest_description2 { get => dqd2; set => dqd2 = value; }
    public string dqd3 = ""; public string daily_quest_description3 { get => dqd3; set => dqd3 = value; }
    public int dqr1; public int daily_quest_reward1 { get => dqr1; set => dqr1 = value; }
    public int dqr2; public int daily_quest_reward2 { get => dqr2; set => dqr2 = value; }
    public int dqr3; public int daily_quest_reward3 { get => dqr3; set => dqr3 = value; }
    /// <summary>
    /// Stored apart from daily_quest_current_count1, and neither setter looks at the other. A count
    /// of 5 with a current count of 7 is accepted as it stands, and daily_quest1 doesn't change
    /// when the two meet.
    /// </summary>
    public int dqc1; public int daily_quest_count1 { get => dqc1; set => dqc1 = value; }
    public int dqc2; public int daily_quest_count2 { get => dqc2; set => dqc2 = value; }
    public int dqc3; public int daily_quest_count3 { get => dqc3; set => dqc3 = value; }
    public int dqcc1; public int daily_quest_current_count1 { get => dqcc1; set => dqcc1 = value; }
    public int dqcc2; public int daily_quest_current_count2 { get => dqcc2; set => dqcc2 = value; }
    public int dqcc3; public int daily_quest_current_count3 { get => dqcc3; set => dqcc3 = value; }
    /// <summary>
    /// Assigning daily_quest_current_count1 leaves this number alone. With 3 here and 5 there, a
    /// reader can see a step of 2 until a caller copies the new count over.
    /// </summary>
    public int dqocc1; public int daily_quest_old_current_count1 { get => dqocc1; set => dqocc1 = value; }
    public int dqocc2; public int daily_quest_old_current_count2 { get => dqocc2; set => dqocc2 = value; }
    public int dqocc3; public int daily_quest_old_current_count3 { get => dqocc3; set => dqocc3 = value; }
    public int ndq1; public bool new_daily_quest1 { get => ndq1 != 0; set => ndq1 = value ? 1 : 0; }
    public int ndq2; public bool new_daily_quest2 { get => ndq2 != 0; set => ndq2 = value ? 1 : 0; }
    public int ndq3; public bool new_daily_quest3 { get => ndq3 != 0; set => ndq3 = value ? 1 : 0; }
    /// <summary>
    /// Has no slot digit: it is a number of its own, not a sum over the slots, so code that sets
    /// daily_quest1 to true has to raise it separately. Its key dqcc is easily mistaken for dqcc1
    /// to dqcc3, which hold the progress of single quests.
    /// </summary>
    public int dqcc; public int daily_quest_complete_count { get => dqcc; set => dqcc = value; }
    public int dqtcc; public int daily_quest_tutor_complete_count { get => dqtcc; set => dqtcc = value; }
    public int dqctc1; public int daily_quest_complete_tier_count1 { get => dqctc1; set => dqctc1 = value; }
    public int dqctc2; public int daily_quest_complete_tier_count2 { get => dqctc2; set => dqctc2 = value; }
    public int dqctc3; public int daily_quest_complete_tier_count3 { get => dqctc3; set => dqctc3 = value; }
    /// <summary>
    /// Isn't worked out from daily_quest_complete_tier_count1 or daily_quest_complete_count: a
    /// caller compares the counts and sets the flag.
    /// </summary>
    public int tc1; public bool tier_complete1 { get => tc1 != 0; set => tc1 = value ? 1 : 0; }
    public int tc2; public bool tier_complete2 { get => tc2 != 0; set => tc2 = value ? 1 : 0; }
    public int tc3; public bool tier_complete3 { get => tc3 != 0; set => tc3 = value ? 1 : 0; }
    /// <summary>
    /// Pairs with daily_quest_complete_count, not with the slots, though its key differs from
    /// dqocc1 only by the digit.
    /// </summary>
    public int dqocc; public int daily_quest_old_complete_count { get => dqocc; set => dqocc = value; }
    /// <summary>
    /// Only a mark. Setting it doesn't hand out the amount in daily_quest_reward1, and a new quest
    /// in the slot doesn't clear it.
    /// </summary>
    public int dqrg1; public bool daily_quest_reward_get1 { get => dqrg1 != 0; set => dqrg1 = value ? 1 : 0; }
    public int dqrg2; public bool daily_quest_reward_get2 { get => dqrg2 != 0; set => dqrg2 = value ? 1 : 0; }
    public int dqrg3; public bool daily_quest_reward_get3 { get => dqrg3 != 0; set => dqrg3 = value ? 1 : 0; }
    /// <summary>
    /// Stored as DailyQuest itself, without the int in between that paid_answer_item in
    /// PlayerGeneralInfo has. A new record holds the default value of the type.
    /// </summary>
    public DailyQuest dqi1; public DailyQuest daily_quest_image1 { get => dqi1; set => dqi1 = value; }
    public DailyQuest dqi2; public DailyQuest daily_quest_image2 { get => dqi2; set => dqi2 = value; }
    public DailyQuest dqi3; public DailyQuest daily_quest_image3 { get => dqi3; set => dqi3 = value; }
    public int ncc1; public int not_complete_count1 { get => ncc1; set => ncc1 = value; }
    public int ncc2; public int not_complete_count2 { get => ncc2; set => ncc2 = value; }
    public int ncc3; public int not_complete_count3 { get => ncc3; set => ncc3 = value; }
    /// <summary>
    /// Kept beside daily_quest_description1, not in place of it: a slot has three descriptions, and
    /// setting one leaves the other two.
    /// </summary>
    public string fqd1 = ""; public string first_quest_description1 { get => fqd1; set => fqd1 = value; }
    public string fqd2 = ""; public string first_quest_description2 { get => fqd2; set => fqd2 = value; }
    public string fqd3 = ""; public string first_quest_description3 { get => fqd3; set => fqd3 = value; }
    /// <summary>
    /// This class has no CreateCopy of its own, so no value is cleared on the way to a save. One
    /// that should last for a single run needs an override like that of PlayerGeneralInfo.
    /// </summary>
    public string sqd1 = ""; public string second_quest_description1 { get => sqd1; set => sqd1 = value; }
    public string sqd2 = ""; public string second_quest_description2 { get => sqd2; set => sqd2 = value; }
    public string sqd3 = ""; public string second_quest_description3 { get => sqd3; set => sqd3 = value; }
}
