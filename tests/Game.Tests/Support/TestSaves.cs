namespace Pexlor.Tests;

/// <summary>Short ways to make saved games, and to get onto a board as a player does.</summary>
internal static class TestSaves
{
    public const string Picture = BoardSamples.Picture;

    public static SaveGameFileFinder Saves => SaveGameFileFinder.Instance;

    /// <summary>Saves a game whose first pieces are locked.</summary>
    public static SaveName Saved(this SaveName name, int locked, int flip = 0, FilterDetails? effect = null)
    {
        SampleGames.Save(name, locked, flip: flip, effect: effect);
        return name;
    }

    public static GamePlay Launch(this TestGame game, SaveName choice)
    {
        PuzzleLauncher.Instance.Continue(choice);
        return game.AwaitBoard();
    }

    public static GamePlay AwaitBoard(this TestGame game)
    {
        game.Host.RunUntil(() => !PuzzleLauncher.Instance.IsLoading);
        return GamePlay.Instance!;
    }

    public static void RestartOffering(this TestGame game, OfferedViews views)
    {
        game.Restart();
        FirebaseController.remoteConfig.abtest_old_new_both_gameplay_flow = (int)views;
    }
}
