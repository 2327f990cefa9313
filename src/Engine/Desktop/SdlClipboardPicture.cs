using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>A picture with words on the clipboard. The system fetches the bytes only when somebody pastes.</summary>
internal static unsafe class SdlClipboardPicture
{
    private static ReadOnlySpan<byte> PictureKind => "image/png"u8;

    public static bool Offer(byte[] png, string words)
    {
        // One block that SDL owns from here on: the two lengths, then the picture, then the words.
        var text = Encoding.UTF8.GetBytes(words);
        var block = (nuint*)NativeMemory.Alloc((nuint)(2 * sizeof(nuint) + png.Length + text.Length));
        block[0] = (nuint)png.Length;
        block[1] = (nuint)text.Length;
        var content = new Span<byte>(block + 2, png.Length + text.Length);
        png.CopyTo(content);
        text.CopyTo(content[png.Length..]);
        fixed (byte* picture = PictureKind, unicode = "text/plain;charset=utf-8"u8, plain = "text/plain"u8, x11 = "UTF8_STRING"u8)
        {
            var kinds = stackalloc byte*[] { picture, unicode, plain, x11 };
            if (SDL_SetClipboardData(&Fetch, &Withdraw, (nint)block, kinds, 4))
            {
                return true;
            }
        }

        Log.Warn($"A picture could not be copied: {SDL_GetError()}");
        return false;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint Fetch(nint block, byte* kind, nuint* size)
    {
        var lengths = (nuint*)block;
        var isPicture = MemoryMarshal.CreateReadOnlySpanFromNullTerminated(kind).SequenceEqual(PictureKind);
        *size = lengths[isPicture ? 0 : 1];
        return (nint)(lengths + 2) + (isPicture ? 0 : (nint)lengths[0]);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Withdraw(nint block) => NativeMemory.Free((void*)block);
}
