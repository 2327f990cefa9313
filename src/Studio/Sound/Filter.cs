namespace Pexlor.Studio;

/// <summary>A two-pole state-variable filter, which stays stable while its frequency glides.</summary>
internal struct Filter
{
    private double first;
    private double second;

    public (double Low, double Band, double High) Step(double input, double hertz, double resonance)
    {
        var tuning = Math.Tan(Math.PI * hertz / Track.Rate);
        var damping = 1 / resonance;
        var high = (input - (damping + tuning) * first - second) / (1 + tuning * (damping + tuning));
        var band = tuning * high + first;
        var low = tuning * band + second;
        first = tuning * high + band;
        second = tuning * band + low;
        return (low, band * damping, high);
    }
}
