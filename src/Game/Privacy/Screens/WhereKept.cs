namespace Pexlor;

/// <summary>Beside a text: chooses the words that are true of the back end in use.</summary>
public sealed class WhereKept : Component
{
    /// <summary>For the embedded store.</summary>
    public string Local { get; set; } = "";

    /// <summary>For the embedded store beside a server of rooms or of time, where that makes a difference.</summary>
    public string? WithServer { get; set; }

    /// <summary>For a store that other profiles share, where that makes a difference.</summary>
    public string? Common { get; set; }

    public string Hosted { get; set; } = "";

    protected override void Enable()
    {
        var settings = DataBaseManager.Instance.Settings;
        var hasServer = settings.WebApi is not null || settings["SERVER"] is not null || GameStart.Options.Server is not null;
        Node.Get<Text>()!.Id = settings.IsHosted ? Hosted : settings.IsCommon && Common is not null ? Common : hasServer ? WithServer ?? Local : Local;
    }
}
