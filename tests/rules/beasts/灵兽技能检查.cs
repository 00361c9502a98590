/*
 * Descriptions show the bonus for the current progress, with the formula only where it grows:
 * 600+18*100 is 2400, and 50%+33*1% is 83%.
 */
namespace 青砚山.检查;

public class 灵兽技能检查
{
    [Theory]
    [InlineData("高·物攻", 0, "物理攻击+600（600+18*最高通关关卡）")]
    [InlineData("高·物攻", 100, "物理攻击+2400（600+18*最高通关关卡）")]
    [InlineData("高·增伤", 33, "增伤+83%（50%+1%*最高通关关卡）")]
    [InlineData("初·吸血", 100, "吸血强度+10%")]
    [InlineData("超·涅槃", 100, "战斗中，人物死亡后可复活一次，并恢复50%的生命值")]
    public void 描述写明此刻加多少(string 名称, int 最高通关, string 描述) =>
        Assert.Equal(描述, 灵兽技能名录.全部.Single(技能 => 技能.技能名称 == 名称).获取显示描述(最高通关));
}
