namespace Pexlor;

/// <summary>On an icon of <see cref="MoreGamesSettings"/>: the game that it stands for.</summary>
public sealed class MoreAppsDetails : Component
{
    /// <summary>What the store knows the game by.</summary>
    public string googleUrl { get; set; } = "";

    /// <summary>A packaged picture.</summary>
    public string Icon { get; set; } = "";

    protected override void Start() => Node.GetBelow<GamePicture>()!.ShowResource(Icon);
}
