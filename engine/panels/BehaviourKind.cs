/*
 * Looks up behaviour classes by type or bare class name and works out by reflection how to make
 * one and which properties can be set. Named turns a name into a type and passes it to Of, which
 * shares one instance per type. Make and Find then use the stored delegate and array, without
 * further reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Ink;

/// <summary>A class of behaviours as panel files see it: its name, how it is made, its settings.</summary>
sealed class BehaviourKind
{
    static readonly ConcurrentDictionary<Type, BehaviourKind> known = new();
    /// <summary>
    /// Misses are kept too, as null, so an unknown name stays unknown until Forget clears the
    /// table.
    /// </summary>
    static readonly ConcurrentDictionary<string, BehaviourKind?> named = new();

    readonly Func<Behaviour> make;
    public readonly Type Type;
    public readonly Setting[] Settings;

    BehaviourKind(Type type)
    {
        Type = type;
        make = typeof(BehaviourKind).GetMethod(nameof(Maker), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type).CreateDelegate<Func<Behaviour>>();
        // Indexers and properties of a delegate type are left out. An inherited property is
        // fetched from its declaring class, which Setting.Of takes as the owner type.
        Settings = [.. type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            .Where(static property => property.GetMethod is { IsPublic: true } && property.SetMethod is { IsPublic: true }
                && property.GetIndexParameters().Length == 0 && !typeof(Delegate).IsAssignableFrom(property.PropertyType))
            .Select(static property => Setting.Of(property.DeclaringType!.GetProperty(property.Name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly) ?? property))];
    }

    static Behaviour Maker<T>() where T : Behaviour, new() => new T();

    public static BehaviourKind Of(Type type) => known.GetOrAdd(type, static type => new BehaviourKind(type));

    /// <summary>By class name: the engine's, or the game's, whose namespace is named like its assembly.</summary>
    public static BehaviourKind? Named(string name) => named.GetOrAdd(name, static name =>
    {
        // The engine's assembly is searched first, so its behaviour hides a game class of the same
        // name.
        foreach (Assembly? assembly in (Assembly?[])[typeof(Behaviour).Assembly, App.Game])
            if (assembly?.GetType($"{assembly.GetName().Name}.{name}") is { IsAbstract: false } type && type.IsSubclassOf(typeof(Behaviour)))
                return Of(type);
        return null;
    });

    internal static void Forget() => named.Clear();

    public Behaviour Make() => make();

    public Setting? Find(string name) => Array.Find(Settings, setting => setting.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
