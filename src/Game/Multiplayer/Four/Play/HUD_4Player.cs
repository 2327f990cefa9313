namespace Pexlor;

/// <summary>The four tiles above the table.</summary>
public sealed class HUD_4Player : Component
{
    protected override void Start() => Init();

    private void Init()
    {
        var seats = MatchSeat.All;
        foreach (var (index, tile) in Node.AllBelow<HUD_player>().ToList().Index())
        {
            tile.Init(seats.ElementAtOrDefault(index));
        }
    }
}
