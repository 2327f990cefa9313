namespace Pexlor;

/// <summary>A video from its first picture to its answer.</summary>
/// <param name="placement">What it was asked for.</param>
/// <param name="reward">Grants what it earns. No other video can pay for that.</param>
public sealed class ShownVideo(AdPlacement placement, Action? reward)
{
    public AdPlacement Placement => placement;

    /// <summary>Whether it was watched to its end; none while it runs.</summary>
    public bool? IsWatched { get; set; }

    /// <summary>Grants the reward if it was earned. It is then forgotten, and with it the screen that asked.</summary>
    public void PayOut()
    {
        var earned = IsWatched == true ? reward : null;
        reward = null;
        earned?.Invoke();
    }
}
