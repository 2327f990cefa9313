namespace Pexlor;

/// <summary>Joins the match's player table to the room.</summary>
public static class PhotonExtns
{
    /// <summary>The properties of the room's player behind a record; none when that player has left.</summary>
    public static IReadOnlyDictionary<string, object> GetPhotonPlayerProps(this StatsHelper.PlayerData record) =>
        NetworkManager.Client.Room?.Players.FirstOrDefault(player => player.UserId == record.userUID)?.Properties ?? new Dictionary<string, object>();
}
