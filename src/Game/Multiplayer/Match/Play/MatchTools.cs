namespace Pexlor;

/// <summary>What a shared board adds to the tools: a dot that leads to the menu, and a sparkle for the edges filter.</summary>
public sealed class MatchTools : Component
{
    private const string CheckedKey = "HasCheckedForEdge";

    [Child(".")] private GamePlayContoller match = null!;

    private Node? NotificationBadge;
    private bool wasFiltered;

    private GamePlay Game => match.Game;

    protected override void Start()
    {
        if (!match.IsShared)
        {
            return;
        }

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
