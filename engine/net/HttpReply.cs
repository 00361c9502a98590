using System.Net;
using System.Text;

namespace Ink;

/// <summary>What a server in this program says, or how it fails.</summary>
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

    internal async Task<HttpResponseMessage> Respond(CancellationToken cancellation)
    {
        if (ReferenceEquals(this, Silence)) await Task.Delay(Timeout.Infinite, cancellation).ConfigureAwait(false);
        if (Fault != null) throw new HttpRequestException(Fault);

        var response = new HttpResponseMessage((HttpStatusCode)Status)
        {
            Content = Body is { } stream ? new StreamContent(stream) : new ByteArrayContent(Encoding.UTF8.GetBytes(Text)),
        };
        foreach (var (name, value) in Headers)
            if (!response.Headers.TryAddWithoutValidation(name, value))
                response.Content.Headers.TryAddWithoutValidation(name, value);
        return response;
    }
}
