using System.Collections;

namespace Pexlor;

/// <summary>The fireworks over the board of a match that the player has won.</summary>
public sealed class youWinScreen : Component
{
    private const int Bursts = 8;

    [Child("fireWork")] private Node fireWork = null!;

    protected override void Enable() => StartRoutine(fireWorkAnim());

    private IEnumerator fireWorkAnim()
    {
        var places = fireWork.Children.ToArray();
        yield return Wait.Seconds(0.15);
        for (var burst = 0; burst < Bursts; burst++)
        {
            if (burst % places.Length == 0)
            {
                Rng.Shared.Shuffle(places);
            }

            Effects.Spawn("firework", places[burst % places.Length]);
            yield return Wait.Seconds(0.5);
        }
    }
}
