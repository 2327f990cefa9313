namespace Pexlor;

/// <summary>The gate that every button and the back key ask, and what all buttons do on a click before their own work.</summary>
public sealed class InputController : Singleton<InputController>
{
    private double closedUntil;
    private bool isClosed;

    /// <summary>Raised by Escape, with "ignore the gate" false.</summary>
    public static event Action<bool>? OnBackButtonPressedEvent;

    public static bool canInput => Existing is not { } gate || !(gate.isLoading || gate.isClosed);

    /// <summary>Whether a blocking overlay shows; it closes the gate by itself.</summary>
    public bool isLoading { get; set; }

    /// <summary>Closes the gate for real seconds that the player watches pass. Button handlers never need it.</summary>
    public void DisableInputForDelay(float delay)
    {
        DisableInput(isUpdateOrientation: true);
        closedUntil = Clock.RealTime + delay;
        Update();
    }

    public void DisableInput(bool isUpdateOrientation = false)
    {
        isClosed = true;
        closedUntil = double.PositiveInfinity;
        if (isUpdateOrientation)
        {
            OrientationDetector.Existing?.LockOrientation(doHardLock: false);
        }
    }

    public void EnableInput(bool isUpdateOrientation = false)
    {
        isClosed = false;
        if (isUpdateOrientation)
        {
            OrientationDetector.Existing?.UnlockOrientation(doForceUnlock: false);
        }
    }

    protected override void Update()
    {
        if (isClosed && Clock.RealTime >= closedUntil)
        {
            EnableInput(isUpdateOrientation: true);
        }
    }

    public static void PressBack() => OnBackButtonPressedEvent?.Invoke(false);
}
