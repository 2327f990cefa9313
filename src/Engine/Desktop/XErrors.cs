using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>The errors of the X window system, any of which ends the process as a failure.</summary>
internal static unsafe partial class XErrors
{
    /// <summary>For a window that is closing: SDL may still ask about its frame, which the window manager has already taken away.</summary>
    public static void Ignore()
    {
        if (OperatingSystem.IsLinux() && SDL_GetCurrentVideoDriver() == "x11")
        {
            XSetErrorHandler(&Drop);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Drop(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);
}
