namespace Pexlor;

/// <summary>The menu's last line: that the puzzle is saved, or why it is not.</summary>
public sealed class SavingNote : Component
{
    private Text Words => field ??= Node.Get<Text>()!;

    protected override void Start() => Node.ActiveSelf = Node.GetAbove<GamePlay>()!.Kind.IsSaved;

    protected override void Enable() => InvokeRepeating(nameof(Refresh), 0, 0.5f);

    protected override void Disable() => CancelInvoke(nameof(Refresh));

    private void Refresh()
    {
        var reason = UnsavedWork.Reason;
        Words.Id = reason ?? "txt_savedByItself";
        Words.Color = Theme.Color(reason is null ? "inkSoft" : "red");
    }
}
