namespace Pexlor;

/// <summary>One player of a match for four with their points. Its template has two faces, of which the one that fits is shown.</summary>
public sealed class HUD_player : Component
{
    private const float NarrowestWide = 176;

    [Child("Wide")] private Node wide = null!;
    [Child("Narrow")] private Node narrow = null!;

    [Child("Response")] private ChatBubble response = null!;

    private MatchSeat? seat;

    public int score { get; private set; }

    private Node[] Faces => [wide, narrow];

    /// <summary>Without a player, the tile goes.</summary>
    public void Init(MatchSeat? taken)
    {
        Node.ActiveSelf = (seat = taken) is not null;
        if (taken is not { Profile: var player })
        {
            return;
        }

        foreach (var face in Faces)
        {
            face.Find("Portrait/Art")!.Get<Image>()!.Art = player.Portrait;
            face.Find("Portrait/Crown")!.ActiveSelf = player.IsVip;
            face.Child("Name")!.Get<NameLabel>()!.Show(player.Name);
        }

        OnScoreUpdated(taken.Player.userUID, taken.Player.score);
    }

    protected override void Enable()
    {
        StatsHelper.OnPlayerScoreUpdated += OnScoreUpdated;
        GameController.OnChatMessageReceived += OnChatMessageReceived;
    }

    protected override void Disable()
    {
        StatsHelper.OnPlayerScoreUpdated -= OnScoreUpdated;
        GameController.OnChatMessageReceived -= OnChatMessageReceived;
    }

    protected override void Resized() => narrow.ActiveSelf = !(wide.ActiveSelf = Node.Width >= NarrowestWide);

    private void OnScoreUpdated(string userId, int total)
    {
        if (userId == seat?.Player.userUID)
        {
            Array.ForEach(Faces, face => MatchPanel.pointAnim(face.Child("Score")!.Get<Text>()!, total, score));
            score = total;
        }
    }

    private void OnChatMessageReceived(string id)
    {
        if (seat is not null && ChatMessage.Parse(id, from: seat.Player.userUID) is { } message)
        {
            response.Show(message);
        }
    }

    private void OnOpponentProfileViewButtonPressed()
    {
        GamePlay.Instance?.OnDisableHelp();
        OpponentProfileFourPopup.Open(seat!.Profile);
    }
}
