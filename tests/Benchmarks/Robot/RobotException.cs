namespace Pexlor.Benchmarks;

/// <summary>The robot found the game broken, or could not go on.</summary>
public sealed class RobotException(string message) : Exception(message);
