namespace Mirelune.Workshop;

/// <summary>What a player likes best: the doors to it, which a random finger seldom finds, and the lessons of a first visit.</summary>
/// <param name="News">Wins after which something of it is seen for the first time.</param>
sealed record Taste(int[] News, string[] Doors, params int[] Lessons)
{
    public static readonly Taste Event = new([8], ["ButtonTLE/Button", "TLEPanel/Bottom/Container/ButtonPlay", "ButtonTalisman/Button"], LessonId.Event, LessonId.Talisman);

    public static readonly Taste[] All =
    [
        new([22, 26], []),
        Event,
        new([3, 3, 14], ["ButtonSalon/Button", "SalonLobby/SafeAria/Bottom/Container/ButtonPlay", "SalonLobby/SafeAria/Bottom/Container2/ButtonSalonPlayer"]),
        new([8], ["ButtonSlot/Button", "SlotMachineGame/Center/ButtonPlay"], LessonId.Slot, LessonId.FirstSpin),
        new([15], ["Coin/ButtonStore", "Grid/ButtonOffer1/Button", "Grid/ButtonOffer2/Button", "Grid/ButtonOffer3/Button", "ButtonPiggyBank/Button", "TestStore/ButtonBuy", "TestStore/ButtonLater"]),
        new([3], ["CardsTarot", "CollectionTarot/ButtonX"], LessonId.Tarot, LessonId.TarotDeck, LessonId.TarotPiece, LessonId.TarotLeave),
        new([11], ["ButtonFreeCoins/Button", "DailyQuestBtn/DailyQuestImage"]),
        new([3], ["ButtonTeam", "ButtonTop", "ButtonOptions"]),
    ];
}
