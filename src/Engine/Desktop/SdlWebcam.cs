using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>The system's first camera, reached through SDL.</summary>
internal sealed unsafe class SdlWebcam : Webcam
{
    private const int WidestPicture = 2592;
    private const int LeastRate = 10;

    private SDL_Camera* camera;

    private SdlWebcam(SDL_Camera* camera) => this.camera = camera;

    public static bool Exists => First() is not null;

    public override bool IsRefused => (int)SDL_GetCameraPermissionState(camera) < 0;

    public static SdlWebcam? Open()
    {
        if (First() is not { } id)
        {
            return null;
        }

        var format = SharpestFormat(id);
        var camera = SDL_OpenCamera(id, format.width > 0 ? &format : null);
        if (camera is null)
        {
            Log.Warn($"The camera could not be opened: {SDL_GetError()}");
            return null;
        }

        return new SdlWebcam(camera);
    }

    public override Texture? NextPicture()
    {
        var frame = SDL_AcquireCameraFrame(camera, null);
        if (frame is null)
        {
            return null;
        }

        var converted = SDL_ConvertSurface(frame, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        SDL_ReleaseCameraFrame(camera, frame);
        if (converted is null)
        {
            return null;
        }

        var image = SKImage.FromPixelCopy(Texture.Format(converted->w, converted->h), converted->pixels, converted->pitch);
        SDL_DestroySurface(converted);
        return new Texture(image);
    }

    public override void Dispose()
    {
        SDL_CloseCamera(camera);
        camera = null;
    }

    private static SDL_CameraID? First()
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_CAMERA) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_CAMERA))
        {
            return null;
        }

        var count = 0;
        var cameras = SDL_GetCameras(&count);
        SDL_CameraID? first = count > 0 ? cameras[0] : null;
        SDL_free(cameras);
        return first;
    }

    // Asking for our own pixel format leaves the conversion to SDL's camera thread.
    private static SDL_CameraSpec SharpestFormat(SDL_CameraID id)
    {
        var (count, best) = (0, default(SDL_CameraSpec));
        var formats = SDL_GetCameraSupportedFormats(id, &count);
        for (var i = 0; i < count; i++)
        {
            var format = *formats[i];
            if (format.width > best.width && format.width <= WidestPicture && format.framerate_numerator >= LeastRate * format.framerate_denominator)
            {
                best = format with { format = SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, colorspace = SDL_Colorspace.SDL_COLORSPACE_SRGB };
            }
        }

        SDL_free(formats);
        return best;
    }
}
