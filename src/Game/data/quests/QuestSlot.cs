namespace Korva.Utilites;

/// <summary>
/// One of the three places for a quest of the day. Saves hold each of its values three times, under numbered keys; here each has one name.
/// </summary>
public sealed class QuestSlot(PlayerTables records, int number)
{
    PlayerDailyQuestInfo Row => records.Single<PlayerDailyQuestInfo>();

    /// <summary>Counted from 1; also the tier that its quests are drawn from.</summary>
    public int Number => number;

    /// <summary>Whether it holds a quest. An empty slot still tells which one it held last, so that the same isn't drawn twice in a row.</summary>
    public bool IsActive { get => Pick(ref Row.sdq1, ref Row.sdq2, ref Row.sdq3) != 0; set => Pick(ref Row.sdq1, ref Row.sdq2, ref Row.sdq3) = value ? 1 : 0; }

    public ref string Type => ref Pick(ref Row.dqt1, ref Row.dqt2, ref Row.dqt3);

    /// <summary>See <see cref="QuestKey"/>.</summary>
    public ref string Key => ref Pick(ref Row.dqd1, ref Row.dqd2, ref Row.dqd3);

    public ref int Count => ref Pick(ref Row.dqc1, ref Row.dqc2, ref Row.dqc3);

    /// <summary>Coins.</summary>
    public ref int Reward => ref Pick(ref Row.dqr1, ref Row.dqr2, ref Row.dqr3);

    public ref DailyQuest Image => ref Pick(ref Row.dqi1, ref Row.dqi2, ref Row.dqi3);

    public ref int Done => ref Pick(ref Row.dqcc1, ref Row.dqcc2, ref Row.dqcc3);

    /// <summary>What the quest book showed last.</summary>
    public ref int Shown => ref Pick(ref Row.dqocc1, ref Row.dqocc2, ref Row.dqocc3);

    /// <summary>Counted in the running level, not yet in the quest.</summary>
    public ref int Pending => ref Pick(ref Row.ncc1, ref Row.ncc2, ref Row.ncc3);

    public bool IsNew { get => Pick(ref Row.ndq1, ref Row.ndq2, ref Row.ndq3) != 0; set => Pick(ref Row.ndq1, ref Row.ndq2, ref Row.ndq3) = value ? 1 : 0; }

    /// <summary>How many quests were finished here today.</summary>
    public ref int Rounds => ref Pick(ref Row.dqctc1, ref Row.dqctc2, ref Row.dqctc3);

    /// <summary>It gives no more quests today.</summary>
    public bool IsOver { get => Pick(ref Row.tc1, ref Row.tc2, ref Row.tc3) != 0; set => Pick(ref Row.tc1, ref Row.tc2, ref Row.tc3) = value ? 1 : 0; }

    /// <summary>The chest of this number is opened. Chests belong to all slots together.</summary>
    public bool IsChestTaken { get => Pick(ref Row.dqrg1, ref Row.dqrg2, ref Row.dqrg3) != 0; set => Pick(ref Row.dqrg1, ref Row.dqrg2, ref Row.dqrg3) = value ? 1 : 0; }

    /// <summary>This part of the quest lesson is over.</summary>
    public bool IsLearnt { get => Pick(ref Row.tdq1, ref Row.tdq2, ref Row.tdq3) != 0; set => Pick(ref Row.tdq1, ref Row.tdq2, ref Row.tdq3) = value ? 1 : 0; }

    /// <summary>The key of the day's first quest here, once it is finished.</summary>
    public ref string First => ref Pick(ref Row.fqd1, ref Row.fqd2, ref Row.fqd3);

    public ref string Second => ref Pick(ref Row.sqd1, ref Row.sqd2, ref Row.sqd3);

    /// <summary>A new day: free again, with nothing done.</summary>
    public void Clear()
    {
        (IsActive, IsOver, IsChestTaken, IsLearnt) = (false, false, false, true);
        Done = Shown = Rounds = 0;
    }

    ref T Pick<T>(ref T first, ref T second, ref T third)
    {
        if (number == 1) return ref first;
        if (number == 2) return ref second;
        return ref third;
    }
}
