using System.Collections;
using static Pexlor.NetworkManager;

namespace Pexlor;

// From a full room to the board: the common start, the picture and the fee.
public sealed partial class opponentFindScreen
{
    // Longer than a paused master keeps its seat.
    private const double LongestWaitForMaster = 45;

    /// <summary>The start of the match before, in a room that has had one.</summary>
    private double? lastStartTime;

    private bool hasPublished;

    private bool IsWithPeople => session is { IsAgainstComputer: false };

    private bool HasStartTime => StartClock.StartTime is { } start && start != lastStartTime;

    /// <summary>On the master, once.</summary>
    private void SetRoomLoadTime()
    {
        if (IsWithPeople && Client.IsMaster && !hasPublished && !HasStartTime)
        {
            hasPublished = true;
            StartClock.Publish();
        }
    }

    /// <summary>Waits for the room's start and picture, then opens the board and takes the one fee of this match.</summary>
    private IEnumerator LoadGamePlay(double afterSeconds)
    {
        var began = Clock.RealTime;
        while (IsWithPeople && !HasStartTime)
        {
            // The master may have left before naming the start; then that falls to us.
            SetRoomLoadTime();
            if (Clock.RealTime - began > LongestWaitForMaster)
            {
                opponentNotFound();
            }

            yield return null;
        }

        var picture = IsWithPeople
            ? MatchPicture.From([.. roomCustomProperties.Select(entry => KeyValuePair.Create(entry.Key, (object?)entry.Value))], MatchPictures.IsKnown)
            : new MatchPicture(Profile.PuzzleImageName, Profile.PieceFilp);
        Texture? texture = null;
        foreach (var source in new[] { () => friendsPicture, () => MatchPictures.GetGamePuzzleImage(picture.Name) })
        {
            if (texture is null && source() is { } loading)
            {
                var isDone = false;
                MainQueue.When(loading, loaded => (texture, isDone) = (loaded, true), _ => isDone = true);
                yield return Wait.Until(() => isDone);
            }
        }

        yield return Wait.Until(() => Clock.RealTime - began >= afterSeconds);
        EnterBoard(picture, texture);
    }

    private void EnterBoard(MatchPicture picture, Texture? texture)
    {
        var match = session!;
        match.Fee = room.Fee;
        StackManager.Instance.CloseAbove(Node);
        if (!UserProfile.CanPay(Currency.Coins, match.Fee))
        {
            Leave();
            UserProfile.OfferShop(Currency.Coins, match.Fee);
        }
        else if (texture is not null && MatchPuzzle.Open(match, picture, texture) is { } board)
        {
            LogEventsManager.Instance.Log_Spent_currancy(VirtualItem.Multiplayer, VirtualCurrency.Coin, match.Fee);
            Template.Spawn("Match/Countdown", board.Node);
        }
        else
        {
            Leave();
        }
    }
}
