namespace 青砚山;

/// <summary>一条经脉。</summary>
/// <param name="所需经脉颜色">升级要花的四种命魂。</param>
/// <param name="阶段单级基础值">头十级每级加多少；每过十级多一份。</param>
/// <param name="突破基础值">第一次突破加多少；第几次突破就是几份。</param>
public sealed partial record 经脉升级配置(
    int ID, string 名称, 属性列表 属性类型, float 阶段单级基础值, float 突破基础值,
    IReadOnlyList<经脉颜色> 所需经脉颜色);
