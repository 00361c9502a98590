/*
 * Decides where TextLayout starts each line; Center halves the spare width.
 */
namespace Ink;

public enum TextAlign { Left, Center, Right }
