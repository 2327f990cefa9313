namespace Pexlor;

// When a search for four is over.
public sealed partial class AllSettings
{
    /// <summary>Set on the master when the room is full; the search takes it and clears it.</summary>
    public bool startGameNow;

    /// <summary>The players that make a room full; 0 means 4.</summary>
    public int maxPlayer;

    public static int MaxPlayer => Instance.maxPlayer > 0 ? Instance.maxPlayer : 4;
}
