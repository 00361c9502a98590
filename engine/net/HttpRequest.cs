using System.Text;

namespace Ink;

/// <summary>
/// One HTTP request. It runs beside the frames; the main thread looks at <see cref="Done"/> and then reads the answer:
/// <c>using var request = HttpRequest.Get(address).Send(); yield return Wait.Until(() => request.Done);</c>
/// </summary>
public sealed class HttpRequest(HttpMethod method, string address) : IDisposable
{
    const int ChunkSize = 4096;

    /// <summary>Room for what a program asks of a server; only files are longer.</summary>
    public const int UsualMaxBytes = 256 * 1024;

    readonly CancellationTokenSource cancellation = new();
    Answer? answer;

    public string Address => address;
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[]? Body { get; init; }

    /// <summary>Seconds until an unfinished request fails; 0 waits for ever.</summary>
    public double Timeout { get; init; }

    /// <summary>A longer answer is a data error. Streams have no limit.</summary>
    public int MaxBytes { get; init; } = UsualMaxBytes;

    /// <summary>Whether an answer may send the request on to another address. Not for one that carries a secret.</summary>
    public bool FollowsRedirects { get; init; } = true;

    /// <summary>Takes the body piece by piece as it arrives, off the main thread; nothing is kept in <see cref="Bytes"/> then.</summary>
    public Action<ReadOnlyMemory<byte>>? Received { get; init; }

    public bool Done => Volatile.Read(ref answer) != null;
    public HttpOutcome Outcome => answer?.Outcome ?? HttpOutcome.Running;
    public bool Succeeded => Outcome == HttpOutcome.Success;

    /// <summary>The HTTP status, 0 when there was no answer.</summary>
    public long Status => answer?.Status ?? 0;

    /// <summary>What went wrong, empty after a success.</summary>
    public string Error => answer?.Error ?? "";
    public byte[] Bytes => answer?.Body ?? [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>A header of the answer, whatever its status; null when there is none.</summary>
    public string? Header(string name) => answer?.Headers.GetValueOrDefault(name);

    public static HttpRequest Get(string address, double timeout = 0) => new(HttpMethod.Get, address) { Timeout = timeout };

    public static HttpRequest PostJson(string address, string json, double timeout = 0) =>
        new(HttpMethod.Post, address) { Body = Encoding.UTF8.GetBytes(json), Timeout = timeout, Headers = { ["Content-Type"] = "application/json" } };

    public HttpRequest Send()
    {
        _ = Run();
        return this;
    }

    /// <summary>Ends the request now; an answer that still arrives is dropped.</summary>
    public void Abort()
    {
        if (Finish(new(HttpOutcome.ConnectionError, 0, "Request aborted"))) cancellation.Cancel();
    }

    public void Dispose() => Abort();

    bool Finish(Answer end) => Interlocked.CompareExchange(ref answer, end, null) == null;

    async Task Run()
    {
        Answer received = new(HttpOutcome.ConnectionError, 0, "");
        try
        {
            if (Timeout > 0) cancellation.CancelAfter(TimeSpan.FromSeconds(Timeout));
            using var message = Message();
            using var response = await Http.Send(message, FollowsRedirects, cancellation.Token).ConfigureAwait(false);
            received = received with { Status = (long)response.StatusCode, Headers = HeadersOf(response) };
            var body = await ReadBody(response).ConfigureAwait(false);
            Finish(received.Status < 400
                ? received with { Outcome = HttpOutcome.Success, Body = body }
                : received with { Outcome = HttpOutcome.ProtocolError, Body = body, Error = $"HTTP/1.1 {received.Status} {response.ReasonPhrase}" });
        }
        catch (OperationCanceledException)
        {
            Finish(received with { Error = "Request timeout" });
        }
        catch (Exception error) when (error is HttpRequestException or IOException)
        {
            Finish(received with { Error = error.Message });
        }
        catch (Exception error)
        {
            Finish(received with { Outcome = HttpOutcome.DataError, Error = error.Message });
        }
    }

    HttpRequestMessage Message()
    {
        var message = new HttpRequestMessage(method, address);
        if (Body != null) message.Content = new ByteArrayContent(Body);
        foreach (var (name, value) in Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    static Dictionary<string, string> HeadersOf(HttpResponseMessage response)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated))
            headers[name] = values.ToString();
        return headers;
    }

    async Task<byte[]> ReadBody(HttpResponseMessage response)
    {
        using var stream = await response.Content.ReadAsStreamAsync(cancellation.Token).ConfigureAwait(false);
        using var whole = new MemoryStream();
        var chunk = new byte[ChunkSize];
        while (await stream.ReadAsync(chunk, cancellation.Token).ConfigureAwait(false) is > 0 and var length)
        {
            if (Done) break;
            if (Received != null) Received(chunk.AsMemory(0, length));
            else if (whole.Length + length > MaxBytes) throw new InvalidDataException($"The answer is longer than {MaxBytes} bytes");
            else whole.Write(chunk, 0, length);
        }
        return whole.ToArray();
    }

    record Answer(HttpOutcome Outcome, long Status, string Error)
    {
        public byte[] Body { get; init; } = [];
        public Dictionary<string, string> Headers { get; init; } = [];
    }
}
