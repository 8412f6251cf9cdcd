// Taking a booster: one that the player owns first, then one for coins, else the way to the store.
public sealed partial class GameConsole
{
    const int ExtraCards = 5;
    const float RefuseSeconds = .6f;

    /// <summary>A level that is only tried costs its maker nothing.</summary>
    static bool IsTrial => matchMgr.GetGameStart() is { starteditonly: true };

    /// <summary>Undo.</summary>
    public void OnBooster1Click()
    {
        if (!MayPress(PlayerItemType.undo) || IsTaughtElsewhere(TipsGCBtnType.booster1) || !UseBooster(PlayerItemType.undo)) return;
        var field = Field;
        if (field.IsBoosterFreeTips(PlayerItemType.undo)) FinishLesson(LessonId.Undo);
        dataMgr.SaveData();
        field.CardPlayUndo();
        dailyQuestMgr.SetDailyQuest(QuestKey.UseUndo, 1);
        soundMgr.SendWwiseEvent(WwiseName.booster_undo);
    }

    /// <summary>Five cards more.</summary>
    public void OnBooster2Click()
    {
        if (!MayPress(PlayerItemType.extra) || !UseBooster(PlayerItemType.extra)) return;
        var field = Field;
        if (field.IsBoosterFreeTips(PlayerItemType.extra)) FinishLesson(LessonId.ExtraCards);
        field.AddExtraCards(ExtraCards);
        field.AddLevelUseExtra(1);
        dailyQuestMgr.SetDailyQuest(QuestKey.UseExtraCards, 1);
        if (matchMgr.GetGameStart()?.showtype == GameType.tle) dataMgr.SetTLEPlayUsedExtra(dataMgr.GetTLEPlayUsedExtra(TLEType.tle) + 1, TLEType.tle);
        else if (!IsTrial) dataMgr.AddPlayerLevelUsedExtra();
        dataMgr.SaveData();
        soundMgr.SendWwiseEvent(WwiseName.plus_five_get);
    }

    /// <summary>The wild card.</summary>
    public void OnBooster3Click()
    {
        if (!MayPress(PlayerItemType.wild) || IsTaughtElsewhere(TipsGCBtnType.booster3)) return;
        if (Field.IsHandWild())
        {
            Refuse(PlayerItemType.wild); // a second one would be wasted
            return;
        }
        if (!UseBooster(PlayerItemType.wild)) return;
        var field = Field;
        if (field.IsBoosterFreeTips(PlayerItemType.wild) && getWild && !IsTrial)
        {
            getWild = false;
            dataMgr.AddPlayerItem(PlayerItemType.wild, 1);
            FinishLesson(LessonId.Wild);
        }
        WildAnim.ResetTrigger("Dance");
        WildAnim.SetTrigger("Reset");
        Burst("Windows/Element/GameConsole/WildCardParticle", boosterDic[PlayerItemType.wild].image.Node);
        boosterDic[PlayerItemType.wild].main_go.Active = false; // its card flies; the button comes back when it has landed
        field.AddWildCard();
        dailyQuestMgr.SetDailyQuest(QuestKey.UseWild, 1);
        dataMgr.SaveData();
        SetBoosterLabel(PlayerItemType.wild);
    }

    /// <summary>Once the last card is gone nothing helps any more, and a button on its way out takes nothing; while a hint is due, a press brings the hint.</summary>
    bool MayPress(PlayerItemType booster)
    {
        if (!IsLevelOn || !boosterDic[booster].is_enable) return false;
        if (!Field.IsWaitTipsTimerExists()) return true;
        Field.CreateCardTipsClick();
        Field.ClearWaitTipsTimer();
        return false;
    }

    bool IsTaughtElsewhere(TipsGCBtnType button) => Field.IsTipsActive() && !wndMgr.IsBtnTipsCmp(button);

    /// <summary>Shakes its head.</summary>
    void Refuse(PlayerItemType booster)
    {
        tweenMgr.Rotate(boosterDic[booster].image.Node, new(0f, 0f, 16f), default, RefuseSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutElastic);
        soundMgr.SendWwiseEvent(WwiseName.card_not_match);
    }

    void FinishLesson(int id)
    {
        dataMgr.SetCustomTipsActive(id);
        dataMgr.SetCustomTipsComplete(id);
    }

    /// <returns>Whether the booster may act: it was free, taken from the player's own, or paid.</returns>
    bool UseBooster(PlayerItemType item)
    {
        var field = Field;
        if (field.IsBoosterEnableWait(item) || matchMgr.GetEditorState() == GameEditorState.edit) return false;
        if (IsTrial) return true;

        var bought = false;
        var (owned, coins) = (dataMgr.GetPlayerItemCount(item), dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        if (field.IsBoosterFreeTips(item))
        {
            var price = GetBoosterTipsCost(item);
            if (price > 0 && owned > 0) dataMgr.RemovePlayerItem(item, 1);
            else if (price > 0 && coins >= price)
            {
                if (item == PlayerItemType.wild) return true; // the lesson gives it away
                RemovePlayerCoinsForBooster(price, item);
                bought = true;
            }
        }
        else if (owned > 0) dataMgr.RemovePlayerItem(item, 1, uiRefresh: item == PlayerItemType.wild);
        else if (matchMgr.GetBoosterCost(item) is var price && (item == PlayerItemType.wild || coins < price))
        {
            Refuse(item);
            OpenStoreFor(item);
            return false;
        }
        else
        {
            CDebug.Log($"REMOVE: {price}, booster: {item}");
            RemovePlayerCoinsForBooster(price, item);
            bought = true;
        }
        matchMgr.AddBoosterUse(item, bought);
        ReportUse(item);
        SetBoosterLabels(); // the next one may be dearer, and the purse holds less
        return true;
    }

    void RemovePlayerCoinsForBooster(int cost, PlayerItemType item)
    {
        dataMgr.RemovePlayerItem(PlayerItemType.coins, cost, uiRefresh: false);
        // coins that are still on their way up go on from there
        showPlayerCoins -= cost;
        ShowPlayerCoins(Math.Max(lastPlayerCoins - cost, 0));
        tweenMgr.Scale(CoinIcon, new(.8f, .8f, 1f), Vector3.One, PopSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        matchMgr.AddGameCoinsSpent(cost);
        ReportPurchase(item, cost);
    }
}
