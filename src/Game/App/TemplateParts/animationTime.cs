namespace Pexlor;

/// <summary>Switches on the clips of its object after a delay.</summary>
public sealed class animationTime : Component
{
    public float DelayTime;

    protected override void Start() => Invoke(() => Node.Get<Clips>()?.Enabled = true, DelayTime);
}
