/*
 * Tells the other player that this one is ready, then waits for the shared flag that both agree.
 * The routine that sees it ends the search with FindPerson; a departure or the timeout gives up
 * instead, which also withdraws this player's word.
 */
using System.Collections;
using static Pexlor.NetworkManager;

namespace Pexlor;

/// <summary>Both players still sit in their room, and each waits for the other's word.</summary>
public sealed class RematchSearch(MatchPlan plan) : OpponentSearch(plan)
{
    public override void Begin()
    {
        NeedsService = true;
        NetworkManager.Instance.SetUserDataInPhoton();
        Game.StartForRematch(true);
        // If the other has already gone, the wait is 0 and the search gives up without delay.
        Invoke(GiveUp, Game.isOtherPlayerConnected && Client.InRoom ? Settings.FBFriends_opponentNotFoundTimeout : 0);
        StartRoutine(Agree());
    }

    public override void CallOff()
    {
        Game.StartForRematch(false);
        base.CallOff();
    }

    protected override void OnResponse(PhotonResponses response)
    {
        if (response == PhotonResponses.OnPhotonPlayerDisconnected)
        {
            GiveUp();
        }
    }

    private IEnumerator Agree()
    {
        yield return Wait.Until(() => Game.doRematchStart);
        // Left set, it would let the next rematch pass without waiting.
        Game.doRematchStart = false;
        if (Plan.Friend is null)
        {
            Profile.SetGamePuzzleImage();
        }

        FindPerson();
    }
}
