namespace Pexlor;

// Settings of matches and tournaments.
public sealed partial class RemoteConfig
{
    [Remote] public int FourPlayer_playerSearchTimeOut = 15;
    [Remote] public int opponent_find_aiplayer_time = 2;
    [Remote] public int opponent_find_otherplayer_time = 20;
    [Remote("prizeValueListString")] public List<int> prizeValueList = [100, 500, 1000, 4000, 10000, 20000, 30000, 40000, 50000];
    [Remote("fourPlayer_prizeValueListString")] public List<int> fourPlayer_prizeValueList = [2000, 4000, 20000];
    [Remote] public int min_rank_leveltournament = 2;
    [Remote] public float BackgroundTimeout = 30;
    [Remote] public bool isFriendChallengEnable;
    [Remote] public float FBFriends_opponentNotFoundTimeout = 30;
    [Remote] public int DefaultMultiPlayerImages = 10;
    [Remote("RoomUnlockStarFourPlayerString")] public List<int> RoomUnlockStarFourPlayer = [0, 5, 10];
    [Remote("HiddenPuzzlePiecesString", HasEffect = false)] public List<int> HiddenPuzzlePieces = [2, 3, 2, 2, 2, 2, 2, 2, 2];
    [Remote("HiddenPuzzlePiecesCoinValueString", HasEffect = false)] public List<int> HiddenPuzzlePiecesCoinValue = [10, 10, 10, 10, 10, 10, 10, 10, 10];
    [Remote("FourPlayer_WinnerscreenVideoCoinPercentage")] public List<int> FourPlayer_WinnerscreenVideoCoinPercentageList = [50, 100, 100, 100];
    [Remote] public int FourPlayer_isShowWinnerscreenBlackVideoHelp = 1;

    public List<int> RoomUnlockStar = [0, 2, 4, 6, 8, 10, 13, 16, 20];
}
