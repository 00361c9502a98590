/*
 * Fills the Skins registry before the first scene, so that a panel can name a look and get the
 * code that draws it. Fixed looks go through 贴, which hands 贴图.画 the name and a variant number, 0
 * to 3, worked out from the widget's state. Looks that follow a continuous value, such as sliders
 * and progress bars, are added straight to Skins and draw from the state they are given. The
 * margin passed to Skins.Add has to match the one given to 贴图.画, and 贴 passes one value to both.
 */
using Ink;
using SkiaSharp;

namespace 青砚山.界面;

/// <summary>面板文件里 look 写的名字，各由哪个画法来画。外扩是框外的光晕和影子所占的宽度。</summary>
static class 界面皮肤
{
    [BeforeFirstScene]
    static void 登记()
    {
        // 底与框
        Skins.Add("山水", static (布, 框, _) => 夜山(布, 框, 山水画法.时令), opaque: true);
        for (int 夜 = 0; 夜 < 山水画法.夜数; 夜++)
        {
            // A for loop has one variable for all its turns. Without this copy each lambda would
            // see the value left after the loop, 夜数, instead of its own night.
            int 此夜 = 夜;
            Skins.Add($"山水.夜{夜}", (布, 框, _) => 夜山(布, 框, 此夜), opaque: true);
        }
        foreach ((string 处, uint 天色) in new[] { ("太虚", 0xFF4A30u), ("妖森腹地", 0x94C078u), ("绝岭之心", 0xC88C5Cu), ("龙宫秘地", 0x649CE0u) })
        {
            // A foreach variable is new on each turn, so capturing 天色 directly is enough here,
            // unlike in the for loop above.
            贴("山水." + 处, 0, (布, 框) => 山水画法.背景(布, 框, 色板.色(天色)), 不透明: true);
            远景("远景." + 处, 色板.色(天色));
        }
        远景("远景.妖族圣地", 色板.色(0x2E2A24));
        Skins.Add("远景", static (布, 框, _) => 山水画法.远景(布, 框), 山水画法.远景外);
        Skins.Add("暗幕", static (布, 框, _) => 面板画法.暗幕(布, 框), 山水画法.远景外);
        贴("面板", 50, 面板画法.面框);
        贴("小面板", 40, 面板画法.小面框);
        贴("题匾", 150, 面板画法.题匾);
        贴("宣纸", 20, 按下, 面板画法.宣纸);
        贴("凹槽", 4, static (布, 框) => 面板画法.凹槽(布, 框, 16));
        贴("漆条", 4, 面板画法.漆条);
        贴("墨条", 0, 面板画法.墨条);
        贴("枯笔", 30, static (布, 框) => 面板画法.枯笔(布, 框, 色板.漆暗));
        贴("霞光", 0, 面板画法.霞光);
        贴("朱印", 4, 面板画法.朱印);
        贴("小题线", 0, 面板画法.小题线);
        贴("选中行", 4, 面板画法.选中行);
        贴("选中圈", 24, 格子画法.选中圈);

        // 主界面
        贴("顶栏", 0, 主界面画法.顶栏);
        贴("底栏", 40, 主界面画法.底栏);
        贴("选中光", 0, 主界面画法.选中光);
        贴("圆月", 0, 主界面画法.圆月);
        贴("环线", 30, 主界面画法.环线);
        贴("题名", 40, 主界面画法.题名);
        贴("小红牌", 4, 主界面画法.小红牌);
        贴("头像", 20, 主界面画法.头像);
        贴("红点", 10, 条画法.红点);
        贴("金点", 10, 条画法.金点);
        贴("锁层", 0, 条画法.锁层);

        // 经脉、锁妖塔、妖族圣地
        贴("经脉图", 0, 经脉画法.图);
        贴("光身", 0, 经脉画法.光身);
        贴("灵光", 0, 经脉画法.灵光);
        贴("穴位", 0, 选中, 经脉画法.穴位);
        // Two different drawings share one look: paper when selected, a sunken slot when not. The
        // predicate's result arrives as 选中.
        贴("经脉牌", 20, 选中, static (布, 框, 选中) =>
        {
            if (选中) 面板画法.宣纸(布, 框, 按下: false);
            else 面板画法.凹槽(布, 框, 16);
        });
        贴("塔尖", 24, 锁妖塔画法.尖);
        Skins.Add("塔层", static (布, 框, 态) =>
        {
            // Rounding up keeps a faint glow visible: zero stays 0, but the smallest positive
            // value already gives level 1. With 4 levels, 0.3 becomes 1.2 and then 2.
            int 亮度 = (int)MathF.Ceiling(态.Value * 锁妖塔画法.亮度级数);
            // Each brightness level takes four consecutive numbers, one for each mix of On and
            // Pressed, so no two pictures share a number: level 2, on and pressed, is 2 * 4 + 3 =
            // 11.
            贴图.画(布, 框, 40, "塔层", 亮度 * 4 + 变体(态.On, 态.Pressed), (布, 框) => 锁妖塔画法.层(布, 框, 亮度, 态.On, 态.Pressed));
        }, 40);
        贴("灯夜", 0, 圣地画法.灯夜);
        贴("灯光", 0, 圣地画法.灯光);
        贴("灯笼", 50, 圣地画法.灯笼);
        贴("牌背", 30, 圣地画法.牌背);

        // 可按的部件
        foreach (按钮样 样 in (按钮样[])[按钮样.主, 按钮样.次, 按钮样.危, 按钮样.素])
            贴(样 + "按钮", 24, 不可用, 按下, (布, 框, 不可用, 按下) => 按钮画法.按钮(布, 框, 不可用 ? 按钮样.禁 : 样, 按下));
        贴("页签", 36, 选中, 按下, 按钮画法.页签);
        贴("开关", 12, 选中, 按下, 按钮画法.开关);
        贴("勾框", 12, 选中, 按钮画法.勾框);
        贴("选珠", 12, 选中, 按钮画法.选珠);
        贴("下拉框", 16, 按下, 按钮画法.下拉框);
        // Unlit, this draws nothing, so the background below shows through.
        贴("选项", 4, static 态 => 态.On || 态.Pressed, static (布, 框, 亮) =>
        {
            if (亮) 面板画法.选中行(布, 框);
        });
        贴("输入框", 16, static 态 => 态.Focused, 按钮画法.输入框);
        Skins.Add("指光", static (布, 框, 态) =>
        {
            if (态 is { Hovered: true, Disabled: false }) 格子画法.指光(布, 框, 态.Pressed);
        });
        // Value moves continuously, so a stored picture for each position would not pay; this and
        // the bars below draw directly.
        Skins.Add("滑条", static (布, 框, 态) => 按钮画法.滑条(布, 框, 态.Value, 态.Pressed), 10);
        Skins.Add("滚动条", static (布, 框, 态) => 按钮画法.滚动条(布, 框, 态.Value, 态.Extent, 态.Pressed));
        Skins.Add("血条", static (布, 框, 态) => 条画法.进度条(布, 框, 态.Value, 色板.色(0xEE6F55), 色板.色(0x7E1F1A)), 16);
        Skins.Add("玉条", static (布, 框, 态) => 条画法.进度条(布, 框, 态.Value, 色板.玉, 色板.玉暗), 16);

        // 横 and 纵 are the direction as a unit step, with y growing downwards: 下 is (0, 1).
        foreach ((string 边, int 横, int 纵) in new[] { ("下", 0, 1), ("上", 0, -1), ("右", 1, 0), ("左", -1, 0) })
        {
            贴("还有." + 边, 0, (布, 框) => 条画法.还有(布, 框, 横, 纵, 色板.漆暗));
            贴("纸上还有." + 边, 0, (布, 框) => 条画法.还有(布, 框, 横, 纵, 纵 < 0 ? 色板.纸亮 : 色板.纸));
        }

        // 图标，和装着图标的侧边按钮
        foreach (string 图 in 图形.全部名字)
        {
            贴("图标." + 图, 20, (布, 框) => 图形.画(布, 图, 框));
            贴("圆章." + 图, 24, 不可用, 按下, (布, 框, 不可用, 按下) =>
            {
                using SKColorFilter? 褪色 = 不可用 ? 纹样.染成(色板.色(0x8E958E)) : null;
                using var 笔 = new SKPaint { ColorFilter = 褪色 };
                // The layer gathers badge and icon first, and the colour filter is applied to the
                // finished whole at Restore. With no filter the layer is copied back unchanged.
                布.SaveLayer(笔);
                按钮画法.圆章(布, 框, 按下);
                // Taking 19% off each side leaves the icon the middle 62% of the badge.
                图形.画(布, 图, SKRect.Inflate(框, -框.Width * 0.19f, -框.Height * 0.19f), 按下 ? 0.75f : 1);
                布.Restore();
            });
        }
    }

    /// <summary>中间是另一处天地，两边也是。</summary>
    static void 远景(string 名, SKColor 天色)
    {
        // Made once and captured by the look for as long as it stays registered, so drawing code
        // must not dispose it.
        SKColorFilter 染 = 纹样.染成(天色);
        Skins.Add(名, (布, 框, _) => 山水画法.远景(布, 框, 名, 0, 染), 山水画法.远景外);
    }

    /// <summary>
    /// All nights share the name "山水" and differ by number, so "山水" and "山水.夜3" ask for the same
    /// picture when 时令 is 3.
    /// </summary>
    static void 夜山(SKCanvas 布, SKRect 框, int 夜) => 贴图.画(布, 框, 0, "山水", 夜, 夜, 山水画法.背景);

    static bool 按下(SkinState 态) => 态.Pressed;
    static bool 选中(SkinState 态) => 态.On;
    static bool 不可用(SkinState 态) => 态.Disabled;
    /// <summary>
    /// Hover is passed to 贴图.画 apart from the variant number, and gives way to pressed and
    /// disabled.
    /// </summary>
    static bool 指着(SkinState 态) => 态 is { Hovered: true, Pressed: false, Disabled: false };

    /// <summary>按屏幕像素画一次存起，以后只是贴图。</summary>
    static void 贴(string 名, float 外扩, Action<SKCanvas, SKRect> 画法, bool 不透明 = false) =>
        Skins.Add(名, (布, 框, 态) => 贴图.画(布, 框, 外扩, 名, 0, 画法, 指着(态)), 外扩, 不透明);

    /// <summary>有两种样子的。</summary>
    static void 贴(string 名, float 外扩, Func<SkinState, bool> 甲, Action<SKCanvas, SKRect, bool> 画法) =>
        贴(名, 外扩, 甲, static _ => false, (布, 框, 甲, _) => 画法(布, 框, 甲));

    /// <summary>有四种样子的。</summary>
    static void 贴(string 名, float 外扩, Func<SkinState, bool> 甲, Func<SkinState, bool> 乙, Action<SKCanvas, SKRect, bool, bool> 画法)
    {
        // The order must agree with 变体, which supplies the index: neither, 乙 alone, 甲 alone, both.
        Action<SKCanvas, SKRect>[] 各样 =
            [(布, 框) => 画法(布, 框, false, false), (布, 框) => 画法(布, 框, false, true), (布, 框) => 画法(布, 框, true, false), (布, 框) => 画法(布, 框, true, true)];
        Skins.Add(名, (布, 框, 态) => 贴图.画(布, 框, 外扩, 名, 变体(甲(态), 乙(态)), 各样[变体(甲(态), 乙(态))], 指着(态)), 外扩);
    }

    /// <summary>
    /// 甲 weighs 2 and 乙 weighs 1, so 甲 alone gives 2 and both give 3. The two-look 贴 fixes 乙 to
    /// false and so uses just 0 and 2.
    /// </summary>
    static int 变体(bool 甲, bool 乙) => (甲 ? 2 : 0) + (乙 ? 1 : 0);
}
