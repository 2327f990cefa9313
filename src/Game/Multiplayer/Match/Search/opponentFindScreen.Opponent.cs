/*
 * Settles who the one opponent is and hands Reveal a finished MatchSession. SearchForOne sets a
 * timer for OpponentAI and, where a person may be looked for, starts matchmaking beside it;
 * OnPersonFound takes the person who comes. AgreeOnRematch instead waits in the present room until
 * both sides are ready. The choice made in SearchForOne is read again when the computer's profile
 * is built.
 */
using System.Collections;
using static Pexlor.NetworkManager;

namespace Pexlor;

// Finding the one opponent: a stranger, the same as before, or the computer.
public sealed partial class opponentFindScreen
{
    private const string ComputerMatchesKey = "AIPlayerCountForFirstTime";

    private OpponentChoice choice;

    /// <summary>The packaged settings keep searches short because nobody can come without a server. With one, at least the built-in time holds.</summary>
    private static int SearchSeconds(Func<RemoteConfig, int> setting) => Math.Max(setting(Settings), HasServer ? setting(new RemoteConfig()) : 0);

    private MatchSession AgainstThePerson()
    {
        var other = PlayerProperties.Read(Game.otherPlayer?.Properties ?? new Dictionary<string, object>());
        // Shows the balance as if the stake were already paid, but not below zero: 300 coins with
        // a stake of 500 give 0.
        other.CoinBalance = Math.Max(0, other.CoinBalance - room.Stake);
        return new(plan) { Opponent = other };
    }

    private void SearchForOne()
    {
        choice = OpponentChoice.Pick(Profile.userData.WinStrike, LevelEventStanding.Present, Settings);
        // The first launch goes straight to the computer. Later ones also depend on the matches
        // already counted under ComputerMatchesKey.
        needsService = !IsFirstLaunch && choice.LooksForAPerson(Prefs.GetInt(ComputerMatchesKey), Settings);
        Invoke(nameof(OpponentAI), needsService ? SearchSeconds(settings => settings.opponent_find_otherplayer_time) : Settings.opponent_find_aiplayer_time);
        if (needsService)
        {
            Connect();
            NetworkManager.Instance.StartMatchMaking();
        }
    }

    private void OnPersonFound()
    {
        // Should the other leave during the reveal, this game stays where it is, and no third slips into the seat.
        NetworkManager.Instance.StopMatchMaking();
        Client.CloseRoom();
        SendFriendsPicture();
        Reveal(AgainstThePerson());
    }

    private IEnumerator AgreeOnRematch()
    {
        needsService = true;
        // Kept before the rematch is agreed, so that HasStartTime does not take the last match's
        // start for the new one.
        lastStartTime = StartClock.StartTime;
        NetworkManager.Instance.SetUserDataInPhoton();
        Game.StartForRematch(true);
        // If the other player or the room is already gone, the delay is 0 and the search ends
        // without the usual wait.
        Invoke(nameof(opponentNotFound), Game.isOtherPlayerConnected && Client.InRoom ? Settings.FBFriends_opponentNotFoundTimeout : 0);
        yield return Wait.Until(() => Game.doRematchStart);
        if (plan.Friend is null)
        {
            Profile.SetGamePuzzleImage();
        }

        SendFriendsPicture();
        Reveal(AgainstThePerson());
    }

    private void OpponentAI()
    {
        needsService = false;
        NetworkManager.Instance.StopMatchMaking();
        Client.LeaveRoom();
        // Counts this match for the next SearchForOne, which passes the number to LooksForAPerson.
        Prefs.Increase(ComputerMatchesKey);
        Reveal(AgainstTheComputer());
    }

    private MatchSession AgainstTheComputer()
    {
        var player = Profile.userData;
        // On the first launch the row follows from the results seen and the winning streak;
        // otherwise the choice settles it by the player's rank.
        var (type, row) = IsFirstLaunch
            ? (choice.Type, OpponentChoice.RowForNewPlayer(WinnerScreen.ResultsSeen, player.WinStrike))
            : choice.Settle(player.UserRank, Settings);
        // A room without an entry in RoomUnlockStar gets the default value instead of an
        // exception.
        var other = OpponentChoice.ProfileOf(Profile.GetAIPlayerDetails[row], player, Settings.RoomUnlockStar.ElementAtOrDefault(room.Index));
        Game.OtherPlayerName = other.UserName = other.UserNickName = Profile.NextAIPlayerName();
        other.CountryCode = Rng.Pick(Profile.AICountryNameList);
        Game.otherPlayer = null;
        return new(plan) { Opponent = other, Computer = new(row, type), IsGentle = IsFirstLaunch };
    }
}
