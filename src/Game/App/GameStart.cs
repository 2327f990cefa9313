namespace Pexlor;

/// <summary>Builds the game into the present host.</summary>
public static class GameStart
{
    private static Node? stage;

    /// <summary>Whether the main scene is up, so that screens can be opened.</summary>
    public static bool IsReady => stage is { IsDestroyed: false };

    public static void Run(GameOptions options) => stage = Template.FromText("""<Node name="Stage"><Canvas fit="Stage" /></Node>""");

    public static void ShowScreen(string name) => Template.Spawn(name, stage);

    /// <summary>Takes a link that a second start has handed over.</summary>
    public static void OpenLink(string link) => Log.Info("A link was handed over.");
}
