using System.Collections;

namespace Pexlor;

/// <summary>From the known opponent to the board: the common start, and the picture on which all agree.</summary>
/// <param name="lastStart">The start of the match before, in a room that has had one.</param>
public sealed class MatchEntry(MatchSession match, double? lastStart, FriendsPicture? friends)
{
    // Longer than a paused master keeps its seat.
    private const double LongestWaitForMaster = 45;

    private MatchPicture picture = new(UserProfile.Instance.PuzzleImageName, UserProfile.Instance.PieceFilp);
    private Texture? texture;
    private bool hasPublished;

    /// <summary>False when nobody has named a start in time.</summary>
    public bool HasStart => match.IsAgainstComputer || (StartClock.StartTime is { } start && start != lastStart);

    /// <summary>On the master, once: names start and picture.</summary>
    public void SetRoomLoadTime()
    {
        if (NetworkManager.Client.IsMaster && !hasPublished && !HasStart)
        {
            hasPublished = true;
            StartClock.Publish();
        }
    }

    public IEnumerator Load()
    {
        for (var began = Clock.RealTime; !HasStart && Clock.RealTime - began <= LongestWaitForMaster;)
        {
            // The master may have left before naming the start; then that falls to us.
            SetRoomLoadTime();
            yield return null;
        }

        if (!match.IsAgainstComputer)
        {
            picture = MatchPicture.From([.. NetworkManager.roomCustomProperties.Select(entry => KeyValuePair.Create(entry.Key, (object?)entry.Value))], MatchPictures.IsKnown);
        }

        foreach (var source in new[] { () => friends?.Loading, () => MatchPictures.GetGamePuzzleImage(picture.Name) })
        {
            if (texture is null && source() is { } loading)
            {
                var isDone = false;
                MainQueue.When(loading, loaded => (texture, isDone) = (loaded, true), _ => isDone = true);
                yield return Wait.Until(() => isDone);
            }
        }
    }

    /// <summary>Opens the board, which takes the fee in the same frame; false when it cannot be played.</summary>
    public bool EnterBoard()
    {
        if (texture is null || MatchPuzzle.Open(match, picture, texture) is not { } board)
        {
            return false;
        }

        LogEventsManager.Instance.Log_Spent_currancy(VirtualItem.Multiplayer, VirtualCurrency.Coin, match.Fee);
        Template.Spawn("Match/Countdown", board.Node);
        return true;
    }
}
