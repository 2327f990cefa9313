namespace Pexlor;

/// <summary>
/// On a way to play of the home: names the first room's prize, for four also what it costs where there is room for both, and takes the portraits off when the words
/// need their room.
/// </summary>
public sealed class MatchModeButton : Component
{
    private const float NarrowestWithSign = 280;
    private const float SmallestNote = 22;

    [Child("Sign")] private Node sign = null!;
    [Child("Title")] private Node label = null!;
    [Child("Note")] private Text note = null!;

    public int players { get; set; } = 2;

    protected override void Enable()
    {
        Localisation.Changed += ShowPrize;
        ShowPrize();
    }

    protected override void Disable() => Localisation.Changed -= ShowPrize;

    protected override void Resized()
    {
        sign.ActiveSelf = Node.Width >= NarrowestWithSign;
        var left = sign.ActiveSelf ? sign.Width + 22 : 20;
        foreach (var words in new[] { label, note.Node })
        {
            words.Size = new(Node.Width - left - 10, words.Height);
            words.LocalPosition = new((left - 10) / 2, words.LocalPosition.Y);
        }

        ShowPrize();
    }

    private void ShowPrize()
    {
        var room = MatchRoom.Offered(players).FirstOrDefault();
        Say(room is { IsForFour: true, Fee: > 0 } ? "txt_payAndWin" : "txt_winCoins");
        if (note.PreferredSize.X * SmallestNote / note.Size > note.Node.Width)
        {
            Say("txt_winCoins");
        }

        void Say(string id) => note.SetId(id, ("###", Amount(room?.WinnersShare)), ("@@@", Amount(room?.Fee)));

        static string Amount(int? coins) => (coins ?? 0).ToString("N0", Localisation.Numbers);
    }
}
