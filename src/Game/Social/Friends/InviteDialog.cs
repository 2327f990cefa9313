/*
 * Sends invitations by account id and shows those received. Enable draws the invitations already
 * known and then asks for fresh ones, which arrive through OnFriendsDataFetched. OnInvite rejects
 * an id that cannot lead to a new friend before anything is sent, and reports the outcome as a
 * toast.
 */
namespace Pexlor;

/// <summary>Where friends are made: shows the own id, takes another's, and lists the invitations that wait.</summary>
public sealed class InviteDialog : Component
{
    private const string Card = "MainContent/Card/";
    private const int MostShown = 2;

    [Child(Card + "OwnId/Digits")] private Text ownId = null!;
    [Child(Card + "Field")] private TextField field = null!;
    [Child(Card + "Invitations")] private Node invitations = null!;

    private static FacebookManager Social => FacebookManager.Instance;

    protected override void Enable()
    {
        FacebookManager.OnFriendsDataFetched += ShowInvitations;
        ownId.Value = AccountCode.Grouped(Social.meId);
        ShowInvitations(Social.lstPlayingFriendsData);
        Social.RefreshFriends();
    }

    protected override void Disable() => FacebookManager.OnFriendsDataFetched -= ShowInvitations;

    private static void OnCopy()
    {
        Platform.Current.ClipboardText = AccountCode.Grouped(Social.meId);
        Toast.Show("txt_awardCopied");
    }

    /// <summary>
    /// The argument is only there to fit the event; Inviters is set before the announcement, so it
    /// is up to date here.
    /// </summary>
    private void ShowInvitations(IReadOnlyList<PlayingFriendsData> friends) => InvitationRow.ShowAll(invitations, Social.Inviters.Take(MostShown));

    /// <summary>
    /// Copied text may span several lines, and the breaks become spaces.
    /// </summary>
    private void OnPaste() => field.Value = Platform.Current.ClipboardText.ReplaceLineEndings(" ");

    private void OnInvite()
    {
        var id = AccountCode.ParseId(field.Value);
        if (id is null || id == Social.meId || Social.FindFriend(id) is not null)
        {
            // Tests in the same order as the condition above, so the last text is left for an
            // existing friend.
            Toast.Show(id is null ? "txt_inviteWrongId" : id == Social.meId ? "txt_inviteOwnId" : "txt_inviteAlreadyFriends");
            return;
        }

        Social.SetFriendship(id, agrees: true, outcome =>
        {
            if (outcome == FacebookManager.InviteOutcome.Failed)
            {
                ConnectionLost.Open();
                return;
            }

            Toast.Show(outcome switch
            {
                FacebookManager.InviteOutcome.Friends => "txt_friendsNow",
                FacebookManager.InviteOutcome.Sent => "txt_inviteSent",
                _ => "txt_inviteWrongId",
            });
            // The answer may come after the dialog has closed, so the field is touched only while
            // it exists. An unknown id stays there to be corrected.
            if (outcome != FacebookManager.InviteOutcome.NoSuchAccount && !IsDestroyed)
            {
                field.Value = "";
            }
        });
    }
}
