using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>A picture on the clipboard. The system fetches the bytes only when somebody pastes.</summary>
internal static unsafe class SdlClipboardPicture
{
    public static bool Offer(byte[] png)
    {
        // One block that SDL owns from here on: the length, then the bytes.
        var block = (nuint*)NativeMemory.Alloc((nuint)(sizeof(nuint) + png.Length));
        *block = (nuint)png.Length;
        png.CopyTo(new Span<byte>(block + 1, png.Length));
        fixed (byte* kind = "image/png"u8)
        {
            var kinds = kind;
            if (SDL_SetClipboardData(&Fetch, &Withdraw, (nint)block, &kinds, 1))
                return true;
        }
        Log.Warn($"A picture could not be copied: {SDL_GetError()}");
        return false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint Fetch(nint block, byte* kind, nuint* size)
    {
        *size = *(nuint*)block;
        return block + sizeof(nuint);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Withdraw(nint block) => NativeMemory.Free((void*)block);
}
