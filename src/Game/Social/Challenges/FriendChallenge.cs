namespace Pexlor;

/// <summary>The way from a friend to a challenge.</summary>
public static class FriendChallenge
{
    private const int LeastCoins = 50;

    public enum Obstacle
    {
        None,
        Version,
        OwnCoins,
        FriendsCoins,
    }

    /// <summary>Whether a game of this version is too old to be challenged.</summary>
    public static bool IsLowerVersion(string version) => AppVersions.IsOlder(version, "1.0.9");

    public static Obstacle Between(int ownCoins, UserProfileData friend) =>
        friend.Platform is not (null or "" or "Ios" or "Google" or "Desktop") || IsLowerVersion(friend.Version ?? "") ? Obstacle.Version
        : ownCoins < LeastCoins ? Obstacle.OwnCoins
        : friend.CoinBalance < LeastCoins ? Obstacle.FriendsCoins
        : Obstacle.None;

    /// <summary>False, with a note that says why, when the two cannot play.</summary>
    public static bool IsPossible(PlayingFriendsData friend)
    {
        var obstacle = Between(UserProfile.CoinBalance, friend.ProfileData);
        if (obstacle == Obstacle.Version)
        {
            ChallengeNotice.Show<NotificationPopUp_5>(nameof(NotificationPopUp_5), friend);
        }
        else if (obstacle != Obstacle.None)
        {
            Toast.Show(obstacle == Obstacle.OwnCoins ? "txtYouHaveNoCoins" : "txtOpponentNoCoins", ("###", friend.ShownName));
        }

        return obstacle == Obstacle.None;
    }

    /// <summary>Lets the player choose a room, and sends the challenge.</summary>
    public static void Chellange(PlayingFriendsData friend, Action? onSent = null) => SelectRoomScreenChellange.Open(friend.ProfileData, room =>
    {
        Messaging.Instance.SendChallenge(friend.Id, room);
        Toast.Show("txt_challengeSent", ("###", friend.ShownName));
        onSent?.Invoke();
    });

    /// <summary>Leaves an open puzzle or a search, and closes all above the home. A running match, with its fee, and a puzzle that is not saved are left only if the player says so.</summary>
    public static void ClearTheStage(Action then, Action? stays = null)
    {
        if (MatchSession.Present is { Result: null } && GamePlay.Instance is { Kind.LeaveQuestion: not null })
        {
            QuitConfirmMatch.Ask(onLeft: Clear, onStayed: stays);
        }
        else if (GamePlay.Instance?.IsKeptOrAsk("txt_leave", Clear, stays) ?? true)
        {
            Clear();
        }

        void Clear()
        {
            GamePlay.Instance?.onExit(removeOtherScreen: true);
            opponentFindScreen.Instance?.Leave();
            EpisodeScreen.Instance?.DestroyOtherScreen();
            then();
        }
    }
}
