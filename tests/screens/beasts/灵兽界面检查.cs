/*
 * Walks the spirit beast screens by pressing their buttons: skill books, forgetting, deploying,
 * locking, releasing and merging. Each test fills the save's beast list through one helper, opens
 * a panel, and then compares the widgets with the live beast objects. The order of that list
 * matters, because rows are picked by position and deploying a beast moves it to the front. The
 * two longest tests end by checking that the save is still intact.
 */
using Ink;

namespace 青砚山.检查;

/// <summary>像玩家一样走一遍灵兽的界面。</summary>
public sealed class 灵兽界面检查 : IDisposable
{
    readonly 界面环境 环境 = new();

    public void Dispose() => 环境.Dispose();

    static 灵兽数据 灵兽 => 快捷_存档.存档.灵兽;

    /// <summary>
    /// Adds the beast straight to the save's list and so has to refresh the collection's
    /// verification code itself. It returns the same object that the save holds, which lets a test
    /// read its skills after the screen has changed them.
    /// </summary>
    灵兽基类 养一只(int 编号, string 名称, params int[] 技能)
    {
        灵兽基类 兽 = new() { 灵兽ID = 编号, 灵兽名称 = 名称, 技能列表 = [.. 技能] };
        灵兽.灵兽列表.Add(兽);
        灵兽.更新集合认证码();
        return 兽;
    }

    void 按(Node 节点)
    {
        // Time passes before the press so that the screen built by the last action is ready, and
        // again afterwards so that the result is there to read.
        环境.经过(0.1);
        Input.Press(节点);
        环境.经过(0.1);
    }

    /// <summary>问题下面写着会失去什么；名字里看不见的连字符不算。</summary>
    static string 附言 => Scene.Find<确认弹窗>()!.附言文本!.Value.Replace("\u2060", "");

    void 确定() => 按(Scene.Find<确认弹窗>()!.确定按钮!.Node);

    [Fact]
    public void 打书_遗忘_上阵_锁定_放生()
    {
        灵兽基类 甲 = 养一只(100001, "小白", 24, 1), 乙 = 养一只(100002, "梦幻", 69);
        甲.上阵灵兽();
        快捷_存档.存档.灵兽技能书.添加灵兽技能书(2, 1);
        快捷_存档.存档.灵兽技能书.添加灵兽技能书(66, 1);
        UI管理器.创建互斥面板("灵兽界面");
        灵兽显示脚本 界面 = Scene.Find<灵兽显示脚本>()!;

        按(界面.品质切换栏.Children[3]);
        // Child 0 of the skill containers is not an entry, so entries start at index 1 and a count
        // of 1 means an empty list.
        Assert.Equal(["超·涅槃"], 界面.灵兽技能书.Children.Skip(1).Select(格 => 格.Get<物品按钮>()!.物品名称文本.Value));
        按(界面.灵兽列表.Node.Children[1]);
        按(界面.灵兽技能书.Children[1]);
        Assert.False(Scene.Find<灵兽技能详情面板>()!.生效说明.Node.Active);
        按(Scene.Find<灵兽技能详情面板>()!.使用按钮.Node);
        // 乙 knows a single skill, so learning the new one has to push out 超·神防, and the question
        // must say so beforehand.
        Assert.Contains("超·神防", 附言);
        确定();
        Assert.Equal([66], 乙.技能列表);
        Assert.Equal(["梦幻学会了超·涅槃", "忘掉了超·神防"], 环境.提示.TakeLast(2));
        Assert.Null(Scene.Find<灵兽技能详情面板>());
        Assert.Equal(("超·涅槃", 1), (界面.灵兽技能.Children[1].Get<物品按钮>()!.物品名称文本.Value, 界面.灵兽技能书.Children.Count));
        // A newly learnt skill is drawn enlarged and must settle back to exactly 1 within a
        // second.
        Assert.True(界面.灵兽技能.Children[1].Scale.X > 1);
        环境.经过(1);
        Assert.Equal(1, 界面.灵兽技能.Children[1].Scale.X);

        按(界面.灵兽上阵按钮.Node);
        // Deploying 乙 moves it to the front, so from here on row 1 is 甲, the beast that is locked
        // and released below.
        Assert.Equal([乙, 甲], 灵兽.灵兽列表);
        按(界面.灵兽技能.Children[1]);
        Assert.True(Scene.Find<灵兽技能详情面板>()!.生效说明.Node.Active);
        按(Scene.Find<灵兽技能详情面板>()!.遗忘按钮.Node);
        Assert.Contains("唯一的技能", 附言);
        确定();
        Assert.Empty(乙.技能列表);

        按(界面.灵兽列表.Node.Children[1]);
        按(界面.灵兽锁定按钮.Node);
        // A locked beast cannot be released, which is why the lock is taken off again before the
        // release button is pressed.
        Assert.False(界面.灵兽放生按钮.Interactable);
        按(界面.灵兽锁定按钮.Node);
        按(界面.灵兽放生按钮.Node);
        Assert.Contains("会 2 个技能：高·物攻、初·吸血", 附言);
        确定();
        Assert.Equal([乙], 灵兽.灵兽列表);
        Assert.Equal("梦幻", 界面.灵兽名称文本.Value);
        Assert.Empty(环境.错误);
        存档核对.完好();
    }

    [Fact]
    public void 合成不了的看得出来_按一下说为什么()
    {
        // Ten skills are the cap, so 小白 and 小绿 cannot be main beasts. 小红 has two skills and fails
        // for another reason: no other beast has exactly two.
        养一只(100001, "小白", [.. Enumerable.Range(1, 10)]);
        养一只(100002, "小绿", [.. Enumerable.Range(11, 10)]);
        养一只(100003, "小红", 1, 2);
        UI管理器.创建互斥面板("灵兽界面");
        灵兽显示脚本 页 = Scene.Find<灵兽显示脚本>()!;
        按(页.合成按钮.Node);
        Assert.Equal("没有派灵兽上阵，跟着主角的是小白", 页.替补说明.Value);
        Assert.Equal(["主宠已达到技能上限 10。"], 环境.提示);
        Assert.Null(Scene.Find<灵兽合成面板UI>());

        UI管理器.创建互斥面板("灵兽合成面板");
        灵兽合成面板UI 界面 = Scene.Find<灵兽合成面板UI>()!;
        按(界面.合成按钮.Node);
        Assert.Contains("请先选择主宠。", 环境.提示);
        按(界面.主宠选择按钮.Node);
        Assert.Equal(["主宠已达到技能上限 10。", "主宠已达到技能上限 10。", "没有会 2 个技能的副宠"], Scene.FindAll<灵兽候选项>().Where(static 项 => 项.Node.Active).Select(static 项 => 项.没有伴文本.Value));
        按(Scene.Find<灵兽候选项>()!.选中按钮.Node);
        按(界面.副宠选择按钮.Node);
        按(Scene.Find<灵兽候选项>()!.选中按钮.Node);
        // Three seconds let the earlier tips go, so the single tip found below can only come from
        // the press on the grey button.
        环境.经过(3);
        按(界面.合成按钮.Node);
        Assert.Equal((true, "主宠已达到技能上限 10。"), (界面.合成按钮.Grey, Assert.Single(环境.提示)));
        Assert.Equal(3, 灵兽.灵兽列表.Count);
    }

    [Fact]
    public void 合成前看得见主宠会失去什么()
    {
        灵兽基类 主宠 = 养一只(100001, "小白", 24, 66, 1), 副宠 = 养一只(100002, "小绿", 44, 2, 3);
        UI管理器.创建叠加点击关闭面板("预制体/灵兽/灵兽合成/简易合成面板");
        灵兽合成面板UI 界面 = Scene.Find<灵兽合成面板UI>()!;
        按(界面.主宠选择按钮.Node);
        按(Scene.Find<灵兽候选项>()!.选中按钮.Node);
        // The loss warning depends on both beasts, so it stays hidden while only the main one is
        // chosen.
        Assert.False(界面.可能失去文本.Node.Active);
        按(界面.副宠选择按钮.Node);
        按(Scene.Find<灵兽候选项>()!.选中按钮.Node);
        Assert.Equal("小白可能失去：超·涅槃、高·物攻", 界面.可能失去文本.Value.Replace("\u2060", ""));
        // Choosing only previews the merge; both beasts must still be in the list.
        Assert.Equal([主宠, 副宠], 灵兽.灵兽列表);
    }

    [Fact]
    public void 筛选_合成_接着合成()
    {
        灵兽基类 主宠 = 养一只(100001, "小白", 24, 1);
        养一只(100002, "小绿", 44, 2);
        养一只(100003, "小红", 59, 1);
        养一只(100004, "小黑", 20, 1, 2);
        UI管理器.创建互斥面板("灵兽合成面板");
        灵兽合成面板UI 界面 = Scene.Find<灵兽合成面板UI>()!;

        按(界面.主宠选择按钮.Node);
        Assert.Equal(4, 候选().Count);
        按(候选()[0].选中按钮.Node);
        按(界面.副宠选择按钮.Node);
        // A partner needs as many skills as the main beast: 小白 has two, so 小黑 with three is left
        // out.
        Assert.Equal(["小绿", "小红"], 候选().Select(项 => 项.宠物名称文本.Value));

        灵兽合成选择宠物面板 选择 = Scene.Find<灵兽合成选择宠物面板>()!;
        按(选择.筛选按钮.Node);
        灵兽合成勾选技能面板 勾选 = Scene.Find<灵兽合成勾选技能面板>()!;
        按(勾选.技能列表容器.Children[1]);
        // The ticked skill is one that 小红 has and 小绿 lacks, so the filter reaches the candidate
        // list while the tick panel is still open.
        Assert.Equal(["小红"], 候选().Select(项 => 项.宠物名称文本.Value));
        勾选.Node.GetAbove<点击关闭>()!.点击事件();
        按(候选()[0].选中按钮.Node);
        // Skills 24 and 1 joined with 59 and 1 make three different ones, and all three are
        // certain to stay. Child 0 is again subtracted from each count.
        Assert.Equal((3, 0), (界面.必定保留.Children.Count - 1, 界面.概率保留.Children.Count - 1));

        按(界面.合成按钮.Node);
        Assert.Equal([1, 24, 59], 主宠.技能列表);
        Assert.Contains("灵兽合成成功：小白 已与 小红 完成合成。", 环境.提示);
        UI管理器.关闭UI("点击关闭面板");

        // 从灵兽一页给它接着合成，主宠不用再选。
        主宠.上阵灵兽();
        UI管理器.创建互斥面板("灵兽界面");
        按(Scene.Find<灵兽显示脚本>()!.合成按钮.Node);
        界面 = Scene.Find<灵兽合成面板UI>()!;
        按(界面.副宠选择按钮.Node);
        // 小白 now has three skills, so 小黑 is the only partner left; 小绿 still has two.
        按(候选().Single().选中按钮.Node);
        按(界面.合成按钮.Node);
        // The two beasts know five different skills between them (1, 2, 20, 24, 59), but the
        // merged beast ends with four, one more than before.
        Assert.Equal(4, 主宠.技能列表.Count);
        Assert.Equal("小白", 界面.主宠选择按钮.Label!.Value);
        Assert.Equal(["小白", "小绿"], 灵兽.灵兽列表.Select(兽 => 兽.灵兽名称));
        Assert.Empty(环境.错误);
        存档核对.完好();

        static List<灵兽候选项> 候选() => Scene.FindAll<灵兽候选项>().FindAll(项 => 项.Node.Active);
    }
}
