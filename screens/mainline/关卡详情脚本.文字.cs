/*
 * Turns a stage's expected drops into hourly and per-clear text for display. The hourly rate comes
 * from the best clear time, so 45 seconds gives 80 rounds. 数字转中文 splits off the hundreds and calls
 * itself on each part: 305 becomes the text for 3, 百, 零 and the text for 5, while 310 gets no 零.
 */
using static 青砚山.关卡掉落信息;

namespace 青砚山;

/// <summary>一关的收获写成几行字。</summary>
public sealed partial class 关卡详情脚本
{
    /// <summary>没有通关记录是零。</summary>
    public static float 计算每小时循环次数(int 关卡) => 快捷_存档.存档.获取安全最快通关时长(关卡, out float 最快) ? 3600 / 最快 : 0;

    /// <summary>
    /// Without a clear record the round count is 0, so the hourly amounts come out as zero.
    /// </summary>
    public static string 获取预计离线收益文本(int 关卡)
    {
        float 轮次 = 计算每小时循环次数(关卡);
        return string.Join('\n',
        [
            "预计收益：",
            $"{战斗数值.量化((double)计算整关铜币掉落(关卡) * 轮次 * 快捷_异宝.获取铜币收益倍率())}铜币/小时",
            $"{战斗数值.量化(轮次 * 计算内力精华期望掉落数量(关卡))}内力精华/小时",
            $"{战斗数值.量化((double)轮次 * 计算异宝碎片掉落(关卡) * 快捷_异宝.获取异宝碎片收益倍率())}异宝碎片/小时",
            .. 计算经脉各颜色期望掉落数量(关卡).Select(项 => $"{物品名称(项.Key)} {轮次 * 项.Value:0}个/小时"),
        ]);
    }

    public static string 获取掉落详情文本(int 关卡) => string.Join('\n',
    [
        $"第{关卡}关掉落详情",
        获取预计离线收益文本(关卡),
        "Boss材料每次通关期望：",
        .. 计算Boss材料期望掉落数量(关卡).Select(项 => $"{物品名称(项.Key)} {项.Value:0.##}"),
    ]);

    /// <summary>一到九百九十九，别的照写。</summary>
    public static string 数字转中文(int 数字) => 数字 switch
    {
        < 1 or > 999 => $"{数字}",
        < 100 => 数值显示工具.转换中文数字(数字),
        _ => 数字转中文(数字 / 100) + "百" + (数字 % 100 is > 0 and < 10 ? "零" : "") + (数字 % 100 > 0 ? 数字转中文(数字 % 100) : ""),
    };

    /// <summary>
    /// An item without a configuration is shown by its number.
    /// </summary>
    static string 物品名称(int 物品ID) => 快捷_物品.获取物品配置(物品ID)?.名称 ?? $"物品ID{物品ID}";
}
