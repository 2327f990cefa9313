namespace Pexlor;

/// <summary>Lists the daily pictures at the start, and again whenever the date has changed: a desktop game stays open for days.</summary>
public sealed class DailyCalendar : Component
{
    private DateOnly day;

    protected override void Enable()
    {
        StackManager.OnScreenStatusUpdatedEvent += OnScreenChanged;
        day = DataManagerScript.DailyDate;
        DataManagerScript.Instance.RenewDailyPictures();
    }

    protected override void Update()
    {
        if (day != DataManagerScript.DailyDate)
        {
            day = DataManagerScript.DailyDate;
            DataManagerScript.Instance.RenewDailyPictures();
        }
    }

    protected override void Disable() => StackManager.OnScreenStatusUpdatedEvent -= OnScreenChanged;

    private static void OnScreenChanged(bool isSpawned, string name)
    {
        if (isSpawned && name == DiscoveryScreenManager.ScreenName)
        {
            DataManagerScript.Instance.DeleteImagesFromStorage();
        }
    }
}
