namespace Pexlor;

/// <summary>A switch of the gameplay screen that several controls must agree on. It is off again when a board goes.</summary>
public static class GameplaySettingManager
{
    public static event Action<bool>? OnBackgroundStatusChangedEvent;

    /// <summary>The chooser of backgrounds is open.</summary>
    public static bool BackgroundStatus { get; private set; }

    public static void SetBackgroundStatus(bool isOn)
    {
        if (BackgroundStatus == isOn)
        {
            return;
        }

        BackgroundStatus = isOn;
        OnBackgroundStatusChangedEvent?.Invoke(isOn);
    }

    public static void ToggleBackgroundStatus()
    {
        if (!BackgroundStatus)
        {
            FirebaseController.analytics.LogEventWithoutParameters("bg_click");
        }

        SetBackgroundStatus(!BackgroundStatus);
    }

    internal static void Reset() => BackgroundStatus = false;
}
