namespace Pexlor;

/// <summary>The room properties by which all players of a match begin on the same picture in the same second.</summary>
public static class StartClock
{
    private const string Key = "StartTime";

    // A master may not keep the others waiting for longer than any countdown takes.
    private const double LongestWait = 30;

    /// <summary>The whole second of network time at which play begins; null while the room has no sound one.</summary>
    public static double? StartTime =>
        NetworkManager.roomCustomProperties.Text(Key).TryParseDouble(double.NaN) is var time && time >= 0 && time <= NetworkManager.Client.NetworkTime + LongestWait
            ? Math.Ceiling(time)
            : null;

    /// <summary>On the master: closes the room and names picture and start. A later call, for a rematch, replaces them.</summary>
    public static void Publish()
    {
        var client = NetworkManager.Client;
        if (client is { IsMaster: true, Room: { } room })
        {
            UserProfile.Instance.AgreeOnMatchPicture(room.Players.Select(player => player.Properties));
            var properties = PictureProperties();
            properties[Key] = client.NetworkTime + NetworkManager.Instance.GamePlayCountdown;
            client.CloseRoom();
            client.SetRoomProperties(properties);
        }
    }

    internal static Dictionary<string, object> PictureProperties() => new()
    {
        ["PieceFilp"] = UserProfile.Instance.PieceFilp,
        ["PuzzleImageName"] = UserProfile.Instance.PuzzleImageName,
        ["HiddenPieces"] = UserProfile.Instance.HiddenPiecesList,
    };
}
