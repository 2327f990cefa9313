namespace Pexlor.Engine;

/// <summary>The system would not give the game a window, most often because there is no display.</summary>
public sealed class NoWindowException(string? reason) : Exception($"No window could be opened: {reason}");
