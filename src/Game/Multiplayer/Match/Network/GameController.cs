using Pexlor.Rooms;

namespace Pexlor;

/// <summary>What the players of a match tell each other about play itself, and what is known of the opponent. Against the computer nothing is sent.</summary>
public sealed partial class GameController : PhotonSingleton<GameController>
{
    public const string RematchText = "txt_letsplayAgain";

    /// <summary>Sent in place of a completion time.</summary>
    public const double YouHaveWon = -1;

    /// <summary>Set when the match ends because the opponent has left.</summary>
    public string GameCompleteMessage = "";

    public string OtherPlayerName = "";

    /// <summary>Wins in this series of rematches.</summary>
    public int PlayerTotalWin;

    public int OtherPlayerTotalWin;
    public bool isOtherPlayerConnected;

    /// <summary>The piece count of the match.</summary>
    public int TotalPuzzles;

    /// <summary>The present search is for a rematch.</summary>
    public bool doRematch => MatchPlan.Present.IsRematch;

    /// <summary>The opponent is ready for the rematch.</summary>
    public bool doRematchStart;

    public bool isOtherPlayerGamePause;

    /// <summary>The opponent has booked this match as won.</summary>
    public bool hasOtherPlayerWon;

    public RoomPlayer? otherPlayer;
    public UserProfileData otherPlayerProfileData = new();

    /// <summary>The name of the opponent's portrait among the drawings.</summary>
    public string OtherPlayerDisplayImage => UserProfile.PortraitOf(otherPlayerProfileData);

    /// <summary>Something has changed in <see cref="otherPlayerProfileData"/>.</summary>
    public static event Action? OnPlayerDataUpdate;

    /// <summary>Four players: this client has seen the end, and should rank the players before it reports its time.</summary>
    public static event Action? OnFourPlayerMatchEnded;

    /// <summary>This client has reported an end, sent or not. The match controller decides alone if no answer comes.</summary>
    public static event Action? OnGameCompleteTimeSent;

    public void InvokPlayerInfoUpdateEvet() => Runtime.Raise(OnPlayerDataUpdate, this);

    /// <summary>Begins a series against somebody new.</summary>
    public void ResetForNewMatch()
    {
        GameCompleteMessage = OtherPlayerName = "";
        PlayerTotalWin = OtherPlayerTotalWin = 0;
        doRematchStart = false;
        ForgetLastMatch();
    }

    /// <summary>Before each match, a rematch too: nothing of the last one may be handed on, or replayed to an opponent who rejoins.</summary>
    public void ForgetLastMatch()
    {
        isOtherPlayerGamePause = hasOtherPlayerWon = isBoardReady = false;
        PuzzlePieceInfoList.Clear();
        PuzzlePieceInfoRPCManaged.Clear();
        highestTotal = 0;
        RoomClient.RemoveCalls();
    }

    public void CountWin(bool isPlayers)
    {
        PlayerTotalWin += isPlayers ? 1 : 0;
        OtherPlayerTotalWin += isPlayers ? 0 : 1;
    }

    public void SendChatMessage(string message) => Send("ChatMessage", message, buffered: false);

    public void AskForRematch()
    {
        // Nobody is ready before both have asked. A rejoin may have replayed their word from the rematch before.
        doRematchStart = false;
        Send("RematchMessage", RematchText);
    }

    public void StartForRematch(bool isReady) => Send("RematchStartMessage", isReady);

    public void SendGamePauseStatus(bool isPaused) => Send("PauseGame", isPaused);

    /// <summary>For an opponent who was away at the decision, and may count differently.</summary>
    public void SendMatchWon() => Send("MatchWon", true);

    public void SendImageMessage(byte[] picture) => Send("ReceiveImageMessage", picture, buffered: false);

    public void SendImageID(int number) => Send("ReceiveImageID", number, buffered: false);

    /// <param name="score">The local total after this piece.</param>
    public void SendPuzzlePieceInfo(int pieceIndex, int score) =>
        Send("PuzzlePieceInfo", new PieceMessage(pieceIndex, score, NetworkManager.isFourPlayer ? RoomClient.UserId : "").ToString());

    /// <inheritdoc cref="SendPuzzlePieceInfo"/>
    public void SendPuzzlePieceInfoBy4PlrAI(int pieceIndex, int score, string aiId) => Send("PuzzlePieceInfoFrom4PlrAI", new PieceMessage(pieceIndex, score, aiId).ToString());

    public void SendTotalCompletedPieces(int total) => Send("TotalCompletedPieces", total);

    /// <param name="time">Network time, or <see cref="YouHaveWon"/>.</param>
    public void SendGameCompleteTime(double time)
    {
        if (NetworkManager.isFourPlayer)
        {
            EndPlayOfFour();
            Runtime.Raise(OnFourPlayerMatchEnded, this);
        }

        Send("GameCompleteTime", time);
        Runtime.Raise(OnGameCompleteTimeSent, this);
    }

    internal void Meet(RoomPlayer opponent)
    {
        otherPlayer = opponent;
        OtherPlayerName = Nickname.Clean(opponent.NickName);
        isOtherPlayerConnected = true;
    }

    protected override void Enable() => RoomClient.CallReceived += Receive;

    protected override void Disable() => RoomClient.CallReceived -= Receive;

    private static void Send(string call, object value, bool buffered = true)
    {
        if (!Constants.isAIPlayer)
        {
            RoomClient.Call(call, value, buffered);
        }
    }

    private static void EndPlayOfFour()
    {
        if (NetworkManager.isFourPlayer && GameManager.CurrentGameState <= GameStates.IsPlaying)
        {
            GameManager.CurrentGameState = GameStates.PreGameCompleted;
        }
    }
}
