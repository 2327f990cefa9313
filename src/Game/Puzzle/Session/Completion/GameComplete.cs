namespace Pexlor;

/// <summary>Lets the words of praise wave once, and later stir now and then.</summary>
public sealed class GameComplete : Component
{
    private Clips wellDone => Node.Get<Clips>()!;

    protected override void Start() => Invoke(nameof(Wave), 1);

    private void Wave()
    {
        wellDone.Play("waveAnim");
        InvokeRepeating(nameof(WellDoneIdleAnim), 6, 4);
    }

    private void WellDoneIdleAnim() => wellDone.Play("idleAnim");
}
