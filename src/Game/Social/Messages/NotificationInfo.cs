namespace Pexlor;

/// <summary>What the relay needs beside the payload.</summary>
public sealed record NotificationInfo(string pushToken, string title, string message);
