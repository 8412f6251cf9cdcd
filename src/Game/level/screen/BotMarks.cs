/*
 * Counts down two kinds of bot record, tap marks and waits, and removes them from the field when
 * their time is up. Both methods walk their table backwards, since records leave it during the
 * walk. LevelPlayers.Play calls them at the end of its frame.
 */
using static Motion;

/// <summary>What the bot leaves on the table: a mark where it taps, and a pause before its next tap.</summary>
public sealed class BotMarks(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<BotCardTapView> botCardTable = scene.Table<BotCardTapView>();
    readonly lPoolInfoView<BotTapWait> botTapWaitTable = scene.Table<BotTapWait>();

    public void RunBotCardView()
    {
        foreach (var mark in botCardTable.Backwards)
        {
            // The object is made on the first run, not when the record is added.
            if (!mark.init)
            {
                mark.tr = Scene.CreateFieldGO(Res.bot_clickobj);
                Put(mark.tr, mark.pos);
                mark.init = true;
            }
            mark.curtmmove += DtTime;
            // With tmmove 0.5 and curtmmove 0.2 the alpha is 0.6; at 0.5 the mark is removed. A
            // tmmove of 0 goes straight to removal, so nothing is divided by zero.
            if (mark.curtmmove < mark.tmmove) mark.tr?.GetBelow<Sprite>()?.Alpha = 1f - mark.curtmmove / mark.tmmove;
            else FieldInfo.RemoveView(mark);
        }
    }

    public void RunBotTapWait()
    {
        foreach (var wait in botTapWaitTable.Backwards)
        {
            wait.curtmmove += DtTime;
            if (wait.curtmmove > wait.tmmove) FieldInfo.RemoveView(wait);
        }
    }
}
