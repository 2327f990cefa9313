/*
 * Stages the level event's screens, each under the name in its SampleScene attribute. Every scene
 * goes through Join, which starts an event and stores its wins in the shared profile, manager and
 * preferences. Nothing is put back afterwards, so a scene counts on Join to replace the event an
 * earlier one left. Open then stacks a screen over the home screen, while Result shows a won
 * match.
 */
using System.Collections;
using Pexlor.BackEnd;

namespace Pexlor;

/// <summary>The screens of the level events.</summary>
internal static class LevelEventSamples
{
    private static LevelTournamentManager Manager => LevelTournamentManager.Instance;

    /// <summary>Puts a greeted player of level 5 into an event with two days to go.</summary>
    public static void Join(int levels, int won = 0, int rank = 5, string? rewards = null)
    {
        var now = StoredCountdown.Now;
        UserProfile.Instance.userData.UserRank = rank;
        UserProfile.Instance.UpdateUserDataInXml(AWSUpdateProfile.None);
        Manager.StartLevelTournament(new(1, $"Level_{levels}", Tables.TimeText(now), Tables.TimeText(now.AddHours(53)), rewards));
        // Must follow the start, which wipes the stored counts and the greeted mark. Levels begun
        // and completed both become won, so the run does not read as broken.
        Manager.SetLevelStatus(won, IsCompleted: true);
        Prefs.SetInt(LevelEventStore.GreetedKey, 1);
    }

    private static IEnumerator Open(string screen, int levels, int won, int rank = 5)
    {
        Join(levels, won, rank);
        StackManager.Instance.SpawnUIScreen(StackManager.HomeName);
        StackManager.Instance.SpawnUIScreen(screen);
        yield return Wait.Seconds(4);
    }

    private static IEnumerator Result(int levels, int won)
    {
        Join(levels, won);
        var result = MatchSamples.WonResult();
        // Does by hand what LevelEventGuest does when a match is booked, so that the result has a
        // level to show.
        result.Add(new PlayedLevel(IsWon: true));
        WinnerScreen.Open(result);
        yield return Wait.Seconds(5.5);
    }

    [SampleScene("levels-home")]
    private static void Home()
    {
        Join(7);
        StackManager.Instance.SpawnUIScreen(StackManager.HomeName);
    }

    [SampleScene("levels-7")]
    private static IEnumerator Seven() => Open("LevelTournament_7_Intro", 7, won: 3);

    [SampleScene("levels-15")]
    private static IEnumerator Fifteen() => Open("LevelTournament_15_Intro", 15, won: 2);

    [SampleScene("levels-start")]
    private static IEnumerator Greeting() => Open("LevelTournament_15_Start", 15, won: 0);

    [SampleScene("levels-waiting")]
    private static IEnumerator Waiting() => Open("LevelTournament_7_Waiting", 7, won: 0, rank: 1);

    [SampleScene("levels-loss")]
    private static IEnumerator Loss() => Open("LevelTournament_Loss", 7, won: 0);

    [SampleScene("levels-reward")]
    private static IEnumerator Reward() => Open("LevelTournament_15_LevelReward", 15, won: 4);

    [SampleScene("levels-finished")]
    private static IEnumerator Finished() => Open("LevelTournament_7_Rewards", 7, won: 7);

    [SampleScene("levels-rooms")]
    private static IEnumerator Rooms()
    {
        // Runs at the call itself, as this method is no iterator. Join runs only once the returned
        // one is stepped, and so finds the name set.
        UserProfile.Instance.userData.UserNickName = "Robin";
        return Open(MatchFlow.RoomsForTwo, 15, won: 2);
    }

    [SampleScene("levels-result")]
    private static IEnumerator WonLevel() => Result(7, won: 3);
}
