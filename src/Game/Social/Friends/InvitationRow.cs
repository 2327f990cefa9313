namespace Pexlor;

/// <summary>Somebody who would like to be a friend.</summary>
public sealed class InvitationRow : Component
{
    [Child("Profile/Art")] private Image portrait = null!;
    [Child("Words/Name")] private Text inviterName = null!;

    private string inviterId = "";

    /// <summary>Makes these the rows of a list, which is hidden while it has none.</summary>
    public static void ShowAll(Node list, IEnumerable<PlayingFriendsData> inviters)
    {
        RowList.Show<PlayingFriendsData, InvitationRow>(list, "Social/InvitationRow", inviters, inviter => $"Invitation_{inviter.Id}", (row, inviter) =>
            (row.inviterId, row.portrait.Art, row.inviterName.Value) = (inviter.Id, inviter.ProfilePicture, inviter.ShownName));
        list.ActiveSelf = list.Children.Count > 0;
    }

    private void Answer(bool agrees) => FacebookManager.Instance.SetFriendship(inviterId, agrees, outcome =>
    {
        if (outcome == FacebookManager.InviteOutcome.Failed)
        {
            ConnectionLost.Open();
        }
    });
}
