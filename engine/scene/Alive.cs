using System.Diagnostics.CodeAnalysis;

namespace Ink;

/// <summary>The one test whether a kept reference is still good.</summary>
public static class Alive
{
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { Destroyed: false };
    public static bool IsAlive([NotNullWhen(true)] this Behaviour? behaviour) => behaviour is { Destroyed: false };
}
