/*
 * Runs the jobs that turn records into JSON and back on the thread of the test, with no job queue.
 * Answer drives a job through Init, Execute and OnFinished and reduces what the callback gets to a
 * string that the tests can compare.
 */
using Korva.Utilites.ThreadJob;

public class RecordJobsTests
{
    internal class Card : BaseData
    {
        public int rank = 5;
    }

    static string? Answer<TResult>(JsonJobItem<Card, TResult> job) where TResult : class
    {
        var answer = "no answer";
        // A null result becomes null, while a callback that is never called leaves "no answer", so
        // the tests can tell the two apart.
        job.callback = result => answer = result switch { null => null, Card card => $"{card.rank}", _ => $"{result}" };
        job.Init();
        job.Execute();
        job.OnFinished();
        return answer;
    }

    /// <summary>
    /// An empty record keeps the rank of 5 that the field starts with.
    /// </summary>
    [Theory]
    [InlineData("""{"v":0,"si":0,"cmp":0,"en":0,"dt":"{}"}""", "5")]
    [InlineData("""{"v":0,"si":0,"cmp":0,"en":0,"dt":"{\"rank\":13}"}""", "13")]
    [InlineData("""{"v":0,"si":0,"cmp":1,"en":0,"dt":"???"}""", null)]
    [InlineData("", null)]
    [InlineData("no json", null)]
    public void A_data_file_gives_its_record_or_nothing(string text, string? rank) =>
        Assert.Equal(rank, Answer(new ParseJsonDataJobItem<Card> { text = text }));

    [Fact]
    public void Records_travel_to_the_server_and_back()
    {
        var text = Answer(new ToJsonServerJobItem<Card> { data = new Card { rank = 9 } });

        Assert.Equal("""{"rank":9}""", text);
        Assert.Equal("9", Answer(new ParseJsonServerJobItem<Card> { text = text ?? "" }));
        Assert.Null(Answer(new ParseJsonServerJobItem<Card>()));
    }
}
