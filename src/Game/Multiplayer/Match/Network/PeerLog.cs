namespace Pexlor;

/// <summary>Notes what was ignored of a peer's messages; never their content, and not so often that a peer could fill the log.</summary>
internal static class PeerLog
{
    private const int MostLines = 20;

    static PeerLog() => Runtime.Resetting += () => Count = 0;

    public static int Count { get; private set; }

    public static void Ignored(int actor, string what)
    {
        if (++Count <= MostLines || int.IsPow2(Count))
        {
            Log.Info($"Ignored {what} from player {actor} ({Count} so far)");
        }
    }
}
