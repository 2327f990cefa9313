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

    private static void FillOtherUserData()
    {
        var other = PlayerProperties.Read(Game.otherPlayer?.Properties ?? new Dictionary<string, object>());
        other.CoinBalance = Math.Max(0, other.CoinBalance - MatchRoom.Current.Stake);
        Game.otherPlayerProfileData = other;
    }

    private void SearchForOne()
    {
        choice = OpponentChoice.Pick(Profile.userData.WinStrike, LevelEventStanding.Present, Settings);
        DataManagerScript.Instance.aiPlayerType = choice.Type;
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
        FillOtherUserData();
        Reveal();
    }

    private IEnumerator AgreeOnRematch()
    {
        needsService = true;
        lastStartTime = StartClock.StartTime;
        NetworkManager.Instance.SetUserDataInPhoton();
        Game.StartForRematch(true);
        Invoke(nameof(opponentNotFound), Game.isOtherPlayerConnected && Client.InRoom ? Settings.FBFriends_opponentNotFoundTimeout : 0);
        yield return Wait.Until(() => Game.doRematchStart);
        FillOtherUserData();
        if (!Profile.playWithFriends)
        {
            Profile.SetGamePuzzleImage();
        }

        SendFriendsPicture();
        Reveal();
    }

    private void OpponentAI()
    {
        needsService = false;
        NetworkManager.Instance.StopMatchMaking();
        Client.LeaveRoom();
        Prefs.Increase(ComputerMatchesKey);
        Constants.isAIPlayer = true;
        FillAIPlayerUserData();
        Reveal();
    }

    private void FillAIPlayerUserData()
    {
        var (data, player) = (DataManagerScript.Instance, Profile.userData);
        (data.aiPlayerType, data.AIPlayerId) = IsFirstLaunch
            ? (choice.Type, OpponentChoice.RowForNewPlayer(WinnerScreen.ResultsSeen, player.WinStrike))
            : choice.Settle(player.UserRank, Settings);
        var other = OpponentChoice.ProfileOf(Profile.GetAIPlayerDetails[data.AIPlayerId], player, Settings.RoomUnlockStar.ElementAtOrDefault(room.Index));
        Game.OtherPlayerName = other.UserName = other.UserNickName = Profile.NextAIPlayerName();
        other.CountryCode = Rng.Pick(Profile.AICountryNameList);
        Game.otherPlayerProfileData = other;
        Game.otherPlayer = null;
    }
}
