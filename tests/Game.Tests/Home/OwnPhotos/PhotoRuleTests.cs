namespace Pexlor.Tests;

public sealed class PhotoRuleTests
{
    private const string Stamp = "20240315093015";

    [Theory]
    [InlineData("My_Beach v1.2", "My_Beach v1.2")]
    [InlineData("../../UserData.xml", "UserData.xml")]
    [InlineData("  a\\b:c\td?..", "a b c d")]
    [InlineData("x.jpg", "x.jpg")]
    [InlineData("/?*.", "")]
    public void ATypedNameBecomesOneSafeFileAndIsReadBack(string typed, string label)
    {
        Assert.Equal(label, PhotoName.Clean(typed));
        var photo = new PhotoName(Stamp, label);
        Assert.Equal(label.Length > 0 ? photo : null, PhotoName.Parse(photo.FileName));
        Assert.True(SafeName.IsValid(photo.FileName));
    }

    [Theory]
    [InlineData("Blue Fox", "Sunset", "Blue Fox")]
    [InlineData("Sun", "Sunset UserPhoto", "Sun")]
    [InlineData("a_b/c", "x_y", "ab c")]
    [InlineData("", "Sunset", "Pexlor")]
    [InlineData("富士富士富士富士富士富士富士富士富士富士", "👨‍👩‍👧‍👦 = & ? 👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦👨‍👩‍👧‍👦", "富士富士富士富士富士富士富士富士")]
    public void SenderStampAndNameSurviveTheLink(string player, string typed, string sender)
    {
        var photo = new PhotoName(Stamp, PhotoName.Clean(typed));
        var link = ShareLink.To(photo.ShareName(player));

        Assert.Equal((sender, photo with { IsShared = true }), PhotoName.ParseShareName(ShareLink.ValueOf(link)));
    }

    [Fact]
    public void NobodyCanGuessASharedPhotosNameAndOlderLinksKeepTheirTitles()
    {
        var photo = new PhotoName(Stamp, "Trip a1b2c3d4e5");
        Assert.NotEqual(photo.ShareName("Blue"), photo.ShareName("Blue"));
        Assert.Equal(photo.Label, PhotoName.ParseShareName($"Blue_{Stamp}_{photo.Label}")!.Value.Photo.Label);
    }

    [Theory]
    [InlineData("_20240315093015_Sunset")]
    [InlineData("Blue_2024031509301_Sunset")]
    [InlineData("Blue_20240315093015_")]
    [InlineData("Blue_20240315093015_../x")]
    [InlineData("Blue_２0240315093015_Sunset")]
    public void ALinkNeedsSenderStampAndName(string shareName) => Assert.Null(PhotoName.ParseShareName(shareName));

    [Theory]
    [InlineData(6000, 4000)]
    [InlineData(900, 1600)]
    [InlineData(9000, 130)]
    public void WhateverIsDoneThePhotoCoversTheFrameUnstretched(int width, int height)
    {
        var (crop, dice, frame) = (new PhotoCrop(new(width, height)), new Random(1), SKRect.Create(1500, 1080));
        Vector2 Anywhere() => new(dice.Next(-2000, 2000), dice.Next(-2000, 2000));
        Action[] deeds = [crop.Turn, crop.Mirror, () => crop.Move(Anywhere()), () => crop.ZoomTo(dice.NextSingle() * 3, Anywhere())];
        for (var i = 0; i < 300; i++)
        {
            deeds[dice.Next(deeds.Length)]();
            var lying = crop.Onto(frame).MapRect(SKRect.Create(width, height));
            Assert.True(SKRect.Inflate(lying, 0.1f, 0.1f).Contains(frame), $"{lying} after {i} deeds");
            Assert.Equal(Math.Max(width, height) / (float)Math.Min(width, height), Math.Max(lying.Width, lying.Height) / Math.Min(lying.Width, lying.Height), 0.01f);
        }
    }

    [Fact]
    public void ZoomingKeepsWhatIsUnderThePointerAndTheResultIsAsLargeAsThePhotoAllows()
    {
        var (crop, frame, pointer) = (new PhotoCrop(new(3600, 2700)), new SKRect(-750, -540, 750, 540), new SKPoint(400, -300));
        var under = crop.Onto(frame).Invert().MapPoint(pointer);
        Assert.Equal(new SKSizeI(2250, 1620), crop.ResultSize);

        crop.ZoomTo(2, new(pointer.X, pointer.Y));
        Assert.InRange(SKPoint.Distance(pointer, crop.Onto(frame).MapPoint(under)), 0, 0.1f);
        Assert.Equal(new SKSizeI(1800, 1296), crop.ResultSize);
    }
}
