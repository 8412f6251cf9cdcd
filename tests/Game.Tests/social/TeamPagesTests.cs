/*
 * Checks three rules of the team pages that need neither a game nor a connection: the height of a
 * chat row, the order of friends and the characters allowed in a team's name.
 */
using static RealtimePlugin.Chat;

public sealed class TeamPagesTests
{
    /// <summary>
    /// Only the plain messages are given a number of lines here; the other kinds pass 0 and get
    /// their height from type and side. A request for lives is 38 higher when it is someone else's
    /// (282 against 244).
    /// </summary>
    [Theory]
    [InlineData(MessageType.Message, "hi", 1, false, 205)]
    [InlineData(MessageType.Message, "hi", 2, false, 276)]
    [InlineData(MessageType.Message, "hi", 3, true, 346)]
    [InlineData(MessageType.LifeRequest, MESSAGE_LIFE_REQUESTED, 0, true, 244)]
    [InlineData(MessageType.LifeRequest, MESSAGE_LIFE_REQUESTED, 0, false, 282)]
    [InlineData(MessageType.UserRequest, MESSAGE_USER_REQUESTED, 0, false, 204)]
    [InlineData(MessageType.Action, "user_joined", 0, false, 168)]
    public void A_line_of_talk_is_as_high_as_what_it_shows(MessageType type, string content, int lines, bool isMine, int height) =>
        Assert.Equal(height, PlayerTeam.GetHeight(new() { type_id = type, content = content }, lines, isMine));

    [Fact]
    public void Two_friends_with_as_many_stars_see_the_same_places()
    {
        var (anna, ben, carl) = (Player(1, 40), Player(2, 40), new FriendOrPlayer());
        foreach (var seen in (FriendOrPlayer[][])[[anna, carl, ben], [ben, carl, anna]])
        {
            // Array.Sort is not stable, so equal stars alone would leave the order to chance. The
            // smaller id goes first, and an entry without a user goes last.
            Array.Sort(seen, FriendOrPlayer.Compare);
            Assert.Equal([anna, ben, carl], seen);
        }

        static FriendOrPlayer Player(uint id, int stars) => new() { user = new() { id = id, score = stars } };
    }

    [Fact]
    public void Names_are_made_of_letters_digits_and_plain_signs()
    {
        const string typed = "Совы & Owls-7 (ñ), 漢 🦉€“«^\n";
        // The check sees one UTF-16 unit at a time and answers '\0' for a refused one. The owl
        // consists of two units, and both must be refused, or half a character would stay in the
        // name.
        Assert.Equal("Совы & Owls-7 (ñ), 漢 ", string.Concat(typed.Select(PlayerTeam.OnTeamNameValidate).Where(static letter => letter != '\0')));
    }
}
