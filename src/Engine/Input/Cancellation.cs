namespace Pexlor.Engine;

/// <summary>Why a gesture ended without a release.</summary>
public enum Cancellation
{
    None,
    Interrupted,
    Escape,
}
