namespace 青砚山;

/// <summary>一种战斗模式：决定每场打谁、打完怎样。主线和三种副本各有一个，流程只管照做。</summary>
public interface 战斗流程适配器
{
    /// <summary>第一场之前调用一次。</summary>
    void 初始化();

    /// <summary>每场之前问一次。</summary>
    战斗流程输入 获取当前战斗输入();

    /// <summary>每场结束后恰好调用一次，本次输入就是那一场开打时的输入。</summary>
    战斗后续行为 处理战斗结果(战斗结果 结果, 战斗流程输入 本次输入);
}
