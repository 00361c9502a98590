using System.Reflection;

namespace Ink;

/// <summary>One public settable property of a behaviour: it can be written in a panel file and is copied with the node.</summary>
abstract class Setting(PropertyInfo property)
{
    bool? required;

    public string Name => property.Name;
    public Type Type => property.PropertyType;

    /// <summary>Holds a node or a behaviour: panel files wire it by name or path.</summary>
    public bool IsWire { get; } = property.PropertyType == typeof(Node) || property.PropertyType.IsAssignableTo(typeof(Behaviour));

    /// <summary>Declared without a question mark.</summary>
    public bool Required => required ??= new NullabilityInfoContext().Create(property).WriteState == NullabilityState.NotNull;

    public abstract void Set(Behaviour owner, object? value);
    public abstract void Copy(Behaviour from, Behaviour to, Func<object, object> counterpart);

    // Made through a delegate: calling a constructor by reflection has the runtime compile a way to it each time.
    public static Setting Of(PropertyInfo property) =>
        typeof(Setting).GetMethod(nameof(Make), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(property.DeclaringType!, property.PropertyType).CreateDelegate<Func<PropertyInfo, Setting>>()(property);

    static Setting Make<TOwner, T>(PropertyInfo property) where TOwner : Behaviour => new Setting<TOwner, T>(property);
}

sealed class Setting<TOwner, T>(PropertyInfo property) : Setting(property) where TOwner : Behaviour
{
    readonly Func<TOwner, T> get = property.GetMethod!.CreateDelegate<Func<TOwner, T>>();
    readonly Action<TOwner, T> set = property.SetMethod!.CreateDelegate<Action<TOwner, T>>();

    public override void Set(Behaviour owner, object? value) => set((TOwner)owner, (T)value!);

    public override void Copy(Behaviour from, Behaviour to, Func<object, object> counterpart)
    {
        T value = get((TOwner)from);
        if (value is Node or Behaviour) value = (T)counterpart(value);
        set((TOwner)to, value);
    }
}
