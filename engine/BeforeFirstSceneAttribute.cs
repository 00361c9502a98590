namespace Ink;

/// <summary>A static method that puts a class back to its beginning; called before any scene, each time the game starts. Nobody listens to static events yet.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeFirstSceneAttribute : Attribute;
