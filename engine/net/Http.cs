using System.Net;

namespace Ink;

/// <summary>Where every request of the program goes: out to the network, or to a server that answers in process.</summary>
public static class Http
{
    static readonly Lazy<HttpMessageInvoker> network = new(() => Network(redirects: true)), strict = new(() => Network(redirects: false));

    /// <summary>Answers instead of everything else when set.</summary>
    public static HttpScript? Script { get; set; }

    /// <summary>Servers that live in this program, by the start of their addresses. They are called beside the frames, several times at once.</summary>
    public static Dictionary<string, Func<HttpCall, HttpReply>> Inside { get; } = [];

    // The first request loads much of the network library: that is no work for the main thread.
    internal static Task<HttpResponseMessage> Send(HttpRequestMessage message, bool redirects, CancellationToken cancellation)
    {
        if (Script is { } script) return script.Answer(message, cancellation);
        foreach ((string start, Func<HttpCall, HttpReply> server) in Inside)
            if (message.RequestUri!.AbsoluteUri.StartsWith(start, StringComparison.Ordinal))
                return Task.Run(async () => await server(await HttpCall.Read(message, cancellation)).Respond(cancellation), cancellation);
        return Task.Run(() => (redirects ? network : strict).Value.SendAsync(message, cancellation), cancellation);
    }

    static HttpMessageInvoker Network(bool redirects) => new(new SocketsHttpHandler
    {
        AllowAutoRedirect = redirects,
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    });
}
