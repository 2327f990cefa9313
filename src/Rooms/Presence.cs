namespace Pexlor.Rooms;

/// <summary>Whether a user is connected, and whether they are busy.</summary>
public readonly record struct Presence(string UserId, bool IsOnline, bool IsInRoom);
