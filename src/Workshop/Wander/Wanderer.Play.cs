using System.Numerics;
using Korva.Utilites;
using static Korva.Utilites.Managers;

namespace Mirelune.Workshop;

/// <summary>Plays levels, quickly and well enough to win: the map is what these lives are about.</summary>
sealed partial class Wanderer
{
    public const int AllMoves = 400;

    const int FewMoves = 5;
    const string UndoButton = "GameConsole/GameConsole/Bottom/Container/ButtonUndo";

    int furthest; // the last level that was seen won

    /// <summary>Plays the beginning and the end of the level, and skips the rest.</summary>
    void Win()
    {
        Play(FewMoves);
        var isFree = !IsSettled && Game is { IsStill: true, Level.Result: null } && wndMgr.GetActiveWndType() == WndType.none;
        if (isFree && matchMgr.GetFieldInfo() is { } field && !field.IsTipsActive()) field.SetEditLevelComplete();
        Play(AllMoves);
    }

    void Play(int moves)
    {
        for (; moves > 0 && !IsSettled; moves--)
        {
            Session.Until("idle", 3f);
            if (Game.Level is { Result: "win", Number: var number } && matchMgr.GetGameStart()?.showtype == GameType.game) furthest = Math.Max(furthest, number);
            if (Game.Screen != "level" || Game.Level is not { Result: null } level || matchMgr.GetFieldInfo() is not { } field || wndMgr.GetActiveWndType() != WndType.none) return;
            var wanted = level.Cards.FirstOrDefault(card => card.Place != "hand" && field.IsCardTipsViewExists(card.Id));
            if (wanted is null && field.IsTipsActive())
            {
                if (field.IsBtnTips() && !field.IsBtnDefaultClickTips()) Session.Tap(UndoButton);
                else Session.Tap(new Vector2(1300f, 900f));
                Session.Frames(8);
            }
            else if ((wanted ?? level.Cards.FirstOrDefault(static card => card.Playable)) is { } card) Session.Tap($"card {card.Id}");
            else if (level.Stock > 0) Session.Tap("stock");
            else field.AddExtraCards(5);
        }
    }
}
