using System.Net;

namespace Ink;

/// <summary>Where every request of the program goes: out to the network, or to an <see cref="HttpScript"/> that answers in process.</summary>
public static class Http
{
    static readonly Lazy<HttpMessageInvoker> network = new(() => new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    }));

    /// <summary>Answers instead of the network when set.</summary>
    public static HttpScript? Script { get; set; }

    // The first request loads much of the network library: that is no work for the main thread.
    internal static Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken cancellation) =>
        Script is { } script
            ? script.Answer(message, cancellation)
            : Task.Run(() => network.Value.SendAsync(message, cancellation), cancellation);
}
