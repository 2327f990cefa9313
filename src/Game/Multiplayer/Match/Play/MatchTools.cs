namespace Pexlor;

/// <summary>What a shared board adds to the tools: a dot that leads to the menu, and the edges filter as a power that a VIP gets free.</summary>
public sealed class MatchTools : Component
{
    private const string CheckedKey = "HasCheckedForEdge";

    [Child(".")] private GamePlayContoller match = null!;

    private Node? NotificationBadge;
    private bool wasFiltered;

    private GamePlay Game => match.Game;

    /// <summary>What the edges filter would cost in tickets. It is never charged.</summary>
    public static int ticketValue(int pieces, bool rotates) => pieces switch
    {
        35 => rotates ? 20 : 12,
        70 => rotates ? 25 : 20,
        140 => rotates ? 30 : 25,
        _ => Constants.EdgePowerTickets,
    };

    protected override void Start()
    {
        if (!match.IsShared)
        {
            return;
        }

        var tag = Template.Spawn("Match/EdgesPrice", Game.Menu.SettingsPanel.GetBelow<EdgesButton>()!.Node)!;
        tag.GetBelow<Text>()!.Value = $"{ticketValue(Game.Puzzle.Pieces, Game.Puzzle.Rotate)}";
        NotificationBadge = Prefs.GetInt(CheckedKey) == 0 ? Template.Spawn("Match/MenuDot", Game.Menu.Node) : null;
        Game.OnBoardChanged += EdgesPowerAnimation;
    }

    protected override void Update()
    {
        if (NotificationBadge is not null && Game.Menu.isSettingEnabled)
        {
            Prefs.SetInt(CheckedKey, 1);
            NotificationBadge.Destroy();
            NotificationBadge = null;
        }
    }

    private void EdgesPowerAnimation()
    {
        if (wasFiltered != Game.Board.cornerStatus)
        {
            wasFiltered = !wasFiltered;
            var air = Game.Table.AirLayer;
            Effects.Spawn("sparkle", air, air.FromPixels(Game.Tray.Node.PixelBounds.Center), scale: 2.5f);
        }
    }
}
