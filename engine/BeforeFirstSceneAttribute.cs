namespace Ink;

/// <summary>
/// A static method that puts a class back to its beginning and listens to static events, which nobody of the last run hears any more.
/// Called before any scene, each time the game starts, in no particular order: none may need another.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeFirstSceneAttribute : Attribute;
