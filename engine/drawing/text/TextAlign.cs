namespace Ink;

public enum TextAlign { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }
