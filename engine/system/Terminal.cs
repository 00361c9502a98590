namespace Ink;

/// <summary>Whoever started the program from a terminal reads here what went wrong.</summary>
public static class Terminal
{
    public static void Tell(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // It is closed, or what is said here goes to a full disk.
    }
}
