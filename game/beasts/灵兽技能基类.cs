namespace 青砚山;

/// <summary>一种灵兽技能。描述里的 {实际数值} 随最高通关关卡成长。</summary>
public sealed partial record 灵兽技能基类(int 技能ID, string 技能名称, 灵兽技能品质 技能品质, string 技能描述);
