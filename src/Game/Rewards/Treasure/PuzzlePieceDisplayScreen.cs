namespace Pexlor;

/// <summary>Shows the pictures that a treasure has unlocked, and the coins that stand in for any that there are no more of.</summary>
public sealed class PuzzlePieceDisplayScreen : Component
{
    private const int MostShown = 4;

    [Child("MainContent/Card/Content")] private Node Content = null!;
    [Child("MainContent/Card/Content/img-bg")] private Node pattern = null!;
    [Child("MainContent/Card/Content/Coins")] private Node coins = null!;
    [Child("MainContent/Card/txt_msg")] private Text message = null!;

    /// <summary>The pictures' names.</summary>
    public IReadOnlyList<string> ImagesToDisplay { get; set; } = [];

    public static (string TextId, (string Placeholder, string Value)[] Values) WordsFor(int pictures) => (pictures, TreasureHoard.CoinsBeside(pictures)) switch
    {
        (0, var coins) => ("txt_treasureCoins", [("###", $"{coins}")]),
        (1, 0) => ("txt_treasureOnePicture", []),
        (_, 0) => ("txt_treasurePictures", [("###", $"{pictures}")]),
        var (_, coins) => ("txt_treasurePicturesAndCoins", [("###", $"{pictures}"), ("@@@", $"{coins}")]),
    };

    protected override void Start()
    {
        var (textId, values) = WordsFor(ImagesToDisplay.Count);
        message.SetId(textId, values);
        coins.ActiveSelf = ImagesToDisplay.Count == 0;
        Sound.Play("unlock", delay: 0.3f);
        var shown = ImagesToDisplay.Take(MostShown).ToList();
        foreach (var (index, name) in shown.Index())
        {
            // Two to a row, and an odd one in the middle.
            var frame = pattern.Copy(name: $"img-bg-{index + 1}");
            var across = index == shown.Count - 1 && index % 2 == 0 ? 0 : (index % 2) - 0.5f;
            frame.AnchoredPosition = new Vector2(across * (frame.Width + 14), shown.Count > 2 ? (0.5f - (index / 2)) * (frame.Height + 14) : 0);
            frame.GetBelow<Thumbnail>()!.Show(name);
            frame.Scale = new Vector2(0.01f);
            frame.ScaleTo(1, 0.5f).After(0.3f + (0.15f * index)).Eased(Ease.BackOut).OnStart(() => Effects.Spawn("sparkle", Content, frame.LocalPosition, 1.8f));
        }
    }
}
