namespace Pexlor.Rooms;

/// <summary>What a new room is: one that strangers find in a lobby, or an invisible one for two friends.</summary>
/// <param name="Lobby">Empty for a friend room.</param>
/// <param name="Property">The name under which the lobby shows <paramref name="Level"/>: "C" and a number.</param>
public sealed record RoomOptions(int Size, string Lobby = "", string Property = "", int Level = 0)
{
    public bool IsForFriends => Lobby.Length == 0;

    public bool IsValid => Size is >= 1 and <= RoomLimits.Seats
        && (IsForFriends ? Property.Length == 0 : RoomNames.IsValid(Lobby) && LevelFilter.Parse(new LevelFilter(Property, 0, 0).ToString()) is not null);
}
