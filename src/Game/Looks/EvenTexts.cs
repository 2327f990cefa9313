namespace Pexlor;

/// <summary>Where one of the texts below it has to shrink, its fellows shrink along, so that titles beside each other match.</summary>
public sealed class EvenTexts : Component
{
    private const float Step = 0.1f;

    private Text[] texts = [];
    private float size;

    /// <summary>The name that their nodes share. All have the same size in their templates.</summary>
    public string Of { get; set; } = "";

    protected override void Start()
    {
        texts = [.. Node.AllBelow<Text>().Where(text => text.Node.Name == Of)];
        size = texts.FirstOrDefault()?.Size ?? 0;
    }

    // The room changes with the window, and the words with the language.
    protected override void LateUpdate()
    {
        var share = 1f;
        foreach (var text in texts)
        {
            var width = text.PreferredSize.X * size / text.Size;
            share = text.IsLive && width > text.Node.Width ? Math.Min(share, text.Node.Width / width) : share;
        }

        foreach (var text in texts)
        {
            // Rounding must not keep the screen from coming to rest.
            text.Size = Math.Abs(text.Size - (size * share)) > Step ? size * share : text.Size;
        }
    }
}
