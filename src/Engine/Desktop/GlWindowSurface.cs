/*
 * Shows frames by drawing them into an offscreen GPU surface and copying that onto the window's
 * framebuffer. TryOpen sets the OpenGL attributes, creates the window and its context, and hands
 * out an object only if Start accepts the renderer and gets a Skia context. CreateSurface and
 * Present build on that Skia context, so Start must have succeeded before either runs.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>Draws with OpenGL into a texture of its own, because a window's buffers lose their pixels at every swap.</summary>
internal sealed unsafe class GlWindowSurface : WindowSurface
{
    private const uint GlRenderer = 0x1F01;
    private const uint GlRgba8 = 0x8058;
    /// <summary>
    /// 384 × 2^20 = 402,653,184 bytes.
    /// </summary>
    private const long TextureCacheBytes = 384L << 20;

    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic", "basic render"];

    private readonly SDL_GLContextState* gl;
    /// <summary>
    /// Src overwrites the target, alpha included, so nothing left in the window's buffer shines
    /// through.
    /// </summary>
    private readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    private GRContext? context;
    private SKSurface? screen;
    private bool waitsForScreen;

    private GlWindowSurface(SDL_Window* window)
        : base(window) => gl = SDL_GL_CreateContext(window);

    public override bool WaitsForScreen => waitsForScreen;

    /// <summary>Null when there is no OpenGL, or only one that is slower than drawing on the processor directly.</summary>
    public static GlWindowSurface? TryOpen(string title, bool acceptSoftware)
    {
        // SDL reads these attributes when it creates the window and context, so they must be set
        // first.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        if (OperatingSystem.IsMacOS())
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        }

        var window = CreateWindow(title, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is null)
        {
            return null;
        }

        var surface = new GlWindowSurface(window);
        if (surface.Start(acceptSoftware))
        {
            return surface;
        }

        surface.Dispose();
        return null;
    }

    public override void Present(IReadOnlyList<SKRectI> changed)
    {
        // The whole picture is copied, whatever the list of changes says, since the buffer's old
        // content can't be relied on.
        Surface.Draw(screen!.Canvas, 0, 0, copy);
        context!.Flush();
        SDL_GL_SwapWindow(Window);
    }

    protected override SKSurface CreateSurface(SKSizeI size)
    {
        screen?.Dispose();
        // Framebuffer 0 is the window's own; its rows count from the bottom, hence the BottomLeft
        // origin below.
        using var target = new GRBackendRenderTarget(size.Width, size.Height, 0, 0, new GRGlFramebufferInfo(0, GlRgba8));
        screen = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return SKSurface.Create(context, budgeted: false, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    protected override void Release()
    {
        // Skia's objects go first, while the OpenGL context that holds their resources still
        // exists.
        screen?.Dispose();
        copy.Dispose();
        context?.AbandonContext(releaseResources: true);
        context?.Dispose();
        if (gl is not null)
        {
            SDL_GL_DestroyContext(gl);
        }
    }

    private static bool IsSoftware()
    {
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        // A renderer that can't be asked for its name counts as software.
        return getString is null
            || Marshal.PtrToStringUTF8(getString(GlRenderer)) is not { } name
            || SoftwareRenderers.Any(software => name.Contains(software, StringComparison.OrdinalIgnoreCase));
    }

    private bool Start(bool acceptSoftware)
    {
        // The null check comes first because glGetString needs a current context.
        if (gl is null || (!acceptSoftware && IsSoftware()))
        {
            return false;
        }

        using var functions = GRGlInterface.Create();
        context = functions is null ? null : GRContext.CreateGl(functions);
        context?.SetResourceCacheLimit(TextureCacheBytes);
        // A refused swap interval only leaves this false; the surface is still usable.
        waitsForScreen = SDL_GL_SetSwapInterval(1);
        return context is not null;
    }
}
