namespace Pexlor.Engine;

/// <summary>What the game asks of the desktop around it: clipboard, dialogs, browser, text input and facts about the machine.</summary>
public abstract class Platform
{
    public static Platform Current { get; set; } = new HeadlessPlatform();

    /// <summary>False only while being offline is simulated: the embedded back end needs no network.</summary>
    public bool Online { get; set; } = true;

    /// <summary>The clipboard's text; empty when it holds none.</summary>
    public abstract string ClipboardText { get; set; }

    /// <summary>The player's languages, most wanted first, as tags such as "de-AT" or "ja".</summary>
    public abstract IReadOnlyList<string> Languages { get; }

    /// <summary>The two capital letters of the player's country; empty when the system names none.</summary>
    public string Region =>
        Languages.SelectMany(tag => tag.Split('-').Skip(1)).FirstOrDefault(part => part.Length == 2)?.ToUpperInvariant() ?? "";

    public abstract int MemoryMegabytes { get; }

    /// <summary>Whether the machine's memory was nearly used up at the last collection.</summary>
    public virtual bool IsMemoryLow => GC.GetGCMemoryInfo() is { HighMemoryLoadThresholdBytes: > 0 } memory && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;

    /// <summary>The shape of the mouse pointer over the window.</summary>
    public virtual CursorShape Cursor { get; set; }

    /// <summary>Whether <see cref="OpenDateSettings"/> leads anywhere.</summary>
    public bool HasDateSettings => DateSettings is not null;

    // Linux desktops agree on no such address.
    private static string? DateSettings =>
        OperatingSystem.IsWindows() ? "ms-settings:dateandtime" : OperatingSystem.IsMacOS() ? "x-apple.systempreferences:com.apple.preference.datetime" : null;

    public abstract bool HasCamera { get; }

    /// <summary>None when there is no camera, or another program has it.</summary>
    public abstract Webcam? OpenCamera();

    /// <summary>Puts a PNG picture and words on the clipboard together, and says whether that worked.</summary>
    public abstract bool CopyPicture(byte[] png, string words);

    /// <summary>Asks where to save a file. The answer, null when cancelled, comes on the main thread in a later frame.</summary>
    public abstract void AskSavePath(string suggestedName, FileFilter filter, Action<string?> answered);

    /// <summary>Asks for a file to open. The answer, null when cancelled, comes on the main thread in a later frame; on a desktop without a dialog, after <paramref name="hasNoDialog"/>.</summary>
    public abstract void AskOpenPath(FileFilter filter, Action<string?> answered, Action? hasNoDialog = null);

    /// <summary>Opens a web or mail address. Any other kind is refused, since the system might run it.</summary>
    public bool OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" or "mailto")
        {
            return Open(address);
        }

        Log.Warn("An address that is neither web nor mail was not opened.");
        return false;
    }

    public bool OpenDateSettings() => DateSettings is { } address && Open(new(address));

    /// <summary>Lets typed text and compositions arrive; candidate lists appear beside the given window pixels.</summary>
    public abstract void StartTextInput(SKRect pixels);

    public abstract void StopTextInput();

    protected abstract bool Open(Uri address);
}
