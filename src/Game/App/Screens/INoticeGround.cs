namespace Pexlor;

/// <summary>On a screen's root: a screen with a say in when and where the notice of an award comes.</summary>
public interface INoticeGround
{
    /// <summary>The notice would lie over something that the player is to see.</summary>
    bool IsBusy { get; }

    /// <summary>The height of a tray along the window's lower edge; none when tray and tools stand at the sides.</summary>
    float? TrayBelow => null;
}
