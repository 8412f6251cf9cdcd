using System.Numerics;
using System.Text.Json;
using Korva.Utilites;
using Mirelune.Drive;
using Mirelune.Stage;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>What is asked whenever the player comes to rest: whether he can go on, and whether he has what he was shown.</summary>
sealed partial class Wanderer
{
    const int EnoughCoins = 30_000, Plenty = 200_000;
    const float Patience = 30f; // seconds without anything to tap
    const int GoodsSeconds = 90; // what is paid later comes after a minute
    const int Looks = 360, LookFrames = 50; // five minutes for the whole way, as dialogues take their time
    const int Hint = 7; // looks at the same windows, then the finger tries whatever there is

    void Rest(Random dice)
    {
        if (IsOver) return;
        SetOnline(true);
        if (Session.Until(static () => IsAnythingToTap() || matchMgr.IsGame(), Patience) is null && !IsOver)
        {
            Find($"There is nothing to tap for {Patience} seconds.");
            return;
        }
        if (Game.Screen == "level") Win();
        if (GoOn("map", dice) is { } noMap) Find(noMap);
        else if (!IsSettled && AwaitGoods(dice) is { } owed) Find(owed);
        else if (!IsSettled && CompareWithShown() is { } wrong) Find(wrong);
        else if (!IsSettled && books.Check() is { } booked) Find(booked);
        else if (!IsSettled && SavedNumbers.ForgottenMoments(dataMgr.GetCurrentWrapData()).FirstOrDefault() is { } forgotten) Find(forgotten);
        else if (!IsSettled && AskAtMap() is { } dead) Find(dead);
        else if (!IsSettled && GoOn("level", dice) is { } noLevel) Find(noLevel);
    }

    static bool IsAnythingToTap() => Parts.List(App.Scene.Root).Exists(static part => part.Taps && !part.Path.EndsWith("BackPlane"));

    /// <summary>As a patient player: answers what stands in the way, and tries everything where that doesn't help.</summary>
    /// <returns>What stood in the way; nothing when he has arrived.</returns>
    string? GoOn(string goal, Random dice)
    {
        var (before, same) = ("", 0);
        for (var look = 0; look < Looks && !IsSettled; look++)
        {
            Session.Frames(LookFrames);
            if (Game.Screen == "level")
            {
                if (goal == "level") return null;
                Win();
            }
            var now = Game.Screen + ": " + string.Join(", ", Game.Windows.Where(static window => window.IsReady).Select(static window => window.Name));
            (before, same) = (now, now == before ? same + 1 : 0);
            if (same > Hint && dice.Next(2) == 0) TryAnything(dice);
            else if (goal == "level" && IsThere("Briefing")) Session.Tap("Briefing/ButtonPlay");
            else if (!Session.ClearWay() && IsThere("MainPanel") && Game.IsStill)
            {
                if (goal == "map") return null;
                if (dataMgr.GetPlayerItemCount(PlayerItemType.coins) < EnoughCoins) Own("coins", Plenty);
                Session.Tap("MainPanel/ButtonPlay");
            }
        }
        return IsSettled ? null : $"No way on to the {goal} from {before}";
    }

    void TryAnything(Random dice)
    {
        var all = Parts.List(App.Scene.Root).FindAll(static part => part.Taps && !part.Path.EndsWith("BackPlane") && !part.Path.Contains("/MainPanel/") && !part.Path.Contains("ConfirmQuit/ButtonYes"));
        if (all.Count == 0) return;
        var part = all[dice.Next(all.Count)];
        var place = new Vector2(part.X, part.Y);
        if (part.Path.Contains("/CustomTips/")) place = new(dice.Next(2600), dice.Next(1600)); // what a lesson asks for lies somewhere below it
        Session.Down(place);
        Session.Frames(3);
        // what doesn't answer a tap may have to be dragged
        var (other, isDrawn) = (new Vector2(dice.Next(2600), dice.Next(1600)), dice.Next(3) == 0);
        for (var way = 1; way <= 8 && isDrawn; way++) Session.Move(Vector2.Lerp(place, other, way / 8f));
        Session.Up();
    }

    /// <summary>The store remembers what was paid for until the game has given it.</summary>
    string? AwaitGoods(Random dice)
    {
        var ledger = Path.Combine(App.Files.Save, "test_store.json");
        for (var second = 0; File.Exists(ledger) && !IsSettled; second++)
        {
            using var paid = JsonDocument.Parse(File.ReadAllText(ledger));
            if (paid.RootElement.GetProperty("purchases").GetArrayLength() == 0) break;
            if (second > GoodsSeconds) return $"Paid for and never given: {paid.RootElement.GetProperty("purchases")[0].GetProperty("id")}";
            Session.Frames(60);
            Session.ClearWay();
        }
        return IsSettled ? null : GoOn("map", dice);
    }

    /// <summary>The numbers on the map, once all that flies there has arrived.</summary>
    string? CompareWithShown()
    {
        Session.Until(static () => !wndMgr.IsStarsToMainPanel() && !wndMgr.IsCoinsToMainPanel());
        Session.Frames(240);
        if (!IsThere("MainPanel")) return null;
        var coins = LocalizationUtility.GetFormatNumber(dataMgr.GetPlayerItemCount(PlayerItemType.coins));
        if (Text("Top/Container/Panel/Body/Coin/Text") is { } shownCoins && shownCoins != coins) return $"The map shows {shownCoins} coins, the player has {coins}.";
        var stars = dataMgr.GetPlayerStarTarotDelta();
        if (Text("TopRight/Container/CardsTarot/TextStarCount") is { } shownStars && !shownStars.Contains($">{stars}<") && !shownStars.Contains($">{stars}/"))
            return $"The map shows {shownStars} stars, the player has {stars}.";
        var level = $"{dataMgr.GetPlayerWinLevel() + 1}";
        if (isAlone && dataMgr.GetPlayerWinLevel() < furthest) return $"Level {furthest} was won, and {level} is to be played again.";
        if (Text("Bottom/Container/ButtonPlay/Number/Text") is { } shownLevel && shownLevel != level) return $"PLAY shows level {shownLevel}, the next one is {level}.";
        return null;

        static string? Text(string path) => Parts.Find("MainPanel/" + path)?.Get<Label>()?.Text;
    }

    /// <summary>An idle map waits only for the player, and asks on Escape whether to leave.</summary>
    string? AskAtMap()
    {
        if (Session.Until(() => IsWindowOpen || Game.Waits.All(static wait => wait.IsPlayers), Patience) is null && !IsOver)
            return "The map waits for " + string.Join(", ", Game.Waits.Select(static wait => $"{wait.Name} ({wait.Who})"));
        if (IsOver || IsWindowOpen || !IsThere("MainPanel")) return null;
        Session.Press(Key.Escape);
        if (Session.Until(() => IsWindowOpen, 5f) is null && !IsOver) return "The map doesn't answer Escape.";
        if (IsThere("ConfirmQuit")) Session.Press(Key.Escape);
        return null;
    }

    bool IsWindowOpen => Game.Windows.Any(static window => window is { IsReady: true, Kind: not "console" });
}
