namespace Mirelune.Workshop;

/// <summary>What a player likes best: the ways there, which a random finger seldom finds, and the lessons of a first visit.</summary>
sealed record Taste(string[] Doors, params int[] Lessons)
{
    public static readonly Taste Event = new(["ButtonTLE/Button", "TLEPanel/Bottom/Container/ButtonPlay", "ButtonTalisman/Button"], LessonId.Event, LessonId.Talisman);

    public static readonly Taste[] All =
    [
        new([]),
        Event,
        new(["ButtonSalon/Button", "SalonLobby/SafeAria/Bottom/Container/ButtonPlay", "SalonLobby/SafeAria/Bottom/Container2/ButtonSalonPlayer"]),
        new(["ButtonSlot/Button", "SlotMachineGame/Center/ButtonPlay"], LessonId.Slot, LessonId.FirstSpin),
        new(["Coin/ButtonStore", "Grid/ButtonOffer1/Button", "Grid/ButtonOffer2/Button", "Grid/ButtonOffer3/Button", "ButtonPiggyBank/Button", "TestStore/ButtonBuy", "TestStore/ButtonLater"]),
        new(["CardsTarot", "CollectionTarot/ButtonX"], LessonId.Tarot, LessonId.TarotDeck, LessonId.TarotPiece, LessonId.TarotLeave),
        new(["ButtonFreeCoins/Button", "DailyQuestBtn/DailyQuestImage"]),
        new(["ButtonTeam", "ButtonTop", "ButtonOptions"]),
    ];
}
