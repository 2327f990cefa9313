namespace Pexlor;

/// <summary>One game's tile in the menu; it wears the frame while that game is the chosen one.</summary>
public sealed class GameSelection : Component
{
    [Child("Frame")] private Node frame = null!;
    [Child("Card")] private Button button = null!;
    [Child("Card/Picture")] private GamePicture icon = null!;
    [Child("Name")] private Text label = null!;

    public void Show(SpotAdDetails game, bool isPackaged, bool isNamed, Action onClick)
    {
        icon.ShowIcon(game, isPackaged);
        label.Value = isNamed ? game.GameName : "";
        button.OnClick += onClick;
    }

    public void SelectionPopupSet(string gameId) => frame.ActiveSelf = Node.Name.Equals(gameId, StringComparison.OrdinalIgnoreCase);
}
