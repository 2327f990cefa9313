namespace Pexlor;

/// <summary>A video that is ready, and can be shown once.</summary>
public sealed class LoadedVideo(VideoSupply supply, string responseId)
{
    public string ResponseId => responseId;

    public bool CanBeShown { get; private set; } = true;

    /// <summary>False when it could not be put on the screen; else <paramref name="closed"/> will say whether it was watched to its end.</summary>
    public bool Show(Action<bool> closed)
    {
        CanBeShown = false;
        return !supply.FailsToShow && StackManager.Instance.SpawnUIScreen<RewardedVideo>(nameof(RewardedVideo), video => video.Ended += closed) is not null;
    }
}
