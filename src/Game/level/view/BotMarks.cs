using static Motion;

/// <summary>What the bot leaves on the table: a mark where it taps, and a pause before its next tap.</summary>
public sealed class BotMarks(LevelScene scene) : OrderPlayer(scene)
{
    readonly lPoolInfoView<BotCardTapView> bot_card_table = scene.Table<BotCardTapView>();
    readonly lPoolInfoView<BotTapWait> bot_tap_wait_table = scene.Table<BotTapWait>();

    public void RunBotCardView()
    {
        for (var i = bot_card_table.Count - 1; i >= 0; i--)
        {
            var mark = bot_card_table.Items[i];
            if (!mark.init)
            {
                mark.tr = Scene.CreateFieldGO(res.bot_clickobj);
                Put(mark.tr, mark.pos);
                mark.sr = mark.tr.GetBelow<Sprite>();
                mark.init = true;
            }
            mark.curtmmove += dtTime;
            if (mark.curtmmove < mark.tmmove) mark.sr?.Alpha = 1f - mark.curtmmove / mark.tmmove;
            else fieldinfo.RemoveView(mark);
        }
    }

    public void RunBotTapWait()
    {
        for (var i = bot_tap_wait_table.Count - 1; i >= 0; i--)
        {
            var wait = bot_tap_wait_table.Items[i];
            wait.curtmmove += dtTime;
            if (wait.curtmmove > wait.tmmove) fieldinfo.RemoveView(wait);
        }
    }
}
