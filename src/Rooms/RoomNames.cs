using System.Text.RegularExpressions;

namespace Pexlor.Rooms;

/// <summary>What rooms and lobbies may be called.</summary>
public static partial class RoomNames
{
    /// <summary>Begins the name of every room for strangers. User ids have no "_", so nobody can take the name of a room for two friends.</summary>
    public const string PublicPrefix = "Room_";

    public static bool IsValid(string name) => Plain().IsMatch(name);

    public static string NewPublic() => PublicPrefix + Guid.NewGuid().ToString("N");

    public static string OfFriends(string creatorId, string guestId) => creatorId + guestId;

    [GeneratedRegex(@"\A[A-Za-z0-9_-]{1,128}\z")]
    private static partial Regex Plain();
}
