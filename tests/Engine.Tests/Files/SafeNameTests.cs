namespace Pexlor.Engine.Tests;

public sealed class SafeNameTests
{
    [Theory]
    [InlineData("Sunset at the pier.jpg", true)]
    [InlineData("富士山", true)]
    [InlineData("console.xml", true)]
    [InlineData(null, false)]
    [InlineData(" ", false)]
    [InlineData(".", false)]
    [InlineData("..", false)]
    [InlineData("a/b", false)]
    [InlineData("a\\b", false)]
    [InlineData("C:evil", false)]
    [InlineData("a\0b", false)]
    [InlineData("nul.txt", false)]
    [InlineData("COM1", false)]
    public void OnlyPlainNamesBecomePartOfAPath(string? name, bool accepted) =>
        Assert.Equal(accepted, SafeName.TryCombine("photos", name, out _));
}
