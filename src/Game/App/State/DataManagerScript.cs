namespace Pexlor;

/// <summary>The choices for the current puzzle, which keep their values between puzzles, and the places that all screens share.</summary>
public sealed partial class DataManagerScript : Singleton<DataManagerScript>
{
    public const string MagnetKey = "isMegneticEffectActivated";

    private const string SideKey = "UserSide";

    /// <summary>The picture; its name is the id in save files and in the list of solved puzzles.</summary>
    public Texture? selectedSprite;

    /// <summary>The piece count.</summary>
    public int puzzleSelect;

    /// <summary>0 normal, 1 rotate.</summary>
    public int puzzleMode;

    /// <summary>"_zoom" for the whole board, empty for the board in parts.</summary>
    public string puzzleZoom = "";

    /// <summary>The mirror variant of the cut, 0 to 3.</summary>
    public int piceFlip;

    public IsFromPuzzle isFromPuzzle;
    public GameMode thisGameMode;
    public MultiplayerType thisMultiplayerType;

    /// <summary>Whether the current puzzle is the tutorial.</summary>
    public bool isFirstTimeGameLaunch;

    /// <summary>The name of an own or shared photo.</summary>
    public string? puzzleName;

    public string categoryName = "";
    public string transformName = "";

    /// <summary>The side of the tray: 0 right, 1 left.</summary>
    public int userSide;

    public bool isMegneticEffectActivated = true;
    public string CountryCode = "";

    public static bool IsMagnetStoredOn => !bool.TryParse(Prefs.GetString(MagnetKey, bool.TrueString), out var isOn) || isOn;

    /// <summary>The window-sized canvas on which the board stands, below the stage.</summary>
    public Node backGround => StackManager.Instance.BoardCanvas;

    /// <summary>The stage, parent of all other screens.</summary>
    public Node canvasTrans => StackManager.Instance.UICanvas;

    /// <summary>The width that the layout documents are read for; it follows the window.</summary>
    public float canvasWidthHeight => WindowShape.Current.CanvasWidth;

    /// <summary>The suffix of the layout documents that suit the window.</summary>
    public string LoadFileName => WindowShape.Current.LayoutSuffix;

    public void ChooseTraySide(bool left)
    {
        Prefs.SetString(SideKey, left ? "left" : "right");
        userSide = left ? 1 : 0;
    }

    protected override void Enable()
    {
        CountryCode = Platform.Current.Region ?? "";
        userSide = Prefs.GetString(SideKey, "right") == "left" ? 1 : 0;
        isMegneticEffectActivated = IsMagnetStoredOn;
    }
}
