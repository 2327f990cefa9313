namespace Pexlor;

/// <summary>The two switches of the gameplay screen that several controls must agree on. Both are off again when a board goes.</summary>
public static class GameplaySettingManager
{
    public static event Action<bool>? OnEdgesStatusChangedEvent;

    public static event Action<bool>? OnBackgroundStatusChangedEvent;

    /// <summary>The tray shows border pieces only. It follows the board's state, which decides.</summary>
    public static bool EdgesStatus { get; private set; }

    /// <summary>The chooser of backgrounds is open.</summary>
    public static bool BackgroundStatus { get; private set; }

    public static void SetEdgesStatus(bool isOn)
    {
        if (EdgesStatus == isOn)
        {
            return;
        }

        EdgesStatus = isOn;
        OnEdgesStatusChangedEvent?.Invoke(isOn);
        if (isOn)
        {
            FirebaseController.analytics.LogEventWithoutParameters("edges_used");
        }
    }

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

    internal static void Reset() => EdgesStatus = BackgroundStatus = false;
}
