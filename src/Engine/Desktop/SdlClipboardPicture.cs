using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>A picture with words on the clipboard. The system fetches the bytes only when somebody pastes. On Windows most programs ask for a bitmap.</summary>
internal static unsafe class SdlClipboardPicture
{
    private const int BitmapHeader = 54;

    private static ReadOnlySpan<byte> PictureKind => "image/png"u8;

    private static ReadOnlySpan<byte> BitmapKind => "image/bmp"u8;

    public static bool Offer(byte[] png, string words)
    {
        // One block that SDL owns from here on: the three lengths, then the picture, the bitmap and the words.
        byte[][] parts = [png, OperatingSystem.IsWindows() ? ToBitmap(png) : [], Encoding.UTF8.GetBytes(words)];
        var block = (nuint*)NativeMemory.Alloc((nuint)(parts.Length * sizeof(nuint) + parts.Sum(part => part.Length)));
        var content = (byte*)(block + parts.Length);
        for (var i = 0; i < parts.Length; i++)
        {
            block[i] = (nuint)parts[i].Length;
            parts[i].CopyTo(new Span<byte>(content, parts[i].Length));
            content += parts[i].Length;
        }

        fixed (byte* picture = PictureKind, bitmap = BitmapKind, unicode = "text/plain;charset=utf-8"u8, plain = "text/plain"u8, x11 = "UTF8_STRING"u8)
        {
            var kinds = stackalloc byte*[] { picture, unicode, plain, x11, bitmap };
            if (SDL_SetClipboardData(&Fetch, &Withdraw, (nint)block, kinds, OperatingSystem.IsWindows() ? 5u : 4u))
            {
                return true;
            }
        }

        Log.Warn($"A picture could not be copied: {SDL_GetError()}");
        return false;
    }

    /// <summary>The picture as a bitmap file of 24 bits a pixel, its rows from the bottom up.</summary>
    internal static byte[] ToBitmap(byte[] png)
    {
        var size = SKBitmap.DecodeBounds(png).Size;
        using var picture = SKBitmap.Decode(png, new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        var rowBytes = (picture.Width * 3 + 3) & ~3;
        var file = new byte[BitmapHeader + rowBytes * picture.Height];
        using var header = new BinaryWriter(new MemoryStream(file));
        header.Write("BM"u8);
        header.Write(file.Length);
        header.Write(0);
        header.Write(BitmapHeader);
        header.Write(40);
        header.Write(picture.Width);
        header.Write(picture.Height);
        header.Write((short)1);
        header.Write((short)24);
        var pixels = picture.GetPixelSpan();
        for (var y = 0; y < picture.Height; y++)
        {
            var row = file.AsSpan(BitmapHeader + (picture.Height - 1 - y) * rowBytes);
            for (var x = 0; x < picture.Width; x++)
            {
                pixels.Slice(y * picture.RowBytes + x * 4, 3).CopyTo(row[(x * 3)..]);
            }
        }

        return file;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint Fetch(nint block, byte* kind, nuint* size)
    {
        var lengths = (nuint*)block;
        var wanted = MemoryMarshal.CreateReadOnlySpanFromNullTerminated(kind);
        var part = wanted.SequenceEqual(PictureKind) ? 0 : wanted.SequenceEqual(BitmapKind) ? 1 : 2;
        *size = lengths[part];
        return (nint)(lengths + 3) + (part > 0 ? (nint)lengths[0] : 0) + (part > 1 ? (nint)lengths[1] : 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Withdraw(nint block) => NativeMemory.Free((void*)block);
}
