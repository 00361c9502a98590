/*
 * Finds by reflection which hooks a behaviour class overrides and keeps the answer per class, for
 * Behaviour and Frames to ask before calling.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Ink;

[Flags]
enum Hook
{
    Created = 1, FirstFrame = 2, Shown = 4, Hidden = 8, Update = 16, LateUpdate = 32, FixedStep = 64,
    Destroyed = 128, RectChanged = 256, Pause = 512, Quit = 1024, Return = 2048,
}

/// <summary>Which hooks a class of behaviours overrides, so that the others cost nothing.</summary>
sealed class Hooks
{
    static readonly ConcurrentDictionary<Type, Hooks> known = new();
    readonly Hook overridden;

    Hooks(Type type)
    {
        foreach (Hook hook in Enum.GetValues<Hook>())
        {
            // A flag's name must match a protected method of Behaviour, as FirstFrame does
            // OnFirstFrame; otherwise this is null and the next line throws.
            MethodInfo method = type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic)!;
            if (method.DeclaringType != typeof(Behaviour)) overridden |= hook;
        }
    }

    public static Hooks Of(Type type) => known.GetOrAdd(type, static type => new Hooks(type));
    /// <summary>
    /// With several flags combined, one overridden hook is enough.
    /// </summary>
    public bool Has(Hook hook) => (overridden & hook) != 0;
}
