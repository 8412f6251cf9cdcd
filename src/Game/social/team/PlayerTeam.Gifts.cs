/*
 * Shows the tickets that others have given, on one tab for players with a team and on another for
 * those without. InitLifeScroll lists what chatMgr holds and keeps it in lives; OnConsumeLife,
 * called from CheckCallBacks, compares that with the new list to find the row to hide.
 */
using RealtimePlugin;

// Tickets that others have given.
public sealed partial class PlayerTeam
{
    Chat.Message[] lives = []; // those that are shown

    public void OnGiftsClick()
    {
        if (selTab != Tabs.getlife) InitGiftTab();
    }

    public void OnGiftsClickNoCmd()
    {
        if (selTab != Tabs.getlifenoteam) InitGiftNoTeam();
    }

    void InitGiftTab() => InitGifts(Tabs.getlife);

    void InitGiftNoTeam() => InitGifts(Tabs.getlifenoteam);

    void InitGifts(Tabs tab)
    {
        Open("Gifts", tab, "players_t65");
        InitRequestLifeBtn();
        InitLifeScroll();
        // The known tickets are shown first; the answer to this request redraws them through the
        // getlifes result.
        if (chatMgr.NeedLifesUpdate()) chatMgr.GetLifes();
    }

    void InitLifeScroll()
    {
        lives = chatMgr.GetLifeMessages();
        var count = lives.Length;
        SetTitleText(LocalizationUtility.Get(count > 0 ? "players_t64" : "players_t65"));
        (Part("Gifts/Gifts").Active, Part("Gifts/NoGifts").Active) = (count > 0, count == 0);
        if (count > 0) LifeScroll.ReInit(count, 0, 216);
    }

    void OnConsumeLife(Vector2 place)
    {
        if (Float(Body, "Windows/Element/FlyHappy") is { } flying) flying.Position = new(place, 0f);
        if (selTab is not (Tabs.getlife or Tabs.getlifenoteam)) return;
        var (shown, left) = (lives, chatMgr.GetLifeMessages());
        // Only a single missing ticket is hidden smoothly, such as 4 shown and 3 left. From 4 to
        // 2, or when the last one goes, the page is rebuilt, which also switches to its empty
        // state.
        if (left.Length == 0 || left.Length != shown.Length - 1) InitLifeScroll();
        else
        {
            lives = left;
            var taken = Array.FindIndex(shown, life => !left.Contains(life));
            LifeScroll.OnSmoothHide(taken, taken);
        }
    }
}
