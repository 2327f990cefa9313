namespace Pexlor;

/// <summary>One line of the free coins: what there is, what for, and the button that gets it.</summary>
public sealed class OfferRow : Component
{
    [Child("Art")] private Node art = null!;
    [Child("Words/Amount")] private Text amount = null!;
    [Child("Words/Note")] private Text note = null!;
    [Child("btn")] private Button button = null!;
    [Child("btn/Label")] private Text buttonLabel = null!;

    public Node Art => art;

    public Text Amount => amount;

    public Text Note => note;

    public Button Button => button;

    public Text ButtonLabel => buttonLabel;
}
