namespace Pexlor.Engine;

/// <summary>A sound that was started, as a test sees it.</summary>
public readonly record struct PlayedSound(string Name, float Pitch, float Delay);
