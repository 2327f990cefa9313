namespace Pexlor;

// Sharing takes turns with an invitation to a match, and with one to rate the game.
public sealed partial class welldoneScreen
{
    [Child("Side/btnShare")] private Node btnShare = null!;

    /// <summary>Whose turn it is. Its owner calls <see cref="Invite"/> in <see cref="OnOpened"/>; if none does, sharing keeps the place.</summary>
    public ResultInvitation Invitation { get; private set; }

    /// <summary>Puts a round button into the place of sharing.</summary>
    /// <param name="selection">What the activity log calls its showing.</param>
    public Node? Invite(string template, string selection)
    {
        var button = Template.Spawn(template, sideColumn);
        button?.SiblingIndex = btnShare.SiblingIndex;
        btnShare.ActiveSelf = false;
        LogSelection(selection);
        return button;
    }

    private void TakeTurn()
    {
        var profile = UserProfile.Instance;
        (Invitation, profile.Session_Offline_Win_Count) = profile.Session_Offline_Win_Count switch
        {
            1 => (ResultInvitation.Multiplayer, Rating.IsDone ? 0 : 2),
            2 when !Rating.IsDone => (ResultInvitation.Rate, 0),
            _ => (ResultInvitation.Share, 1),
        };
    }
}
