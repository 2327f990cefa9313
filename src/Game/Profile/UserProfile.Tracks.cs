namespace Pexlor;

// The music that the player has unlocked: ids joined by "_".
public sealed partial class UserProfile
{
    private string[] TrackIds => (userData.UnlockTrackIds ?? "").Split('_', StringSplitOptions.RemoveEmptyEntries);

    public bool OwnsTrack(string id) => TrackIds.Contains(id);

    /// <summary>False, and nothing is saved, when the track is owned already.</summary>
    public bool AddTrack(string id)
    {
        if (OwnsTrack(id))
        {
            return false;
        }

        userData.UnlockTrackIds = string.Join('_', TrackIds.Append(id));
        UpdateUserDataInXml(AWSUpdateProfile.None);
        return true;
    }
}
