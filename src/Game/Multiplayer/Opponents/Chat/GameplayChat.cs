/*
 * Lets the player pick an emoji or a ready-made text and shows what both sides say.
 * OnChatViewButtonClick fills the box when first needed and toggles it. A click on an item sends
 * the message through GameController, closes the box and shows the player's own bubble; messages
 * from others arrive by the event that is subscribed while the component is enabled.
 */
namespace Pexlor;

/// <summary>The chat of the board and of the result: the box to choose from, and the two players' bubbles.</summary>
public sealed class GameplayChat : Component, IKeyHandler
{
    [Child("Chat Box")] private Node ChatBox = null!;
    [Child("Chat Box/Card/Emoji")] private Node emojiGrid = null!;
    [Child("Chat Box/Card/Massage")] private Node textGrid = null!;

    /// <summary>
    /// Must be set before an item is clicked, since OnAnyMessageClick uses it without a check.
    /// </summary>
    public ChatBubble PlayerResponse { get; set; } = null!;

    /// <summary>None in a match for four, whose rows listen for themselves.</summary>
    public ChatBubble? OtherPlayerResponse { get; set; }

    public void OnChatViewButtonClick()
    {
        GamePlay.Instance?.OnDisableHelp();
        // One empty grid stands for both, because Fill fills the two together.
        if (emojiGrid.Children.Count == 0)
        {
            Fill();
        }

        ChatBox.ActiveSelf = !ChatBox.ActiveSelf;
    }

    public void Hide() => ChatBox.ActiveSelf = false;

    /// <summary>
    /// True uses the key up, so Escape closes an open box first and goes on to others when the box
    /// is closed.
    /// </summary>
    bool IKeyHandler.OnKey(KeyEvent e)
    {
        if (e.Key != Key.Escape || !ChatBox.ActiveSelf)
        {
            return false;
        }

        Hide();
        return true;
    }

    protected override void Enable() => GameController.OnChatMessageReceived += GameController_OnChatMessageReceived;

    protected override void Disable() => GameController.OnChatMessageReceived -= GameController_OnChatMessageReceived;

    private void Fill()
    {
        for (var number = 1; number <= ChatMessage.EmojiCount; number++)
        {
            var message = ChatMessage.Emoji(number);
            AddItem("Match/ChatEmoji", emojiGrid, message).Child("Art")!.Get<Image>()!.Art = message.Art;
        }

        for (var number = 1; number <= ChatMessage.TextCount; number++)
        {
            var message = ChatMessage.Words(number);
            AddItem("Match/ChatText", textGrid, message).GetBelow<Text>()!.Id = message.TextId;
        }
    }

    private Node AddItem(string template, Node grid, ChatMessage message)
    {
        var item = Template.Spawn(template, grid, $"{message.Number}")!;
        item.Get<Button>()!.OnClick += () => OnAnyMessageClick(message);
        return item;
    }

    private void OnAnyMessageClick(ChatMessage message)
    {
        // In a match for four the sender's id is added, as in "Emoji_3_" and the id, so that
        // receivers can tell whose bubble it belongs to.
        GameController.Instance.SendChatMessage(NetworkManager.isFourPlayer ? $"{message}_{NetworkManager.Client.UserId}" : $"{message}");
        Hide();
        PlayerResponse.Show(message);
    }

    private void GameController_OnChatMessageReceived(string id)
    {
        // Parse gives null for unknown messages, so "Emoji_16" is dropped, there being 15 emoji.
        if (ChatMessage.Parse(id) is { } message)
        {
            OtherPlayerResponse?.Show(message);
        }
    }
}
