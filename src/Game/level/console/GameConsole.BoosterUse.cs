// Taking a booster: first one that the player owns, then one for coins; without either the store opens.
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

    /// <summary>
    /// No booster works after the last card, or by a button that is fading out. While a hint is due, the press brings the hint instead.
    /// </summary>
    bool MayPress(PlayerItemType booster)
    {
        if (!IsLevelOn || !boosterDic[booster].is_enable) return false;
        if (!Field.IsWaitTipsTimerExists()) return true;
        Field.CreateCardTipsClick();
        Field.ClearWaitTipsTimer();
        return false;
    }

    bool IsTaughtElsewhere(TipsGCBtnType button) => Field.IsTipsActive() && !wndMgr.IsBtnTipsCmp(button);

    /// <summary>The booster's picture shakes.</summary>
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

    enum Payment { free, owned, coins, none }

    /// <returns>Whether the booster may act: it was free, taken from the player's own, or paid.</returns>
    bool UseBooster(PlayerItemType item)
    {
        if (Field.IsBoosterEnableWait(item) || matchMgr.GetEditorState() == GameEditorState.edit) return false;
        if (IsTrial) return true;

        var isLesson = Field.IsBoosterFreeTips(item);
        var price = isLesson ? GetBoosterTipsCost(item) : matchMgr.GetBoosterCost(item);
        var payment = GetPayment(item, price, isLesson);
        if (payment == Payment.none)
        {
            Refuse(item);
            OpenStoreFor(item);
            return false;
        }
        if (payment == Payment.coins && item == PlayerItemType.wild) return true; // the lesson gives it away

        if (payment == Payment.owned) dataMgr.RemovePlayerItem(item, 1, uiRefresh: isLesson || item == PlayerItemType.wild);
        else if (payment == Payment.coins) RemovePlayerCoinsForBooster(price, item);
        matchMgr.AddBoosterUse(item, isBought: payment == Payment.coins);
        ReportUse(item);
        SetBoosterLabels(); // the next one may cost more, and there are fewer coins to pay for it
        return true;
    }

    /// <summary>A lesson never fails for want of coins. Outside of lessons wild cards come from their own store alone.</summary>
    static Payment GetPayment(PlayerItemType item, int price, bool isLesson)
    {
        if (isLesson && price <= 0) return Payment.free;
        if (dataMgr.GetPlayerItemCount(item) > 0) return Payment.owned;
        if (dataMgr.GetPlayerItemCount(PlayerItemType.coins) >= price && (isLesson || item != PlayerItemType.wild)) return Payment.coins;
        return isLesson ? Payment.free : Payment.none;
    }

    void RemovePlayerCoinsForBooster(int cost, PlayerItemType item)
    {
        CDebug.Log($"REMOVE: {cost}, booster: {item}");
        dataMgr.RemovePlayerItem(PlayerItemType.coins, cost, uiRefresh: false);
        // a counter that is still running up goes on from the new number
        showPlayerCoins -= cost;
        ShowPlayerCoins(Math.Max(lastPlayerCoins - cost, 0));
        tweenMgr.Scale(CoinIcon, new(.8f, .8f, 1f), Vector3.One, PopSeconds, checkObj: true).SetEase(Easing.Ease.EaseOutBack);
        matchMgr.AddGameCoinsSpent(cost);
        ReportPurchase(item, cost);
    }
}
