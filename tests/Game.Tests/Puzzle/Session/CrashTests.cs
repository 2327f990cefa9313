using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class CrashTests
{
    [Fact]
    public void ACrashInTheMiddleOfPlayLosesLessThanASecond()
    {
        using var game = new TestGame();
        var random = new Random(3);
        (LifeStory Story, double End)? earlier = null;
        for (var life = 0; life < 6; life++)
        {
            var story = new LifeStory();
            var player = new DoomedPlayer(random.Next(), fingerprint => story.Add(Clock.RealTime, fingerprint));
            game.Host.Play(player.Play().Cast<object?>().Take(random.Next(80, 160)));
            if (earlier is { } killed)
            {
                Assert.InRange(killed.Story.AgeOf(story.First, killed.End), 0, 1);
            }

            earlier = (story, Clock.RealTime);
            game.CrashAndRestart();
        }
    }
}
