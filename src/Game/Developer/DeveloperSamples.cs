namespace Pexlor;

/// <summary>Sample scenes that belong to no subsystem.</summary>
internal static class DeveloperSamples
{
    [SampleScene(GameStart.EmptyScene)]
    private static void Empty()
    {
    }
}
