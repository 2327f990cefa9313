/*
 * Puts the message and icon for the last used pointer on the card, checking at each Update but
 * writing only when the kind of pointer changes.
 */
namespace Pexlor;

/// <summary>A lesson's words and sign, for the mouse or for fingers, whichever the player used last.</summary>
public sealed class LessonCard : Component
{
    [Child("Row/Words/Message")] private Text message = null!;
    [Child("Row/Sign/Icon")] private Image icon = null!;

    /// <summary>
    /// Null equals neither true nor false, so a newly set text, which clears this, makes the next
    /// Update write again even with the same pointer.
    /// </summary>
    private bool? showsFingers;

    public string MouseText { get; set => (field, showsFingers) = (value, null); } = "";

    public string FingerText { get; set => (field, showsFingers) = (value, null); } = "";

    public string MouseIcon { get; set; } = "";

    public string FingerIcon { get; set; } = "";

    protected override void Enable() => Update();

    protected override void Update()
    {
        var fingers = Input.LastPointerKind == PointerKind.Finger;
        if (showsFingers == fingers)
        {
            return;
        }

        showsFingers = fingers;
        message.Id = fingers ? FingerText : MouseText;
        icon.Icon = fingers ? FingerIcon : MouseIcon;
    }
}
