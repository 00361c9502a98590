/*
 * Tells a listener of 已回话 which kind of event a 快爆回话 carries.
 */
namespace 青砚山;

/// <summary>好游快爆会来说的几种事。</summary>
public enum 快爆事
{
    初始化成功,
    初始化失败,
    登录成功,
    登录失败,
    防沉迷,
}
