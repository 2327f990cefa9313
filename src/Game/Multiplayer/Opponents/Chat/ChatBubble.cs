namespace Pexlor;

/// <summary>What one player is saying: a chat message for three seconds, or words that stand until something else is said.</summary>
public sealed class ChatBubble : Component
{
    private const float Seconds = 3;

    /// <summary>Nobody chooses faster than this, but a changed game could make a din.</summary>
    private const double ShortestSeconds = 0.4;

    [Child("Bubble")] private Node bubble = null!;
    [Child("Bubble/Emoji")] private Image emoji = null!;
    [Child("Bubble/Label")] private Text words = null!;
    private double shownAt;

    /// <summary>The sound of a message that has none of its own; on the board there is none.</summary>
    public AudioClip? Chat_sound { get; set; }

    public ChatMessage? Message { get; private set; }

    /// <summary>The id of the words that stand while no message shows.</summary>
    public string? Standing { get; private set; }

    public void Show(ChatMessage message)
    {
        if (Message is not null && Clock.RealTime - shownAt < ShortestSeconds)
        {
            return;
        }

        (Message, shownAt) = (message, Clock.RealTime);
        Play(message.IsSilent ? null : message.Clip ?? Chat_sound);
        Refresh();
        CancelInvoke(nameof(EndMessage));
        Invoke(nameof(EndMessage), Seconds);
    }

    public void Say(string textId)
    {
        (Standing, Message) = (textId, null);
        Play(Chat_sound);
        Refresh();
    }

    private static void Play(AudioClip? clip)
    {
        if (clip is not null)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(clip);
        }
    }

    private void EndMessage()
    {
        if (Message is not null)
        {
            Message = null;
            Refresh();
        }
    }

    private void Refresh()
    {
        // Switched off and on, so that every message pops up anew.
        bubble.ActiveSelf = false;
        emoji.Node.ActiveSelf = Message is { IsEmoji: true };
        words.Node.ActiveSelf = !emoji.Node.ActiveSelf;
        if (Message is { IsEmoji: true } shown)
        {
            emoji.Art = shown.Art;
        }
        else
        {
            words.Id = Message?.TextId ?? Standing;
        }

        bubble.ActiveSelf = Message is not null || Standing is not null;
    }
}
