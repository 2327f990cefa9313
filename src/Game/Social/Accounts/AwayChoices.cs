namespace Pexlor;

/// <summary>What the preferences hold of a player, and their row does not: it waits here while another account is played, and comes back with its own.</summary>
internal static class AwayChoices
{
    private static string[] Keys =>
    [
        UserProfile.FreeCoinsCountKey, .. MusicLibrary.KeysOfPlayer, .. MoreCoinsRewardTimer.KeysOfPlayer, .. GDPRController.KeysOfPlayer,
        .. LevelEventStore.KeysOfPlayer, .. TournamentController.KeysOfPlayer, .. WeeklyTournamentController.KeysOfPlayer,
    ];

    public static void Exchange(string leaving, string arriving)
    {
        using (SafeFile.Together())
        {
            Array.ForEach(Keys, key => Prefs.Rename(key, $"{key} {leaving}"));
            TournamentController.Instance.Forget();
            WeeklyTournamentController.Instance.Forget();
            Array.ForEach(Keys, key => Prefs.Rename($"{key} {arriving}", key));
        }

        UIAudioController.Instance.TakeUpChosenTrack();
        LevelTournamentManager.Instance.InitLevelTournament();
        MoreCoinsRewardTimer.Instance.StartTimer();
        GDPRController.Instance.ChangePlayer();
    }
}
