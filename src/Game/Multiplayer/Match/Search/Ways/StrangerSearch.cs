/*
 * Decides on waking whether to look for a person, and draws the computer opponent that would stand
 * in. Beginning the search starts matchmaking if wanted, and in either case a timer. A full room
 * ends the search with a person and cancels the timer; otherwise the timer leaves the room and
 * builds a computer opponent.
 */
using static Pexlor.NetworkManager;

namespace Pexlor;

/// <summary>Looks for anybody near the player's level. When nobody comes in time, or the service does not answer, the computer stands in.</summary>
public sealed class StrangerSearch(MatchPlan plan) : OpponentSearch(plan)
{
    private const string ComputerMatchesKey = "AIPlayerCountForFirstTime";
    private const float ReconnectSeconds = 3;

    private OpponentChoice choice;
    private bool looksForAPerson;

    /// <summary>The first two matches against the computer are gentle ones, with lessons.</summary>
    private static bool IsNewcomer => WinnerScreen.ResultsSeen < 2;

    public override void Begin()
    {
        Profile.SetGamePuzzleImage();
        if (looksForAPerson)
        {
            Look();
        }

        // Without a person to look for, the timer is only the pause before the computer appears.
        Invoke(StandIn, looksForAPerson ? SearchSeconds(settings => settings.opponent_find_otherplayer_time) : Settings.opponent_find_aiplayer_time);
    }

    protected override void Wake()
    {
        // Drawn once and kept, so that the decision to look for a person and the later choice of
        // tier rest on the same streak threshold.
        choice = OpponentChoice.Pick(Profile.userData.WinStrike, LevelEventStanding.Present, Settings);
        looksForAPerson = (HasServer || !IsNewcomer) && choice.LooksForAPerson(Prefs.GetInt(ComputerMatchesKey), HasServer, Settings);

        // Without anybody to look for, a new player's first matches come by themselves.
        MayBeLeft = looksForAPerson || !IsNewcomer;
    }

    protected override void OnResponse(PhotonResponses response)
    {
        if (looksForAPerson && IsRoomFull(response))
        {
            FindPerson();
        }
    }

    protected override void OnDropped()
    {
        if (looksForAPerson)
        {
            Invoke(Look, ReconnectSeconds);
        }
    }

    private static void Look()
    {
        Connect();
        NetworkManager.Instance.StartMatchMaking();
    }

    private void StandIn()
    {
        NetworkManager.Instance.StopMatchMaking();
        Client.LeaveRoom();
        // This count feeds LooksForAPerson, which without a server admits people only once it
        // exceeds the configured number.
        Prefs.Increase(ComputerMatchesKey);
        Find(AgainstTheComputer());
    }

    private MatchSession AgainstTheComputer()
    {
        var player = Profile.userData;
        // A newcomer gets row 1 first, then row 2 after a win or row 0 otherwise; the tier is
        // passed on unsettled.
        var (type, row) = IsNewcomer
            ? (choice.Type, OpponentChoice.RowForNewPlayer(WinnerScreen.ResultsSeen, player.WinStrike))
            : choice.Settle(player.UserRank, Settings);
        var other = OpponentChoice.ProfileOf(Profile.GetAIPlayerDetails[row], player, Settings.RoomUnlockStar.ElementAtOrDefault(Plan.Room.Index));
        Game.OtherPlayerName = other.UserName = other.UserNickName = Profile.NextAIPlayerName();
        other.CountryCode = Rng.Pick(Profile.AICountryNameList);
        // Clears any earlier person, since this opponent has no seat in a room.
        Game.otherPlayer = null;
        return new(Plan) { Opponent = other, Computer = new(row, type), IsGentle = IsNewcomer };
    }
}
