/*
 * Plays out two kinds of records that the field holds for a while: marks that fade where they were
 * put, and waits that show nothing and only run down. Both methods add dtTime to a record on each
 * call and remove it when its time is up.
 */
using static Motion;

/// <summary>What the bot leaves on the table: a mark where it taps, and a pause before its next tap.</summary>
public sealed class BotMarks(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<BotCardTapView> bot_card_table = scene.Table<BotCardTapView>();
    readonly lPoolInfoView<BotTapWait> bot_tap_wait_table = scene.Table<BotTapWait>();

    public void RunBotCardView()
    {
        foreach (var mark in bot_card_table.Backwards)
        {
            if (!mark.init)
            {
                mark.tr = Scene.CreateFieldGO(res.bot_clickobj);
                Put(mark.tr, mark.pos);
                mark.sr = mark.tr.GetBelow<Sprite>();
                mark.init = true;
            }
            // With tmmove 0.5, a mark aged 0.1 has alpha 0.8. With tmmove 0 the test fails first,
            // so nothing is divided by zero.
            mark.curtmmove += dtTime;
            if (mark.curtmmove < mark.tmmove) mark.sr?.Alpha = 1f - mark.curtmmove / mark.tmmove;
            else fieldinfo.RemoveView(mark);
        }
    }

    public void RunBotTapWait()
    {
        foreach (var wait in bot_tap_wait_table.Backwards)
        {
            wait.curtmmove += dtTime;
            if (wait.curtmmove > wait.tmmove) fieldinfo.RemoveView(wait);
        }
    }
}
