/*
 * Holds the visible side of the enemy: partial methods that fill in its own events, and public
 * ones for others such as 角色 and 战斗状态条显示. 登场 and 开始倒下 swap two mesh effects on the same node, 待机
 * while it lives and 碎裂 once it falls. In between, hits push 待机 and colour 闪光, while gains and
 * ailments go out through 特效.冒出.
 */
using Ink;
using SkiaSharp;

namespace 青砚山;

/// <summary>敌人让人看到的：登场、挨打、出手、碎裂。</summary>
public sealed partial class 敌人
{
    const float 首领放大 = 1.18f, 墨影放大 = 1.25f;

    static readonly SKColorF 霜蓝 = new(0.5f, 0.85f, 1, 0.34f);

    怪物待机网格形变 待机 => Node.Get<怪物待机网格形变>()!;
    死亡碎裂 碎裂 => Node.Get<死亡碎裂>()!;
    图像闪光 闪光 => Node.Get<图像闪光>()!;

    /// <summary>首领身后的红光和墨影。</summary>
    public Image 煞气 { get; set; } = null!;
    public Image Boss墨影图片 { get; set; } = null!;

    /// <summary>主角在右边是一，在左边是负一。</summary>
    float 主角方向 => 战场.角色脚本.身形.WorldPosition.X >= Node.WorldPosition.X ? 1 : -1;

    /// <summary>
    /// Undoes what 开始倒下 switched: shatter off, idle motion and health bar on.
    /// </summary>
    partial void 登场(float 放大)
    {
        (碎裂.Enabled, 待机.Enabled, 血条.Node.Active) = (false, true, true);
        Node.Scale = new(是Boss ? 首领放大 * 放大 : 放大);
        Boss墨影图片.Node.Scale = new(墨影放大 * 放大);
        煞气.Node.Active = Boss墨影图片.Node.Active = 是Boss;
        (煞气.Sprite, Boss墨影图片.Sprite) = (光影.煞气, 本体图片.Sprite);
        // 从暗影里显出来
        闪光.闪(new SKColorF(0.03f, 0.06f, 0.08f), 是Boss ? 1.2f : 0.35f);
        if (是Boss) 战场.横幅.播放("<size=190>警  告</size>\nBOSS 来袭", 字色: new(1, 0.23f, 0.14f), 边色: new(0.85f, 0.08f, 0.04f), 搏动: 7);
    }

    partial void 变强()
    {
        // Away from the hero: with him on the right 主角方向 is 1 and the push is -2.4, to the left.
        待机.推(-主角方向 * 2.4f);
        闪光.闪(new SKColorF(1, 0.12f, 0.05f, 0.55f), 0.35f);
    }

    partial void 播放受击动画(long 伤害量)
    {
        if (伤害量 < 1 || 已进入死亡流程 || !战斗画面.有人看) return;
        按钮音效服务.播放受击音效();
        待机.推(-主角方向 * 1.1f);
        闪光.闪(new SKColorF(1, 0.5f, 0.32f, 0.45f), 0.16f);
    }

    partial void 显示伤害(战斗伤害反馈信息 反馈)
    {
        战场.飘字.伤害(Node, 反馈);
        // The number is asked for whatever the source; 出招.打中 follows just for these three and with
        // somebody watching.
        if (反馈.来源 is 战斗伤害反馈来源.普通 or 战斗伤害反馈来源.技能 or 战斗伤害反馈来源.直接 && 战斗画面.有人看) 战场.出招.打中(反馈);
    }

    partial void 显示恢复(long 数量, bool 吸血)
    {
        战场.飘字.恢复(Node, 数量, 吸血, 数据.最大生命);
        得到(吸血 ? "吸血" : "治疗");
    }

    partial void 护盾变化处理(long 变化)
    {
        战场.飘字.护盾(Node, 变化, 数据.最大生命);
        // A shield being worn down shows its number but no glow.
        if (变化 > 0) 得到("护盾");
    }

    /// <summary>和主角得到时一个样子，罩得住他的身子。</summary>
    void 得到(string 什么) => 特效.冒出("加身/" + 什么, Node, 0, 放大: 2);

    /// <summary>身上冒出一阵火、毒或霜。</summary>
    public void 冒出(string 什么) => 特效.冒出(什么, Node, 0.45f);

    /// <summary>被火光、雷光、毒光照着。</summary>
    public void 染上(SKColorF 光)
    {
        // A falling enemy keeps the white flash of 开始倒下 instead of being recoloured.
        if (!已进入死亡流程) 闪光.闪(光.WithAlpha(0.38f), 0.13f);
    }

    /// <summary>比平常重得多的一下：踉跄，脚下震起尘土。</summary>
    public void 挨重击()
    {
        待机.推(-主角方向 * 2.6f);
        特效.冒出("加身/重击", Node, 0);
    }

    /// <summary>冻住了：一身霜蓝，一动不动。</summary>
    public void 结冰(bool 冻住) => (待机.冻住, 闪光.底光) = (冻住, 冻住 ? 霜蓝 : default);

    /// <summary>打中了主角。</summary>
    public void 扑上去() => 待机.推(主角方向 * 1.6f);

    partial void 开始倒下()
    {
        if (!Screen.Watched) return;
        if (是Boss) 战场.横幅.收起();
        闪光.闪(SKColors.White, 0.3f);
        (待机.Enabled, 碎裂.Enabled, 血条.Node.Active) = (false, true, false);
        煞气.Node.Active = Boss墨影图片.Node.Active = false;
    }
}
