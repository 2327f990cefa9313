namespace Pexlor;

/// <summary>The four tiles of a search. People show as they come, computer players one after the other, as if they had been found.</summary>
public sealed class PlayerSearchScreenData : Component
{
    [Child(".")] private PlayerItem[] players = [];

    private readonly HashSet<string> unrevealed = [];

    public SearchTile[] Tiles(int count) => [.. players.Take(count).Select(player => player.Tile)];

    public void ShowEverybody()
    {
        unrevealed.Clear();
        Refresh();
    }

    protected override void Enable()
    {
        NPlayer.OnPlayerCreated += OnPlayerEnteredInRoom;
        StatsHelper.OnAIDataCreated += OnAIPushedIn;
        StatsHelper.OnPlayerRemoved += Refresh;
    }

    protected override void Start() => players[0].ShowLocalPlayer();

    protected override void Disable()
    {
        NPlayer.OnPlayerCreated -= OnPlayerEnteredInRoom;
        StatsHelper.OnAIDataCreated -= OnAIPushedIn;
        StatsHelper.OnPlayerRemoved -= Refresh;
    }

    private void OnPlayerEnteredInRoom(Rooms.RoomPlayer player, bool isLocal) => Refresh();

    private void OnAIPushedIn(StatsHelper.PlayerData record, int index)
    {
        unrevealed.Add(record.userUID);
        Invoke(Reveal, index * Rng.Range(0.5f, 1));

        void Reveal()
        {
            unrevealed.Remove(record.userUID);
            Refresh();
        }
    }

    private void Refresh()
    {
        var others = MatchSeat.All.Where(seat => !seat.Player.IsLocal).ToList();
        for (var index = 1; index < players.Length; index++)
        {
            players[index].SetPlayerData(others.ElementAtOrDefault(index - 1) is { } seat && !unrevealed.Contains(seat.Player.userUID) ? seat with { Index = index } : null);
        }
    }
}
