using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>Draws on the processor and sends only the changed rectangles to the screen.</summary>
internal sealed unsafe class CpuWindowSurface : WindowSurface
{
    private nint pixels;
    private int rowBytes;

    private CpuWindowSurface(SDL_Window* window)
        : base(window)
    {
    }

    public static CpuWindowSurface Create(string title)
    {
        // Where the system can show plain memory, the detour through a software OpenGL texture is only slower.
        if (SDL_GetCurrentVideoDriver() is "x11" or "windows")
        {
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        }

        var window = CreateWindow(title);
        return window is not null ? new CpuWindowSurface(window) : throw new NoWindowException(SDL_GetError());
    }

    public override void Present(IReadOnlyList<SKRectI> changed)
    {
        var target = SDL_GetWindowSurface(Window);
        if (target is null)
        {
            return;
        }

        // In the middle of a resize the two sizes differ for a frame.
        var shared = new SKRectI(0, 0, Math.Min(Size.Width, target->w), Math.Min(Size.Height, target->h));
        var format = target->format == SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 ? target->format : SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888;
        var targetPixelBytes = SDL_GetPixelFormatDetails(target->format)->bytes_per_pixel;
        var areas = stackalloc SDL_Rect[changed.Count];
        var count = 0;
        for (var i = 0; i < changed.Count; i++)
        {
            var area = SKRectI.Intersect(changed[i], shared);
            if (area.Width <= 0 || area.Height <= 0)
            {
                continue;
            }
            // Row by row: given equal pitches, SDL copies whole pitches, and so runs past the end below the last row.
            for (var y = area.Top; y < area.Bottom; y++)
            {
                SDL_ConvertPixels(
                    area.Width, 1,
                    format, pixels + (y * rowBytes) + (area.Left * sizeof(uint)), area.Width * sizeof(uint),
                    target->format, target->pixels + (y * target->pitch) + (area.Left * targetPixelBytes), area.Width * targetPixelBytes);
            }

            areas[count++] = new SDL_Rect { x = area.Left, y = area.Top, w = area.Width, h = area.Height };
        }

        SDL_UpdateWindowSurfaceRects(Window, areas, count);
    }

    protected override SKSurface CreateSurface(SKSizeI size)
    {
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        Release();
        pixels = (nint)NativeMemory.AllocZeroed((nuint)info.BytesSize64);
        rowBytes = info.RowBytes;
        return SKSurface.Create(info, pixels, rowBytes);
    }

    protected override void Release() => NativeMemory.Free((void*)pixels);
}
