namespace Pexlor;

/// <summary>The rooms to which a friend can be challenged.</summary>
public sealed class SelectRoomScreenChellange : RoomChoiceScreen
{
    private UserProfileData friend = new();
    private Action<MatchRoom>? onChosen;

    /// <summary>Lets the player choose; when no room suits both, says so instead.</summary>
    /// <param name="onChosen">Called after the screen has closed, to send the challenge.</param>
    public static void Open(UserProfileData friend, Action<MatchRoom> onChosen)
    {
        if (RoomReach.SharedWith(friend, UserProfile.CoinBalance).Count == 0)
        {
            StackManager.Instance.SpawnUIScreen<ChallengeNotPossiblePopup>(
                nameof(ChallengeNotPossiblePopup), popup => popup.pname = Nickname.IsChosen(friend.UserNickName) ? friend.UserNickName : friend.UserName);
            return;
        }

        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.TwoPlayer);
        StackManager.Instance.SpawnUIScreen<SelectRoomScreenChellange>("SelectRoomScreenChallenge", screen => (screen.friend, screen.onChosen) = (friend, onChosen));
    }

    protected override void Wake() => Show(
        RoomReach.SharedWith(friend, UserProfile.CoinBalance),
        RoomReach.LastByLevel(MatchRoom.UnlockLevels(2), UserProfile.Instance.userData.UserRank),
        startPage: 0,
        promisesMore: false);

    protected override void Enter(MatchRoom room) => onChosen?.Invoke(room);
}
