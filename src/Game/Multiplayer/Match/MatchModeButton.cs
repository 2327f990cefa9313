namespace Pexlor;

/// <summary>
/// On a way to play of the home: names the prize of the room that will be shown first, for four also what it costs where there is room for both. In a narrow
/// button the words take the portraits' place, and a long amount is written as on the room's card.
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
        UserProfile.OnCoinUpdated += OnCoinUpdated;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        ShowPrize();
    }

    protected override void Disable()
    {
        Localisation.Changed -= ShowPrize;
        UserProfile.OnCoinUpdated -= OnCoinUpdated;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
    }

    protected override void Resized()
    {
        sign.ActiveSelf = Node.Width >= NarrowestWithSign;
        var left = sign.ActiveSelf ? sign.Width + 22 : 16;
        foreach (var words in new[] { label, note.Node })
        {
            words.Size = new(Node.Width - left - 10, words.Height);
            words.LocalPosition = new((left - 10) / 2, words.LocalPosition.Y);
        }

        ShowPrize();
    }

    private void OnCoinUpdated(int coins, float delay) => ShowPrize();

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (StackManager.Instance.PeekScreenName() == StackManager.HomeName)
        {
            ShowPrize();
        }
    }

    private void ShowPrize()
    {
        var room = RoomReach.ShownFirst(players);
        if (!(room is { IsForFour: true, Fee: > 0 } && FitsOnceWritten("txt_payAndWin", InFull)) && !FitsOnceWritten("txt_winCoins", InFull))
        {
            FitsOnceWritten("txt_winCoins", MatchRoom.convert);
        }

        bool FitsOnceWritten(string id, Func<int, string> write)
        {
            note.SetId(id, ("###", write(room?.WinnersShare ?? 0)), ("@@@", write(room?.Fee ?? 0)));
            return note.PreferredSize.X * SmallestNote / note.Size <= note.Node.Width;
        }

        static string InFull(int coins) => coins.ToString("N0", Localisation.Numbers);
    }
}
