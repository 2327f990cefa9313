namespace Pexlor;

/// <summary>Stands in for a video: says that there is none, and counts down a few seconds.</summary>
public sealed class RewardedVideo : Component
{
    [Child("MainContent/Card/Screen/Left")] private Text secondsLeft = null!;
    [Child("MainContent/Card/Progress/Fill")] private Image bar = null!;

    private float watched;

    /// <summary>Raised once, with whether it ran to its end.</summary>
    public event Action<bool>? Ended;

    public float Seconds { get; set; } = 5;

    protected override void Enable() => IpAddressManager.Instance.IsVideoOnScreen = true;

    protected override void Disable() => IpAddressManager.Existing?.IsVideoOnScreen = false;

    protected override void Update()
    {
        watched += Clock.RealDelta;
        bar.FillAmount = watched / Seconds;
        secondsLeft.Value = $"{MathF.Ceiling(Math.Max(Seconds - watched, 0))}";
        if (watched >= Seconds)
        {
            StackManager.Instance.Close(Node);
            Ended?.Invoke(true);
        }
    }

    protected override void Destroyed()
    {
        if (watched < Seconds && StackManager.Existing is { IsLive: true })
        {
            Ended?.Invoke(false);
        }
    }
}
