namespace Pexlor;

/// <summary>Destroys or deactivates its object some time after it was shown.</summary>
public sealed class AutoDestroy : Component
{
    public bool doDestroyObject = true;
    public float delayToDestory = 0.5f;

    protected override void Enable() => Invoke(doDestroyObject ? Node.Destroy : () => Node.ActiveSelf = false, delayToDestory);

    protected override void Disable() => CancelInvoke();
}
