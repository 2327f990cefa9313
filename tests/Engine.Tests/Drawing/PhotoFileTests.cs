using System.Buffers.Binary;

namespace Pexlor.Engine.Tests;

public sealed class PhotoFileTests
{
    private static readonly SKColor Paper = SKColors.Ivory;

    // Where the stored picture's upper left and upper right quarters must end up, as corners counted clockwise from the upper left.
    [Theory]
    [InlineData(1, 0, 1)]
    [InlineData(2, 1, 0)]
    [InlineData(3, 2, 3)]
    [InlineData(4, 3, 2)]
    [InlineData(5, 0, 3)]
    [InlineData(6, 1, 2)]
    [InlineData(7, 2, 1)]
    [InlineData(8, 3, 0)]
    public void EveryOrientationStandsUpright(byte orientation, int red, int blue)
    {
        const int signature = 2, signatureAndHeader = 33;
        var (jpeg, png) = (Encoded(SKEncodedImageFormat.Jpeg), Encoded(SKEncodedImageFormat.Png));
        byte[] exif = [.. "MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0, 0, 0, 0, 0];
        Check([.. jpeg[..signature], 0xFF, 0xE1, 0, 34, .. "Exif\0\0"u8, .. exif, .. jpeg[signature..]]);
        Check([.. png[..signatureAndHeader], 0, 0, 0, 26, .. "eXIf"u8, .. exif, 0, 0, 0, 0, .. png[signatureAndHeader..]]);

        void Check(byte[] file)
        {
            using var photo = new PhotoFile(file).Draw(0.5f, Paper);
            Assert.Equal(orientation < 5 ? (400, 300) : (300, 400), (photo.Width, photo.Height));
            var (right, bottom) = (photo.Width - 1, photo.Height - 1);
            SKColor[] corners = [photo.Pixel(0, 0), photo.Pixel(right, 0), photo.Pixel(right, bottom), photo.Pixel(0, bottom)];
            Assert.Equal(red, Array.FindIndex(corners, corner => corner is { Red: > 200, Green: < 60 }));
            Assert.Equal(blue, Array.FindIndex(corners, corner => corner is { Blue: > 200, Green: < 60 }));
        }
    }

    [Theory]
    [InlineData(SKEncodedImageFormat.Jpeg)]
    [InlineData(SKEncodedImageFormat.Png)]
    [InlineData(SKEncodedImageFormat.Webp)]
    public void ANearlyWholeFileIsTakenAndHalfAFileIsNot(SKEncodedImageFormat format)
    {
        var file = Encoded(format);
        using var photo = new PhotoFile(file[..^2]).Draw(1, Paper);

        Assert.True(photo.Pixel(400, 599) is { Green: > 90, Red: < 90 }, "The last row is not the picture's.");
        Assert.Equal(PhotoFault.CutOff, FaultOf(() => new PhotoFile(file[..(file.Length / 2)])));
    }

    // One wrong byte in a bitmap says that its pixels begin four gigabytes on, and once ended the whole game.
    [Fact]
    public void ABitmapWhosePixelsBeginFarBeyondItsEndIsRefused()
    {
        byte[] file = [.. BitmapHeader(200, 200), .. new byte[200 * 200 * 3]];
        _ = new PhotoFile(file);
        file[13] = 0xFF;
        FaultOf(() => new PhotoFile(file));
    }

    [Fact]
    public void TransparencyLiesOnPaper()
    {
        using var clear = Texture.Draw(200, 200, _ => { });
        using var photo = new PhotoFile(clear.EncodePng()).Draw(1, Paper);

        Assert.Equal(Paper, photo.Pixel(100, 100));
    }

    [Fact]
    public void WhatCannotBeAPhotoIsRefusedWithItsReason()
    {
        using var dot = Texture.Draw(1, 1, canvas => canvas.Clear(Paper));

        Assert.Equal(PhotoFault.TooSmall, FaultOf(() => new PhotoFile(dot.EncodePng())));
        Assert.Equal(PhotoFault.NoPicture, FaultOf(() => new PhotoFile("These are only words, though they may be called a picture."u8.ToArray())));
        Assert.Equal(PhotoFault.NoPicture, FaultOf(() => new PhotoFile([])));
        Assert.Equal(PhotoFault.Unreadable, FaultOf(() => PhotoFile.Read(Path.GetTempPath())));
        Assert.Equal(PhotoFault.TooLarge, FaultOf(() => new PhotoFile(BitmapHeader(11_500, 11_500))));
    }

    [Fact]
    public void AHugeJpegIsRefusedOnlyWhenItCannotBeDecodedInRows()
    {
        var file = Encoded(SKEncodedImageFormat.Jpeg);
        var frame = file.AsSpan().IndexOf<byte>([0xFF, 0xC0]);
        BinaryPrimitives.WriteUInt16BigEndian(file.AsSpan(frame + 5), 9_000);
        BinaryPrimitives.WriteUInt16BigEndian(file.AsSpan(frame + 7), 12_000);
        Assert.Equal(new SKSizeI(12_000, 9_000), new PhotoFile(file).Size);

        file[frame + 1] = 0xC2;
        Assert.Equal(PhotoFault.TooLarge, FaultOf(() => new PhotoFile(file)));
    }

    [Fact]
    public void AProgressiveJpegThatEndsWithItsCoarsePassIsCutOff()
    {
        var file = Encoded(SKEncodedImageFormat.Jpeg);
        file[file.AsSpan().IndexOf<byte>([0xFF, 0xC0]) + 1] = 0xC2;

        Assert.Equal(PhotoFault.CutOff, Assert.Throws<PhotoException>(() => new PhotoFile(file)).Fault);
    }

    private static PhotoFault FaultOf(Func<PhotoFile> open) => Assert.Throws<PhotoException>(() => open().Draw(1, Paper)).Fault;

    private static byte[] BitmapHeader(int width, int height)
    {
        int[] fields = [0, 0, 54, 40, width, height, 1 | (24 << 16), 0, 0, 0, 0, 0, 0, 0];
        return [.. "BM"u8, .. fields.SelectMany(BitConverter.GetBytes)];
    }

    /// <summary>Red and blue above, a speckled green below, which makes up most of the file.</summary>
    private static byte[] Encoded(SKEncodedImageFormat format)
    {
        var dice = new Random(1);
        using var picture = new SKBitmap(Texture.Format(800, 600));
        picture.Pixels = [.. Enumerable.Range(0, 800 * 600).Select(i => i >= 800 * 300 ? new SKColor(0, (byte)dice.Next(150, 200), 0) : i % 800 < 400 ? SKColors.Red : SKColors.Blue)];
        using var data = picture.Encode(format, 90);
        return data.ToArray();
    }
}
