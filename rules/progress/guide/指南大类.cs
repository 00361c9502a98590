/*
 * Groups encyclopedia entries under a heading; 游戏指南数据 copies it with fewer entries when searching.
 */
namespace 青砚山;

public sealed record 指南大类(string 标题, IReadOnlyList<指南小类> 小类列表);
