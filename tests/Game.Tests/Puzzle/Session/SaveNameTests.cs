namespace Pexlor.Tests;

public sealed class SaveNameTests
{
    [Theory]
    [InlineData("lake")]
    [InlineData("img_12_7")]
    [InlineData("Lake,17_cat3")]
    [InlineData("Paris, France,img_4_2")]
    [InlineData("crème_brûlée")]
    [InlineData("富士山_١٢_горы")]
    [InlineData("SaveGame_a_24_0_zoom.xml")]
    public void EveryNameThatIsBuiltIsReadBack(string picture)
    {
        for (var flags = 0; flags < 8; flags++)
        {
            var name = new SaveName(picture, 140, Rotates: (flags & 1) != 0, InParts: (flags & 2) != 0, IsDaily: (flags & 4) != 0);
            Assert.Equal(name, SaveName.Parse(name.FileName));
        }
    }

    [Fact]
    public void NamesKeepTheirFormBecausePlayersHaveFilesOfThem()
    {
        Assert.Equal("SaveGame_17_cat3_70_0.xml", new SaveName("Lake,17_cat3", 70, InParts: true).FileName);
        Assert.Equal("DailyPuzzle_SaveGame_a,3.jpg_70_1_zoom.xml", new SaveName("a,3.jpg", 70, Rotates: true, IsDaily: true).FileName);
    }

    [Theory]
    [InlineData("@")]
    [InlineData("SaveGame__24_0.xml")]
    [InlineData("SaveGame_lake_25_0.xml")]
    [InlineData("SaveGame_lake_024_0.xml")]
    [InlineData("SaveGame_lake_24_2.xml")]
    [InlineData("SaveGame_lake_24_0.xml.bak")]
    [InlineData("SaveGame_/../lake_24_0.xml")]
    public void OtherNamesAreNoSaves(string fileName) => Assert.Null(SaveName.Parse(fileName));

    [Theory]
    [InlineData("MultiPlayer_4", "2", "MultiPlayer_4", 2)]
    [InlineData("unheard_of", "4", MatchPicture.Fallback, 0)]
    [InlineData("MultiPlayer_/../../key", "-1", MatchPicture.Fallback, 0)]
    [InlineData(null, "x", MatchPicture.Fallback, 0)]
    public void APeersPictureAndVariantAreChecked(string? picture, string flip, string expectedPicture, int expectedFlip)
    {
        Dictionary<string, object?> room = new() { ["PieceFilp"] = 1, ["PuzzleImageName"] = picture, ["Room_PieceFilp"] = flip };
        Assert.Equal(new MatchPicture(expectedPicture, expectedFlip), MatchPicture.From(room, name => name.StartsWith("MultiPlayer_")));
    }
}
