using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Ink;

/// <summary>The system's own dialog for a new file.</summary>
static unsafe class SaveDialog
{
    sealed record Question(TaskCompletionSource<string?> Answer, string Otherwise);

    /// <summary>The chosen path, or none when the player changes his mind; the other path where there is no such dialog.</summary>
    public static Task<string?> Ask(SDL_Window* window, string name, string otherwise)
    {
        var answer = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        SDL_ShowSaveFileDialog(&Hear, GCHandle.ToIntPtr(GCHandle.Alloc(new Question(answer, otherwise))), window, null, 0, name);
        return answer.Task;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(nint data, byte** files, int filter)
    {
        var handle = GCHandle.FromIntPtr(data);
        var question = (Question)handle.Target!;
        handle.Free();
        question.Answer.SetResult(files == null ? question.Otherwise : Marshal.PtrToStringUTF8((nint)(*files)));
    }
}
