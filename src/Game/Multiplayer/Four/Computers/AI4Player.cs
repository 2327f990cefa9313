/*
 * Plays one computer player's pieces frame by frame on the client that runs them, and reports its
 * state to the others. LateUpdate takes at most one action a frame: an owed piece, a regular
 * piece, or a plain state message. A regular piece goes through OnAIPlacedPiece, which reviews the
 * level and draws the next wait. The timers for pieces live in the shared AI4Data, found by the
 * network view's id, while the two timers here are local.
 */
namespace Pexlor;

/// <summary>The turns of one computer player. Every client has a copy, and only the controller's plays; the others hear enough to go on in its place.</summary>
public sealed class AI4Player : Component
{
    private const float StateSeconds = 0.4f;

    [Child(".")] private NetworkView pView = null!;

    private float aiResponseTimer;
    private float catchUpTimer;

    private static AI_Props Speeds => AISettings.I.currentProp;

    protected override void Enable() => WinnerScreenManager.OnGameResultPublished += Node.Destroy;

    protected override void Disable() => WinnerScreenManager.OnGameResultPublished -= Node.Destroy;

    protected override void LateUpdate()
    {
        if (!AI_Controller.isAIRunning || ComputerSeats.Instance is not { TakesPieces: true } board || AI_Data_OnNetwork.Instance.Find(pView.ViewID) is not { } ai)
        {
            return;
        }

        if (ai.timeForNextPiecePutting == 0)
        {
            ai.timeForNextPiecePutting = Speeds.GetAITime(ai.aiLevel);
        }

        // Owed pieces follow one another after 0.05 to 0.1 seconds. While that short timer still
        // runs, the branches below go on as usual. An owed piece sends the new score but neither
        // reviews the level nor restarts the regular wait.
        if (ai.PiecesOwed > 0 && (catchUpTimer -= Clock.Delta) <= 0)
        {
            ai.PiecesOwed--;
            catchUpTimer = Rng.Range(0.05f, 0.1f);
            board.OnPiecePuttin_4PlrAI(ai, _ => SynchAIData(ai, isScoreUpdated: true));
        }
        else if (ai.IsPieceDue || (ai.currentTimer += Clock.Delta) >= ai.timeForNextPiecePutting)
        {
            (ai.IsPieceDue, ai.currentTimer) = (false, 0);
            board.OnPiecePuttin_4PlrAI(ai, fixedPieces => OnAIPlacedPiece(ai, fixedPieces));
        }
        else if ((aiResponseTimer += Clock.Delta) >= StateSeconds)
        {
            aiResponseTimer = 0;
            SynchAIData(ai, isScoreUpdated: false);
        }
    }

    private static void OnAIPlacedPiece(AI4Data ai, int fixedPieces)
    {
        var before = ai.aiLevel;
        AISettings.I.GetTheMinimumCompetionDifference(fixedPieces);
        AI_Data_OnNetwork.Behavior.CheckAndSet_AI_Type(ai);
        if (ai.aiLevel != before)
        {
            MyPhotonEvents.SendTOAll(PhotonEvents.aiLevelChanged, cached: false, ai.userUID, ai.playAgainst2Player ? "" : StatsHelper.FindPlayerName(ai.opponentUID), (int)ai.aiLevel);
        }

        // Drawn after the level review, because the wait depends on the level; the message that
        // follows then carries both new values.
        ai.timeForNextPiecePutting = Speeds.GetAITime(ai.aiLevel);
        SynchAIData(ai, isScoreUpdated: true);
    }

    private static void SynchAIData(AI4Data ai, bool isScoreUpdated)
    {
        // The order is part of the message. Score messages append the network time as a sixth
        // value and are sent as cached; the plain ones have five values and are not.
        object[] state = [ai.viewId, ai.Score, (int)ai.aiLevel, ai.timeForNextPiecePutting, ai.currentTimer];
        if (isScoreUpdated)
        {
            MyPhotonEvents.SendOthers(PhotonEvents.AI_ScoreSynch, cached: true, [.. state, NetworkManager.Client.NetworkTime]);
        }
        else
        {
            MyPhotonEvents.SendOthers(PhotonEvents.AI_DATA_Synch, cached: false, state);
        }
    }
}
