namespace Ink;

/// <summary>
/// Answers requests in process and at once: a server of one's own for checks.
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
        HttpCall call = await HttpCall.Read(message, cancellation).ConfigureAwait(false);
        Calls.Add(call);
        var rule = rules.Find(rule => call.Address.AbsoluteUri.StartsWith(rule.Start, StringComparison.Ordinal));
        HttpReply reply = rule.Reply?.Invoke(call) ?? HttpReply.Unreachable;
        return await reply.Respond(cancellation).ConfigureAwait(false);
    }
}
