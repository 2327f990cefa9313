namespace Pexlor;

/// <summary>A request for a video.</summary>
/// <param name="Restriction">"npa" for no personalised advertising, "rdp" for restricted processing; else none.</param>
public readonly record struct AdRequest(string? Restriction);
