namespace Pexlor.Rooms;

/// <summary>A room as its lobby knows it.</summary>
public readonly record struct RoomListing(string Name, int Level, double CreatedAt, int FreeSeats);
