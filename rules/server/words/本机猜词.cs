/*
 * Holds one player's current round and score totals, with the clock passed in by the caller. 走到
 * must run before reading or guessing, since it resets the day and draws a new round; 猜 records
 * and scores, and the 看 methods build replies. 结算时间 becomes the solve time once the word is
 * guessed, so solving and running out of time share one path.
 */
namespace 青砚山;

/// <summary>一个账号的猜词：眼前这一题，今天和一直以来的成绩。</summary>
sealed class 本机猜词
{
    const int 提示总数 = 6, 开题提示数 = 2;

    static readonly TimeSpan 一题时长 = TimeSpan.FromMinutes(5), 提示间隔 = TimeSpan.FromSeconds(30), 看谜底时长 = TimeSpan.FromSeconds(8);

    /// <summary>积分换得到妖晶才换得到的，所以和广告一样，每天只有头几次给：至多三百分，抵三段妖晶广告。</summary>
    const int 每天有积分的题数 = 10;

    /// <summary>看了几条提示才猜中，各得多少积分。</summary>
    static readonly Dictionary<int, int> 各得积分 = new() { [2] = 30, [3] = 25, [4] = 20, [5] = 15, [6] = 10 };

    public int 题号 { get; set; }
    public string 谜底 { get; set; } = "";
    public DateTimeOffset 出题时间 { get; set; }
    public DateTimeOffset? 猜中时间 { get; set; }
    public int 本题积分 { get; set; }
    public List<string> 猜过的 { get; set; } = [];
    /// <summary>这一题变了几次。</summary>
    public int 修订 { get; set; }

    public DateOnly 日期 { get; set; }
    public int 今日答对 { get; set; }
    public int 今日积分 { get; set; }
    public int 累计答对 { get; set; }
    public int 累计积分 { get; set; }

    /// <summary>
    /// `??` binds more loosely than `+`: this is the solve time or, failing that, the start plus
    /// five minutes.
    /// </summary>
    DateTimeOffset 结算时间 => 猜中时间 ?? 出题时间 + 一题时长;
    /// <summary>
    /// Relies on 走到 having chosen a word that the library knows.
    /// </summary>
    本机词 谜底词 => 本机词库.找(谜底)!;

    public bool 已结算(DateTimeOffset 现在) => 现在 >= 结算时间;

    /// <summary>日子到了换日子，题目到了换题目。没人玩的时候不出题，来了才出。</summary>
    public void 走到(DateOnly 今天, DateTimeOffset 现在, int 玩家ID)
    {
        if (日期 != 今天) (日期, 今日答对, 今日积分) = (今天, 0, 0);
        // A round is kept while its word is in the library, the clock has not gone back before its
        // start, and the answer's 8 seconds on show are not over. Unsolved from 12:00:00, it
        // settles at 12:05:00 and gives way at 12:05:08.
        if (本机词库.找(谜底) != null && 现在 >= 出题时间 && 现在 < 结算时间 + 看谜底时长) return;
        (谜底, 出题时间, 猜中时间, 本题积分, 修订) = (选题(题号++, 玩家ID), 现在, null, 0, 0);
        猜过的.Clear();
    }

    /// <summary>每人的次序不同，全部出过一遍才会重来。</summary>
    static string 选题(int 第几题, int 玩家ID)
    {
        string[] 各题 = [.. 本机词库.全部.Where(static 词 => 词.谜面 != null).Select(static 词 => 词.文)];
        // The seed is the player id plus the number of finished cycles, so the order can be
        // recomputed instead of stored and stays fixed for a whole cycle. With 100 words, 第几题 205
        // falls in cycle 2 and takes index 5.
        new Random(玩家ID + (第几题 / 各题.Length)).Shuffle(各题);
        return 各题[第几题 % 各题.Length];
    }

    public 猜词响应 猜(string 词, DateTimeOffset 现在)
    {
        // 猜过 is read before the word is added, otherwise each guess would look like a repeat.
        bool 猜过 = 猜过的.Contains(词), 猜中 = 词 == 谜底;
        if (!猜过)
        {
            猜过的.Add(词);
            修订++;
        }
        if (猜中)
        {
            // 提示数 must be read before 猜中时间 is set: a solved round counts as settled and would
            // report all 6 hints, the lowest award. Solved after 70 seconds, 4 hints are out and
            // 20 points are given. 今日答对 is tested before its increment, so the first ten solves of
            // a day score.
            本题积分 = 今日答对 < 每天有积分的题数 ? 各得积分[提示数(现在)] : 0;
            猜中时间 = 现在;
            今日答对++;
            累计答对++;
            今日积分 += 本题积分;
            累计积分 += 本题积分;
        }
        float 相似度 = 本机词库.相似度(词, 谜底词);
        string? 话 = 猜中 && 本题积分 == 0 ? $"猜中了！答案：{词}\n今天的积分已经得满，明天再来"
            : 猜过 ? $"「{词}」猜过了，相似度：{相似度:0.0}%" : null;
        return new(猜中, 本机词库.找(词) != null, 词, round_changed: false, 相似度, 话,
            points_awarded: 本题积分, round_rank: 猜中 ? 1 : 0, 猜词榜());
    }

    public 当前题响应 看题(DateTimeOffset 现在)
    {
        bool 结算了 = 已结算(现在);
        string[] 各条 = 提示(谜底词);
        return new(题号, 结算了 ? "solved_pending_next" : "active", 猜中时间 != null, 结算了 ? 谜底 : null, 多少秒(结算了 ? 结算时间 + 看谜底时长 : 结算时间, 现在),
            今日答对, 今日积分, $"{本机词库.全部.Count}词",
            new([.. 各条.Take(提示数(现在)).Select(static 文 => new 提示项(文))], 提示数(现在), 下一条(现在)),
            猜词榜(), 猜中时间 == null ? null : new(rank: 1, 本题积分));
    }

    public 游戏状态响应 看状态(DateTimeOffset 现在)
    {
        当前题响应 题 = 看题(现在);
        return new(题.round_id, 题.status, 题.player_today_correct_count, 题.player_today_points, 提示数(现在), 下一条(现在), 题.round_award);
    }

    /// <summary>猜过的词，近的在前。</summary>
    public 猜词排行项[] 猜词榜() =>
        [.. 猜过的.Select(词 => new 猜词排行项(词, 本机词库.相似度(词, 谜底词))).OrderByDescending(static 项 => 项.similarity_percent).Take(8)];

    /// <summary>谜底揭晓了，提示也全揭晓。</summary>
    int 提示数(DateTimeOffset 现在) =>
        已结算(现在) ? 提示总数 : Math.Clamp(开题提示数 + (int)((现在 - 出题时间) / 提示间隔), 开题提示数, 提示总数);

    /// <summary>
    /// After 70 seconds 4 hints are out, so the fifth is due at (4 - 2 + 1) × 30 = 90 seconds and
    /// 20 is returned. Null means no hint is left.
    /// </summary>
    int? 下一条(DateTimeOffset 现在) =>
        提示数(现在) == 提示总数 ? null : 多少秒(出题时间 + ((提示数(现在) - 开题提示数 + 1) * 提示间隔), 现在);

    /// <summary>
    /// Rounds up, so a fraction of a second still shows as 1.
    /// </summary>
    static int 多少秒(DateTimeOffset 到, DateTimeOffset 现在) => (int)Math.Ceiling((到 - 现在).TotalSeconds);

    /// <summary>
    /// Order matters, because callers reveal a prefix of this array, and its length must match
    /// 提示总数. The numeral string is indexed by word length, so a riddle word may have at most six
    /// characters.
    /// </summary>
    static string[] 提示(本机词 词) =>
    [
        词.谜面!,
        $"{"零一两三四五六"[词.文.Length]}个字，说的是{词.大类}",
        $"沾边的字：{string.Join('、', 词.可说的样子.Take(2))}",
        $"归在「{词.小类}」一类",
        $"也沾边：{string.Join('、', 词.可说的样子.Skip(2))}",
        $"头一个字是「{词.文[0]}」",
    ];
}
