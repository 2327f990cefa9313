namespace Pexlor.Engine;

/// <summary>A desktop that exists only in memory, for tests to set up and inspect.</summary>
public sealed class HeadlessPlatform : Platform
{
    /// <summary>As on every desktop, new text takes the place of whatever was copied before.</summary>
    public override string ClipboardText
    {
        get;
        set => (field, ClipboardPicture) = (value, null);
    } = "";

    public byte[]? ClipboardPicture { get; private set; }

    public IReadOnlyList<string> SystemLanguages { get; set; } = ["en-US"];

    public bool IsSystemMemoryLow { get; set; }

    /// <summary>What the next file dialogs answer; null cancels them.</summary>
    public string? DialogAnswer { get; set; }

    /// <summary>The name that the last save dialog suggested.</summary>
    public string? SuggestedName { get; private set; }

    public List<string> OpenedUrls { get; } = [];

    public override IReadOnlyList<string> Languages => SystemLanguages;

    public override int MemoryMegabytes => 8192;

    public override bool IsMemoryLow => IsSystemMemoryLow;

    /// <summary>The machine's camera, if it is to have one.</summary>
    public Webcam? Camera { get; set; }

    public override bool HasCamera => Camera is not null;

    public override Webcam? OpenCamera() => Camera;

    public override bool CopyPicture(byte[] png, string words)
    {
        (ClipboardText, ClipboardPicture) = (words, png);
        return true;
    }

    public override void AskSavePath(string suggestedName, FileFilter filter, Action<string?> answered)
    {
        SuggestedName = suggestedName;
        AskOpenPath(filter, answered);
    }

    public override void AskOpenPath(FileFilter filter, Action<string?> answered, Action? hasNoDialog = null)
    {
        var answer = DialogAnswer;
        MainQueue.Post(() => answered(answer));
    }

    public override void StartTextInput(SKRect pixels)
    {
    }

    public override void StopTextInput()
    {
    }

    protected override bool Open(Uri address)
    {
        OpenedUrls.Add(address.AbsoluteUri);
        return true;
    }
}
