namespace Pexlor;

/// <summary>Sample scenes that belong to no subsystem.</summary>
internal static class DeveloperSamples
{
    /// <summary>The started game with no screen open, which is where tests and benchmarks begin.</summary>
    [SampleScene("empty")]
    private static void Empty()
    {
    }
}
