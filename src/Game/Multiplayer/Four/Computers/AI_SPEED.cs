namespace Pexlor;

/// <summary>The seconds that one level takes for a piece.</summary>
public readonly record struct AI_SPEED(AI_TYPE aiType, float randomMin, float randomMx)
{
    public float getPiecePuttingInterval() => Rng.Range(randomMin, randomMx);
}
