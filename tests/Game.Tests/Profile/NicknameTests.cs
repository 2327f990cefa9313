namespace Pexlor.Tests;

public sealed class NicknameTests
{
    [Theory]
    [InlineData("  Anna  Lena ", "Anna  Lena")]
    [InlineData(" \t\n ", "")]
    [InlineData("An\0na\u001b\uFFFF", "Anna")]
    [InlineData("1234567890123456789 x", "1234567890123456789")]
    [InlineData("1234567890123456789🧩🧩", "1234567890123456789🧩")]
    public void ANameIsTrimmedCleanedAndCut(string typed, string stored) => Assert.Equal(stored, Nickname.Clean(typed));
}
