/*
 * Turns an outgoing request message into plain values for a server function in this process, with
 * the whole body read into memory first.
 */
using System.Text;

namespace Ink;

/// <summary>A request as a server in this program sees it.</summary>
public sealed record HttpCall(string Method, Uri Address, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    public string Text => Encoding.UTF8.GetString(Body);

    internal static async Task<HttpCall> Read(HttpRequestMessage message, CancellationToken cancellation)
    {
        // .NET keeps content headers such as Content-Type apart from the request's; both land in
        // one lookup that ignores case.
        var headers = message.Headers.NonValidated.Concat(message.Content?.Headers.NonValidated ?? default)
            .ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase);
        byte[] body = message.Content == null ? [] : await message.Content.ReadAsByteArrayAsync(cancellation).ConfigureAwait(false);
        return new(message.Method.Method, message.RequestUri!, headers, body);
    }
}
