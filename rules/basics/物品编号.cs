/*
 * Names the item numbers as compile-time constants, grouped by kind. The groups run in ascending
 * order from 21 to 161, and 64 is not used. Nothing here stops two names from sharing a number, so
 * check for a clash when adding one. The groups are packed closely, so a new item usually cannot
 * sit beside its kind and has to take a number above 161.
 */
namespace 青砚山;

/// <summary>物品的编号，与物品表一一对应。编号写进存档，只添不改。</summary>
public static class 物品编号
{
    // 袋子与箱子
    public const int 黄水晶 = 21;
    public const int 粉水晶 = 22;
    public const int 绿水晶 = 23;
    /// <summary>
    /// Copper, 异宝 and energy containers come in threes of small bag, large bag and box, so the same
    /// size is 3 apart: 24, 27, 30.
    /// </summary>
    public const int 小铜币袋子 = 24;
    public const int 大铜币袋子 = 25;
    public const int 铜币箱子 = 26;
    public const int 小异宝袋子 = 27;
    public const int 大异宝袋子 = 28;
    public const int 异宝箱子 = 29;
    public const int 小能量袋子 = 30;
    public const int 大能量袋子 = 31;
    public const int 能量箱子 = 32;
    /// <summary>
    /// This kind has four bag sizes and no box, which breaks the pattern of three.
    /// </summary>
    public const int 小妖晶袋子 = 33;
    public const int 妖晶袋子 = 34;
    public const int 大妖晶袋子 = 35;
    public const int 特大妖晶袋子 = 36;
    /// <summary>
    /// The number is 37 plus the 品质 value, from 0 to 3; there is no box for 帝品.
    /// </summary>
    public const int 凡品妖灵箱子 = 37;
    public const int 玄品妖灵箱子 = 38;
    public const int 天品妖灵箱子 = 39;
    public const int 仙品妖灵箱子 = 40;

    // 书、决与石
    public const int 凡品技能书 = 41;
    public const int 玄品技能书 = 42;
    public const int 天品技能书 = 43;
    public const int 仙品技能书 = 44;
    /// <summary>
    /// The three grades follow the order of 灵兽技能品质, so 超级 is 45 + 2 = 47.
    /// </summary>
    public const int 普通兽决 = 45;
    public const int 高级兽决 = 46;
    public const int 超级兽决 = 47;
    public const int 破限石 = 48;
    public const int 圣地门票 = 49;
    public const int 妖市石 = 50;

    // 灵兽蛋
    public const int 一技能灵兽蛋 = 51;
    public const int 二技能灵兽蛋 = 52;
    public const int 三技能灵兽蛋 = 53;
    public const int 四技能灵兽蛋 = 54;
    public const int 五技能灵兽蛋 = 55;
    public const int 六技能灵兽蛋 = 56;
    public const int 七技能灵兽蛋 = 57;

    // 命魂，一色一种
    public const int 白色命魂 = 58;
    public const int 绿色命魂 = 59;
    public const int 蓝色命魂 = 60;
    public const int 紫色命魂 = 61;
    public const int 黄色命魂 = 62;
    public const int 红色命魂 = 63;

    // 炼丹材料
    public const int 赤芒草 = 65;
    public const int 厚土参 = 66;
    public const int 凝露花 = 67;
    public const int 石皮藤 = 68;
    public const int 固元根 = 69;
    public const int 玄龟苔 = 70;
    public const int 长生菌 = 71;
    public const int 寒潭莲 = 72;
    public const int 破甲棘 = 73;
    public const int 河心沙参 = 74;
    public const int 裂地根 = 75;
    public const int 锁心果 = 76;
    public const int 战骨花 = 77;
    public const int 火鸦藤 = 78;
    public const int 烈阳椒 = 79;
    public const int 鸿蒙芝 = 80;
    public const int 黄泉水仙 = 81;
    public const int 不死木心 = 82;
    public const int 雷击木 = 83;
    public const int 铁骨藤 = 84;
    public const int 幽冥苔 = 85;
    public const int 金线莲 = 86;
    public const int 坠星草 = 87;
    public const int 武火莲 = 88;
    public const int 紫气兰 = 89;
    public const int 千机藤 = 90;
    public const int 凰羽梧桐叶 = 91;
    public const int 万灵果 = 92;
    public const int 融灵雪莲 = 93;
    public const int 轮回花 = 94;
    public const int 造化青莲 = 95;
    public const int 归宗菩提子 = 96;
    public const int 星叶草 = 97;
    public const int 冰髓晶 = 98;
    public const int 天晶碧龙泉 = 99;
    public const int 魔渊两极莲 = 100;
    public const int 阴阳造化果 = 101;
    public const int 太古龙元晶 = 102;

    // 丹药
    public const int 天极丹 = 103;
    public const int 地魄丹 = 104;
    public const int 淬体丹 = 105;
    public const int 静心丹 = 106;
    public const int 固元丹 = 107;
    public const int 增寿丹 = 108;
    public const int 玄冰丹 = 109;
    public const int 玄水丹 = 110;
    public const int 土河丹 = 111;
    public const int 御心丹 = 112;
    public const int 战神丹 = 113;
    public const int 烈火丹 = 114;
    public const int 雷霆正脉丹 = 115;
    public const int 雷霆正体丹 = 116;
    public const int 金罡护体丹 = 117;
    public const int 万道盛极丹 = 118;
    public const int 清木养脉丹 = 119;
    public const int 碧霞养灵丹 = 120;
    public const int 幽冥炼体丹 = 121;
    public const int 幽冥炼脉丹 = 122;
    public const int 星辰无妄丹 = 123;
    public const int 武极神火丹 = 124;
    public const int 紫气裂空丹 = 125;
    public const int 沧溟千机丹 = 126;
    public const int 诸天融灵丹 = 127;
    public const int 黄泉不死丹 = 128;
    public const int 仙凰稳固丹 = 129;
    public const int 黑龙避甲丹 = 130;
    public const int 阴阳轮回丹 = 131;
    public const int 鸿蒙造化丹 = 132;
    public const int 万道归宗丹 = 133;

    // 锻造与神迹
    public const int 强化石 = 134;
    public const int 洗练石 = 135;
    public const int 魔盒 = 136;
    public const int 神迹加速卷 = 137;

    // 附魔石，一种属性一块
    public const int 物攻附魔石 = 138;
    public const int 法攻附魔石 = 139;
    public const int 物穿附魔石 = 140;
    public const int 法穿附魔石 = 141;
    public const int 物攻增幅附魔石 = 142;
    public const int 法攻增幅附魔石 = 143;
    public const int 物穿增幅附魔石 = 144;
    public const int 法穿增幅附魔石 = 145;
    public const int 物理暴击附魔石 = 146;
    public const int 法术暴击附魔石 = 147;
    public const int 物理爆伤附魔石 = 148;
    public const int 法术爆伤附魔石 = 149;
    /// <summary>
    /// Health and the two defences follow in threes, and the percentage version is 3 higher: 150
    /// pairs with 153.
    /// </summary>
    public const int 生命附魔石 = 150;
    public const int 物防附魔石 = 151;
    public const int 法防附魔石 = 152;
    public const int 生命增幅附魔石 = 153;
    public const int 物防增幅附魔石 = 154;
    public const int 法防增幅附魔石 = 155;

    // 其他
    public const int 能量石 = 156;
    /// <summary>
    /// The number is 157 plus the 品质 value, and here 帝品 is included: 157 + 4 = 161.
    /// </summary>
    public const int 凡品材料箱子 = 157;
    public const int 玄品材料箱子 = 158;
    public const int 天品材料箱子 = 159;
    public const int 仙品材料箱子 = 160;
    public const int 帝品材料箱子 = 161;
}
