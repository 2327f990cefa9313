namespace Pexlor;

/// <summary>What the preferences hold of a player, and their row does not: it waits here while another account is played, and comes back with its own.</summary>
internal static class AwayChoices
{
    private static IEnumerable<string> Keys =>
        [UserProfile.FreeCoinsCountKey, .. MusicLibrary.KeysOfPlayer, .. LevelEventStore.KeysOfPlayer, .. MoreCoinsRewardTimer.KeysOfPlayer, .. GDPRController.KeysOfPlayer];

    public static void Exchange(string leaving, string arriving)
    {
        using (SafeFile.Together())
        {
            foreach (var key in Keys)
            {
                Prefs.Rename(key, $"{key} {leaving}");
                Prefs.Rename($"{key} {arriving}", key);
            }
        }

        UIAudioController.Instance.TakeUpChosenTrack();
        LevelTournamentManager.Instance.InitLevelTournament();
        MoreCoinsRewardTimer.Instance.StartTimer();
        GDPRController.Instance.ChangePlayer();
    }
}
