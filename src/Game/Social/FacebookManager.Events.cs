/*
 * Writes app events as lines of text under "app" through FirebaseController. The public methods
 * and milestones build the text and meet in Track, which drops it when the saved switch is off or
 * the device is a test device. Activation goes its own way through ReportActivation, with a
 * different condition.
 */
namespace Pexlor;

// App events, which go to the activity log and nowhere else.
public sealed partial class FacebookManager
{
    public bool EnableFacebookEventLog
    {
        // A preference that was never stored counts as on.
        get => Prefs.GetInt(nameof(EnableFacebookEventLog), 1) == 1;
        set => Prefs.SetInt(nameof(EnableFacebookEventLog), value ? 1 : 0);
    }

    public void TrackCustomEvent(string eventName) => Track(eventName);

    public void TrackCustomEventWithParameters(string eventName, string parameterName) => Track($"{eventName} fb_content_id={parameterName}");

    public void TrackTutorialCompleteEvent(string contentId, bool success) =>
        Track($"fb_mobile_tutorial_completion fb_content_id={contentId} fb_success={(success ? 1 : 0)}");

    private void OnMilestone(string eventName, string? room)
    {
        if (room is null)
        {
            TrackCustomEvent(eventName);
        }
        else
        {
            TrackCustomEventWithParameters(eventName, room);
        }
    }

    private void ReportActivation()
    {
        // Unlike Track, this does not leave out test devices.
        if (EnableFacebookEventLog && Constants.isFacebookAvaiable)
        {
            FirebaseController.Instance?.Record("app", "activated");
        }
    }

    private void Track(string text)
    {
        if (EnableFacebookEventLog && !Cloud.isTestDevice())
        {
            FirebaseController.Instance?.Record("app", text);
        }
    }
}
