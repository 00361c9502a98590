/*
 * Names the three results that 游戏更新配置服务.当前状态 derives from the running build number.
 */
namespace 青砚山;

public enum 游戏更新状态 { 无更新, 普通更新, 强制更新 }
