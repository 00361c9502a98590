/*
 * Parses a server-sent event stream that arrives in arbitrary byte chunks. 收到 decodes and splits
 * lines, 处理行 collects the fields of one event, and a blank line sends a named event through 排队
 * into the shared queue. Decoder, line and event state carry over between calls, so chunks must
 * arrive in order on one instance.
 */
using System.Collections.Concurrent;
using System.Text;

namespace 青砚山;

/// <summary>把陆续到来的字节切成一段段事件。一条连接用一个；在收数据的线程上跑，只碰自己和队列。</summary>
public sealed class SSE流下载器(ConcurrentQueue<SSE帧> 输出队列)
{
    const int 最长 = 256 * 1024, 最多积压 = 100;

    readonly Decoder decoder = Encoding.UTF8.GetDecoder();
    readonly StringBuilder 文本缓冲 = new(), eventData = new();
    string? id, eventName;

    public void 收到(ReadOnlyMemory<byte> 字节)
    {
        var 字 = new char[decoder.GetCharCount(字节.Span, flush: false)];
        // flush: false keeps the bytes of a character cut by the chunk border until the next call.
        decoder.GetChars(字节.Span, 字, flush: false);
        foreach (char 一个 in 字)
        {
            if (一个 != '\n')
            {
                文本缓冲.Append(一个);
                continue;
            }
            string 行 = 文本缓冲.ToString();
            文本缓冲.Clear();
            处理行(行.EndsWith('\r') ? 行[..^1] : 行);
        }
        // Completed events are already cleared, so only the unfinished one counts.
        if (文本缓冲.Length + eventData.Length > 最长) throw new InvalidDataException("事件太长");
    }

    /// <summary>一帧里来得太多，一件件听不如从头取一遍：多出来的不要，只留一句请重取。</summary>
    void 排队(SSE帧 帧)
    {
        int 积压 = 输出队列.Count;
        // With 99 waiting the frame goes in, with 100 a 请重取 takes its place, and beyond that
        // nothing is added until the reader catches up.
        if (积压 <= 最多积压) 输出队列.Enqueue(积压 < 最多积压 ? 帧 : new(null, SSE帧.请重取, ""));
    }

    void 处理行(string 行)
    {
        if (行 == "")
        {
            if (!string.IsNullOrEmpty(eventName)) 排队(new(id, eventName, eventData.ToString()));
            (id, eventName) = (null, null);
            eventData.Clear();
            return;
        }
        // A line starting with a colon gets an empty field name and is ignored below.
        int 冒号 = 行.IndexOf(':');
        (string 字段, string 值) = 冒号 < 0 ? (行, "") : (行[..冒号], 行[(冒号 + 1)..]);
        if (值.StartsWith(' ')) 值 = 值[1..];
        switch (字段)
        {
            case "id": id = 值; break;
            case "event": eventName = 值; break;
            case "data": eventData.Append(eventData.Length > 0 ? "\n" : "").Append(值); break;
        }
    }
}
