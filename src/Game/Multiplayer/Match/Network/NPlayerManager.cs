namespace Pexlor;

/// <summary>Marks the object that holds the shared parts of a match, and counts the people in the room.</summary>
public sealed class NPlayerManager : Singleton<NPlayerManager>
{
    public static Node mplayerObj => Instance.Node;

    /// <summary>As last counted: at joining, when somebody enters, and when somebody leaves during the search.</summary>
    public static int realPlayerCount2 { get; private set; }

    public static int realPlayerCount => realPlayerCount2;

    internal static void CountPlayers() => realPlayerCount2 = NetworkManager.Client.Room?.ActiveCount ?? 0;

    protected override void Enable()
    {
        realPlayerCount2 = 0;
        MyPhotonEvents.OnPhotonEvent_withData += GameStats.ReadScore;
    }

    protected override void Disable() => MyPhotonEvents.OnPhotonEvent_withData -= GameStats.ReadScore;
}
