namespace Pexlor.Tests;

public sealed class FinishedPuzzleTests
{
    [Theory]
    [InlineData(59.9f, "59 sec", "00:00:59")]
    [InlineData(60, "1 min 0 sec", "00:01:00")]
    [InlineData(3600, "1 hr 0 min 0 sec", "01:00:00")]
    [InlineData(93_725, "26 hr 2 min 5 sec", "26:02:05")]
    public void TheTimeIsSpeltOutInEnglishOnly(float seconds, string english, string other) =>
        Assert.Equal((english, other), (FinishedPuzzle.TimeText(seconds, inEnglish: true), FinishedPuzzle.TimeText(seconds, inEnglish: false)));
}
