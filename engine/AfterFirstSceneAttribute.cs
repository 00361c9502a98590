namespace Ink;

/// <summary>A static method that installs a service; called once the first scene has loaded, in no particular order.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AfterFirstSceneAttribute : Attribute;
