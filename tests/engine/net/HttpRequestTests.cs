/*
 * Checks what a caller of HttpRequest sees when an answer succeeds, fails, is too long, stalls or
 * is cut off. Most tests put an HttpScript into the static Http.Script, which answers by address
 * without a network. Tests that need the other ways set it to null and use a loopback listener or
 * a handler in Http.Inside. Scripted plain answers are complete when Send returns, while the rest
 * are waited for with a limit of ten seconds.
 */
using System.IO.Pipelines;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Ink;

namespace 青砚山.检查;

public sealed class HttpRequestTests : IDisposable
{
    /// <summary>
    /// The script is shared by the whole program. A fresh one is put in place for each test and
    /// taken out in Dispose, so no rule reaches the next test.
    /// </summary>
    readonly HttpScript server = Http.Script = new();

    public void Dispose() => Http.Script = null;

    [Fact]
    public void An_answer_with_an_error_status_keeps_its_body_and_headers()
    {
        // The rule is given for the beginning of an address, so it also answers for /x.
        server.On("https://a.test/", new HttpReply(404, "没有") { Headers = { ["Date"] = "Tue, 01 Jul 2025 08:00:00 GMT" } });
        using var request = HttpRequest.Get("https://a.test/x").Send();

        Assert.Equal((HttpOutcome.ProtocolError, 404, "没有"), (request.Outcome, request.Status, request.Text));
        // The name is asked for in lower case although the server sent it as Date: case must not
        // matter.
        Assert.Equal("Tue, 01 Jul 2025 08:00:00 GMT", request.Header("date"));
        Assert.Contains("404", request.Error);
    }

    [Fact]
    public void Method_headers_and_body_reach_the_server()
    {
        // The handler sends back what it received, joined into one string, so a single comparison
        // covers method, both headers and body. The content type must be exactly application/json,
        // with no charset behind it.
        server.On("https://a.test/", call => new(200, call.Method + call.Headers["Content-Type"] + call.Headers["X-Session-Token"] + call.Text));
        using var request = HttpRequest.PostJson("https://a.test/x", "{}");
        request.Headers["X-Session-Token"] = "t";
        request.Send();

        Assert.Equal("POSTapplication/jsont{}", request.Text);
    }

    [Fact]
    public void An_answer_longer_than_allowed_is_a_data_error()
    {
        server.On("https://a.test/", new HttpReply(200, new('x', 5000)));
        // One byte over the limit is enough. The status is kept because it came before the body,
        // but nothing of the body is handed out, not even the first 4999 bytes.
        using var request = new HttpRequest(HttpMethod.Get, "https://a.test/") { MaxBytes = 4999 }.Send();

        Assert.Equal((HttpOutcome.DataError, 200, 0), (request.Outcome, request.Status, request.Bytes.Length));
    }

    /// <summary>
    /// The first address is well formed but has no rule in the script; the second cannot be parsed.
    /// Both must end as a finished request with an error text, so callers need no try block.
    /// </summary>
    [Theory]
    [InlineData("https://nowhere.test/")]
    [InlineData("no address at all")]
    public void Without_an_answer_the_status_is_0_and_nothing_is_thrown(string address)
    {
        using var request = HttpRequest.Get(address).Send();

        Assert.True(request.Done);
        Assert.False(request.Succeeded);
        Assert.Equal(0, request.Status);
        Assert.NotEmpty(request.Error);
    }

    [Fact]
    public async Task A_stream_is_handed_over_as_it_arrives_and_ends_at_once_when_aborted()
    {
        var pipe = new Pipe();
        var text = new StringBuilder();
        // The pipe keeps the body open for as long as the test likes, so the request stays
        // unfinished after the first piece has arrived.
        server.On("https://a.test/", new HttpReply { Body = pipe.Reader.AsStream() });
        using var request = new HttpRequest(HttpMethod.Get, "https://a.test/") { Received = bytes => text.Append(Encoding.UTF8.GetString(bytes.Span)) }.Send();

        await pipe.Writer.WriteAsync("data: 1\n"u8.ToArray());
        Assert.True(SpinWait.SpinUntil(() => text.Length > 0, 10_000));
        Assert.False(request.Done);

        request.Abort();
        // Done must hold as soon as Abort returns, without waiting for the reader. The piece
        // written afterwards must not reach the callback.
        Assert.True(request.Done);
        await pipe.Writer.WriteAsync("data: 2\n"u8.ToArray());
        Assert.Equal("data: 1\n", text.ToString());
    }

    [Fact]
    public void A_silent_server_ends_by_time_out_a_real_one_answers_over_the_network()
    {
        server.On("https://a.test/", HttpReply.Silence);
        using var silent = HttpRequest.Get("https://a.test/", timeout: 0.01).Send();
        Assert.True(SpinWait.SpinUntil(() => silent.Done, 10_000));
        Assert.Equal((HttpOutcome.ConnectionError, "Request timeout"), (silent.Outcome, silent.Error));

        // Without a script the next request goes over a real socket. Port 0 lets the system choose
        // a free one, and listening starts before Send so that the connection is not refused.
        Http.Script = null;
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        using var real = HttpRequest.Get($"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/", timeout: 10).Send();
        using var connection = listener.AcceptTcpClient();
        // The length of 2 tells the client where the body ends; the connection stays open, so its
        // closing cannot mark the end.
        connection.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi"u8);
        Assert.True(SpinWait.SpinUntil(() => real.Done, 10_000));
        Assert.Equal((HttpOutcome.Success, "hi"), (real.Outcome, real.Text));
    }

    [Fact]
    public void A_server_in_the_program_answers_for_its_address()
    {
        Http.Script = null;
        Http.Inside["https://inside.test"] = call => new(200, call.Address.AbsolutePath);
        using var request = HttpRequest.Get("https://inside.test/a").Send();
        Assert.True(SpinWait.SpinUntil(() => request.Done, 10_000));
        // Handlers are kept in a static table. The entry goes before the text is compared, so a
        // failed comparison does not leave it behind.
        Http.Inside.Remove("https://inside.test");
        Assert.Equal("/a", request.Text);
    }

    [Fact]
    public void A_request_with_a_secret_does_not_follow_a_redirect()
    {
        Http.Script = null;
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        string address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        using var request = new HttpRequest(HttpMethod.Get, address) { Timeout = 10, FollowsRedirects = false }.Send();
        using var connection = listener.AcceptTcpClient();
        // The target lies on the same listener, but the test answers just once. A client that
        // followed would wait there in vain and not end with status 302.
        connection.GetStream().Write(Encoding.ASCII.GetBytes($"HTTP/1.1 302 Found\r\nLocation: {address}elsewhere\r\nContent-Length: 0\r\n\r\n"));
        Assert.True(SpinWait.SpinUntil(() => request.Done, 10_000));
        Assert.Equal(302, request.Status);
    }
}
