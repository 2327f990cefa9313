using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pexlor.Engine;

/// <summary>The real desktop, reached through SDL.</summary>
internal sealed unsafe class SdlPlatform(SDL_Window* window) : Platform
{
    private readonly Dictionary<CursorShape, nint> cursors = [];

    public override string ClipboardText
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override IReadOnlyList<string> Languages => field ??= ReadLanguages();

    public override int MemoryMegabytes => SDL_GetSystemRAM();

    public override CursorShape Cursor
    {
        get => base.Cursor;
        set
        {
            if (value == base.Cursor)
            {
                return;
            }

            base.Cursor = value;
            if (!cursors.TryGetValue(value, out var cursor))
            {
                cursors[value] = cursor = (nint)SDL_CreateSystemCursor(SystemCursor(value));
            }

            SDL_SetCursor((SDL_Cursor*)cursor);
        }
    }

    public override bool HasCamera => SdlWebcam.Exists;

    public override Webcam? OpenCamera() => SdlWebcam.Open();

    public override bool CopyPicture(byte[] png, string words) => SdlClipboardPicture.Offer(png, words);

    public override void AskSavePath(string suggestedName, FileFilter filter, Action<string?> answered) =>
        new SdlFileDialog(filter, answered).ShowSave(window, Path.Combine(PictureFolder(), Path.GetFileName(suggestedName)));

    public override void AskOpenPath(FileFilter filter, Action<string?> answered, Action? hasNoDialog = null) =>
        new SdlFileDialog(filter, answered) { OnUnavailable = hasNoDialog }.ShowOpen(window, PictureFolder() + Path.DirectorySeparatorChar);

    public override void StartTextInput(SKRect pixels)
    {
        var density = SDL_GetWindowPixelDensity(window);
        var area = new SDL_Rect
        {
            x = (int)(pixels.Left / density),
            y = (int)(pixels.Top / density),
            w = (int)(pixels.Width / density),
            h = (int)(pixels.Height / density),
        };
        SDL_SetTextInputArea(window, &area, 0);
        if (!SDL_TextInputActive(window))
        {
            SDL_StartTextInput(window);
        }
    }

    public override void StopTextInput() => SDL_StopTextInput(window);

    protected override bool Open(Uri address)
    {
        if (SDL_OpenURL(address.AbsoluteUri))
        {
            return true;
        }

        Log.Warn($"An address could not be opened: {SDL_GetError()}");
        return false;
    }

    private static string PictureFolder() =>
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } pictures
            ? pictures
            : Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    private static SDL_SystemCursor SystemCursor(CursorShape shape) => shape switch
    {
        CursorShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
        CursorShape.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
        CursorShape.Move => SDL_SystemCursor.SDL_SYSTEM_CURSOR_MOVE,
        CursorShape.Busy => SDL_SystemCursor.SDL_SYSTEM_CURSOR_PROGRESS,
        _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
    };

    private static List<string> ReadLanguages()
    {
        var count = 0;
        var locales = SDL_GetPreferredLocales(&count);
        var tags = new List<string>();
        for (var i = 0; i < count; i++)
        {
            var language = Marshal.PtrToStringUTF8((nint)locales[i]->language)!;
            tags.Add(Marshal.PtrToStringUTF8((nint)locales[i]->country) is { } country ? $"{language}-{country}" : language);
        }

        SDL_free(locales);
        return tags;
    }
}
