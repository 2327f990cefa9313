namespace Pexlor;

/// <summary>On the home's way to the photos: a little after the start, a tag invites whoever has not made such a puzzle yet.</summary>
public sealed class OwnPuzzleBadge : Component
{
    private const double Delay = 2;

    private static readonly string[] Words = ["txtMustTry", "txtTryNow", "txtTryIt"];

    [Child("Sign/ownPuzzleBadge")] private Node ownPuzzleBadge = null!;
    [Child("Sign/ownPuzzleBadge/Label")] private Text label = null!;

    public void Show()
    {
        if (PhotoStore.All.Count > 0)
        {
            return;
        }

        label.SetId(Rng.Pick(Words));
        ownPuzzleBadge.ActiveSelf = true;
        if (IsLive && EpisodeScreen.Instance is { IsOnTop: true })
        {
            Sound.Play("star");
        }
    }

    protected override void Wake() => PhotoStore.OnChanged += Hide;

    protected override void Start()
    {
        if (!GameStart.IsStaged)
        {
            Invoke(Show, Delay);
        }
    }

    protected override void Destroyed() => PhotoStore.OnChanged -= Hide;

    private void Hide() => ownPuzzleBadge.ActiveSelf = false;
}
