using System.Collections;

namespace Pexlor;

// How the result comes in: the praise over the finished board, then the picture's flight into its frame. The rest is in the template's clips.
public sealed partial class welldoneScreen
{
    private const float FlightSeconds = 0.7f;
    private const float FireworkGap = 0.4f;
    private const float LargestPraise = 1.8f;

    [Child(".")] private Clips clips = null!;
    [Child("saveObject")] private Node saveObject = null!;
    [Child("saveObject/Frame")] private Node frame = null!;
    [Child("Title")] private Node praise = null!;
    [Child("fireWork")] private Node fireWork = null!;

    private Node? lyingPicture;

    protected override void Resized()
    {
        var rim = saveObject.Size - img_played.Node.Size;
        saveObject.Height = img_played.Node.Width * PuzzleLayout.BoardSize.Y / PuzzleLayout.BoardSize.X + rim.Y;
    }

    private void Present(Node? pictureOnBoard)
    {
        lyingPicture = pictureOnBoard;
        Resized();
        HoldBalanceBack();
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Level_Completes_Music);
        if (lyingPicture is null)
        {
            Skip();
            return;
        }

        // The picture must not blink as it changes hands.
        ScreenMotions.Rest(Node, alpha: 1);
        clips.Play(IsEnglish ? "praise" : "praise-briefly");
    }

    /// <summary>Over the picture, the words are as large as the window allows.</summary>
    private void ShowPraise()
    {
        var room = 0.94f * praise.Width / Math.Max(1, praise.GetBelow<Text>()!.PreferredSize.X);
        praise.Scale = new Vector2(0.4f);
        praise.ScaleTo(Math.Min(LargestPraise, room), 0.5f).Eased(Ease.BackOut);
    }

    private void StartFireworks() => StartRoutine(fireWorkAnim());

    private IEnumerator fireWorkAnim()
    {
        var places = fireWork.Children.ToArray();
        Rng.Shared.Shuffle(places);
        foreach (var place in places)
        {
            Effects.Spawn("firework", place);
            yield return Wait.Seconds(FireworkGap);
        }
    }

    private void ShowResult()
    {
        clips.Play("result");
        GamePlay.Instance?.Node.FadeTo(0, FlightSeconds);
        saveObject.Group().Alpha = 1;
        if (lyingPicture.OrNull() is not { } lying)
        {
            return;
        }

        var rest = saveObject.AnchoredPosition;
        saveObject.Scale = new Vector2(lying.PixelBounds.Size.X / img_played.Node.PixelBounds.Size.X);
        saveObject.WorldPosition = lying.WorldPosition;
        saveObject.MoveTo(rest, FlightSeconds).Eased(Ease.CubicInOut);
        saveObject.ScaleTo(1, FlightSeconds).Eased(Ease.CubicInOut);

        // The rim is as wide as it was on the board, whatever the two sizes of the picture.
        frame.Scale = (img_played.Node.Size + new Vector2(2 * Celebration.RimWidth * img_played.Node.Width / PuzzleLayout.BoardSize.X)) / frame.Size;
        frame.ScaleTo(1, FlightSeconds).Eased(Ease.CubicInOut);
        lying.ActiveSelf = false;
    }

    private void Skip()
    {
        StopAllRoutines();
        if (saveObject.Group().Alpha == 0)
        {
            ShowResult();
        }

        clips.Skip();
        Tween.Complete(saveObject, "Position");
        Tween.Complete(saveObject, nameof(Node.Scale));
        Tween.Complete(frame, nameof(Node.Scale));
        GamePlay.Instance?.Node.FadeTo(0, 0.2f);
    }
}
