namespace Pexlor;

/// <summary>The friends who may be sent a gift today, or asked for one; all begin selected.</summary>
public sealed class FacebookSendGifts : Component
{
    private const string Card = "MainContent/Card/";
    private const int MostAtOnce = 50;

    private readonly HashSet<string> leftOut = [];

    [Child(Card + "Content")] private Node Content = null!;
    [Child(Card + "Content/Search")] private TextField searchBox = null!;
    [Child(Card + "Content/All/Switch")] private Toggle selectAll = null!;
    [Child(Card + "Content/List/Viewport/Content")] private Node PlayingFriendsDataPanel = null!;
    [Child(Card + "Content/btn_send")] private Button sendButton = null!;
    [Child(Card + "Empty")] private Node Emptybox = null!;
    [Child(Card + "Empty/Words")] private Text emptyWords = null!;

    private bool isSending;

    /// <summary>Whether this is the screen that asks for gifts.</summary>
    public bool Asks { get; set; }

    private static FacebookManager Social => FacebookManager.Instance;

    private GiftKind Kind => Asks ? GiftKind.Wish : GiftKind.Gift;

    private List<PlayingFriendsData> Listed => [.. Social.Friends.Where(Kind.IsOpenTo)];

    protected override void Enable()
    {
        FacebookManager.OnFriendsDataFetched += OnPlayingFriendsListReceivedEvent;
        Social.UpdateRequest();
        ShowRows();
        Social.GetPlayingFriendsList();
    }

    protected override void Disable() => FacebookManager.OnFriendsDataFetched -= OnPlayingFriendsListReceivedEvent;

    private static void OnInviteFriendsButton() => Social.NativeInviteFriendsDialog();

    private void OnPlayingFriendsListReceivedEvent(IReadOnlyList<PlayingFriendsData> friends) => ShowRows();

    private void ShowRows()
    {
        var listed = Listed;
        RowList.Show<PlayingFriendsData, GiftChoiceRow>(PlayingFriendsDataPanel, "Social/GiftChoiceRow", listed, friend => $"Friend_{friend.Id}", (row, friend) =>
        {
            row.Show(friend, !leftOut.Contains(friend.Id), isSelected => Select([friend], isSelected));
            row.Node.ActiveSelf = friend.ShownName.Contains(searchBox.Value, StringComparison.CurrentCultureIgnoreCase);
        });
        selectAll.Show(!listed.Exists(friend => leftOut.Contains(friend.Id)));
        sendButton.Interactable = !isSending && listed.Exists(friend => !leftOut.Contains(friend.Id));
        searchBox.Node.Child("Clear")!.ActiveSelf = searchBox.Value.Length > 0;
        (Content.ActiveSelf, Emptybox.ActiveSelf) = (listed.Count > 0, listed.Count == 0);
        emptyWords.Id = !Social.Friends.Any() ? "txt_nofriends" : Asks ? "txt_allAskedToday" : "txt_allGiftedToday";
    }

    private void Select(List<PlayingFriendsData> friends, bool isSelected)
    {
        var ids = friends.Select(friend => friend.Id);
        if (isSelected)
        {
            leftOut.ExceptWith(ids);
        }
        else
        {
            leftOut.UnionWith(ids);
        }

        ShowRows();
    }

    private void OnSelectAllButtonPressed(bool isSelected) => Select(Listed, isSelected);

    private void OnSearchCloseButton()
    {
        searchBox.Value = "";
        ShowRows();
    }

    private void OnAcceptAllButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            SendLifeRequest(new(Listed.Select(friend => friend.Id).Except(leftOut).Chunk(MostAtOnce)));
        }
    }

    /// <summary>One batch after another, even when the screen has been closed; a failure drops the rest.</summary>
    private void SendLifeRequest(Queue<string[]> batches)
    {
        isSending = batches.TryDequeue(out var batch);
        if (!IsDestroyed)
        {
            ShowRows();
        }

        if (batch is null)
        {
            return;
        }

        Social.SendAppRequest(Kind, batch, (_, reached) =>
        {
            if (reached.Count < batch.Length)
            {
                batches.Clear();
                ConnectionLost.Open();
            }
            else if (batches.Count == 0)
            {
                Toast.Show(Asks ? "txt_wishSent" : "txt_giftSent");
            }

            SendLifeRequest(batches);
        });
    }
}
