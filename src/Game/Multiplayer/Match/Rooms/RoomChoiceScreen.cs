namespace Pexlor;

/// <summary>What the screens of rooms share: a carousel of cards, and the check of the fee before a room is taken.</summary>
public abstract class RoomChoiceScreen : Component, INoticeGround
{
    [Child("Content/Caption")] private Text caption = null!;

    [Child("Content/Carousel")]
    public ScrollMovement scrollMovement { get; private set; } = null!;

    /// <summary>The rules of a room fill its card.</summary>
    bool INoticeGround.IsBusy => scrollMovement.Node.AllBelow<RoomPrizeUpdater>().Any(card => card.ShowsRules);

    private static bool IsRace => MatchPlan.Present.Mode == GameMode.TimeBase;

    /// <summary>Lays the cards out. Rooms beyond <paramref name="lastReached"/> wear the mark of a VIP's privilege.</summary>
    protected void Show(IEnumerable<MatchRoom> rooms, int lastReached, int startPage, bool promisesMore)
    {
        caption.SetId(IsRace ? "txt_timeModeInShort" : "txt_pieceModeInShort");
        foreach (var room in rooms)
        {
            Template.Spawn<RoomPrizeUpdater>("Match/RoomCard", scrollMovement.RoomsContainer, $"Room{room.Index}").Show(room, room.Index > lastReached, OnRoomButton);
        }

        if (promisesMore)
        {
            Template.Spawn("Match/ComingSoonCard", scrollMovement.RoomsContainer);
        }

        scrollMovement.Start1(startPage);
    }

    /// <summary>The player can pay for this room.</summary>
    protected abstract void Enter(MatchRoom room);

    private void OnRoomButton(MatchRoom room)
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        if (!UserProfile.CanPay(Currency.Coins, room.Fee))
        {
            UserProfile.OfferShop(Currency.Coins, room.Fee);
            return;
        }

        StackManager.Instance.Close(Node);
        Enter(room);
    }
}
