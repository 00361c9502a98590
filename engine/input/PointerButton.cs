namespace Ink;

/// <summary>A finger is always the primary one.</summary>
public enum PointerButton { Primary, Secondary, Middle }
