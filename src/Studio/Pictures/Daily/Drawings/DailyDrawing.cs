namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A drawn picture of the daily series. Its number is its place there and never changes.</summary>
internal abstract class DailyDrawing(int number, string title) : Illustrated
{
    public override string Name => $"daily_{number}";

    public override string Title => title;

    public override string File => PictureFiles.PathOf("Daily", $"{number}.jpg");
}
