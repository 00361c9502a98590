using Ink;

namespace 青砚山;

/// <summary>三套装备，点哪套穿哪套。</summary>
public sealed class 装备栏切换按钮 : Behaviour
{
    static readonly string[] 各套 = ["第一套装备", "第二套装备", "第三套装备"];

    改动哨 装备改动;

    static 装备数据? 装备 => 存档系统.实例?.数据?.装备;

    protected override void OnFirstFrame()
    {
        for (int i = 0; i < 各套.Length; i++)
        {
            int 套 = i;
            Node.Find<Toggle>(各套[i])!.Changed = 打开 =>
            {
                if (打开) 装备?.切换套装(套);
            };
        }
    }

    protected override void OnUpdate()
    {
        if (!装备改动.变了(装备)) return;
        for (int i = 0; i < 各套.Length; i++) Node.Find<Toggle>(各套[i])!.SetSilently(i == 装备?.当前使用的装备套索引);
    }
}
