namespace 青砚山;

/// <summary>词库里的一个词：从粗到细归在哪里，一个字一个字写着它是什么样子。有谜面的才拿来出题。</summary>
sealed record 本机词(string 文, string 根, string 大类, string 小类, string 样子, string? 谜面)
{
    /// <summary>能拿来提示的样子：不重复，也不说出谜底里的字。</summary>
    public char[] 可说的样子 => [.. 样子.Except(文)];
}
