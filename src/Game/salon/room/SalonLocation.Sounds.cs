// The sounds of guests and cards.
public sealed partial class SalonLocation
{
    public void SoundPersEmotion(SalonEmotion emotion, float tmWait)
    {
        // An undefined value would turn into digits below and be heard as the idle sound.
        if (emotion == SalonEmotion.none || !Enum.IsDefined(emotion)) return;
        var name = emotion.ToString();
        // Only what follows the first underscore counts: BEATRIX_SMILE has it at 7, so the name is
        // cut from 8 and gives SMILE. Without an underscore IndexOf gives -1, and the cut starts
        // at 0 with the whole name. The guarded SMILE has to stand before the general one.
        soundMgr.SendWwiseEvent(name[(name.IndexOf('_') + 1)..] switch
        {
            "SMILE" when emotion == SalonEmotion.BEATRIX_SMILE => WwiseName.guest_character_agitation,
            "SMILE" => WwiseName.guest_character_happiness,
            "DOUBT" => WwiseName.guest_character_doubt,
            "ANGER" => WwiseName.guest_character_anger,
            "SAD" => WwiseName.guest_character_sadness,
            "LOOK" => WwiseName.guest_character_look,
            "CALM" => WwiseName.guest_character_calm,
            _ => WwiseName.guest_character_idle,
        }, tmWait, 0f);
    }

    /// <summary>From now on moods are heard in this guest's voice.</summary>
    public void SwitchPersSoundEmotion(string persName)
    {
        // Names must match in capitals; for others no event is sent.
        WwiseName? voice = persName switch
        {
            "TANYA" => WwiseName.guest_character_tanya,
            "SUNNY" => WwiseName.guest_character_sunny,
            "DANIEL" => WwiseName.guest_character_daniel,
            "DAFNA" => WwiseName.guest_character_daphna,
            "BENKING" => WwiseName.guest_character_benking,
            "REDSWAN" => WwiseName.guest_character_redswan,
            "BEATRIX" => WwiseName.guest_character_beatrix,
            _ => null,
        };
        if (voice is { } name) soundMgr.SendWwiseEvent(name);
    }

    /// <summary>
    /// Without music of its own, such a card only starts the tarot loop.
    /// </summary>
    public void SetCardSoundState(SalonCards card, float tmWait) => PlayCard(card.ToString(), null, tmWait);

    /// <summary>
    /// Here a card without its own music falls back to that of the lobby.
    /// </summary>
    public void SetCardSoundStatePlayer(SalonCardsPlayer card, float tmWait) => PlayCard(card.ToString(), WwiseName.music_state_lobby, tmWait);

    /// <param name="card">Some cards have their own music.</param>
    static void PlayCard(string card, WwiseName? otherwise, float tmWait)
    {
        CDebug.Log($"card sound satet problem: card={card}");
        soundMgr.SendWwiseEvent(WwiseName.salon_tarot_loop_start, tmWait, 0f);
        // TryParse minds upper and lower case, so the card's name is lowered to fit the event
        // names; a new card gets its music once WwiseName has a member with this prefix and its
        // name.
        if (Enum.TryParse<WwiseName>("taro_state_" + card.ToLowerInvariant(), out var own)) soundMgr.SendWwiseEvent(own, tmWait, 0f);
        else if (otherwise is { } name) soundMgr.SendWwiseEvent(name, tmWait, 0f);
    }
}
