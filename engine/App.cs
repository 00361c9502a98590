using System.Reflection;

namespace Ink;

/// <summary>The running game: starts it, steps it frame by frame, ends it. A window is one caller, a check another.</summary>
public static class App
{
    const int MostFixedSteps = 5;
    static double fixedRest;

    public static bool Running { get; private set; }

    /// <summary>The assembly of the game that runs; its classes can be named in panel files.</summary>
    public static Assembly? Game { get; private set; }

    /// <summary>Version text of the running program.</summary>
    public static string Version { get; } = (Assembly.GetEntryAssembly() ?? typeof(App).Assembly).GetName().Version?.ToString(3) ?? "0.0.0";

    /// <summary>Starts afresh with the classes of an assembly: their hooks run, then its first scene loads.</summary>
    public static void Start(Assembly game, string firstScene)
    {
        Reset();
        Running = true;
        Game = game;
        BehaviourKind.Forget();
        Panels.Forget();
        Call<BeforeFirstSceneAttribute>();
        Scene.Load(firstScene);
        Scene.ChangeIfAsked();
        Call<AfterFirstSceneAttribute>();
    }

    /// <summary>A game may come in several assemblies: what it builds on is named below it, as in Game.Rules, and comes first.</summary>
    static IEnumerable<Type> Classes(Assembly game) => game.GetReferencedAssemblies()
        .Where(part => part.Name!.StartsWith(game.GetName().Name + "."))
        .SelectMany(static part => Classes(Assembly.Load(part)))
        .Concat(game.GetTypes());

    static void Call<T>() where T : Attribute
    {
        foreach (Type type in Classes(Game!))
            foreach (MethodInfo method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (!method.IsDefined(typeof(T))) continue;
                try { method.CreateDelegate<Action>()(); }
                catch (Exception error) { Log.Error("{0}.{1}: {2}", type.Name, method.Name, error); }
            }
    }

    /// <summary>One frame of the given length: fixed steps, updates, routines, late updates, layout. Drawing is the caller's.</summary>
    public static void Step(double seconds)
    {
        Clock.Advance(seconds);
        Scene.ChangeIfAsked();
        Frames.Start();
        fixedRest += Clock.Delta;
        for (int i = 0; i < MostFixedSteps && fixedRest >= Clock.FixedDelta; i++)
        {
            fixedRest -= Clock.FixedDelta;
            Frames.FixedStep();
        }
        fixedRest = Math.Min(fixedRest, Clock.FixedDelta);
        Frames.Start();
        Frames.Update();
        Routine.GoOn();
        Frames.LateUpdate();
        Layout.Run();
        Scene.BuryDestroyed();
        Frames.Tidy();
        Input.EndFrame();
    }

    /// <summary>The system suspends or resumes the game. A lost focus is neither.</summary>
    public static void Pause(bool paused)
    {
        foreach (Behaviour behaviour in Scene.FindAll<Behaviour>()) behaviour.TellPause(paused);
    }

    /// <summary>The player has left the game alone for another program and is back.</summary>
    public static void Return()
    {
        foreach (Behaviour behaviour in Scene.FindAll<Behaviour>()) behaviour.TellReturn();
    }

    /// <summary>Hears that the player wants to leave. Whoever still has something to ask him answers no, and calls <see cref="Quit"/> himself.</summary>
    public static Func<bool>? MayLeave { get; set; }

    /// <summary>The player closes the window.</summary>
    public static void Leave()
    {
        if (MayLeave?.Invoke() != false) Quit();
    }

    /// <summary>Asks the program to end after this frame.</summary>
    public static void Quit() => Running = false;

    /// <summary>Tells everybody that the program ends, then clears the scene.</summary>
    public static void End()
    {
        foreach (Behaviour behaviour in Scene.FindAll<Behaviour>()) behaviour.TellQuit();
        Reset();
    }

    static void Reset()
    {
        Running = false;
        Input.Reset();
        Scene.Reset();
        Routine.Clear();
        Frames.Clear();
        Mixer.Clear();
        Clock.Reset();
        fixedRest = 0;
        Control.ClickTaken = null;
        MayLeave = null;
        Screen.Watched = false;
        Redraw.All();
        if (Game != null) ForgetListeners();
    }

    /// <summary>Whoever listens to a static event of the game belongs to this run of it.</summary>
    static void ForgetListeners()
    {
        foreach (Type type in Classes(Game!))
            foreach (EventInfo told in type.GetEvents(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                type.GetField(told.Name, BindingFlags.Static | BindingFlags.NonPublic)?.SetValue(null, null);
    }
}
