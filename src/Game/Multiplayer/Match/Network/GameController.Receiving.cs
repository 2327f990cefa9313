using Pexlor.Rooms;

namespace Pexlor;

// What arrives. A listener gets only what has the right kind, lies in range and fits the moment.
public sealed partial class GameController
{
    private const int LongestChatId = 16 + RoomLimits.NameLength;

    /// <summary>Pieces that came before the board was ready.</summary>
    private readonly List<PieceMessage> PuzzlePieceInfoList = [];

    /// <summary>The pieces that have been accepted in this match, each once.</summary>
    private readonly HashSet<int> PuzzlePieceInfoRPCManaged = [];

    private bool isBoardReady;
    private int highestTotal;

    /// <summary>A short text; whether it is one of the known messages is for the chat to say.</summary>
    public static event Action<string>? OnChatMessageReceived;

    public static event Action<string>? OnRematchMessageReceived;

    public static event Action<bool>? OnRematchStartMessageReceived;

    public static event Action<PieceMessage>? OnOtherPlayerCompletedPieceReceived;

    /// <summary>Time mode; the totals only rise.</summary>
    public static event Action<int>? OnOtherPlayerTotalCompletedPiecesReceived;

    public static event Action<double>? OnGameCompleteTimeReceived;

    public static event Action? OnOtherPlayerWon;

    /// <summary>The opponent has paused or resumed; see <see cref="isOtherPlayerGamePause"/>.</summary>
    public static event Action<bool>? OnPauseStatusReceived;

    public static event Action<byte[]>? OnImageMessageReceived;

    public static event Action<int>? OnImageIDReceived;

    /// <summary>How many different pieces the others have locked so far.</summary>
    public int PiecesHeard => PuzzlePieceInfoRPCManaged.Count;

    /// <summary>The board is dealt: hands on the pieces that have waited, and from now on each as it comes.</summary>
    public void onPuzzlePieceInfoManaged()
    {
        isBoardReady = true;
        PieceMessage[] waiting = [.. PuzzlePieceInfoList];
        PuzzlePieceInfoList.Clear();
        foreach (var message in waiting)
        {
            Runtime.Raise(OnOtherPlayerCompletedPieceReceived, message, this);
        }
    }

    /// <summary>Nobody wins by saying so: their last piece has to have come first. Giving a race up is up to them.</summary>
    internal static bool MayEnd(bool hasGivenIn) =>
        GamePlayContoller.Instance is { } match && (match.HasOtherFinished || (hasGivenIn && !match.IsShared));

    private static bool MaySendPicture(int sender) =>
        RoomClient.Room is { Options.IsForFriends: true } room && room.MasterActor == sender && GameManager.CurrentGameState <= GameStates.PlayerSearchScreen;

    private void Receive(Notice.Call call)
    {
        switch (call.Name, call.Values)
        {
            case ("ChatMessage", [string { Length: > 0 and <= LongestChatId } message]) when !NetworkManager.isFourPlayer || message.Split('_', 3).ElementAtOrDefault(2) == IdOf(call.Sender):
                Runtime.Raise(OnChatMessageReceived, message, this);
                break;
            case ("RematchMessage", [RematchText]):
                Runtime.Raise(OnRematchMessageReceived, RematchText, this);
                break;
            case ("RematchStartMessage", [bool isReady]):
                doRematchStart = isReady;
                Runtime.Raise(OnRematchStartMessageReceived, isReady, this);
                break;
            case ("PuzzlePieceInfo" or "PuzzlePieceInfoFrom4PlrAI", [string text]) when PieceMessage.Parse(text, TotalPuzzles) is { } piece && IsSendersOwn(piece, call):
                Accept(piece);
                break;
            case ("TotalCompletedPieces", [int total]) when total >= 0 && total <= TotalPuzzles:
                if (total > highestTotal)
                {
                    Runtime.Raise(OnOtherPlayerTotalCompletedPiecesReceived, highestTotal = total, this);
                }

                break;
            case ("GameCompleteTime", [double time]) when double.IsFinite(time) && time is YouHaveWon or >= 0 && MayEnd(time == YouHaveWon):
                EndPlayOfFour();
                Runtime.Raise(OnGameCompleteTimeReceived, time, this);
                break;
            case ("MatchWon", [true]) when !NetworkManager.isFourPlayer && MayEnd(hasGivenIn: false):
                hasOtherPlayerWon = true;
                Runtime.Raise(OnOtherPlayerWon, this);
                break;
            case ("PauseGame", [bool isPaused]):
                isOtherPlayerGamePause = isPaused;
                Runtime.Raise(OnPauseStatusReceived, isPaused, this);
                break;
            case ("ReceiveImageMessage", [byte[] { Length: > 0 and <= RoomLimits.PictureBytes } picture]) when MaySendPicture(call.Sender):
                Runtime.Raise(OnImageMessageReceived, picture, this);
                break;
            case ("ReceiveImageID", [int number and > 0]) when MaySendPicture(call.Sender):
                Runtime.Raise(OnImageIDReceived, number, this);
                break;
            default:
                PeerLog.Ignored(call.Sender, "a call");
                break;
        }
    }

    private static string IdOf(int actor) => RoomClient.Room?.Player(actor)?.UserId ?? StatsHelper.IdOfActor(actor) ?? "";

    private static bool IsSendersOwn(PieceMessage piece, Notice.Call call) => (NetworkManager.isFourPlayer, call.Name) switch
    {
        (false, "PuzzlePieceInfo") => piece.PlayerId.Length == 0,
        (true, "PuzzlePieceInfo") => piece.PlayerId.Length > 0 && piece.PlayerId == IdOf(call.Sender),
        (true, _) => StatsHelper.FindPlayerById(piece.PlayerId).isAi,
        _ => false,
    };

    private void Accept(PieceMessage piece)
    {
        if (!PuzzlePieceInfoRPCManaged.Add(piece.Piece))
        {
            return;
        }

        if (isBoardReady)
        {
            Runtime.Raise(OnOtherPlayerCompletedPieceReceived, piece, this);
        }
        else
        {
            PuzzlePieceInfoList.Add(piece);
        }
    }
}
