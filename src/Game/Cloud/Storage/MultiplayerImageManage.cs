namespace Pexlor;

/// <summary>A match picture on this device: its file's name and full path.</summary>
public sealed record MultiplayerImageManage(string puzzleID, string downloadPath);
