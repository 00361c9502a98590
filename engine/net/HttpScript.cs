using System.Net;
using System.Text;

namespace Ink;

/// <summary>A request as a scripted server sees it.</summary>
public sealed record HttpCall(string Method, Uri Address, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    public string Text => Encoding.UTF8.GetString(Body);
}

/// <summary>What a scripted server says, or how it fails.</summary>
public sealed record HttpReply(int Status = 200, string Text = "")
{
    public Dictionary<string, string> Headers { get; init; } = [];

    /// <summary>The body when it is no text, or one that arrives piece by piece.</summary>
    public Stream? Body { get; init; }

    /// <summary>The connection fails with this text.</summary>
    public string? Fault { get; init; }

    /// <summary>Nothing ever comes back: the request ends by time-out or abort.</summary>
    public static HttpReply Silence { get; } = new();

    public static HttpReply Unreachable { get; } = new() { Fault = "Cannot connect to destination host" };
}

/// <summary>
/// Answers requests in process and at once: a server of one's own for checks and for play without a network.
/// Of several rules the first whose start of address fits answers; without one the host is unreachable.
/// </summary>
public sealed class HttpScript
{
    readonly List<(string Start, Func<HttpCall, HttpReply> Reply)> rules = [];

    /// <summary>Every request so far, in order.</summary>
    public List<HttpCall> Calls { get; } = [];

    public HttpScript On(string addressStart, Func<HttpCall, HttpReply> reply)
    {
        rules.Add((addressStart, reply));
        return this;
    }

    public HttpScript On(string addressStart, HttpReply reply) => On(addressStart, _ => reply);

    internal async Task<HttpResponseMessage> Answer(HttpRequestMessage message, CancellationToken cancellation)
    {
        var headers = message.Headers.NonValidated.Concat(message.Content?.Headers.NonValidated ?? default)
            .ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase);
        var body = message.Content == null ? [] : await message.Content.ReadAsByteArrayAsync(cancellation).ConfigureAwait(false);
        var call = new HttpCall(message.Method.Method, message.RequestUri!, headers, body);
        Calls.Add(call);

        var rule = rules.Find(rule => call.Address.AbsoluteUri.StartsWith(rule.Start, StringComparison.Ordinal));
        var reply = rule.Reply?.Invoke(call) ?? HttpReply.Unreachable;
        if (ReferenceEquals(reply, HttpReply.Silence)) await Task.Delay(System.Threading.Timeout.Infinite, cancellation).ConfigureAwait(false);
        if (reply.Fault != null) throw new HttpRequestException(reply.Fault);

        var response = new HttpResponseMessage((HttpStatusCode)reply.Status)
        {
            Content = reply.Body is { } stream ? new StreamContent(stream) : new ByteArrayContent(Encoding.UTF8.GetBytes(reply.Text)),
        };
        foreach (var (name, value) in reply.Headers)
            if (!response.Headers.TryAddWithoutValidation(name, value))
                response.Content.Headers.TryAddWithoutValidation(name, value);
        return response;
    }
}
