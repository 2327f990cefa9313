namespace Pexlor.Tests;

public sealed class NicknameTests
{
    [Theory]
    [InlineData("  Anna  Lena ", "Anna  Lena")]
    [InlineData(" \t\n ", "")]
    [InlineData("An\0na\u001b\uFFFF", "Anna")]
    [InlineData("1234567890123456789 x", "1234567890123456789")]
    [InlineData("1234567890123456789🧩🧩", "1234567890123456789🧩")]
    [InlineData("An\u202E\u2060na\u3164\u2028", "Anna")]
    [InlineData("می\u200Cخواهم 👩\u200D🚀", "می\u200Cخواهم 👩\u200D🚀")]
    [InlineData("\u3164 \u200D\uFE0F", "")]
    public void ANameIsTrimmedCleanedAndCut(string typed, string stored) => Assert.Equal(stored, Nickname.Clean(typed));

    [Fact]
    public void OneLetterCarriesNoThousandAccents() => Assert.InRange(Nickname.Clean("Eve" + new string('\u0301', 100_000)).Length, 3, 400);

    [Theory]
    [InlineData("NA", true)]
    [InlineData("", false)]
    public void OnlyNoTextAtAllMeansThatNoNameWasChosen(string nickname, bool isChosen) => Assert.Equal(isChosen, Nickname.IsChosen(nickname));
}
