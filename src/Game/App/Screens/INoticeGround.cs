namespace Pexlor;

/// <summary>On a screen's root: a screen with a say in when the notice of an award comes.</summary>
public interface INoticeGround
{
    /// <summary>The notice would lie over something that the player is to see.</summary>
    bool IsBusy { get; }
}
