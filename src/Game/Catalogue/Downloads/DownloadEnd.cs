namespace Pexlor;

/// <summary>The end of a download.</summary>
/// <param name="Item">The picture, or the whole pack.</param>
/// <param name="IsAskedFor">False for a pack that went on by itself.</param>
/// <param name="HasGaps">Pictures of the pack are gone for good, as has only now been found out.</param>
/// <param name="AskedOn">The screen on which the player asked for a picture.</param>
public readonly record struct DownloadEnd(DiscoveryALLDataImageList Item, bool HasFailed, bool IsAskedFor = true, bool HasGaps = false, Node? AskedOn = null);
