using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>One showing of the system's file dialog, which keeps its native filter alive until the answer comes.</summary>
internal sealed unsafe class SdlFileDialog
{
    private readonly Action<string?> answered;
    private readonly SDL_DialogFileFilter* filter;
    private string? answerWithoutDialog;

    public SdlFileDialog(FileFilter kind, Action<string?> answered)
    {
        this.answered = answered;
        filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        filter->name = (byte*)Marshal.StringToCoTaskMemUTF8(kind.Name);
        filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(kind.Extensions);
    }

    public Action? OnUnavailable { get; init; }

    /// <summary>A bare Linux desktop may have no dialog; the suggestion is then taken, under a name that is still free.</summary>
    public void ShowSave(SDL_Window* window, string location)
    {
        answerWithoutDialog = location;
        for (var number = 2; Path.Exists(answerWithoutDialog); number++)
        {
            answerWithoutDialog = $"{Path.ChangeExtension(location, null)} {number}{Path.GetExtension(location)}";
        }

        SDL_ShowSaveFileDialog(&Closed, Pin(), window, filter, 1, location);
    }

    public void ShowOpen(SDL_Window* window, string location) =>
        SDL_ShowOpenFileDialog(&Closed, Pin(), window, filter, 1, location, false);

    // May be called on any thread.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Closed(nint pinned, byte** paths, int chosenFilter)
    {
        var handle = GCHandle.FromIntPtr(pinned);
        var dialog = (SdlFileDialog)handle.Target!;
        handle.Free();
        if (paths is null)
        {
            Log.Warn($"The file dialog could not be shown: {SDL_GetError()}");
            MainQueue.Post(() => dialog.OnUnavailable?.Invoke());
        }

        var path = paths is null ? dialog.answerWithoutDialog : Marshal.PtrToStringUTF8((nint)paths[0]);
        MainQueue.Post(() => dialog.Finish(string.IsNullOrEmpty(path) ? null : path));
    }

    private nint Pin() => GCHandle.ToIntPtr(GCHandle.Alloc(this));

    private void Finish(string? path)
    {
        Marshal.FreeCoTaskMem((nint)filter->name);
        Marshal.FreeCoTaskMem((nint)filter->pattern);
        NativeMemory.Free(filter);
        answered(path);
    }
}
