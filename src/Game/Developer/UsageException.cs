namespace Pexlor;

/// <summary>The command line asks for something that the game does not have.</summary>
internal sealed class UsageException(string message) : Exception(message);
