using System.Text;

namespace 青砚山;

/// <summary>锁妖塔里收着的妖灵。</summary>
public sealed class 锁妖塔数据() : 集合认证记录(认证标签.锁妖塔)
{
    public List<存档锁妖塔类> 已拥有 { get; set; } = [];

    public override string 生成集合认证内容() => new StringBuilder()
        .添加列表(已拥有, '|', "-2147483648,-1;", static (文, 项) => 文.Append($"{项.id},{项.数量};"))
        .ToString();

    public override bool 验证集合结构() =>
        已拥有 is not null && 已拥有.All(项 => 项 is { id: > 0, 数量: >= 0 }) && 已拥有.互不重复(项 => 项.id);
}
