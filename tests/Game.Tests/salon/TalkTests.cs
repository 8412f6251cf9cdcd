/*
 * Checks the branching stories, first as a bare graph read from the small JSON below and then
 * through SeanceTalk, which adds the price set by a visit and the rule of one card. The last
 * theory takes the story names found in the content folder and gives each to Walk, which tries the
 * answers by recursion. Graph and talk both remember where they stand, so the order of the
 * NextNode and TryGoOn calls is part of each test.
 */
using Korva.Nodes;
using Korva.Nodes.TextNodes;

/// <summary>What guests say, and what the player may answer.</summary>
public sealed class TalkTests
{
    /// <summary>
    /// Answer 0 leads through nodes 2, 3, 5, 6 and answer 1 through 2, 4, 3, 5, 6, so both ways
    /// meet two ActionNodes in a row. The tests below count on these numbers and prices.
    /// </summary>
    const string Small = """
        {"nodes":[
        {"id":9,"kind":"StartNode"},
        {"id":1,"kind":"NarratorNode","key":"rain","output":[2]},
        {"id":2,"kind":"QuestionNode","questions":[
            {"key":"yes","item_pay":"cups","count_pay":7,"item_reward":"undo","count_reward":1,"to":[3]},
            {"key":"no","item_pay":"none","count_pay":0,"item_reward":"none","count_reward":0,"to":[4]}]},
        {"id":3,"kind":"ActionNode","key":"sun","crad":"CARD_SUN","output":[5]},
        {"id":4,"kind":"SpeechSelfNode","key":"well","emotion":"none","output":[3]},
        {"id":5,"kind":"ActionNode","key":"moon","crad":"CARD_MOON","output":[6]},
        {"id":6,"kind":"SpeechClientNode","key":"oh","emotion":"DAFNA_SMILE"}]}
        """;

    public static TheoryData<string> Stories
    {
        get
        {
            // The data of a theory is read outside the test's body, so the Loop.Start in there
            // can't serve App.Files here.
            Loop.Start(new() { Headless = true });
            return [.. Directory.EnumerateFiles(Path.Combine(App.Files.Content, "Twine"), "*.json").Select(static file => Path.GetFileNameWithoutExtension(file))];
        }
    }

    [Fact]
    public void A_graph_begins_where_nothing_leads_and_remembers_the_way_taken()
    {
        var graph = TextGraphFile.Read(Small);
        Assert.True(graph.NextNode(out var first, out var isEnd, 0));
        Assert.Equal(("rain", false), ((first as NarratorNode)?.key, isEnd)); // the start node has no way in, so it is never the first
        graph.NextNode(out var question, out _, 0);

        List<string> errors = [];
        Loop.Start(new() { Headless = true });
        App.Log.Sink = (_, line) => errors.Add(line);
        // The question has ports 0 and 1 only. Asking for 2 logs one line, reports an end and
        // leaves the graph on the question, so that port 1 can still be taken below.
        Assert.False(graph.NextNode(out _, out isEnd, 2));
        App.Log.Sink = static (_, line) => Console.Error.WriteLine(line);
        Assert.Contains("can't find port=[questions 2], aweleble port=input,questions 0,questions 1", Assert.Single(errors));
        Assert.True(isEnd);

        Assert.True(graph.NextNode(out var answer, out isEnd, 1));
        Assert.Equal(("well", false), ((answer as SpeechSelfNode)?.key, isEnd));
        // Newest first, each with the port by which it was left: the speech is not left yet (-1),
        // the question went by 1, the narrator by 0. The loop below adds nodes 3, 5 and 6, which
        // makes six.
        Assert.Equal([-1, 1, 0], graph.GetNodeHistory().Select(graph.GetNodeHistoryPort));
        while (graph.NextNode(out _, out isEnd, 0)) { }
        Assert.Equal(6, graph.GetNodeHistory().Length);
    }

    [Theory]
    [InlineData(PlayerItemType.wands, 1)]
    [InlineData(PlayerItemType.none, 0)]
    public void A_good_answer_costs_what_the_visit_says_and_only_one_card_is_laid(PlayerItemType perk, int count)
    {
        // The graph asks 7 cups for "yes", but the perk of the visit takes the place of that
        // price, while "no" stays free. The question itself comes as the first entry, marked by
        // is_select.
        var talk = new SeanceTalk(TextGraphFile.Read(Small), new() { answer_perk = perk, answer_perk_count = count });
        talk.TryGoOn(0, out _, out _);
        talk.TryGoOn(0, out var question, out _);
        Assert.Equal([("", true, PlayerItemType.none, 0), ("yes", false, perk, count), ("no", false, PlayerItemType.none, 0)],
            question.Select(static entry => (entry.key, entry.is_select, entry.item_pay, entry.count_pay)));

        talk.TryGoOn(0, out var card, out _);
        Assert.Equal((TextGraph.NodeType.action, SalonCards.CARD_SUN), (card[0].type, card[0].card_type));
        // One step passes over node 5, because CARD_SUN is laid already, and lands on node 6. The
        // second card shows neither in talk.Card nor in the retelling.
        Assert.True(talk.TryGoOn(0, out var last, out var isLast));
        Assert.Equal((SalonEmotion.DAFNA_SMILE, true, SalonCards.CARD_SUN), (last[0].emotion, isLast, talk.Card?.crad));
        Assert.Equal(["rain", "yes", "oh"], talk.Retell().Select(static entry => entry.key));
    }

    [Theory]
    [MemberData(nameof(Stories))]
    public void Every_story_comes_to_its_end_with_every_answer_also_for_the_poor(string name)
    {
        Loop.Start(new() { Headless = true });
        // Strictly more, so a story needs at least one answer that costs something and opens a
        // further way.
        Assert.True(Walk(name, [], isRich: true) > Walk(name, [], isRich: false));
    }

    /// <returns>In how many ways the rest can be told after these answers.</returns>
    static int Walk(string name, int[] answers, bool isRich)
    {
        // Each call tells the story anew and replays the answers given so far. At the first
        // question beyond them it returns the sum over the open answers, each tried in a call of
        // its own: two questions in a row with two open answers each give 2 + 2 = 4.
        var talk = new SeanceTalk(TextGraphFile.Load("Twine/" + name) ?? throw new FileNotFoundException(name), null);
        var (given, questionsAfterCard) = (0, 0);
        for (var answer = 0; talk.TryGoOn(answer, out var shown, out var isLast);)
        {
            Assert.True(isLast || shown.Length > 0);
            answer = 0;
            if (talk.Question is not { } question) continue;
            if (talk.Card is not null) questionsAfterCard++;
            if (given < answers.Length)
            {
                answer = answers[given++];
                continue;
            }
            var open = Enumerable.Range(0, question.questions.Length).Where(i => isRich || question.questions[i].item_pay == PlayerItemType.none).ToArray();
            // With nothing but paid answers a player without items would be stuck here.
            Assert.NotEmpty(open);
            return open.Sum(next => Walk(name, [.. answers, next], isRich));
        }
        Assert.True(questionsAfterCard > 0, "the card answers no question");
        return 1;
    }
}
