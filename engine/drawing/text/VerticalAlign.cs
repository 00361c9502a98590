/*
 * Names three vertical placements; a default value means Top.
 */
namespace Ink;

public enum VerticalAlign { Top, Middle, Bottom }
