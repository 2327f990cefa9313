namespace Pexlor;

/// <summary>A banner about a friend at the upper edge. It is no screen of the stack, leaves by itself, and gives way to a newer one.</summary>
public abstract class ChallengeNotice(double lifetime) : Component
{
    private const float SlideSeconds = 0.3f;
    private const float Drop = 220;

    private static readonly Weak<ChallengeNotice> Current = new();

    [Child("Card")] private Node card = null!;
    [Child("Card/Portrait/Art")] private Image challengerPhoto = null!;
    [Child("Card/Words/Name")] private Text challengerName = null!;
    [Child("Card/Words/Status")] private Text challengerStatus = null!;

    public static bool IsShown => Current.Value is not null;

    protected PlayingFriendsData Friend { get; private set; } = null!;

    protected MatchRoom? Room { get; private set; }

    protected abstract string StatusId { get; }

    public static void Show<T>(string template, PlayingFriendsData friend, MatchRoom? room = null)
        where T : ChallengeNotice
    {
        Current.Value?.Node.DestroyNow();
        Current.Value = Template.Spawn<T>(template, StackManager.Instance.UICanvas, template, notice => (notice.Friend, notice.Room) = (friend, room));
    }

    protected override void Start()
    {
        // Only a template that is being looked at has nobody.
        if (Friend is null)
        {
            return;
        }

        challengerPhoto.Art = Friend.ProfilePicture;
        ShowName(challengerName);
        challengerStatus.SetId(StatusId, ("###", Room is null ? "" : LocalizationExtention.GetTextFromID(Room.NameId)), ("@@@", $"{Room?.Stake}"));
        var place = card.AnchoredPosition;
        card.AnchoredPosition = place + new Vector2(0, Drop);
        card.MoveTo(place, SlideSeconds).Eased(Ease.BackOut);
        Sound.Play("notice");
        Invoke(nameof(OnComplete), lifetime);
    }

    protected virtual void ShowName(Text label) => label.Value = Friend.ShownName;

    protected virtual void OnCloseButtonPressed() => OnComplete();

    protected void OnComplete()
    {
        CancelInvoke();
        Node.Group().TakesPointer = false;
        card.MoveTo(card.AnchoredPosition + new Vector2(0, Drop), SlideSeconds).Eased(Ease.CubicIn).OnComplete(Node.Destroy);
    }
}
