namespace Pexlor;

/// <summary>The percentage that fills a wait: it always creeps on, hurries when it lags behind the truth, and ends at 100.</summary>
public sealed class LoadingPace
{
    public const float TickSeconds = 0.1f;

    public float lastLoadingPercentage { get; private set; }

    /// <param name="progress">The real progress in percent.</param>
    public void ShowProgress(float progress)
    {
        var shown = lastLoadingPercentage;
        if (progress < 80 && shown < 80)
        {
            shown += Rng.Range(1f, 1.8f);
            shown += progress - shown > 5 ? 2 : 0;
        }
        else
        {
            shown += shown >= progress ? 0.7f : shown <= 99 ? 0.5f : 0.05f;
        }

        lastLoadingPercentage = Math.Min(shown, 100);
    }
}
