using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Stands for one person of the room on every client, from their joining to their leaving or the end of the match.</summary>
public sealed class NPlayer : Component
{
    /// <summary>The player, who is in the table by now, and whether it is the local one.</summary>
    public static event Action<RoomPlayer, bool>? OnPlayerCreated;

    public NetworkView pView => Node.Get<NetworkView>()!;

    public GameStats gameStats => Node.Get<GameStats>()!;

    public string userId => pView.Owner?.UserId ?? "";

    /// <summary>Takes all player objects away, as leaving does; the published results of a match for four call it.</summary>
    public static void DismissAll()
    {
        foreach (var player in RoomManager.Instance.Node.AllBelow<NPlayer>().ToList())
        {
            player.Dismiss();
        }
    }

    protected override void Wake() => gameStats.Init(pView);

    protected override void Enable()
    {
        NetworkManager.OnExitFromRunningGame += Dismiss;
        NetworkManager.OnExitButtonPressed += Dismiss;
    }

    protected override void Start()
    {
        if (pView.Owner is { } owner)
        {
            Runtime.Raise(OnPlayerCreated, owner, pView.IsMine, "A listener of arriving players");
        }
    }

    protected override void Disable()
    {
        NetworkManager.OnExitFromRunningGame -= Dismiss;
        NetworkManager.OnExitButtonPressed -= Dismiss;
    }

    private void Dismiss() => Node.Destroy();
}
