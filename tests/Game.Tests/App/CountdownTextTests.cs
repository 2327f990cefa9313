/*
 * Tests that both forms of a time cut off what is left over: 59.9 seconds read 0:59, and 200,000,
 * which are 55.6 hours, read 2 d 7 h or 55 h. A negative time reads as zero.
 */
namespace Pexlor.Tests;

public sealed class CountdownTextTests
{
    [Theory]
    [InlineData(-1, "0:00", "0 s")]
    [InlineData(59.9, "0:59", "59 s")]
    [InlineData(60, "1:00", "1 min")]
    [InlineData(3599, "59:59", "59 min")]
    [InlineData(3600, "1:00:00", "1 h")]
    [InlineData(86_400, "24:00:00", "24 h")]
    [InlineData(200_000, "2 d 7 h", "55 h")]
    public void ATimeChangesItsUnitsWithoutReadingZero(double seconds, string running, string round)
    {
        using var game = new TestGame();
        Assert.Equal((running, round), (CountdownText.Of(seconds), CountdownText.Round(TimeSpan.FromSeconds(seconds))));
    }
}
