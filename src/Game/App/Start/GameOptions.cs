namespace Pexlor;

/// <summary>How the game is to be started. With nothing set, it starts as it does for a player.</summary>
public sealed record GameOptions
{
    /// <summary>The sample scene or screen to show in place of the usual first screen.</summary>
    public string? Scene { get; init; }

    /// <summary>The window's size in pixels, in place of the remembered one.</summary>
    public SKSizeI? Size { get; init; }

    /// <summary>A language code such as "EN", in place of the player's choice.</summary>
    public string? Language { get; init; }

    /// <summary>Seconds of game time to run through as fast as possible before anything is shown.</summary>
    public float? At { get; init; }

    /// <summary>The PNG file to write instead of opening a window.</summary>
    public string? Shot { get; init; }

    /// <summary>The folder for saved and cached files, in place of the player's own.</summary>
    public string? Data { get; init; }

    public bool Offline { get; init; }

    public int? Seed { get; init; }

    /// <summary>Whether templates and the theme are loaded again when their files are saved.</summary>
    public bool Live { get; init; }

    /// <summary>A link that the game was started with.</summary>
    public string? Link { get; init; }

    /// <summary>The server on which to meet other people, in place of the one in the settings.</summary>
    public Uri? Server { get; init; }

    public bool ListScenes { get; init; }

    public bool Help { get; init; }

    /// <summary>Whether any developer switch is set; those keep away from the player's own folder.</summary>
    public bool ForDeveloper => this with { Link = null, Data = null, Server = null } != new GameOptions();

    /// <summary>The headless host that stands in for the window which these options describe.</summary>
    public HeadlessOptions ForHeadlessHost() =>
        Size is { } size ? new() { Data = Data, Width = size.Width, Height = size.Height } : new() { Data = Data };
}
