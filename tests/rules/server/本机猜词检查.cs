/*
 * Tests the offline word-guessing game with made-up clock times, so no test has to wait. 走到 moves
 * a game to a given moment, and only then is the current question read or answered. The tests
 * cover the word list, the ordering of similarity scores, the timing of hints and rounds, the
 * cycle through all questions and the daily limit on points.
 */
namespace 青砚山.检查;

public sealed class 本机猜词检查
{
    /// <summary>
    /// Two minutes before midnight, so that the second round, begun 90 seconds later, is revealed
    /// on the next day.
    /// </summary>
    static readonly DateTimeOffset 开始 = new(2026, 3, 1, 23, 58, 0, TimeSpan.FromHours(8));

    /// <summary>谜面和提示都不能说破，样子够说两条提示。</summary>
    [Fact]
    public void 每一题都出得了()
    {
        本机词[] 各题 = [.. 本机词库.全部.Where(static 词 => 词.谜面 != null)];
        Assert.True(各题.Length >= 200);
        Assert.Equal(各题.Length, 各题.DistinctBy(static 词 => 词.谜面).Count());
        // A riddle may not share a single character with its answer, and the answer must be 2 to 4
        // characters long.
        Assert.Empty(各题.Where(static 词 => 词.谜面!.Intersect(词.文).Any() || 词.可说的样子.Length < 3 || 词.文.Length is < 2 or > 4).Select(static 词 => 词.文));
    }

    [Theory]
    [InlineData("月亮", "月亮 圆月 星星 彩虹 高山 老虎")]
    [InlineData("臭豆腐", "臭豆腐 豆腐 炸鸡 月饼 镜子 相思")]
    [InlineData("绿茶", "绿茶 红茶 没听过的茶 面条 没听过的")]
    public void 越近的越高(string 谜底, string 由近到远)
    {
        float[] 各分 = [.. 由近到远.Split(' ').Select(猜的 => 本机词库.相似度(猜的, 本机词库.找(谜底)!))];
        Assert.Equal(100, 各分[0]);
        // Removing duplicates before sorting means that ties fail too: the scores must fall
        // strictly.
        Assert.Equal(各分.Distinct().OrderDescending(), 各分);
    }

    [Fact]
    public void 提示按时揭晓_越晚猜中积分越少_没猜中也换题_隔天重新算()
    {
        var 局 = new 本机猜词();
        走到(局, 开始);
        Assert.Equal((1, 2, 30), 看(开始));
        // Hints open every 30 seconds on top of the first two, so at 75 seconds the ones due at 30
        // and 60 are out and the next is 15 seconds away.
        Assert.Equal((1, 4, 15), 看(开始.AddSeconds(75)));
        Assert.Equal(20, 局.猜(局.谜底, 开始.AddSeconds(75)).points_awarded);
        Assert.Equal((1, 6, null), 看(开始.AddSeconds(80)));

        DateTimeOffset 第二题 = 开始.AddSeconds(90), 揭晓 = 第二题.AddMinutes(5);
        Assert.Equal((2, 2, 30), 看(第二题));
        string 没猜中的 = 局.谜底;
        Assert.Equal((2, 6, null), 看(揭晓));
        Assert.Equal((没猜中的, false, 8), (局.看题(揭晓).answer, 局.看题(揭晓).solved, 局.看题(揭晓).next_round_in_seconds));
        // The 20 points were earned before midnight; today's count is back to 0 while the running
        // total stays.
        Assert.Equal((0, 20), (局.今日积分, 局.累计积分));

        // 走开一个星期，回来是新的一题；钟往回拨也不会卡住。
        Assert.Equal((3, 2, 30), 看(揭晓.AddDays(7)));
        Assert.Equal((4, 2, 30), 看(开始));

        (int, int, int?) 看(DateTimeOffset 现在)
        {
            走到(局, 现在);
            当前题响应 题 = 局.看题(现在);
            return (题.round_id, 题.hints!.unlocked_count, 题.hints.next_hint_in_seconds);
        }
    }

    [Fact]
    public void 全部出过一遍才重来()
    {
        int 题数 = 本机词库.全部.Count(static 词 => 词.谜面 != null);
        var 局 = new 本机猜词();
        HashSet<string> 出过的 = [];
        for (int 第几 = 0; 第几 < 题数; 第几++)
        {
            // An hour is longer than the five minutes a round lasts, so each pass meets a new
            // question without a guess.
            走到(局, 开始.AddHours(第几));
            出过的.Add(局.谜底);
        }
        Assert.Equal(题数, 出过的.Count);
    }

    /// <summary>答案都知道也一样：一天至多这么多，隔天再有。</summary>
    [Fact]
    public void 每天头十题有积分()
    {
        var 局 = new 本机猜词();
        int[] 各天 = [.. Enumerable.Range(0, 2).Select(天 =>
        {
            // Half a day on is 11:58, and 30 rounds 9 seconds apart take under five minutes, so a
            // day's rounds share one date. Ten answers at 30 points give the 300 expected below.
            DateTimeOffset 早上 = 开始.AddDays(天 + 0.5);
            for (int 第几 = 0; 第几 < 30; 第几++)
            {
                走到(局, 早上.AddSeconds(第几 * 9));
                猜词响应 答 = 局.猜(局.谜底, 早上.AddSeconds(第几 * 9));
                Assert.Equal(第几 >= 10, 答.message?.Contains("得满") ?? false);
            }
            return 局.今日积分;
        })];
        Assert.Equal([300, 300], 各天);
        Assert.Equal((600, 60), (局.累计积分, 局.累计答对));
    }

    static void 走到(本机猜词 局, DateTimeOffset 现在) => 局.走到(DateOnly.FromDateTime(现在.DateTime), 现在, 10001);
}
