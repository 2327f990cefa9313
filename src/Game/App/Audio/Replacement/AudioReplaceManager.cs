/*
 * Fetches a list of replacement sounds and the files it names, and hooks into Sound so that a clip
 * gives way to the one registered under its name. A run goes step by step in a routine: list,
 * clearing of the old sounds, index page, then one file after another. Its progress is gathered in
 * Status and announced by OnStatusChanged. Accepted files are kept on disk, and debug builds
 * register them again when the component is enabled.
 */
using System.Collections;
using System.Diagnostics;
using System.Text;
using System.Xml;

namespace Pexlor;

/// <summary>Lets a sound designer try new sounds without a new build: WAV files from a test server stand in for the game's clips.</summary>
public sealed class AudioReplaceManager : Singleton<AudioReplaceManager>
{
    private const string Folder = "Sounds";
    private const string ListPath = $"{Folder}/{ReplacementList.FileName}";

    private static readonly Lazy<HttpClient> Web = new(() => new HttpClient { Timeout = TimeSpan.FromSeconds(15) });

    /// <summary>The test server; the sounds lie in a folder there that is named after the game.</summary>
    public string Soundpath = "http://localhost:8000/";

    public event Action? OnStatusChanged;

    public Dictionary<string, AudioClip> dict_downloadedFiles { get; } = [];

    /// <summary>What the run has done so far, in a developer's English.</summary>
    public string Status { get; private set; } = "";

    public bool IsRunning { get; private set; }

    internal Func<string, Task<byte[]>> Fetch { get; set; } = address => Task.Run(() => Web.Value.GetByteArrayAsync(address));

    /// <summary>
    /// False also for a name that SafeName refuses to combine with the folder.
    /// </summary>
    public static bool FileExist(string fileName) => SafeName.TryCombine(Folder, fileName, out var path) && SafeFile.Exists(path);

    public void StartReplacingAudio()
    {
        if (IsRunning)
        {
            return;
        }

        // Set before the routine starts, since the run spans many frames and a second one would
        // clear the sounds of the first.
        IsRunning = true;
        StartRoutine(StartProcess());
    }

    protected override void Enable()
    {
        // A clip without a replacement is handed back unchanged.
        Sound.Replacement = clip => dict_downloadedFiles.GetValueOrDefault(clip.Name, clip);
        CheckForOldData();
    }

    /// <summary>
    /// Without this, a run cut short by disabling could leave the flag up, and every later start
    /// would be refused.
    /// </summary>
    protected override void Disable() => IsRunning = false;

    /// <summary>
    /// Answers null for a missing file and for malformed XML alike, so callers treat both as having
    /// no list.
    /// </summary>
    private static ReplacementList? Parse(byte[]? file)
    {
        try
        {
            return file is null ? null : new ReplacementList(file);
        }
        catch (XmlException exception)
        {
            Log.Warn($"{ReplacementList.FileName} could not be read: {exception.Message}");
            return null;
        }
    }

    [Conditional("DEBUG")]
    private void CheckForOldData()
    {
        foreach (var (tag, file) in Parse(SafeFile.ReadBytes(ListPath))?.Entries ?? [])
        {
            if (SafeFile.ReadBytes($"{Folder}/{file}") is { } wave)
            {
                Register(tag, file, wave);
            }
        }
    }

    private IEnumerator StartProcess()
    {
        Report("Getting the Audio file ... ");
        byte[]? listFile = null;
        yield return Download(ReplacementList.FileName, bytes => listFile = bytes);
        if (Parse(listFile) is { } list)
        {
            // This must come before the new list is written, because the old list on disk tells
            // which files to delete. It also waits until the new list has been parsed, so a failed
            // download leaves the earlier sounds in place.
            ForgetKeptSounds();
            SafeFile.Write(ListPath, listFile!, keepBackup: false);
            Report(list.Entries.Count == 0 ? "No sounds available at this moment ... " : "Replaced sounds are : ");
            yield return StartDownload(list);
        }
        else
        {
            Report("Audio file not found ... ");
        }

        IsRunning = false;
        // The text is the same, but listeners are told once more now that IsRunning has fallen.
        Report(Status);
    }

    private IEnumerator StartDownload(ReplacementList list)
    {
        var indexPage = "";
        // An empty name asks for the folder itself, whose page shows what the server offers. If
        // that fails, the page stays empty text.
        yield return Download("", bytes => indexPage = Encoding.UTF8.GetString(bytes));
        foreach (var (tag, file) in list.OfferedBy(indexPage))
        {
            yield return Download(file, wave => Keep(tag, file, wave));
        }
    }

    /// <summary>
    /// The wait ends on failure as well as on success, so one file that cannot be fetched adds a
    /// line to the status and the run moves on.
    /// </summary>
    private Wait Download(string file, Action<byte[]> arrived)
    {
        var ended = false;
        MainQueue.When(
            Fetch($"{Soundpath}Pexlor%20Puzzle/{Uri.EscapeDataString(file)}"),
            bytes =>
            {
                // Set before the handler runs, so that the routine would not wait forever if the
                // handler threw.
                ended = true;
                arrived(bytes);
            },
            failure =>
            {
                ended = true;
                Report($"{Status}\n{failure.Message} error {file}");
            });
        return Wait.Until(() => ended);
    }

    private void ForgetKeptSounds()
    {
        dict_downloadedFiles.Clear();
        foreach (var (_, file) in Parse(SafeFile.ReadBytes(ListPath))?.Entries ?? [])
        {
            SafeFile.Delete($"{Folder}/{file}");
        }
    }

    private void Keep(string tag, string file, byte[] wave)
    {
        // Registering comes first, so that bytes which are refused never reach the disk.
        if (!Register(tag, file, wave))
        {
            Report($"{Status}\nNot a sound error {file}");
            return;
        }

        SafeFile.Write($"{Folder}/{file}", wave, keepBackup: false);
        Report($"{Status}\n{tag}-->{Path.GetFileNameWithoutExtension(file)}");
    }

    private bool Register(string tag, string file, byte[] wave)
    {
        // The clip is named after its file, while the dictionary goes by the tag, which is the
        // name of the clip to be replaced. The first file for a tag stands; a second one is
        // refused.
        var clip = AudioClip.FromBytes(Path.GetFileNameWithoutExtension(file), wave);
        return clip.IsReadable && dict_downloadedFiles.TryAdd(tag, clip);
    }

    private void Report(string status)
    {
        Status = status;
        Runtime.Raise(OnStatusChanged, this);
    }
}
