using System.Net;
using System.Net.Sockets;
using System.Text;
using Mirelune.Stage;
using WebRequest = Mirelune.Stage.WebRequest;

public sealed class WebTests : IDisposable
{
    readonly TcpListener host = new(IPAddress.Loopback, 0);
    readonly List<string> headers = [];
    readonly Web web = new();

    public WebTests() => host.Start();

    public void Dispose() => host.Stop();

    string Address => $"http://{host.LocalEndpoint}/";

    // Answers one request after the other, and then keeps the connection open in silence.
    async Task Answer(params string[] answers)
    {
        foreach (var answer in answers)
        {
            using var line = await host.AcceptTcpClientAsync();
            using var reader = new StreamReader(line.GetStream(), leaveOpen: true);
            while (await reader.ReadLineAsync() is { Length: > 0 } header) headers.Add(header);
            await line.GetStream().WriteAsync(Encoding.ASCII.GetBytes(answer));
            if (!answer.Contains("close")) await reader.ReadLineAsync();
        }
    }

    static WebRequest Wait(WebRequest request)
    {
        Assert.True(SpinWait.SpinUntil(() => request.Done, 10_000));
        return request;
    }

    [Theory]
    [InlineData("")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhal")]
    public void A_host_that_falls_silent_ends_the_request(string answer)
    {
        _ = Answer(answer);
        var request = Wait(new Web { Patience = TimeSpan.FromSeconds(.3) }.Get(Address));
        Assert.Equal(0, request.Status);
        Assert.Contains("No answer", request.Error);
    }

    [Fact]
    public void An_answer_never_grows_beyond_what_the_caller_allows()
    {
        _ = Answer($"HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n{new string('x', 500)}", $"HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n{new string('x', 500)}");
        Assert.Equal(500, Wait(web.Get(Address, largest: 500)).Body.Length);
        var tooLong = Wait(web.Get(Address, largest: 499));
        Assert.NotEmpty(tooLong.Error);
        Assert.Empty(tooLong.Body);
    }

    [Fact]
    public void Cookies_are_handed_out_and_sent_only_by_the_caller()
    {
        const string answered = "HTTP/1.1 200 OK\r\nSet-Cookie: sid=7; path=/\r\nContent-Length: 0\r\nConnection: close\r\n\r\n";
        _ = Answer(answered, answered, answered);
        Assert.Equal(["sid=7; path=/"], Wait(web.Get(Address)).Cookies);
        Wait(web.Get(Address));
        Assert.DoesNotContain(headers, static header => header.StartsWith("Cookie"));
        Wait(web.Post(Address, new StringContent(""), [("Cookie", "sid=8")]));
        Assert.Single(headers, "Cookie: sid=8");
    }
}
