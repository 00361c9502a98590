/*
 * Carries one revealed hint within 提示响应.
 */
namespace 青砚山;

public sealed record 提示项(string? text);
